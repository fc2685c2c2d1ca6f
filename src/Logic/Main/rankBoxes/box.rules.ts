import { proto } from "@/Protocol/client_protocol";
import type { tab } from "@/Table/table_gen";

/* How long rank boxes take, and what skips the rest. The server goes by the same rules. */

const { Unlocking, Unlocked } = proto.RankBoxData.BoxState;

const SECONDS_PER_DIAMOND = 600;
const SECONDS_PER_ADVERT = 5400;

/** How long a box takes that begins to unlock now: half as long until the speed-up ends. */
export function unlockSeconds({ UnlockSeconds }: tab.BoxTable, now: number, buffEndUTC: number) {
  return now <= buffEndUTC ? Math.floor(UnlockSeconds / 2) : UnlockSeconds;
}

/** How long until a box can be opened; for one that doesn't unlock yet, all that it takes. */
export function secondsToOpen(
  { state, unlockTime }: Pick<proto.RankBoxData, "state" | "unlockTime">,
  row: tab.BoxTable,
  now: number,
  buffEndUTC: number,
): number {
  if (state === Unlocked) return 0;
  return state === Unlocking ? Math.max(0, unlockTime - now) : unlockSeconds(row, now, buffEndUTC);
}

export const diamondsFor = (seconds: number): number => Math.ceil(seconds / SECONDS_PER_DIAMOND);

export const isWorthAnAdvert = (seconds: number): boolean => seconds <= SECONDS_PER_ADVERT;
