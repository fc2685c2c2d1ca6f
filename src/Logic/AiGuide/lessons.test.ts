/*
 * Checks the button, its dot and the list of lessons without a real server: the test itself tells
 * which lessons are won. It follows the list through scene changes, where it has to come back
 * after a fight but not after being closed.
 */
import { beforeAll, expect, test } from "vitest";
import { loadScene } from "@/engine";
import { DeckLayer } from "@/Logic/DeckLayer/DeckLayer";
import { LoadingPrefab } from "@/Logic/Loading/LoadingPrefab";
import { openedPopup } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { connect, prepareClient, receive } from "@/testing/client";
import { noteEvents } from "@/testing/events";
import { closePopups, openLobby } from "@/testing/lobby";
import { run, tap } from "@/testing/stage";
import { useRows } from "@/testing/tables";
import { AiGuideButton } from "./AiGuideButton";
import { AiGuideCell } from "./AiGuideCell";
import { AiGuideInner } from "./AiGuideInner";

beforeAll(prepareClient);

async function openDeckPage(): Promise<void> {
  connect();
  const lobby = await openLobby({ rankData: { score: 200, historyMaxScore: 200 } });
  // Gives the popups of the lobby time to appear, so that closing them clears the way to the deck
  // page.
  await run(3);
  closePopups();
  lobby.navigation.onClickDeck();
  await run(1);
}

const lessons = () => openedPopup("prefab/AiGuidePopLayer");
/**
 * Tells of all six lessons each time, and the new list replaces the old: after `tellWon(6)`,
 * `tellWon(1)` makes lesson 6 open again.
 */
const tellWon = (...won: number[]) =>
  receive(Ptl.GetTutorialAIVideoRewardRsp, {
    result: proto.CommonErrorCode.Succeed,
    videoReward: [1, 2, 3, 4, 5, 6].map(
      (itemId) => new proto.TutorialAIVideoRewardItem({ itemId, completed: won.includes(itemId) }),
    ),
  });

test("a dot leads to the lessons, which stay open until they are closed", async () => {
  await openDeckPage();
  const dot = () =>
    DeckLayer.decklayerInstance!.node.getBelow(AiGuideButton)!.node_aiguide_reddot.active;
  tellWon(1, 2, 3, 4, 5, 6);
  expect(dot()).toBe(false);
  tellWon(6);
  expect(dot()).toBe(true);
  tap("btn_aiguide");
  await run(1);
  const blocks = lessons()!.node.getAllBelow(AiGuideInner);
  // Six lessons in four areas, the last of which has three.
  expect(blocks.map(({ node }) => node.getAllBelow(AiGuideCell).length)).toEqual([1, 1, 1, 3]);
  const rewards = () =>
    lessons()!
      .node.getAllBelow(AiGuideCell)
      .map(({ node_firstaward }) => node_firstaward.active);
  expect(rewards()).toEqual([true, true, true, true, true, false]);
  tellWon(1);
  expect(rewards()).toEqual([false, true, true, true, true, true]);
  // Five lessons are left, but the tap on the button has put the dot out.
  expect(dot()).toBe(false);

  const comeBack = async () => {
    await loadScene("MainScene");
    await run(1);
  };
  // The list was open when the scene changed, so it opens again by itself; the message below then
  // closes it.
  await comeBack();
  // Another screen may do it, too.
  Net.pushLoaclMessage(LOCAL_MESSAGE.Localmsg_Close_Pop);
  await comeBack();
  expect(lessons()).toBeNull();
  // Nor do they come back to whoever closes them at once.
  DeckLayer.decklayerInstance!.node.getBelow(AiGuideButton)!.onBtnAiGuide();
  // Just enough for the popup to load and note that it is open; closing has to undo that even so
  // early.
  await run(0);
  lessons()!.closelayer();
  await run(0.2);
  await comeBack();
  expect(lessons()).toBeNull();
});

test("a lesson without a fight can't be begun", async () => {
  const [first] = tab.Data.AIGuideTable;
  // The fights end with lesson 6, so an ID of 7 lies one past the last and has none.
  useRows({ AIGuideTable: [{ ...first!, ID: 7 }] });
  await openDeckPage();
  tap("btn_aiguide");
  await run(1);
  const begun = noteEvents(LOCAL_MESSAGE.CheckTeacherGuide);
  lessons()!.node.getBelow(AiGuideCell)!.onClickFight();
  // Neither is the guide told nor a deck set, so the tap stopped before its first effect.
  expect([begun, LoadingPrefab.ConstDeckData]).toEqual([[], []]);
});
