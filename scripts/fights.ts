import { Fight } from "../server/fight/Fight";
import { Random } from "../server/fight/Random";
import { fighterOf, opponentOf } from "../server/matches/fighters";
import { playFirstFight } from "../server/matches/Newcomer";
import { newPlayer } from "../server/players/newPlayer";
import type { proto } from "../src/Protocol/client_protocol";
import { tab } from "../src/Table/table_gen";
import { tableDocument } from "../tables";

// The server plays both sides: how long do fights last, who wins, and is there always something to
// decide? `npm run fights 100` plays a hundred.

/** Milliseconds after which a player knows the fight. */
const OPENING = 90_000;

const share = (part: number, all: number): string => `${((100 * part) / all).toFixed(1)} %`;

function minutes(milliseconds: number): string {
  const seconds = Math.round(milliseconds / 1000);
  return `${Math.floor(seconds / 60)}:${String(seconds % 60).padStart(2, "0")}`;
}

export default function playFights(count = "1000"): void {
  tab.InitData(tableDocument());
  const start = performance.now();
  for (const [name, score] of Object.entries({ Beginners: 0, Others: 1000 })) {
    const results = Array.from({ length: Number(count) / 2 }, (_, seed) => playFight(seed, score));
    const times = results.map(({ time }) => time).sort((one, other) => one - other);
    const at = (part: number) => minutes(times[Math.floor(part * (times.length - 1))] ?? 0);
    const within = times.filter((time) => time >= 180_000 && time <= 360_000).length;
    const won = results.filter(({ isWon }) => isWon).length;
    console.log(
      `${name} fight ${at(0.05)} to ${at(0.95)} minutes, half of them less than ${at(0.5)};`,
    );
    console.log(`${share(within, times.length)} fight 3 to 6 minutes, the longest ${at(1)}.`);
    console.log(`The first deck of a player wins ${share(won, times.length)}.`);
    const early = mean(results.map((result) => result.early)).toFixed(0);
    const pace = mean(results.map((result) => result.pace)).toFixed(1);
    console.log(`Players decide ${early} times in 90 seconds, then every ${pace} seconds.\n`);
  }
  for (const number of [1, 2, 3] as const) {
    const results = Array.from({ length: 100 }, (_, seed) => playFirstFight(number, seed));
    const times = results.map(({ seconds }) => 1000 * seconds);
    const won = results.filter(({ end }) => end.isWin).length;
    const range = `${minutes(Math.min(...times))} to ${minutes(Math.max(...times))} minutes`;
    console.log(`A newcomer's fight ${number} takes ${range}, and ${won} of 100 win it.`);
  }

  console.log(`\n${count} fights took ${((performance.now() - start) / 1000).toFixed(1)} seconds.`);
}

const mean = (numbers: readonly number[]): number =>
  numbers.reduce((sum, number) => sum + number, 0) / numbers.length;

/** Of the player: a tower, more strength or the lord's skill. */
const isPurchase = ({ buildTower, strength, lordSkill }: proto.FightEvtData): boolean =>
  [...(buildTower?.tower.filter(({ free }) => !free) ?? []), strength, lordSkill].some(
    (bought) => bought?.playerTag === 0,
  );

interface Result {
  readonly time: number;
  readonly isWon: boolean;
  /** How often the player spent mana in the opening, and after how many seconds each time later. */
  readonly early: number;
  readonly pace: number;
}

/** `score`: the cups of both. */
function playFight(seed: number, score: number): Result {
  const fighter = fighterOf(newPlayer("u1", "player"));
  fighter.rankScore = score;
  const opponent = opponentOf(fighter, new Random(seed));
  const fight = new Fight([fighter, opponent], seed, [0, 1]);
  let early = 0;
  let later = 0;
  while (!fight.loser) {
    if (!fight.tick()?.data.some(isPurchase)) continue;
    if (fight.time < OPENING) early++;
    else later++;
  }
  const pace = (fight.time - OPENING) / 1000 / later;
  return { time: fight.time, isWon: fight.loser.tag === 1, early, pace };
}
