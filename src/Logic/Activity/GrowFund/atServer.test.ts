/*
 * Plays the fund against a server inside the test, from the free reward of the first step through
 * the purchase to the second track. Claims are checked by the gold and diamonds gained since the
 * start, so the expected numbers add up from step to step.
 */
import { expect, test } from "vitest";
import { runningScene } from "@/engine";
import { openedPopup } from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { tab } from "@/Table/table_gen";
import { showActivity } from "@/testing/activityWindow";
import { prepareClient } from "@/testing/client";
import { enterLobby } from "@/testing/enterLobby";
import { ServerInside } from "@/testing/ServerInside";
import { run, tap, textOf } from "@/testing/stage";
import { GrowFund } from "./GrowFund";
import { GrowFundCell } from "./GrowFundCell";

test("cups bring a free reward, the purchase all others, and what is done goes to the end", async () => {
  await prepareClient();
  const player = await enterLobby(new ServerInside(), "saver", 150);
  await showActivity(tab.LimitActivityID.LimitActivityID_GrowFund);
  const page = openedPopup("prefab/ActivityLayer")!.node.getBelow(GrowFund)!;
  // Looked up anew each time, as the order of the cells changes.
  const first = () => page.node.getAllBelow(GrowFundCell)[0]!;
  const title = () => textOf(first().lbTitle.node);
  const { gold, diamond } = player.role;
  const gained = () => [player.role.gold - gold, player.role.diamond - diamond];
  const closeRewards = async () => {
    await run(2);
    // The last layer found is taken to be the one on top, so that the rewards close and the
    // activity window stays.
    runningScene()!.getAllBelow(PopLayer).at(-1)!.hide();
    await run(1);
  };

  tap(first().btnClaim);
  await closeRewards();
  expect([gained(), first().btnMore.active]).toEqual([[200, 0], true]);
  // Without the purchase this tap must bring nothing more.
  tap(first().btnMore);
  await run(1);
  expect(gained()).toEqual([200, 0]);

  tap(page.btn_buy);
  await run(2);
  expect([page.btn_buy.active, page.unlocked.active]).toEqual([false, true]);
  tap(first().btnMore);
  await closeRewards();
  // The first step is done and has moved to the end, so the one for 150 now stands first.
  expect([gained(), title()]).toEqual([[200, 10], "积分到达150"]);

  tap(page.toggle_high.node);
  await run(0.5);
  // The purchase opened the common track alone; the other one still shows its own price.
  expect([page.btn_buy.active, page.lbPrice.text]).toEqual([true, "¥98"]);
  tap(first().btnClaim);
  await run(2);
  // The other 200 gold come from this track's own free reward: what was taken on one track doesn't
  // count on the other.
  expect([gained(), first().btnMore.active]).toEqual([[400, 10], true]);
});
