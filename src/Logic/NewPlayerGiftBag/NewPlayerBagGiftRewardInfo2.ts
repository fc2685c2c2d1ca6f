/*
 * Shows one box gift and starts its payment. setView takes the purchase counts from its caller and
 * looks up the gift, its box and its price in the tables. It also keeps the recharge ID that
 * onClick will pay for, with 0 meaning that nothing can be bought.
 */
import { type Button, Component, type Label, type Node, type Skeleton } from "@/engine";
import { fillQualityRows } from "@/Logic/Common/items/boxContents";
import { getFormatPrice } from "@/Logic/Utils/GameUtils";
import { SdkManager } from "@/Logic/Utils/SdkManager";
import { tab } from "@/Table/table_gen";
import { Analytics, CAEvtID, CAEvtName } from "@/Update/Analytics";

export interface RookieBoxGift {
  readonly id: number;
  readonly rechargeID: number;
  readonly buyTimes: number;
  readonly maxBuyTimes: number;
}

/** Which of the gifts is recommended. */
const FLAGGED = 2;

/** A box for newcomers that can be bought some times, and may be a better one each time. */
export class NewPlayerBagGiftRewardInfo2 extends Component {
  boxspinenode!: Skeleton;
  price!: Label;
  beishu!: Label;
  limitTimestxt!: Label;
  curTimes!: Label;
  /** By quality. */
  quecardnode!: readonly Node[];
  quecardnode_number!: readonly Label[];
  flagNode!: Node;
  AleadyBuyNode!: Node;
  buyBtn!: Button;

  private rechargeID = 0;

  setView({ id, rechargeID, buyTimes, maxBuyTimes }: RookieBoxGift, index: number): void {
    const canBuy = buyTimes < maxBuyTimes;
    this.flagNode.active = index === FLAGGED;
    this.AleadyBuyNode.active = !canBuy;
    this.buyBtn.node.active = canBuy;
    const gift = tab.Data.RookieBoxGiftTableByID.getValue(id);
    // Set before the early return below, so that a card used again for an unknown or sold-out gift
    // does not keep the earlier gift's ID.
    this.rechargeID = gift && canBuy ? rechargeID : 0;
    if (!gift) return;
    this.beishu.text = `${gift.BCnt}倍`;
    // Each purchase moves on to the next box, and the last one repeats. With three boxes, 0
    // purchases show the first, 2 the third, and 4 the third again. An empty list gives index -1
    // and so ID 0.
    this.showBox(gift.RewardID[Math.min(buyTimes, gift.RewardID.length - 1)] ?? 0);
    this.limitTimestxt.text = `限购${maxBuyTimes}次`;
    this.curTimes.text = `${buyTimes}/${maxBuyTimes}`;
    const goods = tab.Data.RechargeTableByID.getValue(rechargeID);
    if (goods) this.price.text = getFormatPrice(goods.Price);
  }

  private showBox(id: number): void {
    const box = tab.Data.BoxTableByBoxID.getValue(id);
    // Without a row in the table the box and contents shown before remain.
    if (!box) return;
    this.boxspinenode.play(box.BoxSpineActionName);
    fillQualityRows(this.quecardnode, this.quecardnode_number, box);
  }

  onClick(): void {
    if (this.rechargeID <= 0) return;
    Analytics.Instance.EventStart(CAEvtID.EventTracking, CAEvtName.rechargeNewGiftBag);
    SdkManager.Instance.sendPayStartMsg(this.rechargeID);
  }
}
