/*
 * Samples of the fight's board: a typical moment, crowds under constant hits, repeated merges, the
 * lands, and the single figures of effects and shots. Those of the board open a fight with the
 * testing helpers and then either play events, as the server would send them, or call the scene
 * directly. What has to go on is driven by the scene's own schedule. The figures are placed on the
 * bare scene of the sample, without a fight.
 */
import type { Samples } from "@/dev/samples";
import { addNode, Skeleton } from "@/engine";
import { label } from "@/kit";
import type { FightScene } from "@/Logic/Fight/FightScene";
import { CreateSpine } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { fighter, openFight, play } from "@/testing/fight";

const { BuidTower, AddEnemy, NewWave } = proto.FightEvtNum;

/** Both halves in the middle of a fight. */
async function board(): Promise<FightScene> {
  const scene = await openFight({ mana: 180, player: { rankData: { score: 500 } } });
  scene.setSurrenderVisible(true);
  const { InitialCards } = tab.Data.GetKeyValue_ConfigTable();
  const standing = [0, 1, 2, 3, 5, 7, 8, 11, 13];
  // Both players use the same nine cells, with the cards shifted by one: for i = 4 player 0 gets
  // card 4 and player 1 gets card (4 + 1) % 5 = 0. Levels run from 1 to 7 and start over, so i = 7
  // has level 1 again. The ids are 100 to 108 and 200 to 208, distinct across both halves.
  const towers = [0, 1].flatMap((playerTag) =>
    standing.map(
      (gridIndex, i) =>
        new proto.FightTowerData({
          playerTag,
          gridIndex,
          cardID: InitialCards[(i + playerTag) % 5],
          towerCompound: 1 + (i % 7),
          towerID: 100 * (playerTag + 1) + i,
          free: true,
        }),
    ),
  );
  // Six kinds on each side, strung along the way from 60 to 60 + 150 * 5 = 810.
  const enemies = [0, 1].flatMap((playerTag) =>
    [1, 2, 3, 4, 5, 6].map(
      (enemyTableID, i) =>
        new proto.EnemyData({
          playerTag,
          enemyTableID,
          enemyID: 100 * (playerTag + 1) + i,
          maxHp: 100,
          mana: 10,
          initialPos: 60 + 150 * i,
        }),
    ),
  );
  play(
    scene,
    { evt: BuidTower, buildTower: new proto.FightEvtBuildTower({ tower: towers }) },
    { evt: AddEnemy, addEnemy: new proto.FightEvtAddEnmey({ enemies }) },
    {
      evt: NewWave,
      newWave: new proto.FightEvtNewWave({ waveNum: 3, countdown: 34, bossId: 101 }),
    },
  );
  return scene;
}

/** Enemies that walk so far apart, and are hit all the time. */
async function crowd(count: number, apart: number): Promise<FightScene> {
  const scene = await openFight();
  // The enemies alternate between the two sides. Their 100,000 points outlast hits of 101, 102 and
  // so on for a long time, so the crowd stays.
  const enemies = Array.from(
    { length: count },
    (_, i) =>
      new proto.EnemyData({
        playerTag: i % 2,
        enemyTableID: 1 + (i % 3),
        enemyID: 50 + i,
        maxHp: 100_000,
        initialPos: 150 + apart * i,
      }),
  );
  play(scene, { evt: AddEnemy, addEnemy: new proto.FightEvtAddEnmey({ enemies }) });
  let hits = 0;
  scene.schedule(() => {
    hits++;
    // Steps of 5 spread the hits over the crowd. Of 24 enemies each gets its turn, as 5 and 24
    // have no common divisor; of 200 the same 40 are hit again and again. Every sixth hit is
    // flagged as critical. An index without an enemy is skipped.
    scene.m_EnemyArray[(hits * 5) % count]?.changeHp(-(100 + hits), hits % 6 === 0);
  }, 0.05);
  return scene;
}

