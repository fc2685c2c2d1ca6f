/*
 * Feeds hand-made fight events to a fight scene and checks what the scene shows or keeps
 * afterwards. Before each test the client connects and a new scene goes into `scene`, which the
 * helpers read, so they work only inside a test. The helpers wrap plain numbers into protocol
 * messages and hand them to `play`; the tests then look at labels, effects, towers and enemies.
 * Where a result takes time, `run` lets some seconds pass before the check.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import { Label } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { connect, prepareClient } from "@/testing/client";
import { openFight, play } from "@/testing/fight";
import { run } from "@/testing/stage";
import { Effect } from "./Effect";
import type { FightScene } from "./FightScene";

const Evt = proto.FightEvtNum;
const { CardExtraAttrType: Buff } = tab;

let scene: FightScene;

beforeAll(prepareClient);
beforeEach(async () => {
  connect();
  scene = await openFight();
});

const buffs = (values: Readonly<Record<number, number>>) =>
  Object.entries(values).map(
    ([id, buffValue]) => new proto.SingleBuffData({ buffID: Number(id), buffValue }),
  );

const buffTower = (towerInstanceID: number, values: Readonly<Record<number, number>>) => {
  const buffDatas = [new proto.TowerBuffData({ towerInstanceID, buff: buffs(values) })];
  play(scene, { evt: Evt.TowerBuff, towerBuff: new proto.FightEvtTowerBuff({ buffDatas }) });
};

const buffCell = (playerTag: number, values: Readonly<Record<number, number>>) => {
  const buffDatas = [new proto.GridBuffData({ playerTag, gridIdx: 7, buff: buffs(values) })];
  play(scene, { evt: Evt.GridBuff, gridBuff: new proto.FightEvtGridBuff({ buffDatas }) });
};

/** The words that have come up since the last call. */
const rises = () => {
  // The words may hang one or two levels below a tower layer, so the layers themselves and their
  // children are both searched.
  const labels = [scene.bottomTowerNode, scene.topTowerNode]
    .flatMap((layer) => [layer, ...layer.children])
    .flatMap(({ children }) => children)
    .flatMap((node) => node.get(Label) ?? [])
    .filter(({ text }) => text.endsWith("增加"));
  const texts = labels.map(({ text }) => text);
  // Without this the next call would find the same labels again; their texts are read first.
  for (const { node } of labels) node.destroy();
  return texts;
};

/**
 * Later events name a tower by its instance id, so this number has to match their
 * `towerInstanceID` or `towerID`.
 */
const build = (instanceId: number, cardId = 11020, cell = 0) =>
  scene.buildTower(cell, cardId, 1, true, { instanceId })!;

test("newcomers are told what rises on a tower, one thing at a time", () => {
  build(7);
  const { CardExtraAttrType_DamageUp: attack, CardExtraAttrType_AtkSpdHalo: speed } = Buff;
  const told = (values: Readonly<Record<number, number>>) => {
    buffTower(7, values);
    return rises();
  };
  // Both values rise from nothing to 10, yet only the attack is told.
  expect(told({ [attack]: 10, [speed]: 10 })).toEqual(["攻击增加"]);
  expect(told({ [attack]: 10, [speed]: 10 })).toEqual([]);
  // The attack falls from 10 to 5 and stays silent; the speed rises from 10 to 15 and is told.
  expect(told({ [attack]: 5, [speed]: 15 })).toEqual(["攻速增加"]);
  // With such a score the player is no newcomer, so even the rise from 5 to 50 brings no word.
  Role.Instance.RoleData.rankData.historyMaxScore = 1000;
  expect(told({ [attack]: 50 })).toEqual([]);
});

test("buffs wait for their tower", () => {
  // No tower has the id 7 yet, so the scene must keep the buff until one is built.
  buffTower(7, { [Buff.CardExtraAttrType_SleepTime]: 1 });
  expect(build(7).isFreezing).toBe(true);
  // The first tower has used up the waiting buff: a second one with the same id starts unfrozen.
  expect(build(7, 11020, 1).isFreezing).toBe(false);
});

test("each side's ground tells of its own rises, and shows what lies there now", async () => {
  const luck = Buff.CardExtraAttrType_Pumpkin;
  const { CardExtraAttrType_PumpkinAtkSpdBuff: speed } = Buff;
  const { CardExtraAttrType_PumpkinCritRateUplAtkUp: attack } = Buff;
  /** Beneath the towers, and the signs above them. */
  const marks = () =>
    [scene.undergroundNode, scene.textNode].map(
      ({ children }) => children.filter((node) => node.valid && node.get(Effect)).length,
    );
  // Three buffs at once on side 0 give one word, for the attack, and one effect in each of the two
  // nodes.
  buffCell(0, { [speed]: 20, [attack]: 20, [luck]: 20 });
  expect([rises(), marks()]).toEqual([["攻击增加"], [1, 1]]);
  // The luck that went unmentioned beside the attack is told here, where it comes alone. The marks
  // count both sides together.
  buffCell(1, { [luck]: 10 });
  expect([rises(), marks()]).toEqual([["暴击率增加"], [2, 2]]);
  // The marks must outlast a few seconds, unlike the words: they stand for as long as the buffs
  // lie there.
  await run(3);
  expect(marks()).toEqual([2, 2]);
  // An event carries the full state of the cell, so an empty list takes the marks away.
  buffCell(0, {});
  buffCell(1, {});
  expect([rises(), marks()]).toEqual([[], [0, 0]]);
});

