import { cardsOfSeason } from "@/Logic/cardpool/cardsOfSeason.rules";
import { tab } from "@/Table/table_gen";
import type { Player } from "./Player";
import { keep } from "./PlayerData";

/** So many of the best boxes that diamonds buy earn a golden card of the player's choice. */
const rebateOf = keep<{ superBoxes: number; rebatePicks: number }>({
  superBoxes: 0,
  rebatePicks: 0,
});

const boxesForPick = (): number => tab.Data.GetKeyValue_ConfigTable().UnpackRebateCount;

export function countSuperBox(player: Player): void {
  const rebate = rebateOf(player);
  rebate.superBoxes++;
  if (rebate.superBoxes < boxesForPick()) return;
  rebate.superBoxes = 0;
  rebate.rebatePicks++;
}

/** How many are still to open for the next card. */
export const leftToPick = (player: Player): number => boxesForPick() - rebateOf(player).superBoxes;

export const picksOf = (player: Player): number => rebateOf(player).rebatePicks;

export function usePick(player: Player): void {
  rebateOf(player).rebatePicks--;
}

export function cardsToPick({ role }: Player): number[] {
  const excluded = tab.Data.UnpackRebateExclusiveCardTableByCardID;
  const golden = cardsOfSeason(role.rankData.fightId, tab.ItemQuality.ItemQuality_Golden);
  return golden.filter((card) => !excluded.containsKey(card));
}
