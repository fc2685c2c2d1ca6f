import type { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";

/** Finds the player's items by what they are. Items that no table knows are kept, but not found. */
export class ItemAttr {
  /** The role record's own list: changes are made in it. */
  itemArry: proto.ItemData[] = [];
  readonly itemTypeMap = new tab.Dictionary<tab.ItemType, proto.ItemData[]>();
  readonly itemIdMap = new tab.Dictionary<string, proto.ItemData>();
  /** Of several items of a kind, the last. */
  readonly itemStaticIdMap = new tab.Dictionary<number, proto.ItemData>();

  init(items: proto.ItemData[]): void {
    this.itemArry = items;
    this.itemTypeMap.clear();
    this.itemIdMap.clear();
    this.itemStaticIdMap.clear();
    for (const item of items) {
      const row = tab.Data.ItemTableByID.getValue(item.staticId);
      if (!row) continue;
      const sameType = this.itemTypeMap.getValue(row.Type);
      if (sameType) sameType.push(item);
      else this.itemTypeMap.setValue(row.Type, [item]);
      this.itemIdMap.setValue(item.id, item);
      this.itemStaticIdMap.setValue(item.staticId, item);
    }
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Refresh_ItemAttr);
  }

  getItemByType(type: tab.ItemType): readonly proto.ItemData[] | undefined {
    return this.itemTypeMap.getValue(type);
  }

  getItemByUUID(uuid: string): proto.ItemData | undefined {
    return this.itemIdMap.getValue(uuid);
  }

  getItemByStaticID(staticId: number): proto.ItemData | undefined {
    return this.itemStaticIdMap.getValue(staticId);
  }

  getItemCount(staticId: number): number {
    return this.getItemByStaticID(staticId)?.count ?? 0;
  }

  getCardLevel(staticId: number): number {
    return this.getItemByStaticID(staticId)?.level ?? 0;
  }

  /** Takes over items as the server sends them: new ones and changed ones. */
  updataItem(items: readonly proto.ItemData[]): void {
    for (const item of items) {
      const index = this.itemArry.findIndex(({ id }) => id === item.id);
      if (index < 0) this.itemArry.push(item);
      else this.itemArry[index] = item;
    }
    this.init(this.itemArry);
  }

  removeItem(uuids: readonly string[]): void {
    for (const uuid of uuids) {
      const index = this.itemArry.findIndex(({ id }) => id === uuid);
      if (index >= 0) this.itemArry.splice(index, 1);
    }
    this.init(this.itemArry);
  }
}
