/*
 * Runs the fund against a server inside the test, from the first wave count to the purchase and
 * the way into a fight. The steps share one player and one open page, so a check starts from the
 * state that the steps before it left.
 */
import { expect, test } from "vitest";
import { ActivityController } from "@/Logic/Activity/ActivityController";
import { openedPopup } from "@/Logic/Utils/GameUtils";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { prepareClient } from "@/start";
import { tab } from "@/Table/table_gen";
import { showActivity } from "@/testing/activityWindow";
import { enterLobby } from "@/testing/enterLobby";
import { noteEvents } from "@/testing/events";
import { ServerInside } from "@/testing/ServerInside";
import { run, tap, textOf } from "@/testing/stage";
import { heldOut } from "../../../../server/occasions";
import { ActivityCooperateFund } from "./ActivityCooperateFund";
import { ActivityCooperateFundCell } from "./ActivityCooperateFundCell";

const { LimitActivityID_CoopFund } = tab.LimitActivityID;

test("a fight's waves show at once; a claim, the purchase and the way into a fight work", async () => {
  const server = new ServerInside();
  await prepareClient();
  const player = await enterLobby(server, "pair", 320);
  await showActivity(LimitActivityID_CoopFund);
  const page = openedPopup("prefab/ActivityLayer")!.node.getBelow(ActivityCooperateFund)!;
  const rows = () => page.node.getAllBelow(ActivityCooperateFundCell);
  const isRed = () =>
    ActivityController.getInstance().getActivityRedTipCount(LimitActivityID_CoopFund) > 0;
  expect([textOf(rows()[0]!.lbTitle.node), isRed()]).toEqual(["达到20层3次(0/3)", false]);

  // Three fights to floor 20 meet the goal of the first row; the open page follows without being
  // shown again.
  for (let i = 0; i < 3; i++) heldOut.happen(player, 20, null);
  await run(0.5);
  expect([textOf(rows()[0]!.lbTitle.node), isRed()]).toEqual(["达到20层3次(3/3)", true]);
  const { gold } = player.role;
  tap(rows()[0]!.btnClaim);
  await run(1);
  openedPopup("prefab/GetOneItem")!.hide();
  await run(0.5);
  expect([player.role.gold - gold, isRed()]).toEqual([200, false]);
  // The free part is taken and the paid part still locked, so the row now offers more instead of a
  // claim.
  expect(rows()[0]!.btnMore.active).toBe(true);
  tap(rows()[0]!.btnMore);
  await run(1);
  expect(textOf("BlackTips")).toContain("后才能继续领取");

  tap(page.btn_buy);
  await run(2);
  // The dot comes back, because the purchase makes paid rewards due.
  expect([page.unlocked.active, page.btn_buy.active, isRed()]).toEqual([true, false, true]);
  const events = noteEvents(LOCAL_MESSAGE.LocalMsg_EnterCooperationFight);
  // The second row hasn't met its goal, so it has the way into a fight; pressing it also closes
  // the window.
  tap(rows()[1]!.btnGo);
  await run(1);
  expect([openedPopup("prefab/ActivityLayer"), events.length]).toEqual([null, 1]);
});
