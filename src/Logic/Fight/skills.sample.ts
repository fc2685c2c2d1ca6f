/*
 * Sample fights that show skills by playing handmade server events into a real fight scene. Most
 * samples first call board, which fills both halves with towers and enemies, and then play one
 * kind of event, once or through repeat. Events name towers and enemies by number, so the numbers
 * written in the samples must agree with the ones that tower and board work out. The boss samples
 * share bossSkill, which announces a strike and carries it out later.
 */
import type { Samples } from "@/dev/samples";
import type { FightScene } from "@/Logic/Fight/FightScene";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { fighter, openFight, opponent, play } from "@/testing/fight";

/* What the server tells of skills, each over and over. */

const Evt = proto.FightEvtNum;
const { CardExtraAttrType: Buff, SkillType } = tab;

/**
 * Each event sets evt and the one payload field that belongs to it.
 */
type Event = Partial<proto.FightEvtData>;

/**
 * The enemy number of the boss on the half with tag 0; on the other half it is twice this, 1800.
 */
const BOSS = 900;

/**
 * The number follows from half and cell: tag 0, cell 2 gives 102, and tag 1, cell 10 gives 210.
 * Samples below write such numbers out, so changing the formula breaks them. Levels run from 1 to
 * 7 by cell: cell 6 has 7, cell 7 has 1 again. The changes come last and so override all of this.
 */
const tower = (playerTag: number, gridIndex: number, changes: Partial<proto.FightTowerData> = {}) =>
  new proto.FightTowerData({
    playerTag,
    gridIndex,
    towerID: 100 * (playerTag + 1) + gridIndex,
    towerCompound: 1 + (gridIndex % 7),
    ...changes,
  });

const cell = (playerTag: number, gridIdx: number) => new proto.GridData({ playerTag, gridIdx });

/** Both halves full of some cards, with enemies and a boss on both paths. */
async function board(cards: readonly number[], boss = 101): Promise<FightScene> {
  const pet = new proto.FightPetData({ staticId: 1006 });
  const scene = await openFight({
    my: fighter({ pet }),
    other: Object.assign(opponent(), { pet }),
  });
  // Leaves out cells 6 and 14, so 13 of the 15 are filled and both halves have bare ground to
  // show.
  const cells = Array.from({ length: 15 }, (_, i) => i).filter((i) => i % 8 !== 6);
  // Cards are dealt by cell number, not by place in the list of cells. With two cards the even
  // cells get the first and the odd ones the second; several samples choose their cells by this.
  const towers = [0, 1].flatMap((tag) =>
    cells.map((i) => tower(tag, i, { cardID: cards[i % cards.length], free: true })),
  );
  // Numbers must differ across both halves. Tag 0 has 1 to 4 and the boss 900, tag 1 has 901 to
  // 904 and the boss 1800. The boss comes last in the list and starts at 100 + 130 * 4 = 620.
  const enemies = [0, 1].flatMap((playerTag) =>
    [1, 2, 3, 4, boss].map(
      (enemyTableID, i) =>
        new proto.EnemyData({
          playerTag,
          enemyTableID,
          enemyID: BOSS * playerTag + (enemyTableID === boss ? BOSS : 1 + i),
          maxHp: 1000,
          initialPos: 100 + 130 * i,
          speed: 5,
        }),
    ),
  );
  play(
    scene,
    { evt: Evt.BuidTower, buildTower: new proto.FightEvtBuildTower({ tower: towers }) },
    { evt: Evt.AddEnemy, addEnemy: new proto.FightEvtAddEnmey({ enemies }) },
  );
  return scene;
}

/** Plays them now, and again every few seconds. */
function repeat(scene: FightScene, seconds: number, events: () => readonly Event[]): void {
  // The events are made anew for each round, which lets a sample count numbers up, pick at random
  // or set a timer in its callback.
  const again = () => play(scene, ...events());
  scene.scheduleOnce(() => again(), 0.4);
  scene.schedule(again, seconds);
}

/**
 * Seven cards; the sample where a boss changes cards picks from them with a written 7, so the two
 * must change together.
 */
const heroes = [11020, 11004, 11010, 13040, 14130, 12041, 14020];

