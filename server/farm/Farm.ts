import { tab } from "@/Table/table_gen";
import { isOpenAt } from "../players/gates";
import type { Player } from "../players/Player";
import { keep } from "../players/PlayerData";
import { dayAt, now, today } from "../time";
import { type Egg, isHatching, look } from "./eggs";

/** What others see of it, too. */
export interface Farm {
  /** Empty for the usual one. */
  name: string;
  /** All sprites that were harvested here. */
  exp: number;
  readonly nests: (Egg | null)[];
  /** Bought ones, for good, and what is worn of them; 0 is what everybody has. */
  readonly skins: number[];
  readonly spriteSkins: number[];
  skin: number;
  spriteSkin: number;
  likes: number;
  /** Who has been here on that day. */
  guests: { day: number; ids: string[] };
}

export const NESTS = 6;

export const emptyFarm = (): Farm => ({
  name: "",
  exp: 0,
  nests: Array.from({ length: NESTS }, () => null),
  skins: [],
  spriteSkins: [],
  skin: 0,
  spriteSkin: 0,
  likes: 0,
  guests: { day: 0, ids: [] },
});

const kept = keep<{ farm: Farm }>({ farm: emptyFarm() });

export const farmOf = (player: Player): Farm => kept(player).farm;

/** Sprites that the player has ever got, wherever from. */
export const spritesOf = keep<{ spritesGained: number }>({ spritesGained: 0 });

/** `best`: the most cups ever. */
export const hasFarmAt = (best: number): boolean =>
  isOpenAt(best, tab.OpenFunctionName.OpenFunctionName_Farm);

export const hasFarm = ({ role }: Player): boolean => hasFarmAt(role.rankData.historyMaxScore);

export const levelOf = ({ exp }: Farm): number =>
  tab.Data.FarmLevelExpTable.findLast(({ Exp }) => Exp <= exp)?.Level ?? 1;

export const isUnlocked = (farm: Farm, nest: number): boolean => {
  const level = tab.Data.FarmSlotTableByID.getValue(nest + 1)?.UnlockRankScore;
  return level !== undefined && level <= levelOf(farm);
};

/** Percent more sprites: each skin counts, worn or not. */
export const bonusOf = ({ skins }: Farm): number =>
  skins.reduce(
    (sum, id) => sum + (tab.Data.FarmSkinTableByID.getValue(id)?.ProductionAddition ?? 0),
    0,
  );

const eggsIn = ({ nests }: Farm): Egg[] => nests.filter((egg) => egg !== null);

/** When others find sprites outside the nests. */
export const pickableFrom = (farm: Farm): number =>
  Math.min(...eggsIn(farm).map((egg) => look(egg, bonusOf(farm)).pickableFrom), Infinity);

/** Takes all that others may have. */
export function pickUp(farm: Farm, time = now()): number {
  let sprites = 0;
  for (const egg of eggsIn(farm)) {
    const { outside } = look(egg, bonusOf(farm), time);
    egg.taken += outside;
    sprites += outside;
  }
  return sprites;
}

/** Empties the nests in which something has hatched. */
export function harvest(farm: Farm): { eggs: number; sprites: number } {
  const harvested = { eggs: 0, sprites: 0 };
  for (const [nest, egg] of farm.nests.entries()) {
    if (!egg || isHatching(egg)) continue;
    const { inside, outside } = look(egg, bonusOf(farm));
    farm.nests[nest] = null;
    harvested.eggs++;
    harvested.sprites += inside + outside;
  }
  farm.exp += harvested.sprites;
  return harvested;
}

export const guestsToday = ({ guests }: Farm): number =>
  guests.day === today() ? guests.ids.length : 0;

/** More in a day are no neighbours. */
const MOST_GUESTS = 500;

/** False for who has been here on that day already. */
export function letIn({ guests }: Farm, id: string, time = now()): boolean {
  if (guests.day !== dayAt(time)) Object.assign(guests, { day: dayAt(time), ids: [] });
  if (guests.ids.includes(id) || guests.ids.length >= MOST_GUESTS) return false;
  guests.ids.push(id);
  return true;
}
