/*
 * Runs the popup for the day's invitation reward: it asks for the day's state, draws the reward
 * and the friends who came, and switches between inviting, claiming and claimed. The full answer
 * redraws everything, while the answer to a claim only switches the state from Role's data. The
 * number of places in the layout is also the number of friends needed.
 */
import type { Label, Node, Sprite } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { getItemIconURL, setTexture } from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { Ptl, type proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { inviteForToday } from "./inviteFriend";
import { showHead } from "./showHead";

/** A reward a day for friends who come by the player's card. */
export class InviteFriendEveryDay extends PopLayer {
  /** A place for each friend that it takes. */
  addflag1!: readonly Sprite[];
  awardIcon!: Sprite;
  awardCnt!: Label;
  inviteNode!: Node;
  getawardNode!: Node;
  aleadyGetAwardNode!: Node;
  awardPreNode!: Node;

  override onLoad(): void {
    // The friend is looked up at the touch, not when the handler is bound, so a place that has
    // been filled since then no longer invites.
    for (const [i, { node }] of this.addflag1.entries())
      node.on("touch-end", () => this.friends[i] ?? this.invite(), this);
    // These stay hidden until the first answer tells which of them applies.
    for (const node of [this.inviteNode, this.getawardNode, this.aleadyGetAwardNode])
      node.active = false;
    Net.listen(Ptl.DailyShareInviteRsp, this.setView, this);
    Net.listen(Ptl.GetDailyShareInviteRewardRsp, this.onReward, this);
  }

  override start(): void {
    Net.keepUpToDate(() => Net.request(Ptl.DailyShareInviteReq), this);
  }

  private get friends(): readonly proto.SharedFriends[] {
    return Role.Instance.everyDaySharedData?.sharedFriends ?? [];
  }

  setView(today: proto.Msg_DailyShareInviteRsp): void {
    const { rewardId, rewardType, rewardCount } = today.reward;
    setTexture(this.awardIcon, getItemIconURL(rewardId, rewardType).icon);
    this.awardCnt.text = `${tab.Data.GetKeyValue_ConfigTable().MultiFlag}${rewardCount}`;
    this.showState(today);
    // Free places get the plus picture again, which matters when a new day's answer holds fewer
    // friends than the last.
    for (const [i, place] of this.addflag1.entries()) {
      const friend = today.sharedFriends[i];
      if (friend) showHead(place, friend);
      else setTexture(place, "InviteFriends/add");
    }
  }

  private showState({ sharedFriends, todayFinish }: proto.Msg_DailyShareInviteRsp): void {
    // With one place, one friend is enough: the claim button replaces the invite button, and
    // todayFinish then replaces the claim button with the claimed label.
    const isReached = sharedFriends.length >= this.addflag1.length;
    this.inviteNode.active = !isReached;
    this.getawardNode.active = isReached && !todayFinish;
    this.aleadyGetAwardNode.active = todayFinish;
    this.awardPreNode.active = !todayFinish;
  }

  private onReward(): void {
    const { everyDaySharedData: today } = Role.Instance;
    if (today) this.showState(today);
  }

  invite(): void {
    // Before the day's data has arrived a touch does nothing.
    if (Role.Instance.everyDaySharedData) inviteForToday();
  }

  getAward(): void {
    Net.requestOnce(Ptl.GetDailyShareInviteRewardReq);
  }
}
