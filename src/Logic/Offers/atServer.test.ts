/*
 * Plays the offers through the client against a ServerInside, so that answers can lag and get lost
 * on the way. Each test logs a player in, sets up the role on the server's side and then drives
 * the interface with taps, while run lets the seconds pass. Two helpers carry the common steps:
 * one waits for a pop-up that comes by itself, the other cuts the line after an action and
 * reconnects. The checks look at what the player sees, or at the diamonds in the server's role.
 */
import { beforeAll, expect, test } from "vitest";
import { loadScene } from "@/engine";
import { button } from "@/kit";
import { SideButton } from "@/Logic/Main/battle/buttons/SideButton";
import { lobby } from "@/Logic/Main/lobby";
import { GetPopLayer, openedPopup, openPopup } from "@/Logic/Utils/GameUtils";
import { SdkManager } from "@/Logic/Utils/SdkManager";
import { Waiting } from "@/Logic/Utils/Waiting";
import { tab } from "@/Table/table_gen";
import { prepareClient } from "@/testing/client";
import { enterLobby } from "@/testing/enterLobby";
import { closePopups } from "@/testing/lobby";
import { closeNews } from "@/testing/news";
import { ServerInside } from "@/testing/ServerInside";
import { emptyScene, find, run, tap } from "@/testing/stage";
import { GiftChains } from "./GiftChains";
import { GiftSlot } from "./LimitBagGiftItem";
import { SpecialRateButton } from "./SpecialRateButton";

const DAY = 24 * 3600;

beforeAll(prepareClient);

/** Closes what opens by itself, until this one does. */
async function comesByItself(path: Parameters<typeof GetPopLayer>[0]): Promise<boolean> {
  // Looks at most ten times, two seconds apart. The check comes before the closing, so the pop-up
  // that is waited for stays open for the test.
  for (let i = 0; i < 10; i++) {
    await run(2);
    if (GetPopLayer(path)) return true;
    closePopups();
  }
  return false;
}

test("a chain of gifts that begins with the login opens in the lobby", async () => {
  const server = new ServerInside();
  const player = await server.logIn("leveller");
  player.role.level = 10;
  server.cut();
  await run(0.5);
  tap("btnReconnect");
  await run(1);
  await loadScene("MainScene");
  expect(await comesByItself("prefab/LimitBagGift")).toBe(true);

  // What was ordered in time comes after the end, and doesn't bring the chain back.
  const chains = GiftChains.getInstance();
  const [chain] = chains.list;
  // The chain from the list is changed in place and put again. Its end now lies in the past, and
  // put has to leave the list empty instead of showing it once more.
  chain!.endTimeUtc -= 4 * DAY;
  chains.put(chain!);
  expect(chains.list).toEqual([]);
});

/** Does something whose answer gets lost with the line, and comes back. */
async function loseAnswer(server: ServerInside, act: () => void, seconds: number): Promise<void> {
  server.delay = 1;
  act();
  await run(seconds);
  server.cut();
  // Only after the cut does the delay go back to 0: it slows the action, not the reconnect that
  // follows.
  server.delay = 0;
  await run(0.5);
  tap("btnReconnect");
  await run(1.5);
}

test("what came while the line was lost isn't offered again", async () => {
  const server = new ServerInside();
  const player = await server.logIn("unlucky");
  player.role.level = 10;
  Object.assign(player.role.rankData, { score: 320, historyMaxScore: 320 });
  // With nothing to do and no time to wait, this is a plain reconnect after the changes to level
  // and score.
  await loseAnswer(server, () => {}, 0);
  await loadScene("MainScene");
  await closeNews();

  find("btnOneYuanToBuy").get(SideButton)!.press();
  await run(0.5);
  const offer = openedPopup("prefab/OneYuanToBuy")!;
  await loseAnswer(server, () => tap(offer.btn_buy), 1.5);
  // The pop-up stayed open over the reconnect, so the same nodes must have changed: the stamp
  // stands where the buy button was.
  expect([offer.btn_buy.active, offer.spr_already_receive.active]).toEqual([false, true]);

  closePopups();
  await run(0.5);
  find("btnLimitBagGift").get(SideButton)!.press();
  await run(0.5);
  const [gift] = openedPopup("prefab/LimitBagGift")!.node.getAllBelow(GiftSlot);
  await loseAnswer(server, () => tap(gift!.price.node), 0.5);
  expect(gift!.taken.active).toBe(true);
});

test("impatient taps on a slow line buy once", async () => {
  const server = new ServerInside();
  const player = await server.logIn("impatient");
  Waiting.init();
  const scene = emptyScene();
  const { RechargeGoodsType_ShopDiamond } = tab.RechargeGoodsType;
  const pack = tab.Data.RechargeTable.find(
    ({ GoodsType }) => GoodsType === RechargeGoodsType_ShopDiamond,
  )!;
  const place = { x: 320, y: 300 };
  button(scene, "", { ...place, click: () => SdkManager.Instance.sendPayStartMsg(pack.ID) });
  const before = player.role.diamond;
  server.delay = 1.2;
  // The taps fall at 0, 0.55, 1.1 and 1.65 seconds. With a delay of 1.2, at least the first three
  // come before any answer can.
  for (let i = 0; i < 4; i++) {
    tap(place);
    await run(0.55);
  }
  await run(3);
  // This is the gain from all four taps together: at a price of 6 it would be 120 diamonds, and a
  // second purchase would exceed it.
  expect(player.role.diamond - before).toBe(2 * 10 * pack.Price);
});

test("an offer that nobody has looked at has a red dot, and then none", async () => {
  await enterLobby(new ServerInside(), "looker", 2000);
  const { node, dot } = lobby()!.node.getBelow(SpecialRateButton)!;
  expect([node.active, dot.node.active]).toEqual([true, true]);
  // Opening the offer is enough to clear the dot; nothing is bought here.
  await openPopup("prefab/ActivityChaoZhiChuanShuo");
  await run(0.5);
  expect(dot.node.active).toBe(false);
});
