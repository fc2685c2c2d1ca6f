/*
 * Pays for a lesson won, once per lesson, by keeping the IDs of those already won.
 */
import type { proto } from "@/Protocol/client_protocol";
import type { tab } from "@/Table/table_gen";
import type { Player } from "./Player";
import { keep } from "./PlayerData";
import { itemReward } from "./rewards";

/** Ids of `AIGuideTable`. */
export const lessonsOf = keep<{ lessonsWon: number[] }>({ lessonsWon: [] });

/** Only the first victory brings something. */
export function winLesson(player: Player, lesson: tab.AIGuideTable): proto.RewardSimpleInfo[] {
  const { lessonsWon } = lessonsOf(player);
  if (lessonsWon.includes(lesson.ID)) return [];
  // Without this entry the next victory would pay again. Repeats answer an empty list and give
  // nothing.
  lessonsWon.push(lesson.ID);
  return player.give([itemReward(lesson.RewardID, lesson.RewardCount)]);
}
