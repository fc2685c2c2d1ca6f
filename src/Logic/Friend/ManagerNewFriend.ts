/** Knows which friends the player hasn't looked at yet. */
export class ManagerNewFriend {
  private static instance: ManagerNewFriend | null = null;

  static getInstance(): ManagerNewFriend {
    ManagerNewFriend.instance ??= new ManagerNewFriend();
    return ManagerNewFriend.instance;
  }

  private readonly newFriends = new Set<string>();

  insertNewFriend(roleID: string): void {
    this.newFriends.add(roleID);
  }

  getIsNewFriend(roleID: string): boolean {
    return this.newFriends.has(roleID);
  }
}
