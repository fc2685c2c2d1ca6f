import { getCardVisibleLevel } from "@/Logic/Common/CommonInterface/cardLevel.rules";
import { gradeOfScore } from "@/Logic/Season/gradeOfScore.rules";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { levelAt } from "./economy";
import { Random } from "./fight/Random";
import { collected, collectionAt } from "./matches/collections";

/*
 * The server's own players, for whoever meets nobody else: they stand on the boards, are the
 * opponents in fights, and have profiles. A robot is what the number in its id says, so nothing of
 * it is kept. Their names begin as no player's can.
 */

const { CardType_Hero, CardType_Lord } = tab.CardType;
const { AchievementType_PvpWinCount, AchievementType_RoleLevel } = tab.AchievementType;

export const ROBOT_PREFIX = "陪练";
const WORDS = ["晨星", "青竹", "白露", "远山", "流萤", "飞鸟", "山茶", "海棠", "银杏", "秋水"];
const ALLIANCES = ["星光", "山海", "云端", "晨曦", "银河", "繁花", "北风", "青空", "落日", "深林"];

/** The first so many stand on the ladder; those with higher numbers are as strong as one of them. */
export const LADDER = 200;
/** Cups between two neighbours. */
const STEP = 15;
/** Neighbours who are an alliance. */
const ALLIANCE = 10;

/** By the places on the ladder that they stand for. */
const FRAMES = [
  { top: 1, frame: 304 },
  { top: 3, frame: 303 },
  { top: 10, frame: 305 },
  { top: 100, frame: 301 },
  { top: LADDER, frame: 302 },
];

export interface Robot {
  readonly id: string;
  readonly name: string;
  readonly cups: number;
  readonly won: number;
  readonly fought: number;
  readonly titles: readonly number[];
  /** The one that shows; 0 for none. */
  readonly title: number;
  readonly frame: number;
  readonly alliance: proto.RankingOfAllianceData;
  readonly level: number;
  readonly headId: number;
  /**
   * With its deck, at the level that players usually have at its cups. Made when first asked for,
   * since only fights need it.
   */
  readonly fighter: proto.FightData;
}

const ROBOT_ID = /^r([1-9]\d{0,8})$/;

export const isRobot = (id: string): boolean => ROBOT_ID.test(id);

/** Null for all ids but those of robots. */
export function robotOf(id: string): Robot | null {
  const [, number] = ROBOT_ID.exec(id) ?? [];
  return number ? robot(Number(number)) : null;
}

const positionOf = (number: number): number => 1 + ((number - 1) % LADDER);

/** 0 for all others. */
export function cupsOfRobot(id: string): number {
  const [, number] = ROBOT_ID.exec(id) ?? [];
  return number ? STEP * positionOf(Number(number)) : 0;
}

export function robot(number: number): Robot {
  const position = positionOf(number);
  const cups = STEP * position;
  const place = 1 + LADDER - position;
  const won = 2 * cups + (number % 50);
  const fought = Math.round((100 * won) / (45 + (number % 15)));
  const random = new Random(number);
  const cards = cardsFor(cups, random);
  // Each level of the cards brings experience.
  const level = Math.max(1, 2 * cards.shownLevel - 2 + random.below(3));
  const titles = titlesFor(won, level);
  let fighter: proto.FightData | null = null;
  const robot = {
    id: `r${number}`,
    name: ROBOT_PREFIX + WORDS[number % WORDS.length]! + number,
    cups,
    won,
    fought,
    titles,
    title: titles.at(-1) ?? 0,
    frame: FRAMES.find(({ top }) => place <= top)!.frame,
    alliance: allianceAt(position),
    level,
    headId: random.oneOf(cards.heroes),
    get fighter() {
      fighter ??= fighterOf(robot, cards, random);
      return fighter;
    },
  };
  return robot;
}

/** The same one with cards of another level. */
export function atLevel({ fighter }: Robot, shownLevel: number): proto.FightData {
  const bring = ({ staticId, ...card }: proto.FightCardData) =>
    new proto.FightCardData({ ...card, staticId, level: levelOf(staticId, shownLevel) });
  return new proto.FightData({
    ...fighter,
    deckData: fighter.deckData.map(bring),
    lordData: bring(fighter.lordData),
  });
}

/** As players see its level. */
export const cardAt = (staticId: number, shownLevel: number): proto.FightCardData =>
  new proto.FightCardData({ staticId, level: levelOf(staticId, shownLevel) });

/** Players see a rare card begin at a higher level. */
const levelOf = (card: number, shownLevel: number): number =>
  Math.max(1, shownLevel - getCardVisibleLevel(0, card));

interface Cards {
  readonly shownLevel: number;
  readonly heroes: readonly number[];
  readonly lord: number;
}

