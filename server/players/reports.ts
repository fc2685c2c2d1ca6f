import { Ptl } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { login } from "../occasions";
import { now, today } from "../time";
import type { Player } from "./Player";
import { keep } from "./PlayerData";

const HOUR = 60 * 60;
/** So many reporters in a day keep a player out of fights at others' side. */
const TOO_MANY = 3;

/** Who reported the player on that day. It may have been one on which the player wasn't there. */
const reportsOf = keep<{ reports: { day: number; by: string[]; keptOutUntil: number } }>({
  reports: { day: 0, by: [], keptOutUntil: 0 },
});

export const isKeptOut = (player: Player): boolean =>
  reportsOf(player).reports.keptOutUntil > now();

export function countReport(player: Player, reporter: string): void {
  const { reports } = reportsOf(player);
  if (reports.day !== today()) Object.assign(reports, { day: today(), by: [] });
  if (reports.by.length >= TOO_MANY || reports.by.includes(reporter)) return;
  reports.by.push(reporter);
  if (reports.by.length !== TOO_MANY) return;
  reports.keptOutUntil = now() + HOUR * tab.Data.GetKeyValue_ConfigTable().ForbidPveHour;
  tell(player);
}

login.on((player) => {
  if (isKeptOut(player)) tell(player);
});

const tell = (player: Player): void =>
  player.send(Ptl.PushPveForbidInfo, { unsealUTC: reportsOf(player).reports.keptOutUntil });
