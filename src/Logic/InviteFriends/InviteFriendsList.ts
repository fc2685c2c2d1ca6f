/*
 * Lists the friends whose diamonds can be or have been claimed. It asks for them at the start, and
 * each answer rebuilds all rows from scratch, unclaimed friends first.
 */
import type { Node, Prefab } from "@/engine";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { Ptl, type proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import type { InviteFriendsListCell } from "./InviteFriendsListCell";
import { inviteForStage } from "./inviteFriend";

/** The friends that the player has brought; each of them earns diamonds. */
export class InviteFriendsList extends PopLayer {
  content!: Node;
  cell!: Prefab<InviteFriendsListCell>;
  emptyNode!: Node;

  override onLoad(): void {
    // Hidden until an answer arrives, so that the window does not claim to be empty while it
    // waits.
    this.emptyNode.active = false;
    Net.listen(Ptl.AleadySharedListRsp, ({ sharedFriends }) => this.setView(sharedFriends), this);
  }

  override start(): void {
    Net.keepUpToDate(() => Net.request(Ptl.AleadySharedListReq), this);
  }

  setView(friends: readonly proto.AleadySharedFriends[]): void {
    this.emptyNode.active = friends.length === 0;
    this.content.destroyAllChildren();
    // Sorting happens in place, hence the copy. False counts as 0 and true as 1, which puts
    // claimed friends last; equal ones keep the order of the message.
    const inOrder = [...friends].sort(
      (one, other) => Number(one.aleadyGetAward) - Number(other.aleadyGetAward),
    );
    for (const [i, friend] of inOrder.entries()) {
      const cell = this.cell.instantiate();
      this.content.addChild(cell.node);
      cell.setView(i + 1, friend);
    }
  }

  invite(): void {
    inviteForStage();
  }
}
