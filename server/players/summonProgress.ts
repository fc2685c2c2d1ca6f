import { BIG_BOX, SMALL_BOX } from "@/Logic/SummonCard/timesBoxes.rules";
import { Ptl } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import type { Player } from "./Player";
import { keep, keepToday } from "./PlayerData";

/** `starSummons` lead to the boxes, too, but not to the golden hero that every tenth of the others is. */
export const summonsOf = keep<{
  summons: number;
  starSummons: number;
  summonBoxes: Record<number, number>;
}>({
  summons: 0,
  starSummons: 0,
  summonBoxes: { [SMALL_BOX]: 0, [BIG_BOX]: 0 },
});

export const summonsToday = keepToday<{ summons: number }>({ summons: 0 });

const timesOf = (box: number): number =>
  tab.Data.SummonTimesBoxTableByID.getValue(box)?.SummonTimes ?? Number.POSITIVE_INFINITY;

function countAll(player: Player): number {
  const { summons, starSummons } = summonsOf(player);
  return summons + starSummons;
}

/** Draws since the last big box, which takes only a round of them. */
export const progressOf = (player: Player): number =>
  countAll(player) - (summonsOf(player).summonBoxes[BIG_BOX] ?? 0) * timesOf(BIG_BOX);

export function boxesLeft(player: Player, box: number): number {
  const round = timesOf(BIG_BOX);
  if (box === BIG_BOX) return Math.floor(progressOf(player) / round);
  const earned = Math.floor((countAll(player) + round - timesOf(SMALL_BOX)) / round);
  return earned - (summonsOf(player).summonBoxes[SMALL_BOX] ?? 0);
}

export function tellProgress(player: Player): void {
  player.send(Ptl.GetSummonCardInfoRsp, {
    timesBoxes: [SMALL_BOX, BIG_BOX].filter((box) => boxesLeft(player, box) > 0),
    progress: progressOf(player),
    todaySummon: summonsToday(player).summons,
  });
}
