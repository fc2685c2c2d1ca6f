/*
 * Tests the fight of a single defender at a chapter pass, from the choice of scenery to the
 * result. A fresh pass is opened before each test, so lost hearts and finished fights don't carry
 * over. The tests feed events or call the scene directly, let time run, and then look at the
 * nodes, the status and the opened popup.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import { FightMsgManager } from "@/Logic/Fight/FightMsgManager";
import { FightStatus } from "@/Logic/Fight/FightScene";
import { openedPopup } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { connect, prepareClient } from "@/testing/client";
import { fightEnd, play } from "@/testing/fight";
import { run, textOf } from "@/testing/stage";
import { openPass } from "@/testing/teamFight";
import type { FightPvEScene_WorldBoss } from "./FightPvEScene_WorldBoss";

const Evt = proto.FightEvtNum;

let scene: FightPvEScene_WorldBoss;

beforeAll(prepareClient);
beforeEach(async () => {
  connect();
  scene = await openPass({ passId: 203 });
});

const wave = (waveNum: number, countdown = 0) =>
  play(scene, {
    evt: Evt.NewWave,
    newWave: new proto.FightEvtNewWave({ waveNum, countdown, bossId: 101 }),
  });

test("a pass is defended on the land of its chapter, with one heart", async () => {
  await run();
  const { pveChapterBGround, spr_bottom_map, pveBGround } = scene;
  expect([pveChapterBGround.picture?.path, spr_bottom_map.picture?.path]).toEqual([
    "chapter/2/top",
    "chapter/2/bottom",
  ]);
  expect(pveBGround.node.active).toBe(false);
  // The only heart goes from 1 to 0, which has to end the fight without waiting for a partner.
  scene.hurtPlayer(0, 1);
  expect(scene.status).toBe(FightStatus.ShowingEndEffect);
});

test("the boss of the last wave is counted down", async () => {
  wave(1);
  await run(3.5);
  expect(scene.lblBossName?.node.active).toBe(true);
  // The countdown is 4 seconds. After 0.2 of them the label still reads 4 and the name is hidden;
  // after 4.2 the time is up and the name is back.
  wave(3, 4);
  await run(0.2);
  expect([scene.lblBossCountdown?.text, scene.lblBossName?.node.active]).toEqual(["4", false]);
  await run(4);
  expect(scene.lblBossName?.node.active).toBe(true);
});

test.each([
  [true, "prefab/ChapterFightEndWin"],
  [false, "prefab/ChapterFightEndFail"],
] as const)("the end (won: %s) shows at once, and only once", async (isWin, path) => {
  // These are milliseconds: 65.9 seconds have to read as 01:05, cut down and not rounded up to
  // 01:06.
  FightMsgManager.Instance.duration = 65_900;
  scene.hurtPlayer(0, 1);
  scene.fightEnd(fightEnd({ isWin }));
  // The second end claims the opposite result. It must not replace the first, whose popup is the
  // one looked for below.
  scene.fightEnd(fightEnd({ isWin: !isWin }));
  await run(0.3);
  const result = openedPopup(path)!;
  if (isWin) expect(textOf(result.node)).toContain("01:05");
  expect(scene.status).toBe(FightStatus.End);
});

test("a bolt that is thrown back only turns its tower", async () => {
  const [card] = tab.Data.GetKeyValue_ConfigTable().InitialCards;
  scene.buildTower(7, card!, 1, true);
  await run(0.1);
  const { PlayerTag } = FightMsgManager.Instance;
  // The target lies on the other player's half, where nobody plays, so the scene may turn the
  // tower but must leave no bolt or effect behind.
  const forecast = { srcTag: PlayerTag, srcGridIdx: 7, dstTag: 1 - PlayerTag, dstGridIdx: 2 };
  const reflectSkillForecast = new proto.FightEvtReflectSkillForecast(forecast);
  play(scene, { evt: Evt.ReflectSkillForecast, reflectSkillForecast });
  await run(1.2);
  expect([scene.bulletNode.children, scene.effectNode.children]).toEqual([[], []]);
});
