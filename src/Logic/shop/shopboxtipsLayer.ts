import { palette } from "@/art/style";
import type { Label, Node, Skeleton, Sprite } from "@/engine";
import { type AnyBox, fillQualityRows, rangeText } from "@/Logic/Common/items/boxContents";
import { pullCost } from "@/Logic/PullCard/pullCost";
import {
  getBoxIDAndCfg,
  getCountById,
  getCountText,
  getRoleGradeLvStr,
  setTexture,
} from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { canPay } from "./canPay";

const { CTI_Diamond } = proto.ConstItemID;

type Cost = Pick<proto.ItemSimpleInfo, "itemId" | "itemCount">;

/** What may be in a box. Whoever opens it for a price says what happens once the player agrees. */
export class shopboxtipsLayer extends PopLayer {
  boxspinenode!: Skeleton;
  fromname!: Label;
  boxname!: Label;
  goldanddemondNode!: Node;
  goldNode!: Node;
  goldnumber!: Label;
  demondNode!: Node;
  demondnumber!: Label;
  /** By quality. */
  quecardnode!: readonly Node[];
  quecardnode_number!: readonly Label[];

  // One of these buttons shows
  costnode!: Node;
  costIcon!: Sprite;
  opennowcost!: Label;
  /** For an advert. */
  avdfreenode!: Node;
  freetxtnode!: Node;
  ensurenode!: Node;

  private pullTimes = 0;
  private callback: (() => void) | null = null;
  private OKcallback: (() => void) | null = null;
  private costinfo: Cost | null = null;
  private isOpening = false;

  override onLoad(): void {
    // The shop may sell another box in its place.
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_NewDay, () => this.hide(), this);
  }

  /** A box of the shop with its price. */
  setView(pullOption: tab.PullCardType, pullTimes = 0): void {
    this.pullTimes = pullTimes;
    const group = tab.Data.PullCardTableByPullType.getValue(pullOption)?.BoxGroupID ?? 0;
    this.setViewbyGroupID(group, { itemId: CTI_Diamond, itemCount: pullCost(pullOption) });
  }

  /**
   * The box that the group stands for at the player's grade. What costs nothing is free, with
   * `mode` 0 for an advert.
   */
  setViewbyGroupID(groupId: number, cost: Cost | null = null, mode: 0 | 1 = 0): void {
    const box = getBoxIDAndCfg(groupId).boxCfg;
    this.setViewByBoxInfo(box);
    this.setCost(box ? cost : null, mode);
  }

  /** One box by itself; with a cost it is for sale, as that of a group. */
  justPreviewBoxInfoById(
    boxId: number,
    type = tab.RewardType.RewardType_BoxType,
    cost: Cost | null = null,
  ): void {
    const isCoreBox = type === tab.RewardType.RewardType_CoreBoxType;
    const boxes = isCoreBox ? tab.Data.CoreBoxTableByBoxID : tab.Data.BoxTableByBoxID;
    this.setViewByBoxInfo(boxes.getValue(boxId));
    this.setCost(cost, 1);
  }

  private setViewByBoxInfo(box: AnyBox | undefined): void {
    // It may have been open for another box.
    this.callback = null;
    this.OKcallback = null;
    if (!box) return;
    const { GoldCount, GoldMaxCount, MinDiamond, MaxDiamond } = box;
    this.boxspinenode.play(box.BoxSpineActionName);
    this.fromname.text = getRoleGradeLvStr();
    this.boxname.text = box.BoxName;
    this.goldNode.active = GoldCount > 0;
    this.goldnumber.text = getCountText(rangeText(GoldCount, GoldMaxCount));
    this.demondNode.active = MinDiamond > 0 && MaxDiamond > 0;
    this.demondnumber.text = getCountText(rangeText(MinDiamond, MaxDiamond));
    this.goldanddemondNode.active = this.goldNode.active || this.demondNode.active;
    fillQualityRows(this.quecardnode, this.quecardnode_number, box);
  }

  private setCost(cost: Cost | null, mode: 0 | 1 = 0): void {
    this.costinfo = cost;
    const isFree = cost !== null && cost.itemCount <= 0;
    this.costnode.active = cost !== null && !isFree;
    this.avdfreenode.active = isFree && mode === 0;
    this.freetxtnode.active = isFree && mode === 1;
    this.ensurenode.active = cost === null;
    if (!cost) return;
    const { FreePullCardCount } = tab.Data.GetKeyValue_ConfigTable();
    this.avdfreenode.grey = this.pullTimes >= FreePullCardCount;
    setTexture(this.costIcon, tab.Data.ItemTableByID.getValue(cost.itemId)?.Icon);
    this.opennowcost.text = cost.itemCount;
    this.opennowcost.node.color = isEnough(cost) ? palette.text : palette.bad;
  }

  /** After the player has agreed to the price, and can pay it. */
  setcallback(callback: () => void): void {
    this.callback = callback;
  }

  /** The same where there is no price. */
  setOkFunc(callback: () => void): void {
    this.OKcallback = callback;
  }

  UnlockBox(): void {
    // It closes a moment after the first press.
    if (this.isOpening || this.isClosing) return;
    const { costinfo: cost } = this;
    if (!cost) {
      this.OKcallback?.();
      this.hide();
    } else if (canPay(cost)) {
      this.isOpening = true;
      this.callback?.();
      this.scheduleOnce(() => this.hide(), 0.1);
    }
  }
}

const isEnough = ({ itemId, itemCount }: Cost): boolean => getCountById(itemId) >= itemCount;
