import { forEachAccount } from "@/Logic/Common/account/account";
import type { proto } from "@/Protocol/client_protocol";

/** What the first victory in each lesson brings, and whether the player has had it. */
let rewards: readonly proto.TutorialAIVideoRewardItem[];
forEachAccount(() => (rewards = []));

export function setLessonRewards(told: readonly proto.TutorialAIVideoRewardItem[]): void {
  rewards = told;
}

export const isLessonWon = (id: number): boolean =>
  rewards.findLast(({ itemId }) => itemId === id)?.completed ?? false;

export const isAnyLessonLeft = (): boolean => rewards.some(({ completed }) => !completed);
