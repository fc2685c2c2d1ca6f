import { tab } from "@/Table/table_gen";
import { login, newDay } from "../occasions";
import { thisWeek } from "../time";
import { isOpen } from "./gates";
import type { Player } from "./Player";

/** They take turns, a week each. */
const games = [
  tab.OpenFunctionName.OpenFunctionName_FlyKnife,
  tab.OpenFunctionName.OpenFunctionName_TreasureDraw,
] as const;

type WeeklyGame = (typeof games)[number];

/** Whether it has its week, and the player has come far enough for it. */
export const isGameOn = (player: Player, game: WeeklyGame): boolean =>
  games[thisWeek() % games.length] === game && isOpen(player, game);

/** How often the games had their weeks before that one. */
export const turnOf = (week: number): number => Math.floor(week / games.length);

/** Runs after each login and at midnight: the client doesn't know the weeks. */
export function tellOfGame(
  game: WeeklyGame,
  tell: (player: Player, message: { open: boolean }) => void,
): void {
  const announce = (player: Player) => tell(player, { open: isGameOn(player, game) });
  login.on(announce);
  newDay.on(announce);
}
