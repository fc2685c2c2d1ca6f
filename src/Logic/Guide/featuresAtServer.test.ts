import { afterAll, beforeAll, expect, test } from "vitest";
import { keepAcrossScenes } from "@/engine";
import { MainScene } from "@/Logic/Main/MainScene";
import { LoadScene, openedPopup } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { prepareClient } from "@/start";
import { pass } from "@/testing/clock";
import { followGuide } from "@/testing/followGuide";
import { openGuide } from "@/testing/guide";
import { closePopups } from "@/testing/lobby";
import { ServerInside } from "@/testing/ServerInside";
import { run } from "@/testing/stage";
import type { Player } from "../../../server/players/Player";
import { addWonBox, boxesOf } from "../../../server/players/wonBoxes";
import { settings } from "../../../server/settings";
import { GuideController } from "./GuideController";

/* What single features are for, as a player learns it who is just through the tutorial. */

const { CTI_RoleExp } = proto.ConstItemID;
const { Unlocking } = proto.RankBoxData.BoxState;
const DAY = 86_400;

let server: ServerInside;
let player: Player;

beforeAll(async () => {
  Object.assign(settings, { tutorial: true, behindTutorial: true });
  server = new ServerInside();
  await prepareClient();
  player = await server.logIn("curious");
  keepAcrossScenes(openGuide().node);
});
afterAll(() => {
  Object.assign(settings, { tutorial: false, behindTutorial: false });
});

/** Goes where the tutorial leads; whatever else opens is closed. */
async function learn(lesson: number): Promise<void> {
  const isOver = () => player.role.guideBranch.includes(lesson) && !GuideController.isGuiding();
  for (let time = 0; time < 60 && !isOver(); time += 0.5) {
    if (!GuideController.Instance?.isRuning()) closePopups();
    await followGuide();
    await run(0.5);
  }
  expect([player.role.guideBranch.includes(lesson), isOver()]).toEqual([true, true]);
}

async function comeBack(): Promise<void> {
  LoadScene("MainScene");
  await run(1);
}

test("a new hero joins the deck at once", async () => {
  const before = [...player.role.decks[0]!.deckItems];
  await comeBack();
  await learn(10004);
  await run(1);
  expect(player.role.decks[0]!.deckItems).not.toEqual(before);
});

test("a card that can be levelled up is, once the player comes to the deck", async () => {
  await comeBack();
  expect(GuideController.isGuiding()).toBe(false);
  const levels = () => player.role.items.reduce((sum, { level }) => sum + level, 0);
  const before = levels();
  closePopups();
  MainScene.Instance?.navigation.onClickDeck();
  await learn(10007);
  await run(1);
  expect(levels()).toBe(before + 1);
});

test("the first box is unlocked, and opened when it is ready", async () => {
  addWonBox(player);
  await comeBack();
  await learn(10001);
  await run(1);
  expect(boxesOf(player)[0]?.state).toBe(Unlocking);
  pass(DAY);
  await comeBack();
  await learn(10002);
  expect(boxesOf(player)[0]).toBeNull();
});

test("the first talent point is spent", async () => {
  player.add({ [CTI_RoleExp]: 1000 });
  await run(0.1);
  await comeBack();
  await learn(10006);
  openedPopup("prefab/Talent")?.hide();
  await run(0.5);
  expect(player.role.decks[0]?.talent?.talentItems).toHaveLength(1);
});
