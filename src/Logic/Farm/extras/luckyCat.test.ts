/*
 * Plays the lucky cat's popup on a staged clock, feeding in the server's answers by hand and
 * checking which requests leave the client. The last test runs against ServerInside instead, from
 * harvest to payment. Each test sets the farmer before it opens the popup, and time passes through
 * `run`, so the order of taps, answers and waits is part of what is tested.
 */
import { beforeAll, expect, test } from "vitest";
import { Role } from "@/Logic/Common/account/Role";
import { getServerUtcTime, openPopup } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { prepareClient, receive, sent, unread } from "@/testing/client";
import { newFarmer } from "@/testing/farmer";
import { ServerInside } from "@/testing/ServerInside";
import { run, tap, textOf } from "@/testing/stage";
import { farmManager } from "../FarmManager";
import type { FarmStoreViewNode } from "./FarmStoreViewNode";

beforeAll(prepareClient);

async function open(): Promise<FarmStoreViewNode> {
  const view = await openPopup("prefab/FarmStoreViewNode");
  await run(0.5);
  return view!;
}

/** What it has, whether that shows in its belly, and how long it is active. */
const shown = ({ lbAmount, innerNode, cdNode, lbcd }: FarmStoreViewNode) =>
  [lbAmount.text, innerNode.node.active, cdNode.active ? lbcd.text : null] as const;

/**
 * Tips on the screen are joined by line breaks, so the last line is the newest one.
 */
const lastTip = () => textOf("BlackTips").split("\n").at(-1);

test("the cat gives its sprites out once, and only as long as it is active", async () => {
  farmManager.setFarmer(await newFarmer());
  receive(Ptl.GetFarmStoreInfoRsp, { amount: 35 });
  const view = await open();
  const press = async () => {
    tap(view.btnConfirm);
    await run(0.1);
    return lastTip();
  };
  // Without an `activeTime` the 35 sprites show but can't be had: a press gives a tip and sends
  // nothing.
  expect(shown(view)).toEqual(["35", true, null]);
  expect(await press()).toBe("请先激活招财猫");
  expect(unread()).toEqual([]);

  const activeTime = getServerUtcTime() + 10;
  receive(Ptl.FarmStoreBuyRsp, { activeTime });
  expect(shown(view)).toEqual(["35", true, "10秒"]);
  // The second tap comes before any answer and must not ask again: once `sent` has accounted for
  // one request, none is left.
  tap(view.btnConfirm);
  tap(view.btnConfirm);
  sent(Ptl.ReceiveFarmStoreReq);
  expect(unread()).toEqual([]);
  receive(Ptl.ReceiveFarmStoreRsp, { amount: 35 });
  expect(shown(view)).toEqual(["0", false, "10秒"]);
  // One flight starts for each child of `btnsNode`. A second later they must all be gone and the
  // tip shown.
  expect(view.flights.children).toHaveLength(view.btnsNode.children.length);
  await run(1);
  expect([view.flights.children.length, lastTip()]).toEqual([0, "获得了35个精灵"]);
  expect(await press()).toBe("招财猫还没有收集到精灵");

  // With the 1.1 seconds already run, these 10 go past the 10 of `activeTime`. The countdown then
  // turns blank and the popup asks the server how the cat stands.
  await run(10);
  expect([view.lbcd.text, unread()]).toEqual(["", ["GetFarmStoreInfoReq"]]);
  receive(Ptl.GetFarmStoreInfoRsp, { amount: 4, activeTime });
  expect(shown(view)).toEqual(["4", true, null]);
  expect(await press()).toBe("请先激活招财猫");
});

// At 0 the popup is hidden before the answer comes, so the message handler has to tell the amount;
// at 0.3 it is hidden after the answer, soon after the flights began. Either way the whole text
// must be a single tip, neither lost nor told twice.
test.each([0, 0.3])("whoever leaves %d s after its answer reads what it gave", async (seconds) => {
  farmManager.setFarmer(await newFarmer());
  receive(Ptl.GetFarmStoreInfoRsp, { amount: 35, activeTime: getServerUtcTime() + 100 });
  const view = await open();
  tap(view.btnConfirm);
  if (seconds === 0) view.hide();
  receive(Ptl.ReceiveFarmStoreRsp, { amount: 35 });
  await run(seconds);
  view.hide();
  await run(0.5);
  expect(textOf("BlackTips")).toBe("获得了35个精灵");
});

test("in its last second it no longer counts, but still gives", async () => {
  farmManager.setFarmer(await newFarmer());
  const view = await open();
  // An end equal to the present second leaves no countdown to show, yet the tap must still send
  // its request.
  receive(Ptl.GetFarmStoreInfoRsp, { amount: 35, activeTime: getServerUtcTime() });
  expect(shown(view)).toEqual(["35", true, null]);
  tap(view.btnConfirm);
  sent(Ptl.ReceiveFarmStoreReq);
});

test("half of a harvest comes again, once the cat is paid for", async () => {
  const player = await new ServerInside().logIn("saver");
  // Client and server hold separate role data, so both get the score; `selfIsOpenFarm` reads the
  // client's.
  for (const { rankData } of [player.role, Role.Instance.RoleData]) rankData.historyMaxScore = 1000;
  farmManager.setFarmer(Role.Instance.ID);
  const farm = (await openPopup("prefab/FarmViewNode"))!;
  // The first egg hatches.
  await run(65);
  farm.onAutoPickUp();
  await run(2);
  await farm.storeNode.onFarmStore();
  const view = await open();
  expect(shown(view)).toEqual(["1", true, null]);
  tap("charge");
  await run(1);
  // A span just short of 30 days reads like this, as the text has only whole days and hours.
  expect(shown(view)).toEqual(["1", true, "29天23小时"]);
  tap(view.btnConfirm);
  await run(2);
  // The cat's 1 is among these 4, which leaves 3 from before it gave.
  expect(Role.Instance.RoleItemAtrr.getItemCount(proto.ConstItemID.CTI_FarmCurrency)).toBe(4);
});
