import type { Label } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { getClientUtcTime } from "@/Logic/Utils/clientTime";
import { dayAt, startOf } from "@/Logic/Utils/days.rules";
import { tab } from "@/Table/table_gen";

/* Moments are whole seconds since the epoch, UTC. */

export { getClientUtcTime };

/** By the server's clock, which all that is timed in the game goes by. */
export function getServerUtcTime(): number {
  return getClientUtcTime() + Role.Instance.getClientToServerTimeOffset();
}

/** The same as a date, whose days and hours are those of the device. */
export const serverDate = (): Date => new Date(getServerUtcTime() * 1000);

/** When the game's next day begins. */
export const nextMidnight = (): number => startOf(dayAt(getServerUtcTime()) + 1);

/** Writes a duration in its two largest units: "1天2小时". A negative one changes nothing. */
export function setTimeTXT(label: Label, seconds: number): void {
  if (seconds >= 0) label.text = getTimeText(seconds);
}

/** The same as a text. */
export function getTimeText(seconds: number): string {
  const { DayTip, HourTip, MinuteTip, SecondText } = tab.Data.GetKeyValue_ConfigTable();
  const units = [
    { count: Math.floor(seconds / 86400), word: DayTip },
    { count: Math.floor(seconds / 3600) % 24, word: HourTip },
    { count: Math.floor(seconds / 60) % 60, word: MinuteTip },
    { count: Math.floor(seconds) % 60, word: SecondText },
  ];
  // Nothing is left of 0 seconds but their own unit.
  const largest = units.findIndex(({ count }) => count > 0);
  return units
    .slice(largest)
    .slice(0, 2)
    .filter(({ count }, i) => i === 0 || count > 0)
    .map(({ count, word }) => `${count}${word}`)
    .join("");
}

const twoDigits = (value: number): string => String(Math.floor(value)).padStart(2, "0");

/** Writes minutes and seconds: "02:05". Hours are left out. */
export function setTextTime_2(label: Label | null | undefined, seconds: number): void {
  if (label) label.text = `${twoDigits((seconds % 3600) / 60)}:${twoDigits(seconds % 60)}`;
}

/** Writes hours, minutes and seconds: "25:01:01". */
export function setTextTime_3(label: Label | null | undefined, seconds: number): void {
  setTextTime_2(label, seconds);
  if (label) label.text = `${twoDigits(seconds / 3600)}:${label.text}`;
}
