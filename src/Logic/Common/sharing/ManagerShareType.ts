import { ofAccount } from "@/Logic/Common/account/account";
import type { proto } from "@/Protocol/client_protocol";
import type { tab } from "@/Table/table_gen";

/** Knows which kinds of sharing the player has done today. */
export class ManagerShareType {
  static readonly getInstance = ofAccount(() => new ManagerShareType());

  private readonly shared = new Map<tab.SharedType, boolean>();

  /** Kinds that the server doesn't name keep what they had. */
  initShareTypeData(list: readonly proto.SharedOfTodayObj[]): void {
    for (const { type, bSharedOfToday } of list) this.saveShareState(type, bSharedOfToday);
  }

  getIsShared(type: tab.SharedType): boolean {
    return this.shared.get(type) ?? false;
  }

  saveShareState(type: tab.SharedType, isShared: boolean): void {
    this.shared.set(type, isShared);
  }
}
