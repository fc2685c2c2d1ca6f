import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { isRobot } from "../robots";
import { now, startOf, today } from "../time";
import { type Alliance, LEADER, rankOf } from "./Alliance";
import type { Alliances } from "./Alliances";

const { AllianceDonateType_AdvDonate } = tab.AllianceDonateType;

/** When each robot donates, in seconds of the day. */
export const ROBOTS_TIMES = [9, 13, 20].map((hour) => hour * 3600);

const timesToday = (): number =>
  ROBOTS_TIMES.filter((time) => startOf(today()) + time <= now()).length;

const donation = () =>
  tab.Data.AllianceDonateContributeTableByDonateType.getValue(AllianceDonateType_AdvDonate);

/** Each has the same. */
export const medalsOfRobots = (): number => timesToday() * (donation()?.AllianceMedal ?? 0);

export const dailyLimitOf = ({ level }: Alliance): number =>
  tab.Data.AllianceLevelTableByLevel.getValue(level)?.DailyExpTopLimit ?? 0;

export const expToday = ({ gains }: Alliance): number => (gains?.day === today() ? gains.exp : 0);

/**
 * Begins the day, too: what robots did before has to be reckoned by then. Whoever asks for it may
 * change it.
 */
function gainsToday(alliances: Alliances, alliance: Alliance): NonNullable<Alliance["gains"]> {
  alliances.touch(alliance);
  if (alliance.gains?.day !== today()) alliance.gains = { day: today(), exp: 0, byRobots: 0 };
  return alliance.gains;
}

/** What a member has brought, up to the day's limit. */
export function gain(alliances: Alliances, alliance: Alliance, wanted: number): void {
  const gains = gainsToday(alliances, alliance);
  const exp = Math.min(wanted, dailyLimitOf(alliance) - gains.exp);
  if (exp <= 0) return;
  gains.exp += exp;
  rise(alliances, alliance, exp);
}

/** What the robots have brought since somebody looked. Half of each day is left to players. */
export function gainByRobots(alliances: Alliances, alliance: Alliance): void {
  const robots = Object.keys(alliance.members).filter(isRobot).length;
  const most = Math.floor(dailyLimitOf(alliance) / 2);
  const until = (times: number) => Math.min(most, robots * times * (donation()?.AllianceExp ?? 0));
  const { day, byRobots } = alliance.gains ?? gainsToday(alliances, alliance);
  const missed =
    day === today() ? 0 : (today() - day) * until(ROBOTS_TIMES.length) - Math.min(most, byRobots);
  if (missed > 0) rise(alliances, alliance, missed);

  const gains = gainsToday(alliances, alliance);
  const due = until(timesToday()) - gains.byRobots;
  if (due <= 0) return;
  gains.byRobots += due;
  gain(alliances, alliance, due);
}

/** Members hear of each gain, and the channel of each level. */
function rise(alliances: Alliances, alliance: Alliance, exp: number): void {
  alliance.exp += exp;
  const { AllianceLevelTableByLevel: levels } = tab.Data;
  while (alliance.exp >= (levels.getValue(alliance.level + 1)?.Exp ?? Number.POSITIVE_INFINITY)) {
    alliance.level++;
    const leader = Object.keys(alliance.members).find((id) => rankOf(alliance, id) === LEADER);
    const { AllianceLevelUp } = proto.GlobalMessageType;
    alliances.lines.report(alliance, leader ?? "", AllianceLevelUp, String(alliance.level));
  }
  const { level, exp: total } = alliance;
  alliances.tell(alliance, Ptl.PushAllianceLevelUp, { level, exp: total });
}
