/*
 * Plays the lessons from the list to the result, with the real client against a server in the same
 * process. `begin` starts a fight, `learn` follows the guide until it has nothing more to say, and
 * `leave` taps through the results back to the list. The tests share one server, one player and
 * one scene, so each has to end where the next can begin.
 */
import { beforeAll, expect, test } from "vitest";
import { Button, keepAcrossScenes, loadScene, runningScene } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { FightMsgManager } from "@/Logic/Fight/FightMsgManager";
import { FightInstance } from "@/Logic/Fight/FightScene";
import { GuideController } from "@/Logic/Guide/GuideController";
import { GuideSlide } from "@/Logic/Guide/GuideSlide";
import { MainScene } from "@/Logic/Main/MainScene";
import { openedPopup } from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { prepareClient } from "@/start";
import { pass } from "@/testing/clock";
import { noteEvents } from "@/testing/events";
import { followGuide } from "@/testing/followGuide";
import { openGuide } from "@/testing/guide";
import { closePopups } from "@/testing/lobby";
import { ServerInside } from "@/testing/ServerInside";
import { run, tap, textOf } from "@/testing/stage";
import type { Seat } from "../../../server/matches/Seat";
import type { Player } from "../../../server/players/Player";
import { AiGuideCell } from "./AiGuideCell";

let server: ServerInside;
let player: Player;

beforeAll(async () => {
  server = new ServerInside();
  server.delay = 0.2;
  await prepareClient();
  player = await server.logIn("pupil");
  // Client and server each hold their own copy of the role, and both have to know the score.
  for (const { rankData } of [player.role, Role.Instance.RoleData])
    Object.assign(rankData, { score: 200, historyMaxScore: 200 });
  // Changing the scene would remove the guide otherwise, and it is needed in the lobby as well as
  // in the fight.
  keepAcrossScenes(openGuide().node);
  await loadScene("MainScene");
  // The news come one after the other.
  for (let i = 0; i < 5; i++) {
    await run(2);
    closePopups();
  }
  MainScene.Instance?.navigation.onClickDeck();
  await run(1);
  tap("btn_aiguide");
  await run(1);
});

/**
 * Lessons count from 1 and cells from 0. This relies on the cells being in the order of the IDs.
 */
const cell = (id: number) =>
  openedPopup("prefab/AiGuidePopLayer")!.node.getAllBelow(AiGuideCell)[id - 1]!;

async function begin(lesson: number): Promise<void> {
  cell(lesson).onClickFight();
  await run(3);
  // Lesson 1 has fight type 16, and lesson 6 has 21.
  expect(FightMsgManager.Instance.fightType).toBe(15 + lesson);
}

/** Does what it says, until the player is led no longer; the fight still goes on. */
async function learn(lesson: number, meanwhile = () => {}): Promise<Seat> {
  await begin(lesson);
  const seat = server.world.matches.of(player)!;
  const isTaught = () => !GuideController.isGuiding();
  // Gives up after 150, so that a guide that is stuck fails the check below instead of running on
  // forever.
  for (let time = 0; time < 150 && !isTaught(); time += 0.5) {
    await followGuide();
    meanwhile();
    await run(0.5);
  }
  // The guide has to finish while the fight still goes on; an end of the fight would stop the
  // lesson halfway.
  expect([isTaught(), seat.end]).toEqual([true, null]);
  return seat;
}

/** Agrees to whatever is on top. */
async function agree(): Promise<void> {
  const popup = runningScene()?.getAllBelow(PopLayer).at(-1)?.node;
  // Takes the button by its text, since the question and the results have different ones. Without
  // a match nothing is tapped and time just passes.
  const onwards = popup
    ?.getAllBelow(Button)
    .find(({ node }) => node.activeInTree && /^(确 定|返回大厅)$/.test(textOf(node)));
  // A result takes no hasty taps.
  await run(1.1);
  if (onwards) tap(onwards.node);
  await run(1);
}

/** Through the results, back to the lessons. */
async function leave(): Promise<void> {
  // How many popups follow a fight differs, so it goes on until the lobby is there, 20 times at
  // most.
  for (let i = 0; i < 20 && runningScene()?.name !== "MainScene"; i++) await agree();
  await run(3);
}