const buffsOf = (...ids: readonly number[]) =>
  ids.map((buffID) => new proto.SingleBuffData({ buffID, buffValue: 20 }));

/** On a tower each: first one by one, then together. */
const combinations = [
  [Buff.CardExtraAttrType_DamageUp],
  [Buff.CardExtraAttrType_AtkSpdHalo],
  [Buff.CardExtraAttrType_PopeCritUp],
  [Buff.CardExtraAttrType_DamageDown],
  [Buff.CardExtraAttrType_PvpSpeedDownEffect],
  [Buff.CardExtraAttrType_ShieldAtkSpdUp],
  [1000],
  [Buff.CardExtraAttrType_SleepTime],
  [Buff.CardExtraAttrType_DamageUp, Buff.CardExtraAttrType_DevilAtkUp],
  [
    Buff.CardExtraAttrType_DamageUp,
    Buff.CardExtraAttrType_AtkSpdHalo,
    Buff.CardExtraAttrType_PopeCritUp,
    Buff.CardExtraAttrType_DamageDown,
    Buff.CardExtraAttrType_PvpSpeedDownEffect,
    Buff.CardExtraAttrType_ShieldAtkSpdUp,
  ],
];

async function buffs(): Promise<FightScene> {
  const scene = await board(heroes);
  // Empty cells drop out before the counting, so the index counts standing towers, not cells: past
  // the gap at cell 6, index 6 is cell 7. The ten combinations start over at index 10.
  const buffDatas = [...scene.bottomTowerGrid, ...scene.topTowerGrid]
    .flatMap((standing) => standing ?? [])
    .map(({ InstanceId }, i) => {
      const buff = buffsOf(...(combinations[i % combinations.length] ?? []));
      return new proto.TowerBuffData({ towerInstanceID: InstanceId, buff });
    });
  play(scene, { evt: Evt.TowerBuff, towerBuff: new proto.FightEvtTowerBuff({ buffDatas }) });
  return scene;
}

/** A boss marks cells and strikes them, in turn. */
async function bossSkill(
  boss: number,
  skillType: tab.SkillType,
  after: (cell: number) => Partial<proto.FightTowerData>,
): Promise<void> {
  const scene = await board(heroes, boss);
  // All three are cells that board fills, so each strike meets a tower.
  const marked = [2, 8, 10];
  // Shared by the announcement and the strike, so that both name the same boss, skill and cells.
  const common = {
    playerTag: 0,
    bossId: BOSS,
    skillId: tab.Data.EnemyTableByID.getValue(boss)?.SkillID ?? 0,
    skillType,
    gridIndex: marked,
  };
  // Sent in milliseconds but waited for in seconds, here 2.5. It has to stay below the 5 seconds
  // of the round, or the next announcement would come before the strike.
  const hitMs = 2500;
  repeat(scene, 5, () => {
    scene.scheduleOnce(() => {
      // Made only when the strike falls. The records carry the same tower numbers as on the board,
      // 102, 108 and 110, with what the skill changes on top. For the boss that shoots, cell 8
      // goes from level 2 to max(1, 8 % 7) = 1.
      const struck = marked.map((i) => tower(0, i, after(i)));
      const bossSkillHit = new proto.FightEvtBossSkillHit({ ...common, tower: struck });
      play(scene, { evt: Evt.BossSkillHit, bossSkillHit });
    }, hitMs / 1000);
    const bossSkillForecast = new proto.FightEvtBossSkillForecast({ ...common, hitMs });
    return [{ evt: Evt.BossSkillForecast, bossSkillForecast }];
  });
}

