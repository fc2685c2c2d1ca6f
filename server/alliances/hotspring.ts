/*
 * Keeps who is bathing in an alliance's two pools, what a bath brings and the boxes that baths
 * among the blossoms leave. All of it lives in `alliance.spring`, which is reached through
 * `springOf`, so it is created on demand and rid of expired boxes first. Coming, going, moving and
 * boxes are pushed to the members through `tell`. Robots have no timetable running in the
 * background: `catchUpWithRobots` makes up for their past baths when called, and also opens the
 * time in which `stirRobots` moves them about.
 */
import { inWater, POOL_WIDTH, poolHeights, type Spot } from "@/Logic/Alliance/hotspring/pool.rules";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { isRobot } from "../robots";
import { now, startOf, today } from "../time";
import type { Alliance } from "./Alliance";
import type { Alliances } from "./Alliances";

const { NormalAllianceHotspring, SpeicalAllianceHotspring } = proto.AllianceHotspringType;
const { Enter, Leave } = proto.AllianceHotspringMemberInfo.ActionType;
const { Box, Member, Move } = proto.Msg_PushAllianceStatus.PushType;
const { AllianceHotSpring_MemberGetBox } = proto.GlobalMessageType;

type Pool = proto.AllianceHotspringType;

interface Bather {
  readonly id: string;
  readonly pool: Pool;
  /**
   * In seconds. Both the experience paid at leaving and the end time shown to clients are reckoned
   * from it.
   */
  readonly since: number;
  spot: Spot;
}

/** Something for everybody that a bath among the blossoms has left. */
interface SpringBox {
  readonly uuid: string;
  readonly until: number;
  /**
   * Grows in place when somebody opens the box; a box left by robots starts out with some of them
   * in it.
   */
  readonly takers: string[];
}

export interface Spring {
  readonly bathers: Bather[];
  /**
   * Replaced by a new array when a box expires, so don't hold on to it. `bathers` stays the same
   * array and is changed in place.
   */
  boxes: SpringBox[];
  /** Until when it's known who of the robots has bathed among the blossoms. */
  robotsUntil: number;
}

export const BLOSSOM_BOX = 60;

const DAY = 86_400;
/** So many robots bathe while no player does. */
const ROBOTS = 3;
/** When one of them goes among the blossoms, in seconds of the day. */
export const ROBOTS_TIMES = [12, 19].map((hour) => hour * 3600);

const config = () => tab.Data.GetKeyValue_ConfigTable();

export function springOf(alliance: Alliance): Spring {
  // A new spring starts with robots reckoned up to now, or it would be given boxes for hours
  // before it existed.
  alliance.spring ??= { bathers: [], boxes: [], robotsUntil: now() };
  const { spring } = alliance;
  if (spring.boxes.some(({ until }) => until <= now()))
    spring.boxes = spring.boxes.filter(({ until }) => until > now());
  return spring;
}

export const batherOf = (alliance: Alliance, id: string): Bather | undefined =>
  springOf(alliance).bathers.find((bather) => bather.id === id);

// --- Coming and going ---

export function enter(alliances: Alliances, alliance: Alliance, id: string, pool: Pool): void {
  // Doesn't look whether the id is bathing already; callers have to, as `leave` takes out one
  // entry only.
  const { bathers } = springOf(alliance);
  const bather = { id, pool, since: now(), spot: freeSpot(bathers, pool) };
  bathers.push(bather);
  tell(alliances, alliance, { type: Member, MemberInfo: memberInfo(alliances, bather, Enter) });
  // The box is there from the moment of entering and doesn't depend on how long the bath lasts.
  if (pool === SpeicalAllianceHotspring) leaveBox(alliances, alliance, `${now()}-${id}`, now());
}

