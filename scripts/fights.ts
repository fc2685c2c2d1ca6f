import { Fight } from "../server/fight/Fight";
import { Random } from "../server/fight/Random";
import { fullAdvantage } from "../server/matches/fullCollection";
import { playFirstFight } from "../server/matches/Newcomer";
import { proto } from "../src/Protocol/client_protocol";
import { tab } from "../src/Table/table_gen";
import { tableDocument } from "../tables";
import { printOtherFights } from "./otherFights";

// The server plays both sides, with any cards: how long do fights last, who wins, and is there
// always something to decide? `npm run fights 100` plays a hundred.

const { CardType_Hero, CardType_Lord } = tab.CardType;

/** As players see them. */
const LEVELS = 15;
/** Cups of somebody who uses everything. */
const EXPERIENCED = 1000;
/** Milliseconds after which a player knows the fight. */
const OPENING = 90_000;

const share = (part: number, all: number): string => `${((100 * part) / all).toFixed(1)} %`;

function minutes(milliseconds: number): string {
  const seconds = Math.round(milliseconds / 1000);
  return `${Math.floor(seconds / 60)}:${String(seconds % 60).padStart(2, "0")}`;
}

const mean = (numbers: readonly number[]): number =>
  numbers.reduce((sum, number) => sum + number, 0) / numbers.length;

export default function playFights(count = "1000"): void {
  tab.InitData(tableDocument());
  const start = performance.now();
  const results = Array.from({ length: Number(count) }, (_, seed) => playFight(seed));
  const groups = [1, 6, 11].map((level) => [level, level + 4] as const);
  for (const [from, to] of groups) {
    const some = results.filter(({ level }) => level >= from && level <= to);
    const times = some.map(({ time }) => time).sort((one, other) => one - other);
    const at = (part: number) => minutes(times[Math.floor(part * (times.length - 1))] ?? 0);
    const within = times.filter((time) => time >= 180_000 && time <= 360_000).length;
    console.log(`At the levels ${from} to ${to} ${share(within, times.length)} of the fights take`);
    console.log(
      `3 to 6 minutes, most of them ${at(0.05)} to ${at(0.95)}, the middle one ${at(0.5)}.`,
    );
    const early = mean(some.map((result) => result.early)).toFixed(0);
    const pace = mean(some.map((result) => result.pace).filter(Number.isFinite)).toFixed(1);
    console.log(`Players decide ${early} times in 90 seconds, then every ${pace} seconds.\n`);
  }
  printWinners(results);

  for (const number of [1, 2, 3] as const) {
    const first = Array.from({ length: 100 }, (_, seed) => playFirstFight(number, seed));
    const times = first.map(({ seconds }) => 1000 * seconds);
    const won = first.filter(({ end }) => end.isWin).length;
    const range = `${minutes(Math.min(...times))} to ${minutes(Math.max(...times))} minutes`;
    console.log(`A newcomer's fight ${number} takes ${range}, and ${won} of 100 win it.`);
  }

  console.log();
  printOtherFights();

  const advantages = [1, 31, 60].map((level) => {
    const { mean, most } = fullAdvantage(level);
    return `${mean.toFixed(0)} % (${most.toFixed(0)} % at most)`;
  });
  console.log(`\nWith all that can be collected, players of the levels 1, 31 and 60 do better by`);
  console.log(`${advantages.join(", ")}.`);

  console.log(`\n${count} fights took ${((performance.now() - start) / 1000).toFixed(1)} seconds.`);
}

/** How often each card's side wins. */
function printWinners(results: readonly Result[]): void {
  const tallies = new Map<number, { fought: number; won: number }>();
  for (const { decks, winner } of results) {
    for (const [tag, cards] of decks.entries()) {
      for (const card of cards) {
        const tally = tallies.get(card) ?? { fought: 0, won: 0 };
        tally.fought++;
        if (tag === winner) tally.won++;
        tallies.set(card, tally);
      }
    }
  }
  for (const type of [CardType_Hero, CardType_Lord]) {
    const cards = tab.Data.CardTable.filter(({ ID, Type }) => Type === type && tallies.has(ID));
    const rates = cards
      .map(({ ID, Name }) => ({ Name, ...tallies.get(ID)! }))
      .sort((one, other) => other.won / other.fought - one.won / one.fought)
      .map(({ Name, won, fought }) => `${Name} ${Math.round((100 * won) / fought)}`);
    console.log(
      `${type === CardType_Hero ? "Heroes" : "Lords"} win, in percent: ${rates.join(", ")}\n`,
    );
  }
}

/** Of the player: a tower, more strength or the lord's skill. */
const isPurchase = ({ buildTower, strength, lordSkill }: proto.FightEvtData): boolean =>
  [...(buildTower?.tower.filter(({ free }) => !free) ?? []), strength, lordSkill].some(
    (bought) => bought?.playerTag === 0,
  );

interface Result {
  readonly level: number;
  readonly decks: readonly (readonly number[])[];
  /** Its tag. */
  readonly winner: number;
  readonly time: number;
  /** How often the player spent mana in the opening, and after how many seconds each time later. */
  readonly early: number;
  readonly pace: number;
}

/** Any cards, all at the same level as players see it. */
function drawFighter(random: Random, shownLevel: number): proto.FightData {
  const levelOf = ({ ID }: tab.CardTable): number => {
    const quality = tab.Data.ItemTableByID.getValue(ID)?.Quality ?? 0;
    return shownLevel - (tab.Data.CardUpLevelTableByQuality.getValue(quality)?.ExtraAddLv ?? 0);
  };
  const drawn = (type: tab.CardType, count: number): proto.FightCardData[] => {
    const cards = tab.Data.CardTable.filter((card) => card.Type === type && levelOf(card) > 0);
    return Array.from({ length: count }, () => {
      const [card] = cards.splice(random.below(cards.length), 1);
      return new proto.FightCardData({ staticId: card!.ID, level: levelOf(card!) });
    });
  };
  const [lordData] = drawn(CardType_Lord, 1);
  const deckData = drawn(CardType_Hero, 5);
  return new proto.FightData({ deckData, rankScore: EXPERIENCED, ...(lordData && { lordData }) });
}

function playFight(seed: number): Result {
  const random = new Random(seed);
  const level = 1 + (seed % LEVELS);
  const fighters = [drawFighter(random, level), drawFighter(random, level)];
  const fight = new Fight(fighters, seed, [0, 1]);
  let early = 0;
  let later = 0;
  while (!fight.winners) {
    if (!fight.tick()?.data.some(isPurchase)) continue;
    if (fight.time < OPENING) early++;
    else later++;
  }
  return {
    level,
    decks: fighters.map(({ deckData, lordData }) =>
      [...deckData, lordData].map(({ staticId }) => staticId),
    ),
    winner: fight.winners[0]?.tag ?? -1,
    time: fight.time,
    early,
    pace: (fight.time - OPENING) / 1000 / later,
  };
}
