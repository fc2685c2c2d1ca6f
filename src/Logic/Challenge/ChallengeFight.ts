/*
 * Runs the page of the current challenge: time left, rewards, and the choice between fighting and
 * buying more tries. What shows follows from three counts in ChallengeMain.record: winCount
 * against awardCount decides whether a reward waits, and failCount whether the player may fight.
 * Claims are answered here, in onReward; the answer to a purchase arrives in ChallengeMain, which
 * sets failCount to 0 and calls refreshInfoAboutFail. setView has to come first, since the rewards
 * are looked up through challengeInfo.
 */
import { Component, type Label, type Node, type Sprite, type Touch } from "@/engine";
import { earnByAdvert } from "@/Logic/Common/CommonInterface";
import type { SimpleItem } from "@/Logic/Common/items/SimpleItem";
import { FightLoader } from "@/Logic/Fight/FightLoader";
import { Countdown } from "@/Logic/Utils/Countdown";
import {
  flyResources,
  openPopup,
  popRewardLayer_Ex,
  ShowTips,
  setTexture,
  setTimeTXT,
} from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { ChallengeMain } from "./ChallengeMain";
import { rewardsOf } from "./challenge.rules";
import type { WinsAndLosses } from "./WinsAndLosses";

const { CostGold, AVD } = proto.Msg_ChallengeCountResetReq.ResetType;

/** From here the player fights in the running challenge, and claims what the victories bring. */
export class ChallengeFight extends Component {
  background!: Sprite;
  icon!: Sprite;
  title!: Label;
  leftTime!: Label;
  winlosenode!: WinsAndLosses;
  /** What each victory brings. */
  preAwardSprVec!: readonly SimpleItem[];

  /** A reward seen from nearby. */
  preAwardNode!: Node;
  preAwardSpr!: SimpleItem;
  preAwardWinNum!: Label;

  /** Calls for the reward that waits, and covers all else but the way back. */
  getawardMaskNode!: Node;
  getawardItemNode!: SimpleItem;
  getawardWinCnt!: Label;

  tofightBtnnode!: Node;
  /** Sells more tries, in the fight button's place, after too many defeats. */
  buytimesnode!: Node;
  buytimescost!: Label;

  private challengeInfo: proto.ChallengeInfo | null = null;

  private readonly countdown = new Countdown(
    this,
    (left) => setTimeTXT(this.leftTime, left),
    () => {
      ShowTips("ChallengeActiveEnds");
      Net.request(Ptl.ChallengeGetInfoReq);
    },
  );

  override onLoad(): void {
    for (const [i, slot] of this.preAwardSprVec.entries())
      slot.setClickCallback(() => this.onAwardTouch(i));
    this.getawardItemNode.setClickCallback(() => this.onClickGetAward());
    // In the capture phase this comes before a slot's own click: the old mark goes first, then
    // onAwardTouch sets the new one.
    this.node.on("capture:touch-end", this.hidePreviewAward, this);
    Net.listen(Ptl.ChallengeDoRewardRsp, this.onReward, this);
  }

  setView(info: proto.ChallengeInfo): void {
    const row = tab.Data.ChallengeTableByID.getValue(info.challengeId);
    // Without a record there are no counts to draw from, so the page stays as it was.
    if (!row || !ChallengeMain.record) return;
    // Stored before the two calls below, because both read the rewards through it.
    this.challengeInfo = info;
    this.title.text = row.ChalTitle;
    setTexture(this.icon, row.ChalIcon);
    setTexture(this.background, row.ChalBg);
    this.refreshInfoAboutFail();
    this.showRewards();
    this.countdown.start(info.endUTC);
  }

  // --- Rewards ---

  private get rewards(): proto.RewardSimpleInfo[] {
    return rewardsOf(tab.Data.ChallengeTableByID.getValue(this.challengeInfo?.challengeId ?? 0));
  }