/** The farthest from all others of a few. */
function freeSpot(bathers: readonly Bather[], pool: Pool): Spot {
  const others = bathers.filter((bather) => bather.pool === pool);
  // The distance to the nearest other bather, where height counts double: 3 across and 2 down make
  // hypot(3, 4) = 5. In an empty pool every spot gets `POOL_WIDTH`, so the first candidate wins.
  const room = (spot: Spot) =>
    Math.min(
      POOL_WIDTH,
      ...others.map(({ spot: { x, y } }) => Math.hypot(spot.x - x, 2 * (spot.y - y))),
    );
  const some = Array.from({ length: 12 }, () => anySpot(pool));
  return some.reduce((best, spot) => (room(spot) > room(best) ? spot : best));
}

/**
 * x lies around the middle of the pool, y runs from 0 down to minus its height; `inWater` has the
 * last word.
 */
const anySpot = (pool: Pool): Spot =>
  inWater(pool, {
    x: (Math.random() - 0.5) * POOL_WIDTH,
    y: -Math.random() * poolHeights[pool],
  });

/** What the bath has brought. */
export function leave(alliances: Alliances, alliance: Alliance, id: string): number {
  const { bathers } = springOf(alliance);
  const bather = bathers.find((one) => one.id === id);
  if (!bather) return 0;
  // The message below is built from the bather held here, so it can go out after the removal.
  bathers.splice(bathers.indexOf(bather), 1);
  tell(alliances, alliance, { type: Member, MemberInfo: memberInfo(alliances, bather, Leave) });
  return experience(bather.pool, now() - bather.since);
}

/** Only whole intervals count. */
export function experience(pool: Pool, seconds = Number.POSITIVE_INFINITY): number {
  // Without `seconds` it's what a full bath brings. Both pools share one interval and differ in
  // what each interval yields. If a bath lasted 600 seconds and an interval 60, then 130 seconds
  // would count as 2 intervals, and 700 as 10.
  const { AllianceHotspringDuration, AllianceSpeicalHotspringExpInterval } = config();
  const { AllianceNormalHotspringExpEveryInterval, AllianceSpeicalHotspringExpEveryInterval } =
    config();
  const each =
    pool === NormalAllianceHotspring
      ? AllianceNormalHotspringExpEveryInterval
      : AllianceSpeicalHotspringExpEveryInterval;
  const spent = Math.min(AllianceHotspringDuration, seconds);
  return each * Math.floor(spent / AllianceSpeicalHotspringExpInterval);
}

export function move(alliances: Alliances, alliance: Alliance, id: string, spot: Spot): void {
  // Who isn't bathing can't move, and the request is dropped without an answer.
  const bather = batherOf(alliance, id);
  if (!bather) return;
  bather.spot = inWater(bather.pool, spot);
  tell(alliances, alliance, { type: Move, MemberInfo: memberInfo(alliances, bather, Enter) });
}

// --- Boxes ---

function leaveBox(
  alliances: Alliances,
  alliance: Alliance,
  uuid: string,
  since: number,
  takers: string[] = [],
): void {
  // Counted from the bath and not from now: a box for a robot's bath five hours ago has 19 hours
  // left.
  const box = { uuid, until: since + DAY, takers };
  springOf(alliance).boxes.push(box);
  tell(alliances, alliance, { type: Box, BoxInfo: boxInfo(box) });
}

export function openBox(
  alliances: Alliances,
  alliance: Alliance,
  { uuid, takers }: SpringBox,
  id: string,
): void {
  // Whether this member may still take from the box has to be settled before the call; nothing
  // here checks for a second helping or a full box.
  takers.push(id);
  alliances.lines.report(alliance, id, AllianceHotSpring_MemberGetBox);
  // Looked up again because `springOf` may just have dropped the box as expired, and then there's
  // nothing to show.
  const box = springOf(alliance).boxes.find((one) => one.uuid === uuid);
  if (box) tell(alliances, alliance, { type: Box, BoxInfo: boxInfo(box) });
}

// --- Robots live by the clock; what they did is reckoned when somebody looks ---

/** Who looks goes on looking for a while. */
const watchedUntil = new WeakMap<Alliance, number>();
const LOOK = 300;
/** Seconds between two moves, on average. */
const PAUSE = 6;

