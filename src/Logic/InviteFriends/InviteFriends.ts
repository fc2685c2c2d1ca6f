/*
 * Shows the current invitation stage: its goal, the friends still missing, the rewards and a slot
 * per friend asked for. Two requests start it. The answer to SharedGameReq asks for the list,
 * whose answer redraws the window, and the answer to AleadySharedListReq lights the dot on the
 * list button. Goal and rewards come from the table row at CurIndex and the counts from Role's
 * shared data, while the message supplies the friends for the slots.
 */
import type { Label, Node, Prefab } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { rewardsOf } from "@/Logic/Common/items/rewardsOf.rules";
import type { SimpleItem } from "@/Logic/Common/items/SimpleItem";
import { openPopup } from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { Ptl, type proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import type { InviteSlot } from "./InviteSlot";
import { inviteForStage } from "./inviteFriend";

/** Rewards for bringing friends into the game, in stages. */
export class InviteFriends extends PopLayer {
  /** How many friends the stage asks for, and how many are missing. */
  stageNum!: Label;
  desc!: Label;
  inviteBtn!: Node;
  getawardBtn!: Node;
  awardLayout!: Node;
  awardTemplete!: Prefab<SimpleItem>;
  /** Between two rewards. */
  yqhy_jia!: Node;
  inviteFriendNode!: Node;
  inviteFriendHeadListNode!: Node;
  addTempForCopy!: Prefab<InviteSlot>;
  /** Enough friends have come this season. */
  noawardNode!: Node;
  reddotlist!: Node;
  tipsNode!: Node;

  override onLoad(): void {
    Net.listen(Ptl.SharedGameRsp, () => Net.request(Ptl.SharedListReq), this);
    Net.listen(Ptl.SharedListRsp, ({ sharedFriends }) => this.setView(sharedFriends), this);
    Net.listen(
      Ptl.AleadySharedListRsp,
      ({ sharedFriends }) => {
        this.reddotlist.active = sharedFriends.some(({ aleadyGetAward }) => !aleadyGetAward);
      },
      this,
    );
    // Capturing lets the window see touches that begin on its children, so pressing another button
    // closes the help too.
    this.node.on("capture:touch-start", ({ target }) => {
      // The panel has a button of its own.
      if (!target.isWithin(this.tipsNode)) this.tipsNode.active = false;
      Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyClosedBoxTips);
    });
  }

  override start(): void {
    Net.keepUpToDate(this.ask, this);
  }

  /**
   * The two answers feed separate parts of the window, so their order does not matter.
   */
  private ask(): void {
    Net.request(Ptl.SharedGameReq);
    Net.request(Ptl.AleadySharedListReq);
  }

  setView(friends: readonly proto.SharedFriends[]): void {
    const { CurIndex = 0, SharedFriendsCnt = 0, TotalCnt = 0 } = Role.Instance.sharedData ?? {};
    const stage = tab.Data.SharedAwardTableByID.getValue(CurIndex);
    // No row for the index means that there is no stage to show, and the window closes itself.
    if (!stage) {
      this.hide();
      return;
    }
    const { SharedFriendsCn: goal } = stage;
    this.stageNum.text = goal;
    // Who comes beyond the goal counts for the next stage.
    this.desc.text = Math.max(0, goal - SharedFriendsCnt);
    const isReached = SharedFriendsCnt >= goal;
    this.getawardBtn.active = isReached;
    this.inviteBtn.active = !isReached;
    const { InviteFriendsSeasonMaxCount } = tab.Data.GetKeyValue_ConfigTable();
    // A reached stage can still be claimed at the season's limit. With a goal of 2, one friend
    // counted and a total equal to the limit, the stage is over; with two friends counted it is
    // not.
    const isOver = !isReached && TotalCnt >= InviteFriendsSeasonMaxCount;
    this.noawardNode.active = isOver;
    this.awardLayout.active = !isOver;
    this.inviteFriendNode.active = !isOver;
    // The plus sign has one fixed place between two items, so it needs exactly two rewards.
    this.yqhy_jia.active = !isOver && stage.AwardID.length === 2;
    if (!isOver) this.showRewards(stage);
    this.showSlots(goal, friends);
  }

  private showRewards({ AwardID, AwardCount, AwardType }: tab.SharedAwardTable): void {
    // Each answer redraws the window, so the old items must go first or the rewards would pile up.
    this.awardLayout.destroyAllChildren();
    for (const reward of rewardsOf(AwardID, AwardCount, AwardType)) {
      const item = this.awardTemplete.instantiate();
      this.awardLayout.addChild(item.node);
      item.setView(reward);
    }
  }

  /**
   * The goal sets the number of slots, not the friends: goal 2 with one friend gives a filled slot
   * and a free one, because friends[1] is undefined. Friends past the goal get no slot.
   */
  private showSlots(count: number, friends: readonly proto.SharedFriends[]): void {
    this.inviteFriendHeadListNode.destroyAllChildren();
    for (let i = 0; i < count; i++) {
      const slot = this.addTempForCopy.instantiate();
      this.inviteFriendHeadListNode.addChild(slot.node);
      slot.show(friends[i]);
    }
  }

  // --- The player's touches ---

  getAward(): void {
    // Nothing is redrawn here; the next stage appears with the next SharedListRsp.
    Net.requestOnce(Ptl.GetSharedAwardReq);
  }

  invite(): void {
    inviteForStage();
  }

  help(): void {
    this.tipsNode.active = true;
  }

  lookInviteList(): void {
    openPopup("prefab/InviteFriendsList");
  }

  explain(): void {
    openPopup("prefab/InviteFriendsDoc");
  }
}
