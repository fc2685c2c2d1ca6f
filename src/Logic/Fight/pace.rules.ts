import type { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";

const { BuffType } = tab;

/** Milliseconds in which enemies fly from one path onto another. */
export const FLIGHT = 1000;

/*
 * How buffs change an enemy's speed, for the client that shows it and the server that reckons with
 * it. Each new one also puts off the return to the enemy's own speed, to its own end.
 */

const slowing: readonly tab.BuffType[] = [
  BuffType.BuffType_Slow,
  BuffType.BuffType_SlowV2,
  BuffType.BuffType_SlowV3,
  BuffType.BuffType_SlowAll,
  BuffType.BuffType_WalkSpeedUp,
];

/** By how many percent it slows down; below 0 it speeds up, 0 for one that does neither. */
export function slowOf({
  buffType,
  buffValue,
}: Pick<proto.EnemyBuffData, "buffType" | "buffValue">): number {
  return slowing.includes(buffType) && buffValue < 100 ? buffValue : 0;
}

/** Of several slows the strongest holds; a speed-up counts at once. `pace`: 1 is the enemy's own. */
export function paceAfter(pace: number, slow: number): number {
  const factor = 1 - slow / 100;
  return slow < 0 ? factor : Math.min(pace, factor);
}
