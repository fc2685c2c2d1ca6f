/*
 * Sets up the fights of this folder in telling states, so that they can be looked at without
 * playing. Each entry is a function that opens its own scene when called, and the helpers build on
 * each other: talk starts from waves, and the raid entries start from raid. Towers and enemies
 * come from fill, while later changes are played as the same events that a running fight receives.
 */
import type { Samples } from "@/dev/samples";
import { pushTeamLine } from "@/Logic/Chat/teamLine";
import { FightMsgManager } from "@/Logic/Fight/FightMsgManager";
import type { FightScene } from "@/Logic/Fight/FightScene";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { fighter, opponent, play, type Setting } from "@/testing/fight";
import { openPass, openRaid, openTeamFight } from "@/testing/teamFight";

const { AddEnemy, NewWave, BossChangeHpGrade, BossSkillForecast } = proto.FightEvtNum;
const pet = new proto.FightPetData({ staticId: 1001, level: 1 });

/** Towers on all cells, and walkers on both roads. */
function fill(scene: FightScene, halves = [true, false]): void {
  const { InitialCards } = tab.Data.GetKeyValue_ConfigTable();
  for (const isOwn of halves) {
    // Cards repeat every five cells and levels every seven, which gives a varied board: cell 9
    // gets the card at index 4 on level 3.
    for (let cell = 0; cell < 15; cell++) {
      scene.buildTower(cell, InitialCards[cell % 5] ?? 0, 1 + (cell % 7), isOwn);
    }
  }
  // Sixteen enemies stand 50 apart, from 60 to 810. With two halves they alternate between the
  // player tags; with one half all of them get tag 0.
  const enemies = Array.from(
    { length: 16 },
    (_, i) =>
      new proto.EnemyData({
        playerTag: i % halves.length,
        enemyTableID: 1 + (i % 9),
        enemyID: 100 + i,
        maxHp: 100,
        initialPos: 60 + 50 * i,
      }),
  );
  play(scene, { evt: AddEnemy, addEnemy: new proto.FightEvtAddEnmey({ enemies }) });
}

const wave = (scene: FightScene, waveNum: number) =>
  play(scene, {
    evt: NewWave,
    newWave: new proto.FightEvtNewWave({ waveNum, countdown: 20, bossId: 102 }),
  });

async function waves() {
  const scene = await openTeamFight({
    my: fighter({ pet, headId: 11010, avatarFrame: 302 }),
    other: fighter({ ...opponent(), pet, headId: 14010, avatarFrame: 301 }),
  });
  fill(scene);
  scene.resetWave(new proto.FightEvtNewWave({ waveNum: 7, countdown: 20, bossId: 102 }));
  return scene;
}

async function talk() {
  const scene = await waves();
  const { myFightData, otherFightData } = FightMsgManager.Instance;
  pushTeamLine(otherFightData, "首领快来了，先别合成！");
  pushTeamLine(myFightData, "好，我这边缺一个减速");
  pushTeamLine(otherFightData, "交给我");
  scene.onClickChat();
  return scene;
}

async function raid() {
  const scene = await openRaid();
  fill(scene);
  scene.showUI();
  // Some life is taken, so that the bar isn't shown full.
  scene.pveboss?.changeHp(-350);
  return scene;
}

async function alone(setting: Setting): Promise<void> {
  const scene = await openPass(setting);
  // Only the own half is filled, as nobody defends the other.
  fill(scene, [true]);
  scene.setSurrenderVisible(true);
  scene.resetWave(new proto.FightEvtNewWave({ waveNum: 3, countdown: 20, bossId: 102 }));
}

export default {
  waves: () => waves(),
  "waves, with a boss to come": async () => wave(await waves(), 11),
  "waves, talking": () => talk(),
  "waves, choosing an emote": async () => (await talk()).chatNode.setEmojiSelectorNodeVisible(true),
  "waves, watched": async () => {
    const scene = await openTeamFight({ isWatched: true });
    fill(scene);
    wave(scene, 7);
  },
  raid: () => raid(),
  "raid, a new skill": async () => {
    const scene = await raid();
    // Index 1 is the second stretch, so one mark turns grey and the second skill is announced. The
    // announcement goes after three seconds.
    const bossChangeHpGreade = new proto.FightEvtBossChangeHpGrade({ gradeIndex: 1 });
    play(scene, { evt: BossChangeHpGrade, bossChangeHpGreade });
  },
  "raid, a strike": async () => {
    const scene = await raid();
    // The first strike covers a whole row and is drawn as one figure; cells 6 and 13 lie apart and
    // get one each.
    for (const gridIndex of [
      [0, 1, 2, 3, 4],
      [6, 13],
    ]) {
      const bossSkillForecast = new proto.FightEvtBossSkillForecast({ bossId: 1, gridIndex });
      play(scene, { evt: BossSkillForecast, bossSkillForecast });
    }
  },
  "raid, both players in turn": async () => {
    const scene = await raid();
    // Only the player with tag 1 loses the last heart. The partner still stands, so a panel with a
    // countdown appears and the fight goes on.
    scene.hurtPlayer(1, 1);
  },
  ...Object.fromEntries(
    [101, 201, 301].map((passId) => [`pass ${passId}`, () => alone({ passId })]),
  ),
  "the world boss": () => alone({ type: proto.FightType.SinglePve }),
} satisfies Samples;
