/*
 * Plays lobby lessons against a server in the same process, with one player whose state carries
 * over from test to test. Each test gives that player what a lesson needs, loads the main scene
 * anew and obeys the guide in half-second rounds until the awaited state is there, then looks at
 * the server's player or the open pop-up. The order matters, since the deck, the items and the
 * learned lessons stay as the test before left them.
 */
import { afterAll, beforeAll, expect, test } from "vitest";
import { keepAcrossScenes } from "@/engine";
import { ToggleType } from "@/Logic/DeckLayer/DeckTabs";
import { MainScene } from "@/Logic/Main/MainScene";
import { NodeLayerName } from "@/Logic/Main/NodeLayerName";
import { LoadScene, openedPopup, openPopup } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { prepareClient } from "@/start";
import { pass } from "@/testing/clock";
import { followGuide } from "@/testing/followGuide";
import { openGuide } from "@/testing/guide";
import { closePopups } from "@/testing/lobby";
import { ServerInside } from "@/testing/ServerInside";
import { run, tap } from "@/testing/stage";
import type { Player } from "../../../server/players/Player";
import { addWonBox, boxesOf } from "../../../server/players/wonBoxes";
import { settings } from "../../../server/settings";
import { Dialogue } from "./Dialogue";
import { GuideController } from "./GuideController";

/* What single features are for, as a player learns it who is just through the tutorial. */

const { CTI_Gold, CTI_RoleExp } = proto.ConstItemID;
const { Unlocking } = proto.RankBoxData.BoxState;
const DAY = 86_400;

let server: ServerInside;
let player: Player;

beforeAll(async () => {
  Object.assign(settings, { tutorial: true, behindTutorial: true });
  server = new ServerInside();
  await prepareClient();
  player = await server.logIn("curious");
  // The guide has to outlive comeBack, which loads the scene anew.
  keepAcrossScenes(openGuide().node);
});
afterAll(() => {
  Object.assign(settings, { tutorial: false, behindTutorial: false });
});

/** Goes where the tutorial leads; whatever else opens is closed. */
async function followUntil(isThere: () => boolean): Promise<void> {
  // At most 120 rounds of half a second; running out of them shows in the check after the loop.
  for (let time = 0; time < 60 && !isThere(); time += 0.5) {
    // A running task may point into a pop-up, so pop-ups are closed only between tasks.
    if (!GuideController.Instance?.isRuning()) closePopups();
    await followGuide();
    await run(0.5);
  }
  expect(isThere()).toBe(true);
}

async function learn(lesson: number): Promise<void> {
  // The id alone isn't enough: the guide may still be leading when the server has noted the
  // lesson.
  await followUntil(() => player.role.guideBranch.includes(lesson) && !GuideController.isGuiding());
}

async function comeBack(): Promise<void> {
  LoadScene("MainScene");
  await run(1);
}

test("a new hero joins the deck at once, and one tap more leads into a fight", async () => {
  // A copy, so that a change made to the deck in place still shows in the comparison.
  const before = [...player.role.decks[0]!.deckItems];
  await comeBack();
  const words = () => GuideController.Instance?.node.getBelow(Dialogue)?.content.text ?? "";
  await followUntil(() => words().includes("带上新英雄"));
  expect(player.role.decks[0]!.deckItems).not.toEqual(before);
  await run(2);
  await followGuide();
  await run(1);
  expect(openedPopup("prefab/PvpLauncher")).not.toBeNull();
});

test("a card that can be levelled up is, though the player only looks in at the deck", async () => {
  await comeBack();
  expect(GuideController.isGuiding()).toBe(false);
  const levels = () => player.role.items.reduce((sum, { level }) => sum + level, 0);
  const before = levels();
  closePopups();
  const leave = () => MainScene.Instance?.showNodeLayer(NodeLayerName.BattleLayer);
  // A lesson that finds the deck in front pushes this message through toDeckPage, so the player
  // turns away just as it begins. The listener must be there before the deck is clicked.
  Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_ResetDeckLayer, leave, {}, true);
  MainScene.Instance?.navigation.onClickDeck();
  await learn(10007);
  await run(1);
  // The sum over all items grows by one only if a single level was gained.
  expect(levels()).toBe(before + 1);
});

test("a lesson about the heroes brings their tab to the front", async () => {
  const { role } = player;
  // Were 10007 still listed, learn could be content before the lesson has run again.
  role.guideBranch = role.guideBranch.filter((lesson) => lesson !== 10007);
  player.add({ [CTI_Gold]: 10_000, 11010: 50 });
  await server.logIn("curious");
  await comeBack();
  closePopups();
  // The pop-up is still open while page and tab change; followUntil closes it once no task runs.
  await openPopup("prefab/PointsReward");
  MainScene.Instance?.showNodeLayer(NodeLayerName.DeckLayer);
  await run(1);
  MainScene.Instance?.deck_script.tabs.switchToggle(ToggleType.ToggleType_FightSkin);
  await learn(10007);
});

test("the first box is unlocked, and opened when it is ready", async () => {
  addWonBox(player);
  await comeBack();
  await learn(10001);
  await run(1);
  expect(boxesOf(player)[0]?.state).toBe(Unlocking);
  // Moves the clock on by 86,400 seconds, so that the box has had its time before the scene loads
  // again.
  pass(DAY);
  await comeBack();
  await learn(10002);
  expect(boxesOf(player)[0]).toBeNull();
});

test("the first talent point is spent, though the line breaks over the talents", async () => {
  player.add({ [CTI_RoleExp]: 1000 });
  await run(0.1);
  await comeBack();
  await followUntil(() => openedPopup("prefab/Talent") !== null);
  // The talents are already open here, so the rest of the lesson has to go on after the
  // reconnection.
  server.cut();
  await run(0.3);
  tap("btnReconnect");
  await run(0.5);
  await learn(10006);
  expect(player.role.decks[0]?.talent?.talentItems).toHaveLength(1);
});
