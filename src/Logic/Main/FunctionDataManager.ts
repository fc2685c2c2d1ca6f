import type { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";

/** What the treasure draw takes: tickets and coins. */
const TREASURE_ITEMS = [64, 65];

/** Holds what the server tells of timed features. */
export class FunctionDataManager {
  private static instance: FunctionDataManager | null = null;

  static get Instance(): FunctionDataManager {
    FunctionDataManager.instance ??= new FunctionDataManager();
    return FunctionDataManager.instance;
  }

  /** An offer waits for the player's next look at the lobby. */
  isShowLimitGift = false;

  /** By `ItemTable` id: the items that were added, changed or removed. */
  updateItem(changed: ReadonlyMap<number, proto.ItemData>): void {
    for (const id of TREASURE_ITEMS)
      if (changed.has(id)) Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_TreasureDrawItemChange, id);
  }
}
