/*
 * Shows one paid card and starts its purchase. `initData` fills the rewards, days and price and
 * remembers which recharge the card stands for. That id is what a click on buy sends, and what
 * picks this card's answer out of those that arrive later.
 */
import { Component, type Label, type Sprite } from "@/engine";
import { getFormatPrice, getItemIconURL, getServerUtcTime } from "@/Logic/Utils/GameUtils";
import { SdkManager } from "@/Logic/Utils/SdkManager";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";

const DAY = 24 * 3600;

type Reward = proto.RewardSimpleInfo | null | undefined;

/** A card that brings something at once, and more on each of its days. */
export class MonthAndWeekItem extends Component {
  immIcon!: Sprite;
  immCount!: Label;
  mailIcons!: readonly Sprite[];
  mailCounts!: readonly Label[];
  leftDays!: Label;
  price!: Label;

  private rechargeID = 0;

  override onLoad(): void {
    Net.listen(Ptl.ReceiveMonthWeekCardRewardRsp, this.onBought, this);
  }

  initData(card: proto.MonthAndWeekCardData): void {
    this.rechargeID = card.rechargeID;
    this.refreshLeftDays(card.overTimes);
    this.showReward(card.reward, this.immIcon, this.immCount);
    // Icons, counts and daily rewards belong together by index. A place without a reward is left
    // as it was.
    for (const [i, icon] of this.mailIcons.entries())
      this.showReward(card.everyDayMailReward[i], icon, this.mailCounts[i]);
    const goods = tab.Data.RechargeTableByID.getValue(card.rechargeID);
    if (goods) this.price.text = getFormatPrice(goods.Price);
  }

  private showReward(reward: Reward, icon: Sprite, count?: Label): void {
    if (!reward) return;
    const { MultiFlag } = tab.Data.GetKeyValue_ConfigTable();
    if (count) count.text = `${MultiFlag}${reward.rewardCount}`;
    icon.setTexture(getItemIconURL(reward.rewardId, reward.rewardType).icon);
  }

  /** Only whole days count. */
  refreshLeftDays(end: number): void {
    // An end of 0 or one in the past gives 0 days. With 12 days less one second left, the division
    // is rounded down to 11.
    const left = Math.max(0, end - getServerUtcTime());
    this.leftDays.text = `${Math.floor(left / DAY)}${tab.Data.GetKeyValue_ConfigTable().DayTip}`;
  }

  onClickBuy(): void {
    SdkManager.Instance.sendPayStartMsg(this.rechargeID);
  }

  private onBought(card: proto.Msg_ReceiveMonthWeekCardRewardRsp): void {
    const { Succeed } = proto.Msg_ReceiveMonthWeekCardRewardRsp.ErrorCode;
    // Every card on the page hears the same message, so without comparing the id a purchase would
    // change the days of the other card too.
    if (card.result !== Succeed || card.rechargeID !== this.rechargeID) return;
    this.refreshLeftDays(card.overTimesUTC);
  }
}
