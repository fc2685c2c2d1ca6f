import type { Node, Prefab } from "@/engine";
import { DaiJinJuanID } from "@/Logic/Common/account/Role";
import { getFixedContents } from "@/Logic/Common/items/boxContents";
import { rewardsOf } from "@/Logic/Common/items/rewardsOf.rules";
import type { SimpleItem } from "@/Logic/Common/items/SimpleItem";
import { getDJQMaxBuy, ShowTipsOfCustomString } from "@/Logic/Utils/GameUtils";
import { SdkManager } from "@/Logic/Utils/SdkManager";
import type { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { BatchPurchase } from "./BatchPurchase";

/** Of a box there are no more, however many vouchers the player has. */
const MOST_BOXES = 100;

/** Buys several boxes or gift bags at once, and shows what is in one of them. */
export class GiftBatBuyBox extends BatchPurchase {
  awardNode!: Node;
  itemaward!: Prefab<SimpleItem>;

  /** The same again for whoever can pay for more by now. */
  private showAgain: (affordable: number) => void = () => {};

  /** `bought`: how many the player had before; `most` leaves them out already. */
  setView(
    rechargeId: number,
    most: number,
    aleadyBuyTimes: number,
    boxId: number,
    bought: number,
    costID = DaiJinJuanID,
    costCnt = 1,
  ): void {
    this.showAgain = (affordable) => {
      const most = Math.min(affordable, MOST_BOXES - bought);
      this.setView(rechargeId, most, aleadyBuyTimes, boxId, bought, costID, costCnt);
    };
    const box = tab.Data.BoxTableByBoxID.getValue(boxId);
    this.showContents(box ? getFixedContents(box) : []);
    this.offer(rechargeId, most - aleadyBuyTimes, costID, costCnt);
  }

  /** `left`: how many may still be bought. */
  setGiftView(
    rechargeId: number,
    most: number,
    giftBagId: number,
    left: number,
    costID = DaiJinJuanID,
    costCnt = 1,
  ): void {
    this.showAgain = (affordable) =>
      this.setGiftView(rechargeId, Math.min(affordable, left), giftBagId, left, costID, costCnt);
    const bag = tab.Data.GiftBagTableByGiftBagID.getValue(giftBagId);
    this.showContents(bag ? rewardsOf(bag.AwardIDSet, bag.AwardCountSet, bag.AwardTypeSet) : []);
    this.offer(rechargeId, most, costID, costCnt);
  }

  private showContents(rewards: readonly proto.RewardSimpleInfo[]): void {
    this.awardNode.destroyAllChildren();
    for (const reward of rewards) {
      const item = this.itemaward.instantiate();
      this.awardNode.addChild(item.node);
      item.setView(reward, true);
    }
  }

  onClickBuy(): void {
    if (this.isClosing || !tab.Data.RechargeTableByID.containsKey(this.rechargeId)) return;
    const { rechargeId, rechargeCount } = this;
    if (!this.canPay(rechargeCount || 1)) ShowTipsOfCustomString("代金券不足");
    else if (rechargeCount === 0) ShowTipsOfCustomString("请选择购买数量");
    else {
      SdkManager.Instance.sendPayStartMsg(rechargeId, true, rechargeCount);
      this.hide();
    }
  }

  protected override showNewBalance(): void {
    const goods = tab.Data.RechargeTableByID.getValue(this.rechargeId);
    if (goods) this.showAgain(getDJQMaxBuy(goods.Price));
  }
}