test.each([1, 2, 3, 4, 5, 6])(
  "whoever does what lesson %s says comes to its end, and then wins",
  async (lesson) => {
    // The lesson isn't won yet, so its reward still shows; after the victory it has to be gone.
    expect(cell(lesson).node_firstaward.active).toBe(true);
    const seat = await learn(lesson);
    // The player does nothing more: the fight has to be won from where the lesson left it.
    await run(20);
    expect(seat.end).toMatchObject({ isWin: true });
    await leave();
    expect(cell(lesson).node_firstaward.active).toBe(false);
  },
);

test.each([
  [3, 0],
  [4, 1],
  [5, 1],
  [6, 1],
])("lesson %s comes to its end on a device that hangs again and again", async (lesson, first) => {
  // The start decides when the first hang comes: with 0 in the first round, with 1 in the eighth.
  // After that there is one in every eighth round.
  let turn = first;
  const seat = await learn(lesson, () => {
    if (turn++ % 8 === 0) pass(1.5);
  });
  // Ends the fight at once, since this test is about the lesson and not about winning.
  seat.win();
  await run(3);
  await leave();
});

test("whoever waits for the boss can give up, and nothing else", async () => {
  await begin(4);
  const scythes = noteEvents(LOCAL_MESSAGE.Localmsg_BossSkillHit);
  await run(6);
  const { btnSurrender, btnSurrenderForAiGuide } = FightInstance!;
  // The usual way to give up is hidden, and the guide covers the board; the lesson's own button is
  // the one that works.
  expect(btnSurrender?.active).toBe(false);
  expect(() => tap("btnBuild")).toThrow("lies on top");
  tap(btnSurrenderForAiGuide!);
  await run(1);
  // Giving up asks first, and this confirms it.
  await agree();
  expect([GuideController.isGuiding(), scythes]).toEqual([false, []]);
  expect(server.world.matches.of(player)?.end?.isWin).toBe(false);
  await leave();
  // The list is back after a defeat, too.
  expect(cell(4).valid).toBe(true);
});

test("a boss that falls before the lesson comes to him doesn't hold up the fight", async () => {
  await begin(3);
  const seat = server.world.matches.of(player)!;
  const boss = () => seat.fight.side(0).enemies.find(({ isBoss }) => isBoss);
  // Waits for the boss without following the guide, so that the lesson falls behind the fight.
  for (let time = 0; time < 30 && !boss(); time += 0.5) await run(0.5);
  // The next hit fells him, before the guide has come to him.
  boss()!.hp = 1;
  // The device hangs meanwhile.
  await run(1);
  pass(4);
  for (let time = 0; time < 60 && !seat.end; time += 0.5) {
    await followGuide();
    await run(0.5);
  }
  await run(3);
  // The guide has to end although the boss it wants to speak of is gone.
  expect([seat.end?.isWin, GuideController.isGuiding()]).toEqual([true, false]);
  await leave();
});

test("a merge counts even if the board is built anew in that moment", async () => {
  await begin(2);
  const layer = GuideController.Instance!.node;
  // Follows the guide up to the step that asks for a slide, which is the merge.
  for (let time = 0; time < 30 && !layer.getBelow(GuideSlide); time += 0.5) {
    await followGuide();
    await run(0.5);
  }
  await followGuide();
  // Asked for right after the slide, with no time between, so that the board is rebuilt while the
  // merge is under way.
  FightInstance!.RequestSnapshot();
  await run(3);
  expect(GuideController.isGuiding()).toBe(false);
  await run(20);
  await leave();
});

test("a lost connection leads from a lesson back to the lobby", async () => {
  await begin(2);
  server.cut();
  await run(1);
  tap("btnReconnect");
  await run(5);
  expect(runningScene()?.name).toBe("MainScene");
  // The lesson isn't resumed: neither the guide nor the match at the server is left over.
  expect([GuideController.isGuiding(), server.world.matches.isFighting(player)]).toEqual([
    false,
    false,
  ]);
});