export function catchUpWithRobots(alliances: Alliances, alliance: Alliance): void {
  watchedUntil.set(alliance, now() + LOOK);
  const spring = springOf(alliance);
  const robots = Object.keys(alliance.members).filter(isRobot);
  // Yesterday is far enough back, as a box lasts one day. Looking at 13:00 after last looking
  // yesterday at 18:00 gives two boxes: yesterday's of 19:00 and today's of 12:00.
  for (const day of [today() - 1, today()])
    for (const time of ROBOTS_TIMES) {
      const since = startOf(day) + time;
      if (since <= spring.robotsUntil || since > now() || robots.length === 0) continue;
      // Robots take at most half of the places, rounded down.
      const half = Math.floor(config().AllianceEveryBoxGetMaxCount / 2);
      leaveBox(alliances, alliance, `robots-${since}`, since, robots.slice(0, half));
    }
  // Only after the loop, which compares each time with the old value; set earlier, it would make
  // every bath look reckoned already.
  spring.robotsUntil = now();
  changeRobots(alliances, alliance, robots);
}

/** They make room for players. */
function changeRobots(alliances: Alliances, alliance: Alliance, robots: readonly string[]): void {
  const { bathers } = springOf(alliance);
  const { AllianceHotspringDuration } = config();
  // `filter` makes a copy, so that `leave` can take bathers out of the original during the loop.
  for (const { id, since } of bathers.filter(({ id }) => isRobot(id)))
    if (now() - since >= AllianceHotspringDuration || !robots.includes(id))
      leave(alliances, alliance, id);
  const players = bathers.filter(({ id }) => !isRobot(id)).length;
  const wanted = Math.max(0, Math.min(ROBOTS, robots.length) - players);
  const here = bathers.filter(({ id }) => isRobot(id));
  for (const { id } of here.slice(wanted)) leave(alliances, alliance, id);
  const dry = robots.filter((id) => !here.some((bather) => bather.id === id));
  const first = Math.floor(Math.random() * Math.max(1, dry.length));
  const next = [...dry.slice(first), ...dry.slice(0, first)].slice(0, wanted - here.length);
  for (const id of next) enter(alliances, alliance, id, NormalAllianceHotspring);
}

/** Every second: now and then one of them goes somewhere else, while somebody looks. */
export function stirRobots(alliances: Alliances, alliance: Alliance): void {
  // Goes on in one of six calls on average. The watch is kept in memory only, so after a restart
  // nothing stirs until somebody looks again.
  if ((watchedUntil.get(alliance) ?? 0) < now() || Math.random() * PAUSE > 1) return;
  const robots = springOf(alliance).bathers.filter(({ id }) => isRobot(id));
  // Without robots the index is 0 and `one` is undefined, hence the check below.
  const one = robots[Math.floor(Math.random() * robots.length)];
  if (one) move(alliances, alliance, one.id, anySpot(one.pool));
}

// --- What members are told ---

function tell(
  alliances: Alliances,
  alliance: Alliance,
  status: Partial<proto.Msg_PushAllianceStatus>,
): void {
  alliances.touch(alliance);
  alliances.tell(alliance, Ptl.PushAllianceStatus, status);
}

export function infoOfBather({ world }: Alliances, { id, since, spot }: Bather) {
  // Name and picture are looked up for each message and not kept with the bather.
  const { roleName: nickName, headID: headIcon } = world.boards.summaryOf(id);
  return new proto.AllianceHotspringInfo({
    roleid: id,
    nickName,
    headIcon,
    posX: spot.x,
    posY: spot.y,
    endTime: since + config().AllianceHotspringDuration,
  });
}

const memberInfo = (
  alliances: Alliances,
  bather: Bather,
  actType: proto.AllianceHotspringMemberInfo.ActionType,
): proto.AllianceHotspringMemberInfo =>
  new proto.AllianceHotspringMemberInfo({
    actType,
    hotspringType: bather.pool,
    info: infoOfBather(alliances, bather),
  });

/**
 * The list is copied, so that later takers don't change a message already made.
 */
export const boxInfo = ({ uuid, takers }: SpringBox): proto.AllianceHotspringBoxInfo =>
  new proto.AllianceHotspringBoxInfo({ uuid, boxId: BLOSSOM_BOX, roleidList: [...takers] });
