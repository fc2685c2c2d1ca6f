import { appendFileSync } from "node:fs";
import { expect, test } from "vitest";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { tableDocument } from "../../tables";
import { castLordSkill } from "../fight/lordSkill";
import { merge } from "../fight/merging";
import { strengthen } from "../fight/towers";
import { newPlayer } from "../players/newPlayer";
import { LessonFight } from "./LessonFight";

tab.InitData(tableDocument());

/** Deck places by cell, as the client's scripts have them. */
const full = [0, 1, 0, 3, 4, 2, 3, 3, 3, 3, 1, 1, 4, 3, 2];

/** Seconds that a script's orders are late. */
const LATE = 1;

type Script = Generator<void, void>;

/** Follows a script, at once in the pauses: they take no time of the fight. */
class Pupil {
  readonly match: LessonFight;
  private readonly events: proto.FightEvtNum[] = [];

  constructor(lesson: number, seed: number) {
    const row = tab.Data.AIGuideTableByID.getValue(lesson)!;
    this.match = new LessonFight(seed, newPlayer("pupil", "pupil"), row);
    this.match.seats[0]!.ready();
    const { fight } = this.match;
    const record = fight.record.bind(fight);
    fight.record = (event) => {
      this.events.push(event.evt);
      record(event);
    };
  }

  get fight() {
    return this.match.fight;
  }

  get side() {
    return this.fight.side(0);
  }

  place(cells: readonly number[]): void {
    for (const gridIndex of cells) {
      const build = { isPlayer: true, gridIndex, deckIndex: full[gridIndex], isFree: true };
      this.match.build(new proto.Msg_FightGuideBuildReq(build));
    }
  }

  start(guideWaveID: number, bossID = 0): void {
    const request = { guideWaveID, bossID, disableAiEnemy: true, maxWave: 1 };
    this.match.startWaves(new proto.Msg_FightGuideStartWave(request));
  }

  strengthen(): void {
    this.side.mana += 200;
    expect(strengthen(this.fight, this.side, 3)).toBe(true);
  }

  merge(source: number, target: number): void {
    expect(merge(this.fight, this.side, source, target)).toBe(true);
  }

  cast(): void {
    this.side.mana += 200;
    expect(castLordSkill(this.fight, this.side)).toBe(true);
  }

  *seconds(count: number): Script {
    for (let left = 10 * (count + LATE); left > 0; left--) yield;
  }

  *until(event: proto.FightEvtNum): Script {
    this.events.length = 0;
    while (!this.events.includes(event)) yield;
    yield* this.seconds(0);
  }
}

const everywhere = [...full.keys()];

const scripts: Readonly<Record<number, (pupil: Pupil) => Script>> = {
  *1(pupil) {
    pupil.place(everywhere.filter((cell) => cell !== 12));
    pupil.start(1, 101);
    yield* pupil.seconds(4);
    pupil.place([12]);
    yield* pupil.seconds(3);
    pupil.strengthen();
    pupil.strengthen();
  },
  *2(pupil) {
    pupil.place(everywhere);
    pupil.start(2, 101);
    yield* pupil.seconds(4.5);
    pupil.merge(9, 8);
  },
  *3(pupil) {
    pupil.place(everywhere);
    pupil.start(3, 101);
    yield* pupil.until(proto.FightEvtNum.BossAppear);
    yield* pupil.seconds(3);
    pupil.cast();
    while (pupil.side.enemies.some(({ isBoss }) => isBoss)) yield;
    yield* pupil.seconds(0);
  },
  *4(pupil) {
    pupil.place(everywhere);
    pupil.start(5);
    yield* pupil.until(proto.FightEvtNum.BossSkillHit);
    yield* pupil.until(proto.FightEvtNum.BossSkillHit);
    pupil.merge(10, 5);
  },
  *5(pupil) {
    pupil.place(everywhere);
    pupil.start(4);
    yield* pupil.until(proto.FightEvtNum.BossSkillHit);
    pupil.merge(11, 10);
  },
  *6(pupil) {
    pupil.place(everywhere);
    pupil.start(6);
    yield* pupil.until(proto.FightEvtNum.BossSkillHit);
    yield* pupil.until(proto.FightEvtNum.BossSkillForecast);
    pupil.merge(10, 11);
    yield* pupil.until(proto.FightEvtNum.BossSkillForecast);
    pupil.merge(3, 8);
    yield* pupil.until(proto.FightEvtNum.BossSkillForecast);
    pupil.cast();
    yield* pupil.seconds(1);
  },
};

test.each([1, 2, 3, 4, 5, 6])("lesson %s", (lesson) => {
  const all = [];
  for (let seed = 1; seed <= 40; seed++) {
    const pupil = new Pupil(lesson, seed);
    const script = scripts[lesson]!(pupil);
    const seat = pupil.match.seats[0]!;
    let taught = 0;
    while (!seat.end) {
      pupil.match.tick();
      if (!taught && script.next().done) taught = pupil.fight.waves.time / 1000;
      if (pupil.fight.time > 300_000) break;
    }
    all.push([taught, pupil.fight.waves.time / 1000, seat.end?.isWin, pupil.side.hearts]);
  }
  const ends = all.map(([t, e]) => (t ? e - t : -99));
  appendFileSync(
    "/tmp/lessons.txt",
    [
      lesson,
      "taught",
      Math.min(...all.map(([t]) => t)),
      Math.max(...all.map(([t]) => t)),
      "after",
      Math.min(...ends),
      Math.max(...ends),
      "won",
      all.filter((a) => a[2]).length,
      "hearts",
      Math.min(...all.map((a) => a[3])),
    ].join(" ") + "\n",
  );
});
