/*
 * Plays small fights with the game's tables and checks skills by the events that ticks return and
 * by the state of the towers. A fight starts without waves and with hearts and mana in plenty, so
 * a test sets up just the towers it needs, merges or casts, and lets time pass tick by tick.
 * Effects are mostly looked at after a wait, since they may need a tick to show.
 */
import { expect, test } from "vitest";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import "../TestClient";
import { usualCourse } from "./balance";
import { buffTower } from "./buffs";
import { Enemy } from "./Enemy";
import { Fight } from "./Fight";
import { castLordSkill } from "./lordSkill";
import { merge } from "./merging";
import { skillOf } from "./skills";
import type { Tower } from "./Tower";
import { change, place, strayCard } from "./towers";
import { Waves } from "./Waves";

const { FightEvtNum } = proto;

/**
 * Card ids. The first five make up both decks; the turtle and the soldier are in neither, so they
 * have to come as stray cards.
 */
const PLAIN = 11020;
const SNIPER = 13050;
const SWITCHER = 12041;
const DRUNKARD = 14020;
const DRUMMER = 12070;
const TURTLE = 13060;
const SOLDIER = 14130;
const FORTRESS = 20002;

/** Without waves, until they are wanted. */
function fightWith(lord = FORTRESS): Fight {
  const deckData = [PLAIN, SNIPER, SWITCHER, DRUNKARD, DRUMMER].map(
    (staticId) => new proto.FightCardData({ staticId, level: 1 }),
  );
  const lordData = new proto.FightCardData({ staticId: lord, level: 1 });
  const fight = new Fight(
    [0, 1].map(() => new proto.FightData({ deckData, lordData })),
    1,
    [],
  );
  // Enough mana for the lord's price, and enough hearts that a loss doesn't end the fight.
  for (const side of fight.sides) Object.assign(side, { hearts: 1e6, mana: 1e6 });
  return fight;
}

function put(fight: Fight, tag: number, cell: number, cardId: number, level = 1): Tower {
  const side = fight.side(tag);
  // The card must be in the deck; for others there is putAny.
  const card = side.fighter.deckData.find(({ staticId }) => staticId === cardId)!;
  place(fight, side, cell, card, level);
  return side.towers[cell]!;
}

/** Of the deck or not. */
function putAny(fight: Fight, cell: number, cardId: number, level = 1): void {
  place(fight, fight.side(0), cell, strayCard(cardId), level);
}

/** What happens meanwhile. */
const wait = (fight: Fight, seconds: number): proto.FightEvtData[] =>
  Array.from({ length: 10 * seconds }, () => fight.tick()?.data ?? []).flat();

test("a sniper shoots what is fed to it, and each shot is told to its end, hit or not", () => {
  const levels = Array.from({ length: 40 }, () => 3);
  const results = levels.map((level, seed) => {
    const fight = fightWith();
    // Throwing away as many random numbers as the run's index gives each run other luck: run 3
    // starts at the fourth number.
    for (let i = 0; i < seed; i++) fight.random.whole();
    const target = put(fight, 1, 7, PLAIN, level);
    put(fight, 0, 0, SNIPER);
    const ammunition = put(fight, 0, 1, SNIPER);
    expect(merge(fight, fight.side(0), 1, 0)).toBe(true);
    // In the first run the target leaves after the merge, so the shot must still name cell 7, but
    // no tower: id 0.
    if (seed === 0) fight.side(1).put(7, null);
    const told = wait(fight, 4);
    const prepared = told.find(({ snipePrepare }) => snipePrepare)?.snipePrepare;
    expect(prepared).toMatchObject({ dstTag: 1, dstGridIdx: 7, comsumedTowerID: ammunition.id });
    const hit = told.find(({ snipeHit }) => snipeHit)?.snipeHit;
    expect(hit).toMatchObject({ dstGridIdx: 7, towerInsID: seed === 0 ? 0 : target.id });
    return hit!.compoundLv;
  });
  // The first run hit nobody and is left out. Among the other 39 both outcomes must occur, a level
  // lost (2) and a miss (3), and nothing else.
  expect(new Set(results.slice(1))).toEqual(new Set([2, 3]));
});

test("shields keep bosses from a side for as long as its lord holds them, and no longer", () => {
  const struck = (seconds: number): number => {
    const fight = fightWith();
    const towers = [0, 1, 2].map((cell) => put(fight, 0, cell, PLAIN, 3));
    // Late enough that the lord's cooldown can't stand in the way of the cast.
    fight.time = 1e6;
    expect(castLordSkill(fight, fight.side(0))).toBe(true);
    wait(fight, seconds);
    const reaper = tab.Data.EnemyTable.find(({ Name }) => Name === "收割者")!;
    const boss = new Enemy(fight.newId(), 0, reaper, 1e6, 0);
    const { kind, skill } = skillOf(reaper.SkillID)!;
    // The boss's skill is called directly, so no wave has to bring the boss.
    kind.cast!({ fight, side: fight.side(0), boss, skill });
    const told = wait(fight, 3).filter(({ bossSkillHit }) => bossSkillHit);
    // The blow is told once whether or not shields stop it.
    expect(told).toHaveLength(1);
    return towers.filter(({ level }) => level < 3).length;
  };
  // One second after the cast the shields still stop the blow; after twelve they are gone and all
  // three towers lose levels.
  expect(struck(1)).toBe(0);
  expect(struck(12)).toBe(3);
});

