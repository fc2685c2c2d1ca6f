/*
 * Sells boxes that open at once and shows what came out. A tap goes through `onClickBox`: the free
 * kind asks for an advert, the others open a popup first, and both paths end in `pull`. The
 * server's answer comes back to `onPulled`, which shows the cards and asks for the counts again,
 * so `showCounts` can renew the state that the next tap is checked against. Apart from that,
 * `countPicks` swaps the boxes for the golden card choice while a pick is owed.
 */
import type { Button, Label, Node, Sprite } from "@/engine";
import { ActivityController } from "@/Logic/Activity/ActivityController";
import { unpackType } from "@/Logic/Activity/UnpackRebate/unpackType";
import { earnByAdvert } from "@/Logic/Common/CommonInterface";
import { boxtips } from "@/Logic/Common/items/boxtips";
import { pullCost } from "@/Logic/PullCard/pullCost";
import {
  getBoxIDAndCfg,
  getRoleGradeLvStr,
  openPopup,
  popRewardLayer_Ex,
  ShowTips,
  setTexture,
} from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { Analytics, CAEvtID, CAEvtName } from "@/Update/Analytics";
import { ShopSection } from "./ShopSection";

const { Succeed, NoPullCount } = proto.Msg_PullCardRsp.ErrorCode;
const { LimitActivityID_UnpackRebate } = tab.LimitActivityID;
const { AdvertPosType_DevilBox } = tab.AdvertPosType;
const FREE = tab.PullCardType.PullCardType_Free;

/**
 * Boxes that open at once, for an advert or for diamonds. So many of the best earn a golden card,
 * which is to be chosen before another box is sold.
 */
export class LotteryBoxes extends ShopSection {
  /**
   * Shown in turn with `goldSelectCardBySelfNode`: `countPicks` makes one active and the other
   * not.
   */
  normalBoxNode!: Node;
  // By kind, the free box first
  boxvec!: readonly Button[];
  boxiconvec!: readonly Sprite[];
  boxnametxt!: readonly Label[];
  // Of the others
  boxcosttxt!: readonly Label[];
  boxfromnametxt!: readonly Label[];
  boxfreebgground!: Node;
  boxadvfreetimes!: Label;
  lbl_super_box_buy_count!: Label;
  goldSelectCardBySelfNode!: Node;

  /**
   * Free boxes already used, counting up towards `FreePullCardCount`; `onClickBox` compares the
   * two.
   */
  private freepull = 0;
  /** Today's, by kind. */
  private pulls: ReadonlyMap<number, number> = new Map();
  /** What a box brought is shown, or about to be: a hasty tap opens no other. */
  private isRevealing = false;

  override listen(): void {
    Net.listen(Ptl.PullCardInfoRsp, this.showCounts, this);
    Net.listen(Ptl.PullCardRsp, this.onPulled, this);
    Net.listen(Ptl.ReceiveUnpackRebateCardRsp, this.countPicks, this);
    Net.listenLoaclMessage(LOCAL_MESSAGE.Activity_DataReached, this.countPicks, this);
    // A tap on this ground tells what the free box may hold and opens nothing; opening is left to
    // the button.
    this.boxfreebgground.on("touch-end", (touch) => {
      touch.stop();
      boxtips.showTips(groupOf(FREE), this.boxfreebgground);
    });
  }

  override render({ leftBuySuperBoxCount }: proto.Msg_GetShopInfoRsp): void {
    this.node.active = true;
    this.lbl_super_box_buy_count.text = leftBuySuperBoxCount;
    this.showBoxes();
  }

  private showBoxes(): void {
    // The free box has no cost label, so label 0 belongs to kind 1 and the index is shifted by
    // one.
    for (const [i, label] of this.boxcosttxt.entries()) label.text = pullCost(i + 1);
    for (const label of this.boxfromnametxt) label.text = getRoleGradeLvStr();
    for (const [type, icon] of this.boxiconvec.entries()) {
      // The index of an icon serves as its `PullCardType`, so the arrays must stay in the order of
      // the kinds.
      const box = getBoxIDAndCfg(groupOf(type)).boxCfg;
      setTexture(icon, box?.ItemBigIcon);
      const name = this.boxnametxt[type];
      if (name) name.text = box?.BoxName ?? "";
    }
  }

  // --- Opening a box ---

