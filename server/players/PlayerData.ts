import { Ptl } from "@/Protocol/client_protocol";
import { fillIn } from "../fillIn";
import { newDay } from "../occasions";
import { now, thisWeek, today } from "../time";
import type { Player } from "./Player";

/**
 * What the server keeps of a player beyond the role record, which the client has, too: plain data,
 * saved by itself. Each feature declares its own part, with what it starts from, and reads and
 * changes it through what that returns:
 *
 *     const codesOf = keep<{ usedCodes: string[] }>({ usedCodes: [] });
 *     codesOf(player).usedCodes.push(code);
 */
export interface PlayerData {
  lastLogin: number;
  today: Today;
  thisWeek: { readonly week: number };
}

interface Today {
  readonly day: number;
}

export const newData = (): PlayerData => ({
  lastLogin: 0,
  today: { day: 0 },
  thisWeek: { week: 0 },
});

type Part<T> = (player: Player) => T;

export function keep<T extends object>(defaults: T): Part<T> {
  reserve("", defaults);
  return ({ data }) => {
    fillIn(data, defaults);
    return data;
  };
}

/** The same for what starts anew every day. */
export function keepToday<T extends object>(defaults: T): Part<T> {
  reserve("today.", defaults);
  return (player) => {
    beginDay(player);
    const { today } = player.data;
    fillIn(today, defaults);
    return today;
  };
}

/** And for what starts anew every Monday. */
export function keepThisWeek<T extends object>(defaults: T): Part<T> {
  reserve("thisWeek.", defaults);
  return ({ data }) => {
    const week = thisWeek();
    if (data.thisWeek.week !== week) data.thisWeek = { week };
    fillIn(data.thisWeek, defaults);
    return data.thisWeek;
  };
}

/** If it is another one than before. */
export function beginDay(player: Player): void {
  const day = today();
  if (player.data.today.day === day) return;
  player.data.today = { day };
  player.send(Ptl.PushDailyRefresh, { timestamp: now() });
  newDay.happen(player);
}

const names = new Set(["lastLogin", "today", "today.day", "thisWeek", "thisWeek.week"]);

/** All parts lie side by side. */
function reserve(place: string, part: object): void {
  for (const name of Object.keys(part)) {
    if (names.has(place + name)) throw new Error(`Two features keep "${place}${name}"`);
    names.add(place + name);
  }
}
