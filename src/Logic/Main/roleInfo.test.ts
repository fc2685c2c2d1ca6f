/*
 * Opens the lobby with a given player and checks its top bar: the tips behind the icons, the way
 * to the shop, the experience shown, the counts and the developers' commands. Each test goes
 * through `openBar`, which returns the component, and then taps or sends messages as the game
 * would. Events and requests are recorded rather than followed.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import { Role } from "@/Logic/Common/account/Role";
import { Ptl } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { connect, prepareClient, sent } from "@/testing/client";
import { noteEvents } from "@/testing/events";
import { openLobby } from "@/testing/lobby";
import { run, settle, tap, textOf, typeText } from "@/testing/stage";
import { roleInfo } from "./roleInfo";

beforeAll(prepareClient);
beforeEach(connect);

async function openBar(player: Parameters<typeof openLobby>[0]): Promise<roleInfo> {
  const lobby = await openLobby(player);
  await run();
  return lobby.getRoleInfo().get(roleInfo)!;
}

test("an icon tells what it stands for, and its count leads to the shop", async () => {
  const bar = await openBar({ rankData: { score: 50 } });
  const tips = () =>
    [bar.expTipsNode, bar.goldTipsNode, bar.demondTipsNode].map(({ active }) => active);
  const events = noteEvents(LOCAL_MESSAGE.LocalMsg_Shop_ScrollToContentNode);
  tap(bar.gold_coin.node);
  expect(tips()).toEqual([false, true, false]);
  tap(bar.demond_coin.node);
  expect(tips()).toEqual([false, false, true]);
  await settle();
  // The icons only explain. Waiting first makes sure that no late event slips past this check.
  expect(events).toEqual([]);

  tap(bar.jinbi.node);
  expect(tips()).toEqual([false, false, false]);
  tap(bar.node_btn_diamond);
  await settle();
  // One for the gold count and one for the button of the diamonds.
  expect(events).toHaveLength(2);
});

test.each([
  ["within a level", { level: 5, exp: 1200 }, "200/500", 0.4],
  ["beyond the last level", { level: 60, exp: 400000 }, "223000/177000", 1],
])("experience %s", async (_, player, text, progress) => {
  const bar = await openBar(player);
  // Experience is a running total. At level 60 no next level exists, so the 223000 beyond its
  // start are set against that start, 177000.
  expect(bar.lbl_lv_exp.text).toBe(text);
  // The quotient at level 60 is about 1.26, yet the bar is expected to stop at 1.
  expect(bar.progress_bar_role_exp.progress).toBe(progress);
});

test("both counts follow the server", async () => {
  const bar = await openBar({ gold: 5, diamond: 6 });
  Object.assign(Role.Instance.RoleData, { gold: 50, diamond: 60 });
  // One message is enough for both labels, because its listener writes both. Changing the record
  // alone would show nothing.
  Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_UpdateGold);
  expect([bar.jinbi, bar.zuanshi].map(({ node }) => textOf(node))).toEqual(["50", "60"]);
});

test("developers send commands", async () => {
  const bar = await openBar({});
  tap(bar.lbl_lv_exp.node);
  typeText(bar.editbox.node, "1 5000");
  expect(sent(Ptl.SimpleGmReq).content).toBe("1 5000");
  // Sending also closes the field that the tap on the experience has opened.
  expect(bar.gmnode.active).toBe(false);
});
