/*
 * Buys once on the open page and follows the effect through both tracks: sums and days, red dots,
 * a claim on the first track and the untouched reward on the second. It drives the page against a
 * server inside the test.
 */
import { expect, test } from "vitest";
import { openedPopup } from "@/Logic/Utils/GameUtils";
import { SdkManager } from "@/Logic/Utils/SdkManager";
import { prepareClient } from "@/start";
import { tab } from "@/Table/table_gen";
import { showActivity } from "@/testing/activityWindow";
import { enterLobby } from "@/testing/enterLobby";
import { ServerInside } from "@/testing/ServerInside";
import { run, tap } from "@/testing/stage";
import { CumulativeRecharge } from "./CumulativeRecharge";

test("a purchase counts on the open page, and each track gives its own reward", async () => {
  const server = new ServerInside();
  await prepareClient();
  const player = await enterLobby(server, "payer", 320);
  await showActivity(tab.LimitActivityID.LimitActivityID_CumulativeRecharge);
  const page = openedPopup("prefab/ActivityLayer")!.node.getBelow(CumulativeRecharge)!;
  const [first, second] = page.cards;
  const dots = () => page.reds.map(({ active }) => active);
  expect([page.lbDays.text, dots()]).toEqual(["累计达标天数(0/14)", [false, false]]);

  const { RechargeGoodsType_ShopDiamond } = tab.RechargeGoodsType;
  const pack = tab.Data.RechargeTable.find(
    ({ GoodsType, Price }) => GoodsType === RechargeGoodsType_ShopDiamond && Price === 30,
  )!;
  SdkManager.Instance.sendPayStartMsg(pack.ID);
  await run(2);
  // The price of 30 is above the track's goal of 6, so today's sum shows as full and one day
  // counts.
  expect([page.lbToday.text, page.lbDays.text]).toEqual([
    "今日累充金额(6/6)",
    "累计达标天数(1/14)",
  ]);
  // One purchase serves both tracks, but it counts as a single day, so the second card stays
  // closed.
  expect([dots(), second!.current.active]).toEqual([[true, true], false]);

  const { diamond } = player.role;
  openedPopup("prefab/GetOneItem")?.hide();
  await run(1);
  tap(first!.item.ItemsIcon.node);
  await run(1);
  expect(player.role.diamond).toBeGreaterThan(diamond);
  expect([first!.claimed.active, ...dots()]).toEqual([true, false, true]);
  // The same card now stands for the second track, where day 1 is still to be claimed.
  page.onSelectToggle(2);
  expect([first!.claimed.active, first!.current.active]).toEqual([false, true]);
});
