import { storage } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { serverDate } from "@/Logic/Utils/GameUtils";

/* What a player has seen today, as this device remembers it. */

/** Today, as a mark to compare with: "2024_3_7". */
export function getTime(): string {
  const date = serverDate();
  return [date.getFullYear(), date.getMonth() + 1, date.getDate()].join("_");
}

/** The same for this player alone. */
export const getTodayString = (): string => `${Role.Instance.ID}_${getTime()}`;

const liveRoomsKey = (): string => `${Role.Instance.ID}_battleliveRedSign`;

/** Whether the player has looked at the fights that can be watched. */
export const getHasShowBattleRed = (): boolean => storage.get(liveRoomsKey()) === getTime();

export function setHasShowBattleLive(): void {
  storage.set(liveRoomsKey(), getTime());
}