export default {
  /** What newcomers read when a hero comes for the first time. */
  async "heroes explain themselves"() {
    // The score is low because explainCard shows nothing once the player's cups reach
    // FightTipsScore.
    const scene = await openFight({ player: { rankData: { score: 10 } } });
    const cells = [0, 2, 4, 10, 12, 14];
    for (const [i, gridIndex] of cells.entries()) {
      const cardID = [12060, 13050, 12041, 11020, 13080, 14170][i];
      const card = tower(0, gridIndex, { cardID, free: true });
      const buildTower = new proto.FightEvtBuildTower({ tower: [card] });
      // The cards come at 0.1, 3.6, 7.1 seconds and so on up to 17.6. Together they would not all
      // be explained, since a card that comes while a bubble stands gets none.
      scene.scheduleOnce(() => play(scene, { evt: Evt.BuidTower, buildTower }), 0.1 + 3.5 * i);
    }
  },
  buffs,
  async ground() {
    const scene = await board([14050, 13100, 11010, 14010]);
    const kinds = [
      buffsOf(Buff.CardExtraAttrType_Pumpkin),
      buffsOf(
        Buff.CardExtraAttrType_PumpkinAtkSpdBuff,
        Buff.CardExtraAttrType_PumpkinCritRateUplAtkUp,
      ),
    ];
    // The two kinds alternate by place in the list, so cells 0, 6, 9 and 14 get the first and 3, 7
    // and 12 the second. Cells 6 and 14 have no tower, which shows the ground bare.
    const buffDatas = [0, 1].flatMap((playerTag) =>
      [0, 3, 6, 7, 9, 12, 14].map(
        (gridIdx, i) => new proto.GridBuffData({ playerTag, gridIdx, buff: kinds[i % 2] }),
      ),
    );
    play(scene, { evt: Evt.GridBuff, gridBuff: new proto.FightEvtGridBuff({ buffDatas }) });
  },
  async "rows and columns"() {
    const scene = await board([12120, 11004]);
    const buff = buffsOf(Buff.CardExtraAttrType_RowBingo, Buff.CardExtraAttrType_ColumnBingo);
    // Cell 2 of the half with tag 0 and cell 10 of the other; both are even and so hold the first
    // card.
    const buffDatas = [102, 210].map(
      (towerInstanceID) => new proto.TowerBuffData({ towerInstanceID, buff }),
    );
    play(scene, { evt: Evt.TowerBuff, towerBuff: new proto.FightEvtTowerBuff({ buffDatas }) });
  },
  async mana() {
    const scene = await board([11001]);
    // The place in the list serves as the tag, so the tower of the half with tag 0 has to come
    // first.
    repeat(scene, 2, () =>
      [103, 208].map((towerInstanceID, playerTag) => ({
        evt: Evt.ProduceMana,
        produce: new proto.FightEvtProduceMana({ playerTag, towerInstanceID, mana: 8 }),
      })),
    );
  },
  async shields() {
    const scene = await board([13060, 11004]);
    // Odd cells, which hold the second card, while the source at cell 0 holds the first.
    const dstShield = [3, 9, 13].map((i) => cell(0, i));
    const shieldForcast = new proto.FightEvtShieldForcast({ srcShield: cell(0, 0), dstShield });
    repeat(scene, 3, () => [{ evt: Evt.ShieldForcast, shieldForcast }]);
  },
  async "slime bolts"() {
    const scene = await board([13070, 11004]);
    const skillID = tab.Data.CardTableByID.getValue(13070)?.BuffSkill;
    // The bolts cross over: they start from cell 2 on the half with tag 0 and land on the half
    // with tag 1.
    const dstGrids = [3, 9, 13].map((i) => cell(1, i));
    const buffForcast = new proto.FightEvtBuffForcast({ skillID, srcGrid: cell(0, 2), dstGrids });
    repeat(scene, 3, () => [{ evt: Evt.BuffForcast, buffForcast }]);
  },
  async ponds() {
    const scene = await board([13110]);
    repeat(scene, 5, () =>
      [0, 1].flatMap((playerTag) =>
        [150, 500].map((poisonPondCentre, i) => {
          // Gives 100 and 101 for tag 0, 200 and 201 for tag 1: the towers in the first two cells
          // of each half.
          const pond = { playerTag, towerId: 100 * (playerTag + 1) + i, duration: 4000 };
          const throwPoisonPond = new proto.FightEvtThrowPoisonPond({ ...pond, poisonPondCentre });
          return { evt: Evt.ThrowPoisonPond, throwPoisonPond };
        }),
      ),
    );
  },
  async "black hole"() {
    const scene = await board([14010]);
    const hole = tower(0, 2, { blackHoleCount: 1, towerCompound: 3 });
    // Enemy 2 is one that board has put on the half with tag 0; what is released later appears on
    // the other half.
    const blackHoleAbsorb = new proto.FightEvtBlackHoleAbsorb({ enemyID: 2, tower: hole });
    play(scene, { evt: Evt.BlackHoleAbsorb, blackHoleAbsorb });
    // Starts above 1800, the highest enemy number of the board, and lives outside the callback so
    // that no number comes twice: 2001 and 2002 in the first round, 2003 and 2004 in the next.
    let id = 2000;
    repeat(scene, 3, () => {
      const enemies = [1, 2].map(
        (enemyTableID) =>
          new proto.EnemyData({
            playerTag: 1,
            enemyTableID,
            enemyID: ++id,
            hp: 50,
            maxHp: 100,
            initialPos: 60 * enemyTableID,
          }),
      );
      const blackHoleRelease = new proto.FightEvtBlackHoleRelease({ tower: hole, enemies });
      return [{ evt: Evt.BlackHoleRelease, blackHoleRelease }];
    });
  },
  async "changing shape"() {
    const scene = await board([14170, 14090, 14110]);
    // Half of the time is already over, so the display starts in the middle.
    const time = { countdown: 4000, duration: 8000 };
    for (const playerTag of [0, 1]) {
      for (const gridIdx of [0, 1, 2, 3, 4, 5]) {
        const data = { playerTag, gridIdx, ...time };
        // With three cards dealt by cell, cells 0 and 3 hold the first one, 14170, which alone
        // gets the super mode time. The order of the cards above must fit this test.
        const isCharging = gridIdx % 3 === 0;
        play(
          scene,
          isCharging
            ? { evt: Evt.SuperModeTime, superModeTime: new proto.FightEvtSuperModeTime(data) }
            : { evt: Evt.TransformTime, transformTime: new proto.FightEvtTransformTime(data) },
        );
      }
    }
    // Cell 9 holds 14170 too, but is not among the cells that were given a time.
    const flag = { playerTag: 0, gridIdx: 9, superMode: true };
    play(scene, { evt: Evt.SuperModeFlag, superModeFlag: new proto.FightEvtSuperModeFlag(flag) });
  },
  async "lords' skills"() {
    const scene = await board(heroes);
    // Calls the scene directly instead of playing an event, for the player's own side first.
    const announce = () => [true, false].map((isOwn) => scene.announceLordSkill(isOwn));
    announce();
    scene.schedule(announce, 2);
  },
  async flames() {
    const scene = await board([14050]);
    // The index of each entry is the tag: 3400 for tag 0 and 8200 for tag 1.
    for (const [playerTag, flameDamage] of [3400, 8200].entries()) {
      const damage = new proto.FightEvtFlameDamage({ playerTag, flameDamage });
      play(scene, { evt: Evt.FlameDamage, flameDamage: damage });
    }
  },
  async "pet's roar"() {
    const scene = await board(heroes);
    repeat(scene, 2, () =>
      [0, 1].map((playerTag) => ({
        evt: Evt.KillAll,
        killAll: new proto.FightEvtKillAll({ playerTag }),
      })),
    );
  },
  "boss changes cards": () =>
    bossSkill(103, SkillType.SkillType_ChangeCard, (i) => ({
      cardID: heroes[(i + Math.floor(Math.random() * 7)) % 7],
    })),
  "boss makes stumps": () =>
    bossSkill(105, SkillType.SkillType_ChangeWood, () => ({ cardID: 15001 })),
  "boss freezes": () => bossSkill(106, SkillType.SkillType_Freezing, () => ({})),
  "boss shoots": () =>
    bossSkill(107, SkillType.SkillType_Sniping, (i) => ({ towerCompound: Math.max(1, i % 7) })),
  async "boss throws slime"() {
    // The slime is aimed at cell 6, one of the two that board leaves empty.
    const scene = await board(heroes, 108);
    const slimeForecast = new proto.FightEvtSlimeForecast({
      playerTag: 0,
      bossId: BOSS,
      gridIndex: 6,
      slimeMoveSecond: 2,
      slimeLv: 1,
      bossPauseSecond: 1,
    });
    repeat(scene, 3, () => [{ evt: Evt.BossSummonSlimeForecast, slimeForecast }]);
  },
} satisfies Samples;
