/*
 * Plays one player through a whole round of the cumulative recharge offer, against a server that
 * runs inside the test. Each part builds on what was paid and claimed before, so their order
 * matters: a payment makes a step claimable, the claim shows the next goal, and after the last
 * step the lobby button goes until a new round.
 */
import { expect, test } from "vitest";
import { RedDotType, ReddotManager } from "@/Logic/Common/redDots/ReddotManager";
import { openedPopup } from "@/Logic/Utils/GameUtils";
import { prepareClient } from "@/start";
import { pass } from "@/testing/clock";
import { enterLobby } from "@/testing/enterLobby";
import { ServerInside } from "@/testing/ServerInside";
import { find, run, tap } from "@/testing/stage";
import { payment } from "../../../server/occasions";
import { nextThreeWeeks, now } from "../../../server/time";
import { CumulativeGiftButton } from "./CumulativeGiftButton";

test("what is paid lights the button, and turns the open offer into a claim, step by step", async () => {
  const server = new ServerInside();
  await prepareClient();
  const player = await enterLobby(server, "rebate", 320);
  const { node } = find("BattleLayer").getBelow(CumulativeGiftButton)!;
  const isRed = () => ReddotManager.getInstance().GetRedDotVisible(RedDotType.CumulativeGift_Red);
  expect([node.active, isRed()]).toEqual([true, false]);
  node.get(CumulativeGiftButton)!.press();
  await run(1);
  const offer = openedPopup("prefab/CumulativeGiftNode")!;
  const controls = () => [offer.btnCharge, offer.btnReceive, offer.received].map((n) => n.active);
  expect(controls()).toEqual([true, false, false]);

  payment.happen(player, 6);
  await run(0.5);
  expect([isRed(), ...controls()]).toEqual([true, false, true, false]);
  const { diamond } = player.role;
  // The second tap comes before any answer to the first; both together must bring exactly 15
  // diamonds.
  tap(offer.btnReceive);
  tap(offer.btnReceive);
  await run(1);
  expect(player.role.diamond - diamond).toBe(15);
  expect([isRed(), offer.lbProgress.text]).toEqual([false, "当前累计充值：6/30元"]);
  expect(controls()).toEqual([true, false, false]);

  payment.happen(player, 994);
  // By now 6 + 994 = 1000 yuan are paid, enough for steps 2 to 8. The wait in each turn lets one
  // claim be answered before the next.
  for (let step = 2; step <= 8; step++) {
    await run(1);
    offer.onBtnReceive();
  }
  await run(1);
  expect([node.active, ...controls()]).toEqual([false, false, false, true]);

  // Then the next round begins.
  pass(nextThreeWeeks() - now());
  await run(2);
  expect([node.active, offer.lbProgress.text]).toEqual([true, "当前累计充值：0/6元"]);
});