/** Unlocked at these cups, and none is too rare for the level: not rarer than newcomers'. */
function cardsFor(cups: number, random: Random): Cards {
  const shownLevel = levelAt(cups);
  const grade = gradeOfScore(cups);
  const unlocked = tab.Data.CardTable.filter(({ UnlockRankLevel }) => UnlockRankLevel <= grade);
  const left = unlocked.filter(({ Type }) => Type === CardType_Hero).map(({ ID }) => ID);
  const heroes = tab.Data.GetKeyValue_ConfigTable().InitialCards.map((initial) => {
    const highest = Math.max(shownLevel, getCardVisibleLevel(1, initial));
    const hero = random.oneOf(left.filter((id) => getCardVisibleLevel(1, id) <= highest));
    left.splice(left.indexOf(hero), 1);
    return hero;
  });
  const lords = unlocked.filter(({ Type }) => Type === CardType_Lord).map(({ ID }) => ID);
  return { shownLevel, heroes, lord: random.oneOf(lords) };
}

function fighterOf(
  robot: Omit<Robot, "fighter">,
  { shownLevel, heroes, lord }: Cards,
  random: Random,
): proto.FightData {
  const { cups, level, frame, alliance } = robot;
  const { role, talent, coresOfCard } = collectionAt(cups, level, random);
  const cardOf = (staticId: number) => {
    const level = levelOf(staticId, shownLevel);
    return new proto.FightCardData({ staticId, level, coresLv: coresOfCard(staticId, level) });
  };
  const lordData = cardOf(lord);
  const pet = role.items.find(({ id }) => id === role.petUUId);
  return new proto.FightData({
    roleId: robot.id,
    name: robot.name,
    headId: robot.headId,
    avatarFrame: frame,
    allianceName: alliance.name,
    allianceIcon: alliance.icon,
    titleID: robot.title,
    pvpWinCount: robot.won,
    pvpCount: robot.fought,
    roleLv: level,
    rankScore: cups,
    deckData: heroes.map(cardOf),
    lordData,
    ...(pet && { pet: new proto.FightPetData({ staticId: pet.staticId, level: pet.level }) }),
    usedBattleMapID: random.oneOf(tab.Data.BattleMapTable).ID,
    talent,
    ...collected(role, talent, lordData),
  });
}

/** What achievements have brought, the rarest last. */
function titlesFor(won: number, level: number): number[] {
  const reached: Readonly<Record<number, number>> = {
    [AchievementType_RoleLevel]: level,
    [AchievementType_PvpWinCount]: won,
  };
  return tab.Data.AchievementTable.filter(
    ({ AchievementType, AchievementAwardType, Param }) =>
      AchievementAwardType === tab.RewardType.RewardType_Title &&
      Param <= (reached[AchievementType] ?? 0),
  )
    .map(({ AchievementAwardId }) => AchievementAwardId)
    .sort((a, b) => qualityOf(a) - qualityOf(b));
}

const qualityOf = (title: number): number => tab.Data.TitleTableByID.getValue(title)?.Quality ?? 0;

function allianceAt(position: number): proto.RankingOfAllianceData {
  const number = Math.ceil(position / ALLIANCE);
  const lowest = 1 + ALLIANCE * (number - 1);
  const score = (STEP * ALLIANCE * (2 * lowest + ALLIANCE - 1)) / 2;
  return new proto.RankingOfAllianceData({
    allianceID: `ra${number}`,
    name: ALLIANCES[number % ALLIANCES.length]! + (number > ALLIANCES.length ? "二团" : "一团"),
    icon: number % tab.Data.AllianceIconTable.length,
    level: 1 + Math.floor(number / 4),
    numberOfMember: ALLIANCE,
    score,
    rankData: new proto.RankData({ score }),
  });
}

let known: { tables: typeof tab.Data; robots: readonly Robot[] } | null = null;

/** Those on the ladder, from its foot to its top. They follow from the tables, so it's made once. */
export function ladder(): readonly Robot[] {
  if (known?.tables !== tab.Data)
    known = { tables: tab.Data, robots: Array.from({ length: LADDER }, (_, i) => robot(i + 1)) };
  return known.robots;
}

/** Of the ladder's robots, the number of who stands so many places above those cups, or below. */
export const placeAt = (cups: number, places = 0): number =>
  Math.min(LADDER, Math.max(1, Math.round(cups / STEP) + places));

export const robotNear = (cups: number, places = 0): Robot => robot(placeAt(cups, places));

/** So many of the ladder, as near to that place as it has them. */
export function neighbours(cups: number, count: number): Robot[] {
  const middle = Math.round(cups / STEP) - Math.floor(count / 2);
  const first = Math.min(LADDER - count + 1, Math.max(1, middle));
  return Array.from({ length: count }, (_, i) => robot(first + i));
}
