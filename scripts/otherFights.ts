/*
 * Plays the fights that have waves, stages or chapters, and prints how far decks of robots come in
 * them. The three sections go the same way: set up a fight for each seed, tick it to its end, then
 * read the result from the waves, the attack or the winners. The tables must have been loaded by
 * the caller, as the raids and chapters are listed from them.
 */
import { levelAt } from "../server/economy";
import { endlessCourse } from "../server/fight/balance";
import { Fight } from "../server/fight/Fight";
import { GRADES, RaidAttack } from "../server/fight/RaidAttack";
import { cooperative, raid } from "../server/fight/rules";
import { Waves } from "../server/fight/Waves";
import { chapterFight } from "../server/matches/ChapterFight";
import { atLevel, robotNear } from "../server/robots";
import { tab } from "../src/Table/table_gen";
import { mean } from "./fights/course";

const SEEDS = Array.from({ length: 20 }, (_, i) => i + 1);

/**
 * No moves are handed in from here, so whatever the sides do has to come from within the tick. It
 * returns the same fight, for reading the result in one expression.
 */
const playOut = (fight: Fight): Fight => {
  while (!fight.winners) fight.tick();
  return fight;
};

/**
 * Neighbouring places give a pair two different picks, such as 20 and 21 for seed 20, and
 * neighbouring seeds share one of them.
 */
const pair = (seed: number, level: number) =>
  [seed, seed + 1].map((places) => atLevel(robotNear(1000, places), level));

/** How far decks come in fights that aren't duels between equals. */
export function printOtherFights(): void {
  for (const level of [1, 7, 13]) {
    const held = SEEDS.map((seed) => {
      const fight = new Fight(pair(seed, level), seed, [0, 1], cooperative);
      fight.waves = new Waves(fight, endlessCourse(false));
      // The wave at which the fight ended isn't counted as held: ending in wave 13 makes 12.
      return playOut(fight).waves.number - 1;
    });
    // Most end with a boss, each tenth wave: the middle one would leap from one to the next.
    console.log(`Two with cards of level ${level} hold ${mean(held).toFixed(0)} waves.`);
  }
  for (const { BossLevel, HeroLevel } of tab.Data.RaidPveTable) {
    const won = SEEDS.filter((seed) => {
      const fight = new Fight(pair(seed, HeroLevel), seed, [0, 1], raid);
      const attack = new RaidAttack(fight, BossLevel);
      fight.waves = attack;
      playOut(fight);
      return attack.stagesWon === GRADES;
    });
    console.log(`A raid of difficulty ${BossLevel} is won by ${won.length} of ${SEEDS.length}.`);
  }
  for (const { ChapterTitle, ChapterPassSet, RankScore } of tab.Data.ChapterTable) {
    // Chapters that ask for fewer than 30 cups are tried with 30, which set both the robot and its
    // level.
    const cups = Math.max(30, RankScore);
    const won = ChapterPassSet.map((id) => {
      const pass = tab.Data.ChapterPassTableByChapterPassID.getValue(id);
      return SEEDS.filter((seed) => {
        // An id without a row wins 0 times and so keeps its place in the printed list.
        if (!pass) return false;
        const fight = chapterFight(seed, atLevel(robotNear(cups, seed % 9), levelAt(cups)), pass);
        // Side 0 has to be added before the first tick, as the loop above makes no moves for it.
        fight.automatic.add(0);
        return playOut(fight).winners?.includes(fight.side(0));
      }).length;
    });
    console.log(`Of ${SEEDS.length} decks, ${won.join(", ")} win the passes of ${ChapterTitle}.`);
  }
}
