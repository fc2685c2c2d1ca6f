import { ofAccount } from "@/Logic/Common/account/account";
import { Ptl } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";

/** What the rows of the friend page are for. */
export enum FriendManagerType {
  normal = 0,
  delete = 1,
}

/** Knows which friends the player hasn't looked at yet, and which ones they are about to delete. */
export class ManagerNewFriend {
  static readonly getInstance = ofAccount(() => new ManagerNewFriend());

  private readonly newFriends = new Set<string>();
  private managerType = FriendManagerType.normal;
  private readonly deleteRoleIDs = new Set<string>();

  // --- New friends ---

  insertNewFriend(roleID: string): void {
    this.newFriends.add(roleID);
  }

  getIsNewFriend(roleID: string): boolean {
    return this.newFriends.has(roleID);
  }

  changeUnNewFriend(roleID: string): void {
    this.newFriends.delete(roleID);
  }

  /** The player has seen the list. */
  destroy(): void {
    this.newFriends.clear();
  }

  // --- Those to delete ---

  setFriendManagerType(type: FriendManagerType): void {
    if (type === this.managerType) return;
    this.managerType = type;
    this.resetDeleteRoleIDs();
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_FriendButtonChangeType);
  }

  inDeleteType(): boolean {
    return this.managerType === FriendManagerType.delete;
  }

  resetDeleteRoleIDs(): void {
    this.deleteRoleIDs.clear();
  }

  addDeleteRoleIDs(roleID: string): void {
    this.deleteRoleIDs.add(roleID);
  }

  removeDeleteRoleIDs(roleID: string): void {
    this.deleteRoleIDs.delete(roleID);
  }

  isInDeleteArray(roleID: string): boolean {
    return this.deleteRoleIDs.has(roleID);
  }

  getDeleteArrayLength(): number {
    return this.deleteRoleIDs.size;
  }

  onDelete(): void {
    Net.requestOnce(Ptl.DeleteFriendReq, { roleID: [...this.deleteRoleIDs] });
  }
}
