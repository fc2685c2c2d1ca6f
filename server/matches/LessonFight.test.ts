/*
 * Plays the six lessons on the server with scripts that stand in for the client's. Each script is
 * a generator that gives orders and yields once for every tick it waits; learn ticks the match and
 * then resumes the script, until the seat has its end. Pupil works on a match directly, without a
 * connection, while Student goes through protocol messages to check rewards and access.
 */
import { expect, test } from "vitest";
import { fightOfLesson } from "@/Logic/AiGuide/lessons.rules";
import { FightPtl, Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { castLordSkill } from "../fight/lordSkill";
import { merge } from "../fight/merging";
import { strengthen } from "../fight/towers";
import { newPlayer } from "../players/newPlayer";
import { testWorld } from "../TestClient";
import { TestPlayer } from "../TestPlayer";
import { LessonFight } from "./LessonFight";

/** Deck places by cell, as the client's scripts have them. */
const full = [0, 1, 0, 3, 4, 2, 3, 3, 3, 3, 1, 1, 4, 3, 2];

/** Seconds that a script's orders are late. */
const LATE = 1;

/**
 * Every yield stands for one tick, a tenth of a second.
 */
type Script = Generator<void, void>;

/** Follows a script, at once in the pauses: they take no time of the fight. */
class Pupil {
  readonly match: LessonFight;
  private readonly events: proto.FightEvtNum[] = [];

  /**
   * The seed serves as the match's id, which seeds everything in the fight.
   */
  constructor(lesson: number, seed: number) {
    const row = tab.Data.AIGuideTableByID.getValue(lesson)!;
    const type = fightOfLesson(row)!;
    this.match = new LessonFight(seed, newPlayer("pupil", "pupil"), type, row);
    // Without this the match never begins, and its ticks do nothing.
    this.match.seats[0]!.ready();
    const { fight } = this.match;
    // Bound, because the original is called below as a plain function and would lose its fight.
    // The wrapper notes each event and passes it on unchanged.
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
      // Free, so that a full board costs no mana. Cell 5, for example, gets the card at deck place
      // 2.
      const build = { isPlayer: true, gridIndex, deckIndex: full[gridIndex], isFree: true };
      this.match.build(new proto.Msg_FightGuideBuildReq(build));
    }
  }

  start(guideWaveID: number, bossID = 0): void {
    const request = { guideWaveID, bossID, disableAiEnemy: true, maxWave: 1 };
    this.match.startWaves(new proto.Msg_FightGuideStartWave(request));
  }

  /**
   * The mana is added first to cover the price; with 0 the side has to manage with what it has. A
   * refusal fails the test right here instead of as a lost lesson later.
   */
  strengthen(mana = 200): void {
    this.side.mana += mana;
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
    // Every wait includes the delay: seconds(4) takes 50 ticks, seconds(4.5) takes 55, and
    // seconds(0) still takes 10.
    for (let left = 10 * (count + LATE); left > 0; left--) yield;
  }

  *until(event: proto.FightEvtNum): Script {
    // Forgets what came before, so two waits in a row for the same event need two of them. Events
    // during the delay at the end are forgotten by the next wait, too.
    this.events.length = 0;
    while (!this.events.includes(event)) yield;
    yield* this.seconds(0);
  }
}

const everywhere = [...full.keys()];

const scripts: Readonly<Record<number, (pupil: Pupil) => Script>> = {
  *1(pupil) {
    // Cell 12 stays empty for 5 seconds after the start, 4 and the delay, and is filled then.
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
    // The wait for the boss already ends with a second's delay, so the cast comes about 5 seconds
    // after it appears: 1, then 3 and another 1.
    yield* pupil.seconds(3);
    pupil.cast();
    // The last word comes only after the boss is gone, however long that takes.
    while (pupil.side.enemies.some(({ isBoss }) => isBoss)) yield;
    yield* pupil.seconds(0);
  },
  *4(pupil) {
    pupil.place(everywhere);
    // Nobody says so, but some do.
    pupil.strengthen(0);
    // The number chooses a course and isn't the lesson's: lesson 4 plays course 5, and lesson 5
    // plays course 4.
    pupil.start(5);
    yield* pupil.until(proto.FightEvtNum.BossSkillHit);
    yield* pupil.until(proto.FightEvtNum.BossSkillHit);
    pupil.merge(10, 5);
  },
  *5(pupil) {
    pupil.place(everywhere);
    pupil.strengthen(0);
    pupil.start(4);
    yield* pupil.until(proto.FightEvtNum.BossSkillHit);
    pupil.merge(11, 10);
  },
  *6(pupil) {
    pupil.place(everywhere);
    pupil.start(6);
    yield* pupil.until(proto.FightEvtNum.BossSkillHit);
    // Waits for the forecast, not the hit, so the merge comes a second after the warning.
    yield* pupil.until(proto.FightEvtNum.BossSkillForecast);
    pupil.merge(10, 11);
    yield* pupil.until(proto.FightEvtNum.BossSkillForecast);
    pupil.merge(3, 8);
    yield* pupil.until(proto.FightEvtNum.BossSkillForecast);
    pupil.cast();
    yield* pupil.seconds(1);
  },
};

