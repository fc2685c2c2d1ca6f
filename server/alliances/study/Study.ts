import { tab } from "@/Table/table_gen";
import type { PlainReward } from "../../players/mails";
import { isRobot } from "../../robots";
import { firstDayOf, now, startOf, thisWeek } from "../../time";
import type { Alliance } from "../Alliance";
import { ROBOTS_TIMES } from "../growth";

/** What a robot hands in each time. */
const ROBOTS_POINTS = 20;

export interface Card {
  readonly reward: PlainReward;
  /** Empty as long as it lies face down. */
  drawnBy: string;
}

/** What the week before has brought: a card for each member who handed something in. */
export interface Pool {
  readonly stage: number;
  students: string[];
  readonly cards: readonly Card[];
}

/** What members study together in a week, as it is saved. */
export interface Study {
  readonly week: number;
  /** Of players, and of robots who have left. */
  points: number;
  /** Players who have handed something in. */
  readonly students: string[];
  /** How many bosses were given out: the next member gets another one. */
  bosses: number;
  readonly pool: Pool;
}

export const noPool = (): Pool => ({ stage: 0, students: [], cards: [] });

export const newStudy = (pool = noPool(), bosses = 0): Study => ({
  week: thisWeek(),
  points: 0,
  students: [],
  bosses,
  pool,
});

/** What a robot who is a member has handed in, by the clock. */
export function pointsOfRobot({ study, members }: Alliance, id: string): number {
  const since = members[id]?.since ?? now();
  const first = firstDayOf(study?.week ?? thisWeek());
  const days = Array.from({ length: 7 }, (_, i) => startOf(first + i));
  const moments = days.flatMap((day) => ROBOTS_TIMES.map((time) => day + time));
  return ROBOTS_POINTS * moments.filter((time) => time > since && time <= now()).length;
}

export function pointsOf(alliance: Alliance): number {
  const robots = Object.keys(alliance.members).filter(isRobot);
  const byRobots = robots.reduce((sum, id) => sum + pointsOfRobot(alliance, id), 0);
  return (alliance.study?.points ?? 0) + byRobots;
}

/** The last stage that so many points reach, and what there is beyond it. */
export function progressOf(points: number): { stage: number; rest: number } {
  let stage = 0;
  let rest = points;
  for (const { Level, Exp } of tab.Data.AllianceStudyLevelTable) {
    if (rest < Exp) return { stage, rest };
    stage = Level;
    rest -= Exp;
  }
  // Nothing comes after the last one.
  const most = tab.Data.AllianceStudyLevelTableByLevel.getValue(stage)?.Exp ?? 0;
  return { stage, rest: Math.min(rest, most) };
}

/** Turns a card for somebody: the wanted one or, if others were faster, another. -1: none is left. */
export function drawCard({ cards }: Pool, id: string, wanted = 0): number {
  const isFree = ({ drawnBy }: Card) => drawnBy === "";
  const next = cards.findIndex((card, i) => i >= wanted && isFree(card));
  const place = next >= 0 ? next : cards.findIndex(isFree);
  if (place >= 0) cards[place]!.drawnBy = id;
  return place;
}

export const hasDrawn = ({ cards }: Pool, id: string): boolean =>
  cards.some(({ drawnBy }) => drawnBy === id);
