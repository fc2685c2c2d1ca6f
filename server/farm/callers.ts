import { draw } from "../draw";
import { friendsOf } from "../players/friends";
import type { Player } from "../players/Player";
import { keep } from "../players/PlayerData";
import { cupsOfRobot, isRobot, robotNear, robotOf } from "../robots";
import { now } from "../time";
import { flip, isFull, isHatching } from "./eggs";
import { farmOf, hasFarmAt, pickUp } from "./Farm";
import { noteDeed, noteVisit } from "./log";

/* Robots look in on players' farms. What they did there is reckoned when somebody looks. */

interface Caller {
  readonly id: string;
  readonly time: number;
  /** Was asked for help: it only flips eggs. */
  readonly isHelper: boolean;
}

const callersOf = keep<{ farmCallers: Caller[]; robotsWhoLike: string[] }>({
  farmCallers: [],
  robotsWhoLike: [],
});

const MINUTE = 60;
/** Between two of them: some five come a day. */
const PAUSE = { least: 180 * MINUTE, more: 220 * MINUTE };
/** The first comes while the farm is new. */
const FIRST = 20 * MINUTE;
/** Who was away for long missed nobody before that. */
const LONGEST = 7 * 24 * 60 * MINUTE;
/** Helpers come one after the other. */
const HELP = { count: 3, pause: MINUTE };
/** Eggs that each of them flips. */
const FLIPS = 2;
/** How far up and down the ladder they come from. */
const REACH = 10;

export const expectFirstCaller = (player: Player): void =>
  expect(player, anybody(player), now() + FIRST);

export function sendHelpers(player: Player, members: readonly string[]): void {
  for (const [i, id] of draw(members.filter(isRobot), HELP.count).entries())
    expect(player, id, now() + (i + 1) * HELP.pause, true);
}

function expect(player: Player, id: string, time: number, isHelper = false): void {
  const kept = callersOf(player);
  kept.farmCallers = [...kept.farmCallers, { id, time, isHelper }].sort(
    (one, other) => one.time - other.time,
  );
}

/** A friend or a neighbour who has a farm, too. */
function anybody(player: Player): string {
  const { historyMaxScore: cups } = player.role.rankData;
  const places = Math.round((2 * Math.random() - 1) * REACH);
  const known = [robotNear(cups, places).id, ...friendsOf(player).friends];
  const farmers = known.filter((id) => hasFarmAt(cupsOfRobot(id)));
  return draw(farmers, 1)[0] ?? robotNear(cups, REACH).id;
}

/** Lets in whoever is due. */
export function receiveCallers(player: Player): void {
  const kept = callersOf(player);
  for (let [next] = kept.farmCallers; next && next.time <= now(); [next] = kept.farmCallers) {
    kept.farmCallers.shift();
    // Nobody is told of most of it.
    player.mayHaveChanged = true;
    call(player, next);
    if (next.isHelper) continue;
    const pause = PAUSE.least + Math.floor(Math.random() * PAUSE.more);
    expect(player, anybody(player), Math.max(next.time, now() - LONGEST) + pause);
  }
}

function call(owner: Player, { id, time, isHelper }: Caller): void {
  const farm = farmOf(owner);
  const name = robotOf(id)?.name ?? "";
  noteVisit(owner, id, time);
  const eggs = farm.nests
    .flatMap((egg, nest) => (egg && isHatching(egg, time) && !isFull(egg) ? [{ egg, nest }] : []))
    .filter(({ egg }) => !egg.flippers.includes(id));
  for (const { egg, nest } of draw(eggs, FLIPS))
    noteDeed(owner, name, { id, time, nest, seconds: flip(egg, id, time) });
  const sprites = isHelper ? 0 : pickUp(farm, time);
  if (sprites > 0) noteDeed(owner, name, { id, time, sprites });
  const { robotsWhoLike } = callersOf(owner);
  if (robotsWhoLike.includes(id)) return;
  robotsWhoLike.push(id);
  farm.likes++;
}