  private showRewards(): void {
    const { winCount = 0, awardCount = 0 } = ChallengeMain.record ?? {};
    const { rewards } = this;
    for (const [i, slot] of this.preAwardSprVec.entries()) {
      slot.node.active = i < rewards.length;
      slot.setView(rewards[i]);
      slot.setAleadyGetVisible(i < awardCount);
    }
    // Rewards are claimed in order, so awardCount is also the index of the next one. With 3 wins
    // and 2 claims, slot 2 is due, which is the third victory's reward. With equal counts nothing
    // is due.
    const due = awardCount < winCount ? this.preAwardSprVec[awardCount] : undefined;
    this.getawardMaskNode.active = due !== undefined && awardCount < rewards.length;
    if (!due) return;
    // Puts the claimable copy where its slot is, so that it appears in the same place above the
    // mask.
    this.getawardItemNode.node.position = due.node.position;
    this.getawardItemNode.setView(rewards[awardCount]);
    this.getawardWinCnt.text = `第${awardCount + 1}胜奖励`;
  }

  onClickGetAward(): void {
    // The request counts from 1: after 2 claims it asks for position 3.
    const awardPosition = (ChallengeMain.record?.awardCount ?? 0) + 1;
    Net.requestOnce(Ptl.ChallengeDoRewardReq, { awardPosition });
  }

  private onReward({ result, reward }: proto.Msg_ChallengeDoRewardRsp): void {
    const { record } = ChallengeMain;
    if (result !== proto.CommonErrorCode.Succeed || !record) return;
    // Slot and reward are taken before awardCount goes up; afterwards the same index would point
    // to the next reward.
    const slot = this.preAwardSprVec[record.awardCount];
    const claimed = this.rewards[record.awardCount];
    record.awardCount++;
    // The last claim finishes the challenge, so the buttons are redrawn along with the rewards. If
    // another victory is unpaid, showRewards moves the mask on to it.
    this.refreshInfoAboutFail();
    this.showRewards();
    popRewardLayer_Ex(reward, () => flyResources(slot?.node, claimed?.rewardId ?? 0));
  }

  onAwardTouch(index: number): void {
    const slot = this.preAwardSprVec[index];
    if (!slot) return;
    // Only sets the mark; hidePreviewAward is what clears the others.
    slot.setCanSelect(true);
    this.preAwardSpr.setView(this.rewards[index]);
    this.preAwardWinNum.text = `第${index + 1}胜奖励`;
    this.preAwardNode.active = true;
    this.preAwardNode.position = slot.node.position;
  }

  private hidePreviewAward({ point }: Touch): void {
    // A touch on it tells more about the reward.
    if (this.preAwardNode.active && this.preAwardSpr.node.contains(point)) return;
    this.preAwardNode.active = false;
    for (const slot of this.preAwardSprVec) slot.setCanSelect(false);
  }

  // --- Fights ---

  refreshInfoAboutFail(): void {
    const { failCount = 0, awardCount = 0 } = ChallengeMain.record ?? {};
    const { ChallengeActivityLoseMax, ChallengeActivityCostToFight } =
      tab.Data.GetKeyValue_ConfigTable();
    // Claims count here, not victories. With 5 rewards, the fifth claim hides both buttons,
    // however many defeats there were.
    const isDone = awardCount === this.rewards.length;
    // With a maximum of 3, two defeats still leave the fight button; the third puts the offer in
    // its place.
    const isOut = failCount >= ChallengeActivityLoseMax;
    this.tofightBtnnode.active = !isDone && !isOut;
    this.buytimesnode.active = !isDone && isOut;
    this.buytimescost.text = ChallengeActivityCostToFight;
    this.winlosenode.refresh();
  }

  startFight(): void {
    // Checks nothing itself: ChallengeMain.toFight first makes sure that the team has no gap and a
    // lord is set.
    FightLoader.Instance.MatchChallenge();
  }

  buyChallengeTimes(): void {
    Net.requestOnce(Ptl.ChallengeCountResetReq, { resetType: CostGold });
  }

  buyChallengeTimesADV(): void {
    // The request waits in the callback for the advert. It differs from the purchase with gold
    // only in its reset type.
    earnByAdvert(tab.AdvertPosType.AdvertPosType_ChallengeResurgence, () =>
      Net.request(Ptl.ChallengeCountResetReq, { resetType: AVD }),
    );
  }

  async onClickHelp(): Promise<void> {
    const rules = await openPopup("prefab/ChanllengeDocLayer");
    rules?.setview(this.challengeInfo);
  }

  onClickBack(): void {
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_ChallengeFightBackToMain);
  }
}