/** Towers that are merged up to the highest level, over and over. */
async function merges(): Promise<void> {
  const scene = await openFight();
  const { InitialCards } = tab.Data.GetKeyValue_ConfigTable();
  let level = 0;
  scene.schedule(() => {
    // Runs from 1 to 7 and starts over, as 7 % 7 + 1 = 1.
    level = (level % 7) + 1;
    for (const [i, card] of InitialCards.entries()) {
      // Built one level below what the merge is to give. Level 1 has none below it, so it stays at
      // 1.
      scene.buildTower(i, card, Math.max(1, level - 1), true);
      // Each card merges from its cell into the one five further on, so sources and targets don't
      // overlap.
      scene.compoundTower(i, i + 5, card, level, true);
    }
  }, 1.5);
}

/** As much as a fight ever has. */
async function full(): Promise<void> {
  // At a distance of 3 the last of the 200 starts at 150 + 3 * 199 = 747.
  const scene = await crowd(200, 3);
  const { InitialCards } = tab.Data.GetKeyValue_ConfigTable();
  for (const isOwn of [true, false]) {
    for (let cell = 0; cell < 15; cell++) {
      // All 15 cells on both halves; cards repeat after five cells and levels after seven, so the
      // cell 7 has card 2 at level 1.
      scene.buildTower(cell, InitialCards[cell % 5] ?? 0, 1 + (cell % 7), isOwn);
    }
  }
}

const figuresOfFights = () =>
  (tab.Data.SpineTable ?? []).filter(({ Url }) => Url.startsWith("spine/fight/"));

export default {
  board,
  "cells to choose from": async () => (await board()).showLordSkillGrid(),
  "on Douyin": async () => {
    (await board()).beginRecoredVideo.active = true;
  },
  heap: () => crowd(24, 12),
  merges,
  ...Object.fromEntries(
    [2, 4, 6, 8].map((usedBattleMapID) => [
      `lands ${usedBattleMapID - 1} and ${usedBattleMapID}`,
      async () => {
        // The own land has the even number and the opponent's the odd one below it, so four
        // samples show the lands 1 to 8.
        const other = fighter({ usedBattleMapID: usedBattleMapID - 1 });
        const scene = await openFight({ my: fighter({ usedBattleMapID }), other });
        scene.setMiddleLineVisible();
      },
    ]),
  ),
  full,
  /** All effects of the board at once, over and over, each with its number. */
  effects: async (scene) => {
    // Leaves out figures by parts of their paths; the shots and the players have samples of their
    // own below.
    const small = figuresOfFights().filter(
      ({ Url }) => !/begin|players|partners|shockwave|fire|flames|roar|shot_/.test(Url),
    );
    for (const [i, { ID, Url }] of small.entries()) {
      const cell = addNode(scene, { x: 70 + (i % 5) * 125, y: 1060 - Math.floor(i / 5) * 130 });
      // Cuts off the 12 characters of "spine/fight/", by which figuresOfFights has chosen the
      // paths.
      label(cell, { text: Url.slice(12), y: -56, fontSize: 16 });
      const figure = await CreateSpine(ID);
      cell.addChild(figure.node);
      // Figures without an idle animation are taken to be those of merging, which begin with
      // synthetise_0.
      figure.play(figure.has("idle") ? "idle" : "synthetise_0", true);
    }
  },
  /** Each hero with what it shoots. */
  shots: (scene) => {
    // Keeps the digits at the end of a path such as "spine/fight/shot_12", here "12"; other paths
    // give an empty list and vanish. The same digits name the hero's figure below.
    const shots = figuresOfFights().flatMap(({ Url }) => /shot_(\d+)$/.exec(Url)?.[1] ?? []);
    for (const [i, ID] of shots.entries()) {
      const cell = addNode(scene, { x: 54 + (i % 6) * 100, y: 1060 - Math.floor(i / 6) * 130 });
      for (const [path, place] of [
        [`spine/hero/${ID}`, { y: -40, scale: 0.8 }],
        [`spine/fight/shot_${ID}`, { x: 44, y: 34, scale: 0.5 }],
      ] as const) {
        const figure = addNode(cell, place).add(Skeleton);
        figure.setData(path);
        figure.play("idle", true);
      }
    }
  },
  players: (scene) => {
    const figure = addNode(scene, { x: 320, y: 568 }).add(Skeleton);
    figure.setData("spine/fight/players");
    figure.play("idle", true);
  },
} satisfies Samples;
