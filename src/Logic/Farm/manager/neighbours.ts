import { Ptl, proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import type { FarmManager } from "../FarmManager";

type Neighbour = proto.FarmFriendInfoData;

/** Friends' farms and others that the player follows; who came, and what they did. */
export const neighbours = {
  req_Msg_FarmFriendListReq(this: FarmManager): void {
    Net.request(Ptl.FarmFriendListReq);
  },

  /** `all` or only those where there is something to pick up. */
  getFriendList(this: FarmManager, all: boolean): Neighbour[] {
    return this.friendList.filter(({ canPick }) => all || canPick);
  },

  getFriendNums(this: FarmManager): number {
    return this.friendList.length;
  },

  req_Msg_FarmFollowListReq(this: FarmManager): void {
    Net.request(Ptl.FarmFollowListReq);
  },

  getFollowList(this: FarmManager, all: boolean): Neighbour[] {
    return this.followList.filter(({ canPick }) => all || canPick);
  },

  getFollowNums(this: FarmManager): number {
    return this.followList.length;
  },

  /** Whether the player follows the shown farm. */
  hasFollowed(this: FarmManager): boolean {
    return this.followList.some(({ baseInfo }) => baseInfo.roleID === this.curFarmerID);
  },

  /** Whoever is new has nothing but an id until the server tells more. */
  refreshFollowList(this: FarmManager, roleID: string, followed: boolean): void {
    const place = this.followList.findIndex(({ baseInfo }) => baseInfo.roleID === roleID);
    if (followed && place < 0) {
      const baseInfo = new proto.FriendBaseInfo({ roleID });
      this.followList.push(new proto.FarmFriendInfoData({ baseInfo }));
    } else if (!followed && place >= 0) this.followList.splice(place, 1);
  },

  // --- At the shown farm ---

  req_Msg_FarmFollowReq(this: FarmManager): void {
    Net.requestOnce(Ptl.FarmFollowReq, { targetRoleID: this.curFarmerID });
  },

  req_Msg_FarmCancelFollowReq(this: FarmManager): void {
    Net.requestOnce(Ptl.FarmCancelFollowReq, { targetRoleID: this.curFarmerID });
  },

  req_Msg_FarmLikesReq(this: FarmManager): void {
    // The heart may still look empty: the farm is on its way.
    if (!this.selfFarmInfo?.hasLike)
      Net.requestOnce(Ptl.FarmLikesReq, { targetRoleID: this.curFarmerID });
  },

  // --- At the player's own ---

  req_Msg_FarmRecodListReq(this: FarmManager): void {
    Net.request(Ptl.FarmRecodListReq);
  },

  req_Msg_FarmVisitRecordReq(this: FarmManager): void {
    Net.request(Ptl.FarmVisitRecordReq);
  },
};
