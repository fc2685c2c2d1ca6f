/*
 * Plays the lottery through the real page against a server that runs inside the test. The first
 * test makes the free draw and watches the wheel to its end; the second leaves early, once during
 * the turn and once before the reply. Both share one server and player, and the second starts in
 * the window that the first has opened, so they have to run in this order.
 */
import { beforeAll, expect, test } from "vitest";
import { collectCoreManager } from "@/Logic/CollectCore/collectCoreManager";
import { openedPopup } from "@/Logic/Utils/GameUtils";
import { Ptl } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { prepareClient } from "@/start";
import { enterLobby } from "@/testing/enterLobby";
import { ServerInside } from "@/testing/ServerInside";
import { run, tap } from "@/testing/stage";
import type { Player } from "../../../../server/players/Player";
import { DiamondLotteryNode } from "./DiamondLotteryNode";

let server: ServerInside;
let player: Player;

beforeAll(async () => {
  server = new ServerInside();
  await prepareClient();
  player = await enterLobby(server, "lucky", 1000);
});

async function openWheel(): Promise<DiamondLotteryNode> {
  collectCoreManager.toActivity();
  await run(1);
  return openedPopup("prefab/ActivityLayer")!.node.getBelow(DiamondLotteryNode)!;
}

/**
 * Rewards may come up in either of two popups; without one of them open the result is null.
 */
const rewards = () => openedPopup("prefab/PullCardResult") ?? openedPopup("prefab/GetOneItem");

test("the wheel stops at what was won, and can't be turned again before", async () => {
  const page = await openWheel();
  expect([page.free.active, page.lbCount.text]).toEqual([true, "今日剩余次数：5/5"]);
  const stones = page.lbStones.text;
  let won = -1;
  // Kept from the server's own reply, to compare with the slot that the page marks in the end.
  Net.listen(Ptl.DiamondLotteryRsp, ({ postion }) => (won = postion), page);
  tap(page.btnLottery.node);
  await run(0.5);
  // A new list comes with each purchase.
  Net.request(Ptl.LimitActivityReq);
  await run(0.5);
  // A second tap during the turn must change nothing: the count checked below has gone down by
  // one.
  tap(page.btnLottery.node);
  expect([page.btnLottery.enabled, rewards()]).toEqual([false, null]);
  // The stones are won already, but the label must not tell before the wheel has stopped.
  expect(page.lbStones.text).toBe(stones);
  await run(9);
  expect(rewards()).not.toBeNull();
  expect(page.slots.map(({ canGet }) => canGet.active).indexOf(true)).toBe(won);
  expect(Number(page.lbStones.text)).toBeGreaterThan(Number(stones));
  expect([page.btnLottery.enabled, page.lbCount.text, page.lbPrice.text]).toEqual([
    ...[true, "今日剩余次数：4/5", "20"],
  ]);
  rewards()!.hide();
});

test("whoever leaves before the wheel stops gets to see the rewards at once", async () => {
  const page = openedPopup("prefab/ActivityLayer")!.node.getBelow(DiamondLotteryNode)!;
  // The free draw was used up in the first test, so the player needs the means for a paid one.
  player.add({ 2: 100 });
  await run(1);
  tap(page.btnLottery.node);
  await run(1);
  expect(rewards()).toBeNull();
  openedPopup("prefab/ActivityLayer")!.back();
  await run(1);
  expect(rewards()).not.toBeNull();
  rewards()!.hide();
  await run(1);

  // Also before the answer has come.
  server.delay = 1;
  await openWheel();
  await run(1);
  tap(openedPopup("prefab/ActivityLayer")!.node.getBelow(DiamondLotteryNode)!.btnLottery.node);
  // Closed right after the tap while the reply is still held back, so the rewards have to appear
  // without a wheel turning.
  openedPopup("prefab/ActivityLayer")!.back();
  await run(2);
  expect(rewards()).not.toBeNull();
});
