/*
 * Runs fights tick by tick in memory and checks what comes out: that a seed replays, that the
 * event frames agree with a snapshot, and how critical hits, escapes, lost hearts, waves and ties
 * turn out. Some tests let the server command the sides until somebody wins. The escape tests
 * leave both sides idle, put enemies near the end of the path by hand and run a single tick. Each
 * fight has a fixed seed, so a failure comes back with the next run.
 */
import { expect, test } from "vitest";
import { pathLength } from "@/Logic/Fight/paths.rules";
import { encode, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { fighterOf, opponentOf } from "../matches/fighters";
import { TestPlayer } from "../TestPlayer";
import { BoardWitness } from "./BoardWitness";
import { Enemy } from "./Enemy";
import { Fight } from "./Fight";
import { Random } from "./Random";
import { snapshotOf } from "./snapshot";
import { build } from "./towers";

/**
 * The seed serves twice, for drawing the opponent and for the fight itself. With an empty
 * `automatic` nobody builds, so no tower disturbs enemies placed by hand.
 */
function fightOf(seed: number, automatic: number[] = [0, 1]): Fight {
  const fighter = fighterOf(new TestPlayer().player);
  // Far enough up the ladder to meet opponents who know everything.
  fighter.rankScore = 1000;
  return new Fight([fighter, opponentOf(fighter, new Random(seed))], seed, automatic);
}

test("a fight replays from its seed and its commands", () => {
  const play = (seed: number) => {
    const fight = fightOf(seed, [1]);
    const frames: string[] = [];
    while (!fight.winners) {
      // Side 0 isn't automatic here, so these builds are the commands of the replay. The first
      // comes at time 0, before any tick.
      if (fight.time % 3000 === 0) build(fight, fight.side(0));
      const frame = fight.tick();
      if (frame) frames.push(encode(frame).join());
    }
    return frames;
  };
  const frames = play(1);
  expect(play(1)).toEqual(frames);
  expect(play(2)).not.toEqual(frames);
});

/**
 * The witness and the snapshot may list the same things in another order. As strings they can be
 * sorted and compared, and a failure shows the field that differs.
 */
const towerAt = ({ playerTag, gridIndex, towerID, cardID, towerCompound }: proto.FightTowerData) =>
  `${playerTag} ${gridIndex}: ${towerID}, ${cardID} at ${towerCompound}`;
const healthOf = ({ enemyID, hp }: proto.EnemyData) => `${enemyID}: ${hp}`;
const buffsOf = (id: number, buffs: readonly proto.SingleBuffData[]) =>
  `${id}: ${buffs.map(({ buffID, buffValue }) => `${buffID} ${buffValue}`)}`;

const { CardType_Hero, CardType_Lord } = tab.CardType;
const cardsOf = (type: tab.CardType) =>
  tab.Data.CardTable.filter(({ Type }) => Type === type).map(
    ({ ID }) => new proto.FightCardData({ staticId: ID, level: 5 }),
  );

/** Two decks out of all cards, others for each number. */
function fightersOf(number: number): proto.FightData[] {
  const [heroes, lords] = [cardsOf(CardType_Hero), cardsOf(CardType_Lord)];
  const pet = new proto.FightPetData({ staticId: 1006, level: 1 });
  return [0, 1].map((tag) => {
    // No deck number comes twice: 3 gives decks 6 and 7, whose heroes start at places 30 and 35
    // and wrap round at the end of the list.
    const deck = 2 * number + tag;
    const deckData = Array.from({ length: 5 }, (_, i) => heroes[(5 * deck + i) % heroes.length]!);
    const lordData = lords[deck % lords.length]!;
    return new proto.FightData({ deckData, lordData, rankScore: 1000, pet });
  });
}

test("whoever follows the frames knows what a snapshot tells, whatever the cards and bosses do", () => {
  const seen = new Set<proto.FightEvtNum>();
  // Between them they bring every kind of event.
  for (const number of [0, 1, 2, 3, 4, 9, 11]) {
    const fight = new Fight(fightersOf(number), number, [0, 1]);
    const witness = new BoardWitness(fight.sides);
    while (!fight.winners) {
      const frame = fight.tick();
      if (frame) witness.see(frame);
      // The frame of this tick has been seen by now, so both accounts stand at the same moment.
      if (fight.time % 10_000 !== 0) continue;
      const { tower, enemies, playerHeart, towerBuff } = snapshotOf(fight, 0);
      expect([...witness.towers.values()].map(towerAt).sort()).toEqual(tower.map(towerAt).sort());
      expect([...witness.enemies.values()].map(healthOf).sort()).toEqual(
        enemies.map(healthOf).sort(),
      );
      // An entry without buffs says the same as no entry, so it mustn't count as a difference.
      const buffed = [...witness.buffs].filter(([, buffs]) => buffs.length > 0);
      expect(buffed.map(([id, buffs]) => buffsOf(id, buffs)).sort()).toEqual(
        towerBuff.map(({ towerInstanceID, buff }) => buffsOf(towerInstanceID, buff)).sort(),
      );
      expect(witness.hearts).toEqual(playerHeart);
      // Mana travels only in frames, and a tick without events has none. A change of mana that no
      // event accompanies can therefore fail here.
      expect(witness.mana).toEqual(fight.sides.map(({ mana }) => mana));
    }
    expect(fight.waves.number).toBeGreaterThan(2);
    for (const kind of witness.seen) seen.add(kind);
  }
  const { TransformTime, SuperModeTime, TowerDiedAddMoney, PlayerReborn } = proto.FightEvtNum;
  const { BossChangeHpGrade, FlameBurn, SpeedEnemy, EnergyRelease } = proto.FightEvtNum;
  const { SwitchTower, ClearBuffSleep } = proto.FightEvtNum;
  // These fights may end without bringing one of these. Any other kind that never turned up fails
  // the test, a newly added one too.
  const others = [
    SwitchTower,
    ClearBuffSleep,
    TransformTime,
    SuperModeTime,
    TowerDiedAddMoney,
    PlayerReborn,
    BossChangeHpGrade,
    FlameBurn,
    SpeedEnemy,
    EnergyRelease,
  ];
  // A numeric enum holds its names as values beside its numbers; only the numbers are kinds.
  const kinds = Object.values(proto.FightEvtNum).filter((kind) => typeof kind === "number");
  const missing = kinds.filter((kind) => !seen.has(kind) && !others.includes(kind));
  expect(missing.map((kind) => proto.FightEvtNum[kind])).toEqual([]);
});

// Both fights start from seed 1, so their first critical hits can be compared. A bonus of 50 makes
// 2.5 times the damage out of 2 times, which is 1.25 times as much: 40 becomes 50, and 41 becomes
// 51 after rounding down.
test("a critical hit does double damage, and more for what the player has collected", () => {
  const firstCriticalHit = (criticalAtkUp: number): number => {
    const fight = fightOf(1);
    fight.side(0).fighter.criticalAtkUp = criticalAtkUp;
    for (;;) {
      const hits = fight.tick()?.data.flatMap(({ attackEnemy }) => attackEnemy?.attacks ?? []);
      // Only side 0 has the bonus, so critical hits of the other side are passed over.
      const hit = hits?.find(({ playerTag, isCritical }) => playerTag === 0 && isCritical);
      if (hit) return hit.damage;
    }
  };
  expect(firstCriticalHit(50)).toBe(Math.floor(1.25 * firstCriticalHit(0)));
});

/** Puts enemies a step before the end of a side's path. */
function sendToEnd(fight: Fight, tag: number, ...hitPoints: number[]): number[] {
  const row = tab.Data.EnemyTableByID.getValue(8)!;
  return hitPoints.map((hp) => {
    const enemy = new Enemy(fight.newId(), tag, row, hp, 10);
    // The next tick's walk takes them over the end. They are pushed straight onto the side, so no
    // event tells of their coming.
    enemy.way = pathLength - 1;
    fight.side(tag).enemies.push(enemy);
    return enemy.id;
  });
}

// By hit points the order is 300, 200, 10. The first two take both hearts of side 1, which ends
// the fight before the weak one's turn: it stays on the board, and side 0 keeps its only heart.
test("of those who escape at once the strongest comes first, and the last heart decides", () => {
  const fight = fightOf(1, []);
  const [weak] = sendToEnd(fight, 0, 10);
  const [strong, middling] = sendToEnd(fight, 1, 300, 200);
  fight.side(0).hearts = 1;
  fight.side(1).hearts = 2;
  const escaped = fight.tick()?.data.flatMap(({ enemyEscape }) => enemyEscape ?? []);
  expect(escaped?.map(({ enemyInstanceId }) => enemyInstanceId)).toEqual([strong, middling]);
  expect(fight.side(0).enemies).toMatchObject([{ id: weak }]);
  expect(fight.winners).toEqual([fight.side(0)]);
  expect(fight.side(0).hearts).toBe(1);
});

test("a lost heart strikes whoever still walks on that half, and nobody else", () => {
  const fight = fightOf(1, []);
  sendToEnd(fight, 0, 300);
  const [follower] = sendToEnd(fight, 0, 100);
  const [other] = sendToEnd(fight, 1, 100);
  for (const side of fight.sides) {
    side.hearts = 3;
    // The last one added goes back to the start, so only the enemy with 300 hit points escapes in
    // this tick.
    side.enemies.at(-1)!.way = 0;
  }
  fight.tick();
  expect(fight.sides.map(({ hearts }) => hearts)).toEqual([2, 3]);
  expect(fight.side(0).enemies).toMatchObject([{ id: follower, hp: 20 }]);
  expect(fight.side(1).enemies).toMatchObject([{ id: other, hp: 100 }]);
});

test("walkers go on coming while a boss walks, and the next wave waits only for the boss", () => {
  const fight = fightOf(1, []);
  // Nobody builds, so every walker gets through. With fewer hearts the fight could end before the
  // second wave.
  for (const side of fight.sides) side.hearts = 1000;
  const seen: proto.FightEvtNum[] = [];
  while (fight.waves.number < 2) seen.push(...(fight.tick()?.data ?? []).map(({ evt }) => evt));
  const beside = seen.slice(seen.indexOf(proto.FightEvtNum.BossWalk));
  expect(beside.filter((evt) => evt === proto.FightEvtNum.AddEnemy).length).toBeGreaterThan(10);
  // Walkers are still about when wave 2 is announced, so they didn't hold it up.
  expect(fight.side(0).enemies.length).toBeGreaterThan(0);
});

test("equal escapes are decided by the seed, for one side as often as for the other", () => {
  const winners = Array.from({ length: 100 }, (_, seed) => {
    const fight = fightOf(seed, []);
    for (const side of fight.sides) side.hearts = 1;
    sendToEnd(fight, 0, 50);
    sendToEnd(fight, 1, 50);
    fight.tick();
    // Without a winner the sum becomes NaN, and both comparisons below fail.
    return fight.winners?.[0]?.tag ?? Number.NaN;
  });
  // Tags are 0 and 1, so the sum counts the wins of side 1. For a fair coin 50 are expected with a
  // deviation of 5, which puts the limits four deviations away.
  const won = winners.reduce((sum, tag) => sum + tag, 0);
  expect(won).toBeGreaterThan(30);
  expect(won).toBeLessThan(70);
});
