import { ofAccount } from "@/Logic/Common/account";
/** Knows which friends the player hasn't looked at yet. */
export class ManagerNewFriend {
  static readonly getInstance = ofAccount(() => new ManagerNewFriend());

  private readonly newFriends = new Set<string>();

  insertNewFriend(roleID: string): void {
    this.newFriends.add(roleID);
  }

  getIsNewFriend(roleID: string): boolean {
    return this.newFriends.has(roleID);
  }
}