/** In seconds since the waves began. */
function learn(lesson: number, seed: number) {
  const pupil = new Pupil(lesson, seed);
  const { fight, match } = pupil;
  // This only creates the generator; its first orders are given after the first tick.
  const script = scripts[lesson]!(pupil);
  const seat = match.seats[0]!;
  let taught = 0;
  while (!seat.end) {
    match.tick();
    // Once taught is set, the script isn't resumed any more. If the fight ends before the script
    // does, taught stays 0 and the test fails.
    if (taught === 0 && script.next().done) taught = fight.waves.time / 1000;
  }
  return { isWin: seat.end.isWin, taught, ended: fight.waves.time / 1000 };
}

test.each([1, 2, 3, 4, 5, 6])("lesson %s is won soon after its last word", (lesson) => {
  for (let seed = 1; seed <= 20; seed++) {
    const { isWin, taught, ended } = learn(lesson, seed);
    expect(isWin).toBe(true);
    expect(taught).toBeGreaterThan(0);
    // The fight has to go on for more than 3 seconds after the script is done, but less than 12.
    expect(ended - taught).toBeGreaterThan(3);
    expect(ended - taught).toBeLessThan(12);
  }
});

class Student extends TestPlayer {
  /** Wins a lesson as developers do. */
  win(type: proto.FightType): proto.Msg_FightEnd {
    this.send(Ptl.StartMatchFightReq, { type });
    const { fightInstanceId, myData } = this.received(Ptl.StartMatchFightRsp);
    // A lesson brings its own five cards at level 1, whatever the role has grown.
    expect(myData?.deckData.map(({ level }) => level)).toEqual([1, 1, 1, 1, 1]);
    this.send(FightPtl.FightReadyReq, { fightInstanceId });
    testWorld.matches.of(this.player)!.win();
    return this.received(FightPtl.FightEnd);
  }

  get lessonsWon(): number[] {
    this.send(Ptl.GetTutorialAIVideoRewardReq);
    const { videoReward } = this.received(Ptl.GetTutorialAIVideoRewardRsp);
    // All six lessons are listed, won or not; only the completed ones are returned.
    expect(videoReward).toHaveLength(6);
    return videoReward.flatMap(({ itemId, completed }) => (completed ? itemId : []));
  }
}

test("only the first victory in a lesson brings its reward, and none brings cups", () => {
  // A score of 200 is enough for the lessons to be open; the test below is refused with a fresh
  // RankData.
  const rankData = new proto.RankData({ score: 200, historyMaxScore: 200 });
  const student = new Student({ rankData });
  const { player } = student;
  const before = player.role.diamond;
  expect(student.lessonsWon).toEqual([]);
  const { AIGuideID5RookiePvPid: fifth } = proto.FightType;
  const reward = { rewardId: proto.ConstItemID.CTI_Diamond, rewardCount: 50 };
  expect(student.win(fifth)).toMatchObject({ fightType: fifth, roleCup: 200, rewards: [reward] });
  expect(student.win(fifth).rewards).toEqual([]);
  // Two victories, but 50 diamonds only once.
  expect(player.role.diamond).toBe(before + 50);
  expect(student.lessonsWon).toEqual([5]);
});

test("nobody takes a lesson before the lessons open", () => {
  const newcomer = new TestPlayer({ rankData: new proto.RankData() });
  newcomer.send(Ptl.StartMatchFightReq, { type: proto.FightType.AIGuideID1RookiePvPid });
  const { Failed } = proto.Msg_StartMatchFightRsp.ErrorCode;
  expect(newcomer.received(Ptl.StartMatchFightRsp).result).toBe(Failed);
});
