/*
 * Runs the exchange of materials in two views, chosen by viewType. When offering, the player picks
 * a material from the list, which comes back as a local message, and onPublish sends it with the
 * wanted one. When taking, both materials are given and onTrade sends the offer's msgId. Whoever
 * opens the popup must set viewType, the item ids and msgId before start reads them. A successful
 * answer closes the popup in either view.
 */
import type { Label, Node, Prefab } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import type { SimpleItem } from "@/Logic/Common/items/SimpleItem";
import type { InfiniteList } from "@/Logic/InfiniteList/InfiniteList";
import { inRows } from "@/Logic/InfiniteList/inRows";
import { getClientUtcTime, ShowTipsOfCustomString } from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { AllianceStudyManager } from "./AllianceStudyManager";
import type { ChangeSlot } from "./ChangeSlot";
import { ITEMS_IN_A_ROW, type NewAllianceStudyStageCell } from "./NewAllianceStudyStageCell";

const Offered = proto.Msg_AllianceStudySendExchangeMsgRsp.ErrorCode;

const PUBLISHING = 0;
/** Seconds from one offer to the next. */
const PAUSE = 60;

/** Where members give each other materials, one for one: by an offer, or by taking another's. */
export class NewAllianceStudyChange extends PopLayer {
  /** 0 to offer something, 1 to take an offer. */
  viewType = PUBLISHING;
  /** What the player wants; of another's offer, what the player gives. */
  needItemId = 0;
  /** What the player gives, once it is picked; of another's offer, what the player gets. */
  getItemId = 0;
  /** Names the offer that is to be taken. */
  msgId = "";

  lb_offered!: Label;
  lb_wanted!: Label;
  /** From what is given to what comes for it. */
  node_arrow!: Node;
  offered!: ChangeSlot;
  wanted!: ChangeSlot;
  list!: InfiniteList;
  cell!: Prefab<NewAllianceStudyStageCell>;
  node_empty!: Node;
  btn_publish!: Node;
  btn_trade!: Node;

  /**
   * The list item now marked, kept so that the next pick can unmark it.
   */
  private picked: SimpleItem | null = null;
  /**
   * Ids behind the list; filled once in start and not changed by a pick.
   */
  private materials: readonly number[] = [];

  override onLoad(): void {
    Net.listen(Ptl.AllianceStudySendExchangeMsgRsp, this.onPublished, this);
    Net.listen(
      Ptl.AllianceStudyExchangeItemRsp,
      ({ result }) => {
        if (result === proto.Msg_AllianceStudyExchangeItemRsp.ErrorCode.Successed) this.hide();
      },
      this,
    );
    // The cells know nothing of this popup: they push the message with the pressed item, and pick
    // receives it.
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_AllianceStudyChangeSelect, this.pick, this);
  }

  override start(): void {
    const isPublishing = this.viewType === PUBLISHING;
    this.btn_publish.active = isPublishing;
    this.btn_trade.active = !isPublishing;
    this.lb_offered.text = isPublishing ? "提供" : "获得";
    this.lb_wanted.text = isPublishing ? "需要" : "给出";
    // Mirrored when taking, since the player then gives what is on the right and gets what is on
    // the left.
    this.node_arrow.scaleX = isPublishing ? 1 : -1;
    // Must come before the lines below, which read the materials that these methods set.
    if (isPublishing) this.fillOwnOffer();
    else this.fillOthersOffer();
    this.node_empty.active = this.materials.length === 0;
    this.list.InitRows(
      () => inRows(this.materials, ITEMS_IN_A_ROW).map((items) => ({ type: 1, items }) as const),
      this.cell,
    );
  }

  /**
   * The left slot begins with 0, nothing picked, while the right one already shows what is wanted.
   */
  private fillOwnOffer(): void {
    const { RoleItemAtrr } = Role.Instance;
    this.offered.show(0);
    this.wanted.show(this.needItemId);
    // Keeps the order of the boss table and drops what the player has no entry for.
    this.materials = tab.Data.AllianceStudyBossTable.map(({ NeedItem }) => NeedItem).filter(
      (id) => RoleItemAtrr.getItemByStaticID(id) !== undefined,
    );
  }

  /**
   * A player without the needed material sees 0 in the right slot, an empty list and the remark in
   * its place.
   */
  private fillOthersOffer(): void {
    this.offered.show(this.getItemId);
    this.wanted.show(this.canGive ? this.needItemId : 0);
    this.materials = this.canGive ? [this.needItemId] : [];
  }

  /**
   * Worked out anew on each use, so onTrade goes by the count at the time of the press, not by
   * that at the opening.
   */
  private get canGive(): boolean {
    return Role.Instance.RoleItemAtrr.getItemCount(this.needItemId) > 0;
  }

  private pick(item: SimpleItem): void {
    // When taking, both materials are fixed by the offer, so a press on the list must not change
    // getItemId.
    if (this.viewType !== PUBLISHING) return;
    // The old mark goes first; in the other order, a second press on the same item would end
    // unmarked.
    this.picked?.setCanSelect(false);
    item.setCanSelect(true);
    this.picked = item;
    this.getItemId = item.getItemId();
    this.offered.show(this.getItemId);
  }

  // --- Offering something ---

  onPublish(): void {
    // An impatient press is no second offer.
    if (this.isClosing || Net.isAwaited(Ptl.AllianceStudySendExchangeMsgRsp)) return;
    if (this.getItemId === 0) {
      ShowTipsOfCustomString("请先选择需要交换的材料");
      return;
    }
    // The time of the last offer lives in the manager, so closing and opening the popup does not
    // shorten the pause. After an offer at 1000, presses up to 1059 are turned away and 1060 goes
    // through.
    const manager = AllianceStudyManager.getInstance();
    const now = getClientUtcTime();
    if (now - manager.studySendTime < PAUSE) {
      ShowTipsOfCustomString("1分钟之后可再次发送");
      return;
    }
    // Counts from the sending, whatever the answer will be.
    manager.studySendTime = now;
    Net.requestOnce(Ptl.AllianceStudySendExchangeMsgReq, {
      selfItemId: this.getItemId,
      targetItemId: this.needItemId,
    });
  }

  private onPublished({ result }: proto.Msg_AllianceStudySendExchangeMsgRsp): void {
    // The list does not leave out the wanted material, so the player can pick the same one; it is
    // the answer that tells.
    if (result === Offered.ItemSame) ShowTipsOfCustomString("两个道具不能相同");
    // On a refusal the popup stays open with the pick intact.
    if (result !== Offered.Successed) return;
    ShowTipsOfCustomString("发布成功");
    this.hide();
  }

  // --- Taking an offer ---

  onTrade(): void {
    if (this.canGive) Net.requestOnce(Ptl.AllianceStudyExchangeItemReq, { msgId: this.msgId });
    else ShowTipsOfCustomString("您没有需要交换的材料");
  }
}
