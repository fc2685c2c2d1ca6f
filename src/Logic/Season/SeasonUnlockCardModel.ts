/*
 * Shows one grade's presents and, below them, the gift that can be bought for it. initData must
 * run first: it stores the score at which the grade begins, and isLocked, showGift and the claim
 * all work from that. Both buttons stay touchable while the grade is locked, so that a tap can
 * explain why nothing happens.
 */
import { type Button, Component, type Label, type Node } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import type { GradeReward } from "@/Logic/Common/SeasonRankCommonFunc";
import { grayButtonButTouchEnable, ShowTips } from "@/Logic/Utils/GameUtils";
import { SdkManager } from "@/Logic/Utils/SdkManager";
import { tab } from "@/Table/table_gen";
import { claimStep, OF_GRADE } from "./claims";
import type { SeasonItemRow } from "./SeasonItemRow";
import type { StarsNode } from "./StarsNode";

/** Where a grade begins: what it gives to everyone who gets there, and what can be bought then. */
export class SeasonUnlockCardModel extends Component {
  starsNode!: StarsNode;
  lbl_title!: Label;
  cards!: SeasonItemRow;
  btn_receive!: Button;
  spr_already_received!: Node;

  node_gift!: Node;
  gifts!: SeasonItemRow;
  btn_gift!: Button;
  lbl_price!: Label;
  lbl_limit!: Label;
  spr_bought_out!: Node;

  private score = 0;
  private rechargeID = 0;

  initData(grade: number, ofGrade: GradeReward): void {
    const { score, rewardIdList, rewardTypeList, rewardCountList, isAlreadyReceived } = ofGrade;
    this.score = score;
    // Uses the highest score, as isLocked does, so a grade once reached stays lit and open after
    // cups are lost.
    this.starsNode.showGrade(grade, Role.Instance.RoleData.rankData.maxScore);
    this.lbl_title.text = tab.Data.RankGradeTableByGrade.getValue(grade)?.Title ?? "";
    this.cards.initData(rewardIdList, rewardTypeList, rewardCountList);
    this.cards.setCount(rewardCountList);
    grayButtonButTouchEnable(this.btn_receive, this.isLocked);
    this.btn_receive.node.active = !isAlreadyReceived;
    this.spr_already_received.active = isAlreadyReceived;
    this.showGift();
  }

  /**
   * Reaching the score exactly is enough: with a start of 300, a highest score of 299 is locked
   * and 300 is open.
   */
  private get isLocked(): boolean {
    return Role.Instance.RoleData.rankData.maxScore < this.score;
  }

  private showGift(): void {
    // The way to the price leads from the step's score to its gift bag and on to the recharge row.
    // If a link is missing, the lookup goes on with 0, and without goods the whole gift area is
    // hidden.
    const giftId = tab.Data.RankScoreRewardTableByScore.getValue(this.score)?.GiftBagID ?? 0;
    const gift = tab.Data.GiftBagTableByGiftBagID.getValue(giftId);
    const goods = tab.Data.RechargeTableByID.getValue(gift?.RechargeID ?? 0);
    this.node_gift.active = goods !== undefined;
    if (!gift || !goods) return;
    this.rechargeID = goods.ID;
    const { AwardIDSet, AwardTypeSet, AwardCountSet, LimitBuyTimes } = gift;
    this.gifts.initData(AwardIDSet, AwardTypeSet, AwardCountSet);
    this.gifts.setCount(AwardCountSet);

    const { boughtScoreGift } = Role.Instance.RoleData.rankData;
    // The map is keyed by the score as text, and the listener for BuyRankGiftRsp writes it in the
    // same form. No entry means nothing was bought.
    const bought = boughtScoreGift.get(String(this.score)) ?? 0;
    // With a limit of 1, a count of 0 shows the button and 0/1; a count of 1 shows the sold-out
    // mark and clears the limit text.
    const isLeft = bought < LimitBuyTimes;
    this.btn_gift.node.active = isLeft;
    this.spr_bought_out.active = !isLeft;
    this.lbl_price.text = `¥${goods.Price}`;
    this.lbl_limit.text = isLeft ? `限购:${bought}/${LimitBuyTimes}` : "";
    grayButtonButTouchEnable(this.btn_gift, this.isLocked);
  }

  onClickReceive(): void {
    if (this.isLocked) ShowTips("NotReachCurrentArenaLevel");
    else claimStep(this.score, OF_GRADE);
  }

  onClickGift(): void {
    if (this.isLocked) ShowTips("NotReachCurrentArenaLevel");
    else SdkManager.Instance.sendPayStartMsg(this.rechargeID);
  }
}
