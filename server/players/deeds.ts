import { tab } from "@/Table/table_gen";
import { deed as occasion } from "../occasions";
import type { Player } from "./Player";
import { keep } from "./PlayerData";

/** What the tables' `TaskFinishType` has no name for. */
export enum OtherDeed {
  Merge = 1000,
  SummonWorldBoss,
  FightWorldBoss,
}

export type Deed = tab.TaskFinishType | OtherDeed;

/** By `Deed`, since the role was made. */
const deedsOf = keep<{ deeds: Record<number, number> }>({ deeds: {} });

/** The one place that hears of what players do: achievements, tasks and events read it there. */
export function countDeed(player: Player, deed: Deed, count = 1): void {
  const { deeds } = deedsOf(player);
  deeds[deed] = (deeds[deed] ?? 0) + count;
  occasion.happen(player, deed, count);
}

/** Of any kind that counts, for tasks that ask for fights and victories. */
export function countFight(player: Player, isWin: boolean): void {
  countDeed(player, tab.TaskFinishType.TaskFinishType_FightCount);
  if (isWin) countDeed(player, tab.TaskFinishType.TaskFinishType_FightWinCount);
}

/** A task keeps the number from which it began. */
export const timesDone = (player: Player, deed: Deed): number => deedsOf(player).deeds[deed] ?? 0;

/** For developers. */
export function countEachDeed(player: Player, count: number): void {
  for (const deed of [...Object.values(tab.TaskFinishType), ...Object.values(OtherDeed)])
    if (typeof deed === "number") countDeed(player, deed, count);
}