test("a frozen tower loses its time, and in a pause a frost doesn't melt", () => {
  const { BuffType_Freezing } = tab.BuffType;
  const frost = tab.Data.BuffTable.find(({ Type }) => Type === BuffType_Freezing)!.ID;
  const fight = fightWith();
  const tower = put(fight, 0, 0, PLAIN);
  buffTower(fight, tower, frost, 1, 2000);
  // One number for each tower told of: how many buffs it has. So [1] is the frost coming, [0] its
  // end, and [] means that nothing was told.
  const buffsTold = (events: readonly proto.FightEvtData[]) =>
    events.flatMap(({ towerBuff }) => towerBuff?.buffDatas.map(({ buff }) => buff.length) ?? []);
  expect(buffsTold(wait(fight, 1))).toEqual([1]);
  fight.isPaused = true;
  // Five seconds would outlast the frost's two, if the pause didn't stop it.
  expect(buffsTold(wait(fight, 5))).toEqual([]);
  fight.isPaused = false;
  const { time } = tower.clock;
  expect(buffsTold(wait(fight, 2))).toEqual([0]);
  // One of these two seconds is still frozen, so the tower's clock gains about 1000; the limit
  // leaves room for a tick of 100.
  expect(tower.clock.time - time).toBeLessThan(1100);
});

test("a drummer speeds up who stands beside it, wherever that one is moved from", () => {
  const fight = fightWith();
  put(fight, 0, 7, DRUMMER);
  const switcher = put(fight, 0, 8, SWITCHER);
  const plain = put(fight, 0, 10, PLAIN);
  const isFaster = () => [switcher, plain].map(({ sums }) => sums.speed > 0);
  // A tenth of a second is a single tick.
  wait(fight, 0.1);
  expect(isFaster()).toEqual([true, false]);
  // The switcher trades places: it goes to cell 10, out of the drummer's reach, and the plain one
  // comes to 8, beside the drummer.
  expect(merge(fight, fight.side(0), 8, 10)).toBe(true);
  expect(wait(fight, 0.1).map(({ evt }) => evt)).toContain(FightEvtNum.SwitchTower);
  expect(isFaster()).toEqual([false, true]);
});

test("who sleeps can do nothing, but wakes when a boss comes", () => {
  const fight = fightWith();
  const drunkard = put(fight, 0, 0, DRUNKARD);
  fight.waves = new Waves(fight, { ...usualCourse, first: 0, countdown: 9500 });
  wait(fight, 10.5);
  // Still asleep after 10.5 seconds; the boss has to come within the next one.
  expect(drunkard.isHeld).toBe(true);
  expect(wait(fight, 1).map(({ evt }) => evt)).toContain(FightEvtNum.ClearBuffSleep);
  expect(drunkard.isHeld).toBe(false);
});

test("a thrown shield holds until the next throw, and not longer", () => {
  const fight = fightWith();
  const plain = put(fight, 0, 0, PLAIN);
  place(fight, fight.side(0), 1, strayCard(TURTLE), 1);
  wait(fight, 19);
  expect(plain.buffs).toHaveLength(1);
  // With the thrower gone, no new throw can renew the shield.
  fight.side(0).put(1, null);
  wait(fight, 16);
  expect(plain.buffs).toEqual([]);
});

test("soldiers strengthen each other, but no more than five count", () => {
  const fight = fightWith();
  const strengths = [0, 1, 2, 3, 4, 5, 6, 7].map((cell) => {
    change(fight, fight.side(0), cell, strayCard(SOLDIER), 1);
    wait(fight, 0.1);
    // The first soldier is measured each time, as one more joins it.
    return fight.side(0).towers[0]!.sums.attack;
  });
  // What a single companion adds is the unit for all the others.
  const [, one = 0] = strengths;
  // Without this check, a skill that does nothing would pass below with zeros alone.
  expect(one).toBeGreaterThan(0);
  // With eight soldiers the first has seven companions, but gains only five times the unit.
  expect(strengths).toEqual([0, 1, 2, 3, 4, 5, 5, 5].map((count) => count * one));
});

// The numbers are the dragged card, the other card, the other's level, and the cell where the
// result stands: 0 for a copy, else 1.
test.each([
  ["turns into another", 12050, PLAIN, 1, 0],
  ["feeds another", 12060, PLAIN, 1, 1],
  ["merges with any of its level", 13001, PLAIN, 1, 1],
  ["merges with any level of its own", 13030, 13030, 2, 1],
  ["hatches one more", 13090, 13090, 1, 1],
])("who %s leaves a weaker hero", (_what, dragged, other, level, left) => {
  const fight = fightWith();
  putAny(fight, 0, dragged);
  putAny(fight, 1, other, level);
  expect(merge(fight, fight.side(0), 0, 1)).toBe(true);
  wait(fight, 0.1);
  expect(fight.side(0).towers[left]!.sums.attack).toBeLessThan(0);
});

test("two alike leave a hero as strong as any, however else they merge", () => {
  const fight = fightWith();
  // The same card as in a case above, but both at level 1: alike towers aren't marked, so nothing
  // is taken off.
  for (const cell of [0, 1]) putAny(fight, cell, 13030);
  merge(fight, fight.side(0), 0, 1);
  wait(fight, 0.1);
  expect(fight.side(0).towers[1]!.sums.attack).toBe(0);
});