  private showCounts({ freePullCount, pullTypeCount }: proto.Msg_PullCardInfoRsp): void {
    const { FreePullCardCount } = tab.Data.GetKeyValue_ConfigTable();
    this.freepull = freePullCount;
    // The free count comes last, so it wins over an entry for the same kind in `pullTypeCount`.
    this.pulls = new Map([...pullTypeCount, [FREE, freePullCount]]);
    // Never below zero: with 2 allowed and 2 or more used the label reads "0/2" and the button
    // turns grey.
    const left = Math.max(0, FreePullCardCount - freePullCount);
    this.boxadvfreetimes.text = `${left}/${FreePullCardCount}`;
    const freeBox = this.boxvec[FREE];
    if (freeBox) freeBox.node.grey = left === 0;
  }

  /**
   * The limit of the free box is checked here, before an advert is spent on it. That of the others
   * is checked later, in the popup's callback.
   */
  onClickBox(type: tab.PullCardType): void {
    if (this.isRevealing) return;
    if (type !== FREE) this.offer(type);
    else if (this.freepull >= tab.Data.GetKeyValue_ConfigTable().FreePullCardCount)
      ShowTips("LeftTimesNotEnough");
    else earnByAdvert(AdvertPosType_DevilBox, () => pull(FREE));
  }

  private async offer(type: tab.PullCardType): Promise<void> {
    const tips = await openPopup("prefab/shopboxTipslayer");
    tips?.setView(type, this.pulls.get(type));
    // Runs when the player confirms, so it reads `pulls` anew: an answer may have raised the count
    // while the popup was open. A kind without an entry counts as 0.
    tips?.setcallback(() => {
      const { PullCardDailyMaxCount } = tab.Data.GetKeyValue_ConfigTable();
      if ((this.pulls.get(type) ?? 0) < PullCardDailyMaxCount) pull(type);
      else ShowTips("PulllCardTimeNotEnough");
    });
    Analytics.Instance.EventStart(CAEvtID.EventTracking, CAEvtName.RechargeBox);
  }

  private onPulled(answer: proto.Msg_PullCardRsp): void {
    const { result, cards, pullCardType, pullCount, leftBuySuperBoxCount } = answer;
    if (result === NoPullCount) ShowTips("PulllCardTimeNotEnough");
    if (result === Succeed && cards.length > 0) {
      // Set before the reward layer is asked for, so a tap in between is already turned away. The
      // layer's callback clears it.
      this.isRevealing = true;
      popRewardLayer_Ex(cards, () => {
        this.isRevealing = false;
      });
      // A new map with the one kind replaced, so the count is right before the full counts arrive.
      this.pulls = new Map([...this.pulls, [pullCardType, pullCount]]);
      this.lbl_super_box_buy_count.text = leftBuySuperBoxCount;
      // It counts from the start again: there may be a golden card to choose.
      if (leftBuySuperBoxCount === tab.Data.GetKeyValue_ConfigTable().UnpackRebateCount)
        ActivityController.getInstance().reqLimitActivity();
      Analytics.Instance.EventSuccess(CAEvtID.EventTracking, CAEvtName.RechargeBox);
    }
    // Asked after a refusal too, since the refusal may mean that the counts held here are behind
    // the server's.
    Net.request(Ptl.PullCardInfoReq);
  }

  // --- Choosing a golden card ---

  private get rebate(): proto.UnpackRebateData | null {
    const activities = ActivityController.getInstance();
    return activities.getActivityDataByID(LimitActivityID_UnpackRebate).unpackRebateInfo;
  }

  /**
   * Reads the activity's data rather than the message that called it, so both messages can share
   * it. Without rebate data there are 0 picks and the ordinary boxes show.
   */
  private countPicks(): void {
    const bshow = (this.rebate?.unpackRebateCount ?? 0) > 0;
    this.goldSelectCardBySelfNode.active = bshow;
    this.normalBoxNode.active = !bshow;
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_SetShopReddotVisible, { bshow, name: "select" });
  }

  async onClickGoldCard(): Promise<void> {
    const cards = this.rebate?.goldCardIDList;
    if (!cards) return;
    const picker = await openPopup("prefab/UnpackRebateSelectCardLayer");
    picker?.initData(cards, unpackType.Rebate);
  }
}

/**
 * A kind without a row in the table gives group 0.
 */
const groupOf = (type: tab.PullCardType): number =>
  tab.Data.PullCardTableByPullType.getValue(type)?.BoxGroupID ?? 0;

function pull(type: tab.PullCardType): void {
  Net.requestOnce(Ptl.PullCardReq, { pullCardType: Number(type) });
}
