/*
 * Checks when the pop-up for newly opened features appears, what it names and in which order.
 * Three table rows with thresholds of 200, 150 and 100 cups replace the real ones before each
 * test. A test moves the player with arrive, which logs in, lets functiontipmanager compare with
 * its last look and gives the pop-up time to open; read then presses through it and collects the
 * names.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import { openedPopup, popRewardLayer_Ex } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { BoolType, OpenFunctionName, OpenFunctionType, RewardType } from "@/Table/enums";
import { prepareClient } from "@/testing/client";
import { logIn } from "@/testing/player";
import { emptyScene, middleOf, run, tap, tapInHaste } from "@/testing/stage";
import { useRows } from "@/testing/tables";
import { functiontipmanager } from "./FunctionTipManager";

beforeAll(prepareClient);

const fromCups = (OpenCondition: number, FunctionName: OpenFunctionName, ShowTip: BoolType) => ({
  FunctionName,
  Name: `from ${OpenCondition}`,
  LimitType: OpenFunctionType.OpenFunctionType_SeasonScore,
  OpenCondition,
  ShowTip,
});

beforeEach(() => {
  const { OpenFunctionName_Farm, OpenFunctionName_GiftBag, OpenFunctionName_RankList } =
    OpenFunctionName;
  // The thresholds fall from row to row, so a test can tell table order from order of cups. The
  // row at 150 opens without being announced.
  useRows({
    OpenFunctionLimitTable: [
      fromCups(200, OpenFunctionName_Farm, BoolType.BoolType_True),
      fromCups(150, OpenFunctionName_GiftBag, BoolType.BoolType_False),
      fromCups(100, OpenFunctionName_RankList, BoolType.BoolType_True),
    ],
  });
  emptyScene();
});

/** Comes to the lobby with so many cups. */
async function arrive(historyMaxScore: number, guideTrunk?: number): Promise<void> {
  logIn({ rankData: { historyMaxScore }, ...(guideTrunk !== undefined && { guideTrunk }) });
  functiontipmanager.checkFunction();
  // Long enough for the panel to unfold, which takes 0.3; before that the button can't be pressed
  // and no name is set.
  await run(1);
}

const popup = () => openedPopup("prefab/FunctionOpenTipNode");

/** Presses through the pop-up. */
async function read(): Promise<string[]> {
  const names: string[] = [];
  // Looks the pop-up up again after each tap, since the tap on the last name hides it.
  for (let open = popup(); open; open = popup()) {
    names.push(open.lbName.text);
    tap(open.button.node);
    await run();
  }
  return names;
}

test("what opens while the client runs is told of once, if it is worth it", async () => {
  // The first look takes what is open as known, so the feature at 100 is never named.
  await arrive(100);
  expect(await read()).toEqual([]);
  await arrive(150);
  expect(await read()).toEqual([]);
  await arrive(200);
  expect(await read()).toEqual(["from 200"]);
  await arrive(200);
  expect(await read()).toEqual([]);
});

test("after the tutorial all that is open by then is new", async () => {
  // With the tutorial unfinished the look marks all rows as closed, hence two names at the next
  // one, in table order.
  await arrive(200, 0);
  expect(await read()).toEqual([]);
  await arrive(200);
  expect(await read()).toEqual(["from 200", "from 100"]);
});

test("a hasty second tap leaves the next one to be read", async () => {
  await arrive(200, 0);
  await arrive(200);
  const there = middleOf(popup()!.button.node);
  for (let taps = 0; taps < 2; taps++) {
    tapInHaste(there);
    await run(0.1);
  }
  // The first tap moves on from "from 200"; had the second counted too, the pop-up would have
  // closed.
  expect(popup()?.lbName.text).toBe("from 100");
});

test("rewards that come with the news show after them, and later news after rewards", async () => {
  const reward = () => openedPopup("prefab/GetOneItem");
  const gold = new proto.RewardSimpleInfo({
    rewardType: RewardType.RewardType_ItemType,
    rewardId: proto.ConstItemID.CTI_Gold,
    rewardCount: 5,
  });
  await arrive(0);
  logIn({ rankData: { historyMaxScore: 100 } });
  functiontipmanager.checkFunction();
  // Requested after the news, yet it has to wait until the news has been read.
  popRewardLayer_Ex([gold]);
  await run(1);
  expect(reward()).toBeNull();
  expect(await read()).toEqual(["from 100"]);
  await run(1);
  expect(reward()).not.toBeNull();

  await arrive(200);
  expect(popup()).toBeNull();
  reward()?.hide();
  await run(1);
  expect(await read()).toEqual(["from 200"]);
});

test("a pop-up that ends with its scene, or never opens, doesn't silence later ones", async () => {
  await arrive(0);
  await arrive(100);
  // The name "from 100" was already taken off the queue when the pop-up opened, so only "from 200"
  // is left to tell.
  emptyScene();
  await arrive(200);
  expect(await read()).toEqual(["from 200"]);

  // Back at 0 cups the look records all rows as closed, so reaching 100 is news again.
  await arrive(0);
  logIn({ rankData: { historyMaxScore: 100 } });
  functiontipmanager.checkFunction();
  // Ends the scene before the pop-up has opened. The manager then marks the queued names as
  // closed, and the next look finds them anew.
  emptyScene();
  await run(1);
  expect(popup()).toBeNull();
  await arrive(100);
  expect(await read()).toEqual(["from 100"]);
});