test("a swallowed enemy is gone even if the tower goes, and comes out on the other path", async () => {
  const hole = build(7, 14010);
  const enemies = [1, 2].map(
    (enemyID) => new proto.EnemyData({ enemyID, enemyTableID: 1, maxHp: 100, initialPos: 200 }),
  );
  play(scene, { evt: Evt.AddEnemy, addEnemy: new proto.FightEvtAddEnmey({ enemies }) });
  // Keeps the nodes themselves, since a swallowed enemy can no longer be looked up in the scene at
  // the end.
  const nodes = scene.m_EnemyArray.map(({ node }) => node);
  const tower = new proto.FightTowerData({ towerID: 7, towerCompound: 2, blackHoleCount: 2 });
  const swallow = (enemyID: number) => {
    const blackHoleAbsorb = new proto.FightEvtBlackHoleAbsorb({ enemyID, tower });
    play(scene, { evt: Evt.BlackHoleAbsorb, blackHoleAbsorb });
  };
  swallow(1);
  // Comes out under a new id, on side 1 and with 40 health.
  const released = new proto.EnemyData({ playerTag: 1, enemyID: 9, enemyTableID: 1, hp: 40 });
  const blackHoleRelease = new proto.FightEvtBlackHoleRelease({ tower, enemies: [released] });
  play(scene, { evt: Evt.BlackHoleRelease, blackHoleRelease });
  // The level follows the `towerCompound` of the tower sent along with the event.
  expect(hole.Level).toBe(2);
  await run(1.1);
  expect(scene.getEnemyByInstanceID(9)).toMatchObject({ PlayerTag: 1, Attr: { Hp: 40 } });
  // The tower goes right after the swallowing, with no time in between, so the enemy's end must
  // not depend on it.
  swallow(2);
  scene.deleteTower(0, true);
  await run(3);
  expect(nodes.map(({ valid }) => valid)).toEqual([false, false]);
});

test("the fire on the road grows in steps, and is there once a side", async () => {
  const burn = async (flameDamage: number) => {
    const damage = new proto.FightEvtFlameDamage({ flameDamage });
    play(scene, { evt: Evt.FlameDamage, flameDamage: damage });
    await run(0.1);
    return scene.VarkelDamageTxt?.text;
  };
  // The first two grades are the bounds between the three steps of the fire.
  const [low = 0, high = 0] = tab.Data.GetKeyValue_ConfigTable().VarkelHeroDamageGrade;
  const before = scene.groundNode.children.length;
  expect(await burn(low)).toBe(String(low));
  // Listening starts after the first burn, so the animation of the first step is not in the list.
  const flames = (await scene.VarkelEffectLoadspine_mine)!;
  const played: string[] = [];
  flames.whenStarted = (animation) => played.push(animation);
  // A bound still belongs to the step below it: `low + 1` and `high` both play the second step,
  // and only `high + 1` plays the third.
  await burn(low + 1);
  await burn(high);
  await burn(high + 1);
  // No damage starts no animation and leaves the last number standing.
  await burn(0);
  expect(played).toEqual(["2jie", "2jie", "3jie"]);
  expect(scene.VarkelDamageTxt?.text).toBe(String(high + 1));
  // Five burns have added a single node.
  expect(scene.groundNode.children.length).toBe(before + 1);
});

test("snow that falls on all enemies melts", async () => {
  const snowman = build(7, 12020);
  // The snow falls even with no enemy to hit; it is there after 0.4 seconds and gone after 1.4.
  snowman.AttackAllEnemies([]);
  await run(0.4);
  const effects = () => scene.effectNode.getAllBelow(Effect).length;
  expect(effects()).toBe(1);
  await run(1);
  expect(effects()).toBe(0);
});

test("a boss's strike at the own side keeps merges back until it has hit", () => {
  const tower = build(7, 11020, 3);
  tower.setCompoundLv(2);
  const boss = { skillId: 5107, skillType: tab.SkillType.SkillType_Sniping, gridIndex: [3] };
  const forecast = (playerTag: number) => {
    const bossSkillForecast = new proto.FightEvtBossSkillForecast({ ...boss, playerTag, hitMs: 1 });
    play(scene, { evt: Evt.BossSkillForecast, bossSkillForecast });
    return scene.enablePrecompound;
  };
  // The order matters: the strike at side 1 must leave merging allowed, and only then does the one
  // at side 0 forbid it.
  expect([forecast(1), forecast(0)]).toEqual([true, false]);
  const hit = (towerCompound: number) => {
    const struck = new proto.FightTowerData({ gridIndex: 3, towerID: 7, towerCompound });
    const bossSkillHit = new proto.FightEvtBossSkillHit({ ...boss, tower: [struck] });
    play(scene, { evt: Evt.BossSkillHit, bossSkillHit });
  };
  // The hit brings the tower from level 2 down to 1 and allows merging again.
  hit(1);
  expect([scene.enablePrecompound, tower.Level]).toEqual([true, 1]);
  // A level of 0 means that the tower is destroyed, so its cell becomes empty.
  hit(0);
  expect(scene.bottomTowerGrid[3]).toBeNull();
});
