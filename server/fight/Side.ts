import { COLUMNS, ROWS } from "@/Logic/Fight/paths.rules";
import { findPetLevelIdx } from "@/Logic/Utils/GameUtils/growth.rules";
import type { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { BUILD_PRICE, lordPrices, OPENING_MANA } from "./balance";
import type { Buff } from "./buffs";
import type { Enemy } from "./Enemy";
import type { Fight } from "./Fight";
import type { SideGrowth } from "./growth";
import type { Tower } from "./Tower";

/** What its skill costs, and when it can be cast. Times are in milliseconds. */
interface Lord {
  readonly type: tab.LordSkillType | null;
  readonly price: number;
  readonly cooldown: number;
  readyAt: number;
}

/** One of those who fight, with their half of the board. */
export class Side {
  mana = OPENING_MANA;
  /** Of the next tower. */
  cost = BUILD_PRICE;
  readonly towers: (Tower | null)[] = Array(ROWS * COLUMNS).fill(null);
  /** What lies on the cells, whoever stands there. */
  readonly ground = new Map<number, readonly Buff[]>();
  /** What all its towers have, those to come included. */
  buffs: readonly Buff[] = [];
  /** Whoever walks against this side. */
  enemies: Enemy[] = [];
  /** By the card's place in the deck. */
  readonly strength: number[];
  /** By card. */
  readonly damage: Map<number, number>;
  readonly lord: Lord;
  /** What its fire takes from all enemies at once. */
  flame = 0;
  /** Once a fight it does. */
  hasPetHelped = false;

  /** In a raid, until then nobody commands them once the last heart is lost. */
  returnsAt = 0;
  /** Whom its towers have felled. */
  kills = 0;

  constructor(
    readonly fight: Fight,
    readonly tag: number,
    readonly fighter: proto.FightData,
    readonly growth: SideGrowth,
    public hearts: number,
  ) {
    const { deckData, lordData } = fighter;
    this.strength = deckData.map(() => 0);
    this.damage = new Map(deckData.map(({ staticId }) => [staticId, 0]));
    this.lord = lordOf(lordData);
  }

  get standing(): Tower[] {
    return this.towers.filter((tower) => tower !== null);
  }

  get emptyCells(): number[] {
    return this.towers.flatMap((tower, cell) => (tower ? [] : [cell]));
  }

  /** Who can be hit. */
  get targets(): Enemy[] {
    return this.enemies.filter(({ isThere }) => isThere);
  }

  put(cell: number, tower: Tower | null): void {
    this.towers[cell] = tower;
    if (tower) tower.cell = cell;
  }

  has(tower: Tower): boolean {
    return this.towers[tower.cell] === tower;
  }

  slotOf({ staticId }: proto.FightCardData): number {
    return this.fighter.deckData.findIndex((card) => card.staticId === staticId);
  }

  strengthOf(card: proto.FightCardData): number {
    return this.strength[this.slotOf(card)] ?? 0;
  }
}

export function petHearts({ pet }: proto.FightData): number {
  const row = pet && tab.Data.PetTableByID.getValue(pet.staticId);
  return row?.AddHp[findPetLevelIdx(row, pet?.level ?? 0)] ?? 0;
}

function lordOf({ staticId, level }: proto.FightCardData): Lord {
  const skill = tab.Data.LordSkillTableByLordID.getValue(staticId);
  const cooldown = skill ? skill.ActiveCD - (level - 1) * skill.CDLevel : 0;
  const price = (skill && lordPrices[skill.Type]) ?? 0;
  return { type: skill?.Type ?? null, price, cooldown, readyAt: cooldown };
}
