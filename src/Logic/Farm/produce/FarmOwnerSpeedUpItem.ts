/*
 * Shows one kind of speed-up item as a row and sends its use for the egg of the view that owns the
 * row. The view announces each refresh by a local event; the row then counts its items again and,
 * if the number has changed, may offer to use several more at once. Time left and nest are read
 * from the view, so a row does nothing before UpdateContent has given it one.
 */
import { palette } from "@/art/style";
import type { Label, Node } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { ConfirmTips } from "@/Logic/Common/dialogs/ConfirmTips";
import { rewardOf } from "@/Logic/Common/items/rewardsOf.rules";
import type { SimpleItem } from "@/Logic/Common/items/SimpleItem";
import { InfiniteCell } from "@/Logic/InfiniteList/InfiniteCell";
import { ShowTips } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { farmManager } from "../FarmManager";
import type { FarmOwnerSpeedUpViewNode, SpeedUpRow } from "./FarmOwnerSpeedUpViewNode";

const { CTI_None } = proto.ConstItemID;

/** An item that hurries an egg, for as many as the player has. */
export class FarmOwnerSpeedUpItem extends InfiniteCell<SpeedUpRow> {
  item!: SimpleItem;
  lbDesc!: Label;
  lbAmount!: Label;
  /** Offers to use several at once. */
  bubble!: Node;
  lbUseAmount!: Label;

  itemID: number = CTI_None;
  view: FarmOwnerSpeedUpViewNode | null = null;
  amount = 0;
  useItemAmount = 0;

  override onLoad(): void {
    const { LocalMsg_FarmOwnerSpeedUpItem } = LOCAL_MESSAGE;
    Net.listenLoaclMessage(LocalMsg_FarmOwnerSpeedUpItem, () => this.setAmount(true), this);
  }

  /**
   * The list may fill the same cell again for another item, so the offer is hidden and the count
   * taken afresh, without making a new offer.
   */
  UpdateContent({ itemID, view }: SpeedUpRow): void {
    this.itemID = itemID;
    this.view = view;
    const RewardType = tab.RewardType.RewardType_Farm_JiaSu;
    this.item.setView(rewardOf({ RewardID: itemID, RewardType, RewardCount: 1 }));
    this.item.setNameVisible(false);
    this.lbDesc.text = tab.Data.ItemTableByID.getValue(itemID)?.Desc ?? "";
    this.bubble.active = false;
    this.setAmount(false);
  }

  private get owned(): number {
    return Role.Instance.RoleItemAtrr.getItemCount(this.itemID);
  }

  /** Seconds that each saves. */
  private get saves(): number {
    return tab.Data.FarmAccelerateTableByID.getValue(this.itemID)?.AccelerateTime ?? 0;
  }

  /** `isTold`: the egg was hurried. Whoever has just used some may go on with the same. */
  private setAmount(isTold: boolean): void {
    const { owned } = this;
    this.lbAmount.text = owned;
    this.lbAmount.node.color = owned > 0 ? palette.good : palette.text;
    // An unchanged count means that none of this item were used, so an offer from before is
    // withdrawn.
    if (owned === this.amount) this.bubble.active = false;
    else if (isTold) this.suggest();
    this.amount = owned;
  }

  private suggest(): void {
    const left = this.view?.getTime() ?? 0;
    // Rounded down so that no item is wasted: with 3700 seconds left and 1200 saved by each, 3 are
    // offered, or 2 if the player has only 2.
    this.useItemAmount = Math.min(Math.floor(left / this.saves), this.owned);
    this.lbUseAmount.text = `x${this.useItemAmount}`;
    // For a single one the ordinary button will do.
    this.bubble.active = this.useItemAmount > 1;
  }

  onUse(): void {
    this.use(1);
  }

  onUseMany(): void {
    this.use(this.useItemAmount);
  }

  private use(count: number): void {
    const { view, itemID } = this;
    // How much time is left comes with the answer.
    if (!view || Net.isAwaited(Ptl.FarmOwnerAccelerateItemRsp)) return;
    this.bubble.active = false;
    if (this.owned < count) {
      ShowTips("FarmAccelerate_less");
      return;
    }
    // Nest and time are fixed here, before the player is asked, so the answer acts on the egg that
    // the question was about.
    const { slotID } = view;
    const left = view.getTime();
    const saved = count * this.saves;
    const send = () => {
      farmManager.req_Msg_FarmOwnerAccelerateItemReq(slotID, itemID, count);
      // Nothing is left to hurry.
      if (saved >= left)
        Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Msg_FarmOwnerSpeedUpRsp, slotID);
    };
    // Only a single item that saves more than is left needs a yes: 1200 seconds against 600, say.
    // Several were already fitted to the time left when they were offered.
    if (count > 1 || saved <= left) send();
    else {
      const time = farmManager.setTimeTXTString(left);
      ConfirmTips.show(`加速时间超过${time},是否继续使用？`, send, undefined, true);
    }
  }
}
