/*
 * Leads the arrows through friends' or followed farms as a closed circle. `setNextArr` picks the
 * list and `setIdx` finds the shown farm in it; each step then moves `curIdx` and returns the
 * neighbour there.
 */
import type { proto } from "@/Protocol/client_protocol";
import type { FarmManager } from "../FarmManager";

/** Whose farms the arrows lead through. */
export enum FriendFollow {
  Friend = 0,
  Follow = 1,
}

type Neighbour = proto.FarmFriendInfoData;

/** From one farm to the next, round and round. */
export const ring = {
  setNextArr(this: FarmManager, type: FriendFollow): void {
    // This is the list itself, not a copy, so following or unfollowing through `refreshFollowList`
    // changes the circle as well.
    this.nextArr = type === FriendFollow.Friend ? this.friendList : this.followList;
    this.curType = type;
  },

  clearNextArr(this: FarmManager): void {
    // Needs a new array: emptying the old one in place would wipe the friends or follows.
    this.nextArr = [];
  },

  getCurType(this: FarmManager): FriendFollow {
    return this.curType;
  },

  /** The farm that is shown. */
  setIdx(this: FarmManager, roleId: string): void {
    const place = this.nextArr.findIndex(({ baseInfo }) => baseInfo.roleID === roleId);
    // A farm outside the list leaves the position as it was.
    if (place >= 0) this.curIdx = place;
  },

  getUpFriend(this: FarmManager): Neighbour | undefined {
    return step(this, -1);
  },

  getNextFriend(this: FarmManager): Neighbour | undefined {
    return step(this, 1);
  },

  canShowNext(this: FarmManager): boolean {
    return !this.isSelfFarm() && this.nextArr.length > 1;
  },
};

/**
 * Wraps at both ends: of 3 farms, forward from 2 gives 0 and back from 0 gives 2. An empty list
 * sets the position to 0 and returns undefined.
 */
function step(farms: FarmManager, by: 1 | -1): Neighbour | undefined {
  const { nextArr, curIdx } = farms;
  const next = curIdx + by;
  const isWithin = next >= 0 && next < nextArr.length;
  const otherEnd = by > 0 ? 0 : Math.max(nextArr.length - 1, 0);
  farms.curIdx = isWithin ? next : otherEnd;
  return nextArr[farms.curIdx];
}
