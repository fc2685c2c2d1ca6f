/*
 * Plays several series of fights and prints what came of them, section by section. The tables are
 * loaded first, because drawing decks, finding robots and playing all read them. The random series
 * is played twice, once with each way of playing, and both results go through the same two
 * printers, so their figures can be compared. Sections run strictly one after another, and the
 * time they took is told last.
 */
import { play } from "../server/fight/opponent";
import { fullAdvantage } from "../server/matches/fullCollection";
import { playFirstFight } from "../server/matches/Newcomer";
import { atLevel, robotNear } from "../server/robots";
import { tab } from "../src/Table/table_gen";
import { tableDocument } from "../tables";
import { printBestDecks } from "./fights/bestDecks";
import { playRandomDecks, printLords, printWinners } from "./fights/cards";
import { minutes, printCourse } from "./fights/course";
import { playByPlan } from "./fights/plan";
import { playOut } from "./fights/playOut";
import { printOtherFights } from "./otherFights";

// How do fights go, and does every card have its chance? `npm run fights 100` plays less, for a
// first look.

export default async function playFights(count = "1000"): Promise<void> {
  tab.InitData(tableDocument());
  const start = performance.now();
  // With "100" each random series has 100 fights, and a tenth of that, 10, goes to the beginners
  // and to each lord.
  const fights = Number(count);

  console.log("Random decks, both sides by a plan:");
  const planned = playRandomDecks(fights, playByPlan);
  printCourse(planned);
  printWinners(planned);
  console.log("Random decks, both sides as the server plays:");
  const served = playRandomDecks(fights, play);
  printCourse(served);
  printWinners(served);

  console.log("Beginners:");
  printCourse(Array.from({ length: fights / 10 }, (_, seed) => playBeginners(seed)));

  printLords(fights / 10, playByPlan);
  // Its searches run as processes of their own; waiting for them keeps its lines ahead of the
  // sections below.
  await printBestDecks();

  printFirstFights();
  printOtherFights();
  printAdvantages();
  console.log(`\nAll this took ${minutes((performance.now() - start) / 1000)} minutes.`);
}

/** With few cups the server only builds and merges. */
function playBeginners(seed: number) {
  // The two places lie 4 apart, so the sides never share one: seed 0 takes 0 and 4, seed 9 takes 4
  // and 8.
  const fighters = [0, 4].map((places) => atLevel(robotNear(60, (seed % 5) + places), 2));
  return playOut(fighters, seed, [play, play]);
}

function printFirstFights(): void {
  for (const number of [1, 2, 3] as const) {
    // A hundred whatever count was asked for, so the wins below can be read as percent.
    const first = Array.from({ length: 100 }, (_, seed) => playFirstFight(number, seed));
    const times = first.map(({ seconds }) => seconds);
    const won = first.filter(({ end }) => end.isWin).length;
    const range = `${minutes(Math.min(...times))} to ${minutes(Math.max(...times))} minutes`;
    console.log(`A newcomer's fight ${number} takes ${range}, and ${won} of 100 win it.`);
  }
  console.log();
}

function printAdvantages(): void {
  const advantages = [1, 31, 60].map((level) => {
    const { mean, most } = fullAdvantage(level);
    return `${mean.toFixed(0)} % (${most.toFixed(0)} % at most)`;
  });
  console.log("\nWith all that can be collected, players of the levels 1, 31 and 60 do better by");
  console.log(`${advantages.join(", ")}.`);
}
