import { Fight } from "../server/fight/Fight";
import { Random } from "../server/fight/Random";
import { fighterOf, opponentOf } from "../server/matches/fighters";
import { newPlayer } from "../server/players/newPlayer";
import { tab } from "../src/Table/table_gen";
import { tableDocument } from "../tables";

// The server plays both sides: how long do fights last, and who wins? `npm run fights 100` plays
// a hundred.

const share = (part: number, all: number): string => `${((100 * part) / all).toFixed(1)} %`;

function minutes(milliseconds: number): string {
  const seconds = Math.round(milliseconds / 1000);
  return `${Math.floor(seconds / 60)}:${String(seconds % 60).padStart(2, "0")}`;
}

export default function playFights(count = "1000"): void {
  tab.InitData(tableDocument());
  const start = performance.now();
  const results = Array.from({ length: Number(count) }, (_, seed) => playFight(seed));
  const seconds = (performance.now() - start) / 1000;

  const times = results.map(({ time }) => time).sort((one, other) => one - other);
  const at = (part: number) => minutes(times[Math.floor(part * (times.length - 1))] ?? 0);
  const within = times.filter((time) => time >= 180_000 && time <= 360_000).length;
  const won = results.filter(({ isWon }) => isWon).length;
  console.log(`${count} fights in ${seconds.toFixed(1)} s`);
  console.log(`They last ${at(0.05)} to ${at(0.95)}, half of them less than ${at(0.5)};`);
  console.log(`${share(within, times.length)} last 3 to 6 minutes, the longest ${at(1)}.`);
  console.log(`A new player's deck wins ${share(won, results.length)}.`);
}

function playFight(seed: number): { time: number; isWon: boolean } {
  const fighter = fighterOf(newPlayer("u1", "player"));
  const fight = new Fight([fighter, opponentOf(fighter, new Random(seed))], seed, [0, 1]);
  while (!fight.loser) fight.tick();
  return { time: fight.time, isWon: fight.loser.tag === 1 };
}
