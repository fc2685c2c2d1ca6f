/*
 * Fills one row of the friend request list and sends the player's yes or no. The answer is about
 * whoever the row showed last. The row doesn't remove itself; the window does that when the server
 * has answered.
 */
import { changedByTap, type Label, type Node } from "@/engine";
import { getTimeDiffString } from "@/Logic/Alliance/AllianceCommonInterface";
import { InfiniteCell } from "@/Logic/InfiniteList/InfiniteCell";
import type { RankingPlayer } from "@/Logic/Ranking/RankingPlayer";
import { getServerUtcTime } from "@/Logic/Utils/GameUtils";
import { Ptl, type proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";

/** Somebody wants to be the player's friend. */
export class FriendApplyInfoPfb extends InfiniteCell<proto.FriendApplyData> {
  player!: RankingPlayer;
  node_time!: Node;
  lbl_time!: Label;

  private roleID = "";

  UpdateContent(application?: proto.FriendApplyData): void {
    if (!application) return;
    const { baseInfo, applyTime } = application;
    this.roleID = baseInfo.roleID;
    this.player.initData(baseInfo);
    // Positive only while applyTime is still to come: 600 seconds ahead shows the time, 0 or less
    // hides its whole node.
    const ahead = applyTime - getServerUtcTime();
    this.node_time.active = ahead > 0;
    this.lbl_time.text = getTimeDiffString(ahead);
  }

  answer(bAgree: boolean): void {
    // The next one moves up: a hasty player's second tap isn't meant for them.
    changedByTap();
    Net.request(Ptl.OperatorFriendApplyReq, { bAgree, roleID: this.roleID });
  }
}
