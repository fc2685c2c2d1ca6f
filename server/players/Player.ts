import { FightPtl, type MessageId, type MessageOf, Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import type { Client } from "../Client";
import { gain } from "../occasions";
import { give } from "./give";
import { addMedals } from "./medals";
import { newData, type PlayerData } from "./PlayerData";
import { addEnergy } from "./seasonPass";

const { CTI_Gold, CTI_Diamond, CTI_Lightning, CTI_AllianceMedal, CTI_RoleExp } = proto.ConstItemID;
const { ItemType_Tower, ItemType_Biochemical, ItemType_Core, ItemType_Pet } = tab.ItemType;

/** What has levels. */
const GROWING: readonly tab.ItemType[] = [
  ItemType_Tower,
  ItemType_Biochemical,
  ItemType_Core,
  ItemType_Pet,
];

/** How many of what, by `ItemTable` id: `{ [CTI_Gold]: 500, 11010: 3 }`. */
export type Goods = Readonly<Record<number, number>>;

/**
 * Whatever is changed in `role` and `data` gets saved by itself, after every message. The
 * operations here tell the client of the change, too.
 */
export class Player {
  /** Where the player is connected. */
  client: Client | null = null;
  /** Since the last time that the player was saved. */
  mayHaveChanged = true;

  constructor(
    readonly role: proto.RoleData,
    readonly data: PlayerData = newData(),
  ) {}

  /** Goes nowhere while the player is away. */
  send<Id extends MessageId>(id: Id, fields?: Partial<MessageOf<Id>>): void {
    // All that changes a player is told them; how a fight goes on comes too often, and changes nobody.
    if (id !== FightPtl.FightEvent) this.mayHaveChanged = true;
    this.client?.send(id, fields);
  }

  /** The one that a client names. */
  itemById(id: string | undefined): proto.ItemData | undefined {
    return this.role.items.find((item) => item.id === id);
  }

  item(staticId: number): proto.ItemData | undefined {
    return this.role.items.find((item) => item.staticId === staticId);
  }

  canPay(price: Goods): boolean {
    return amountsOf(price).every(([id, count]) => count > 0 && count <= this.spendable(id));
  }

  /** Takes all of it or, when the player is short of something, nothing. */
  pay(price: Goods): boolean {
    if (!this.canPay(price)) return false;
    this.change(amountsOf(price).map(([id, count]) => [id, -count]));
    return true;
  }

  add(goods: Goods): void {
    const amounts = amountsOf(goods);
    if (!amounts.every(([, count]) => count > 0)) throw new RangeError("Only `pay` takes away");
    this.change(amounts);
  }

  /** Answers what the client shows of it: boxes are opened at once. */
  give(rewards: readonly proto.RewardSimpleInfo[]): proto.RewardSimpleInfo[] {
    return give(this, rewards);
  }

  /** For whoever changed an item itself: its level, its skin. Items of which none is left go. */
  updateItems(...items: proto.ItemData[]): void {
    const updateItems = items.filter(({ count }) => count > 0);
    const gone = items.filter(({ count }) => count <= 0);
    if (updateItems.length > 0) this.send(Ptl.UpdateItemData, { updateItems });
    if (gone.length === 0) return;
    this.role.items = this.role.items.filter((item) => !gone.includes(item));
    this.send(Ptl.RemoveItemData, { removeItemUuids: gone.map(({ id }) => id) });
  }

  private spendable(staticId: number): number {
    if (staticId === CTI_Gold) return this.role.gold;
    if (staticId === CTI_Diamond) return this.role.diamond;
    const count = this.item(staticId)?.count ?? 0;
    // A card itself can't be spent, only the copies beyond it.
    const type = tab.Data.ItemTableByID.getValue(staticId)?.Type;
    return type === ItemType_Tower || type === ItemType_Biochemical ? count - 1 : count;
  }

  private change(amounts: readonly Amount[]): void {
    const { role } = this;
    const items: proto.ItemData[] = [];
    for (const [id, count] of amounts) {
      if (id === CTI_Gold) {
        role.gold += count;
        this.send(Ptl.SyncRoleGold, { gold: role.gold });
      } else if (id === CTI_Diamond) {
        role.diamond += count;
        this.send(Ptl.SyncRoleDiamond, { diamond: role.diamond });
      } else if (id === CTI_Lightning) {
        addEnergy(this, count);
      } else if (id === CTI_AllianceMedal) {
        addMedals(this, count);
      } else if (id === CTI_RoleExp) {
        role.exp += count;
        const level = tab.Data.RoleLevelTable.findLast(({ ExpLv }) => ExpLv <= role.exp);
        role.level = level?.RoleLv ?? role.level;
        this.send(Ptl.SyncRoleExpAndLevel, { exp: role.exp, level: role.level });
      } else {
        const item = this.item(id) ?? this.newItem(id);
        item.count += count;
        items.push(item);
      }
    }
    this.updateItems(...items);
    const arrived = amounts.filter(([, count]) => count > 0);
    if (arrived.length > 0) gain.happen(this, arrived);
  }

  private newItem(staticId: number): proto.ItemData {
    const row = tab.Data.ItemTableByID.getValue(staticId);
    if (!row) throw new Error(`There is no item ${staticId}`);
    const item = new proto.ItemData({ id: `item-${staticId}`, staticId });
    if (GROWING.includes(row.Type)) item.level = 1;
    this.role.items.push(item);
    return item;
  }
}

type Amount = readonly [staticId: number, count: number];

const amountsOf = (goods: Goods): Amount[] =>
  Object.entries(goods).flatMap(([id, count]) => (count === 0 ? [] : [[Number(id), count]]));
