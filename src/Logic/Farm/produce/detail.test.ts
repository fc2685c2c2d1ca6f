/*
 * Checks what the details say about an egg, at a neighbour's farm and at the player's own. The
 * later part follows a call for help through its states: refused without an alliance, waiting for
 * an answer, failed, cooling down and free again.
 */
import { beforeAll, expect, test } from "vitest";
import { Role } from "@/Logic/Common/account/Role";
import { getServerUtcTime, openPopup } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { connect, disconnect, prepareClient, receive, sent, unread } from "@/testing/client";
import { newFarmer, receiveFarm } from "@/testing/farmer";
import { run, tap, textOf } from "@/testing/stage";
import { useRows } from "@/testing/tables";
import { farmManager } from "../FarmManager";
import type { FarmProduceDetailNode } from "./FarmProduceDetailNode";

beforeAll(prepareClient);

/**
 * 3750 seconds are 1 hour, 2 minutes and 30 seconds, so the half minute keeps the shown "1小时2分"
 * steady while the test runs.
 */
const egg = (fields?: Partial<proto.FarmProductInfo>) => ({
  productID: 3,
  finishTime: getServerUtcTime() + 3750,
  ...fields,
});

async function open(farmer: string): Promise<FarmProduceDetailNode> {
  // Has to come before setView, which looks up the slot at the current farmer.
  farmManager.setFarmer(farmer);
  const popup = await openPopup("prefab/FarmProduceDetailNode");
  popup?.setView(1);
  await run(0.5);
  return popup!;
}

test.each([
  // Multiplied as fractions, this would come to 8.
  [100, 7, "+7"],
  [10, 25, "+3"],
  [10, 0, ""],
])("of %i sprites, %i percent more are shown as %j", async (ProduceAmount, percent, text) => {
  // Keeps the rest of the row and changes just the amount, so that the cases don't depend on the
  // real table.
  const row = tab.Data.FarmProductTableByID.getValue(3)!;
  useRows({ FarmProductTable: [{ ...row, ProduceAmount }] });
  await newFarmer();
  receiveFarm("neighbour", { products: [egg()], ProductionAddition: percent });
  const { lbBonus } = await open("neighbour");
  expect(lbBonus.text).toBe(text);
  useRows();
});

test("visitors read how often an egg was flipped, and can't ask for help there", async () => {
  await newFarmer();
  const { SpeedUpTopLimit: most } = tab.Data.FarmProductTableByID.getValue(3)!;
  receiveFarm("neighbour", { products: [egg({ speedUpTimes: most })] });
  const popup = await open("neighbour");
  expect(popup.btnHelp.node.active).toBe(false);
  const { lbTime, lbSaved, lbFlips, lbMostFlips } = popup;
  const labels = [lbTime, lbSaved, lbFlips, lbMostFlips].map(({ text }) => text);
  // The saved time is the row's SpeedUpDuration times the flips, here at their limit.
  expect(labels).toEqual(["1小时2分", "2小时", `${most}`, `/${most}`]);
  expect([lbFlips.node.color, lbMostFlips.node.color]).toEqual(["#ff6b6b", "#ff6b6b"]);
});

test("the alliance is asked once, and it counts once the server has agreed", async () => {
  const me = await newFarmer();
  receiveFarm(me, { products: [egg()] });
  const popup = await open(me);
  const { btnHelp } = popup;
  const ask = async () => {
    tap(btnHelp.node);
    await run(0.1);
    // Tips pile up, so the last line is the latest one.
    return [textOf(btnHelp.node), textOf("BlackTips").split("\n").at(-1)];
  };
  expect(await ask()).toEqual(["求助", "请先加入公会"]);

  Role.Instance.RoleData.allianceData.allianceID = "a1";
  await ask();
  // No answer has come yet, so this second call sends nothing.
  await ask();
  sent(Ptl.FarmSeekHelpReq);
  expect(unread()).not.toContain("FarmSeekHelpReq");
  // Sending alone starts no cool-down; that takes a nextSeekHelpTime from the server.
  expect(textOf(btnHelp.node)).toBe("求助");
  // The lost connection ends the wait for the unanswered request, so the next call goes out again.
  disconnect();
  connect();
  await ask();
  sent(Ptl.FarmSeekHelpReq);
  // A failure brings no new time, so the button stays free and the player may try again.
  receive(Ptl.FarmSeekHelpRsp, { result: proto.Msg_FarmSeekHelpRsp.ErrorCode.Failed });
  await run(0.1);
  expect(textOf(btnHelp.node)).toBe("求助");
  expect(textOf("BlackTips")).toContain("求助失败");

  await ask();
  receive(Ptl.FarmSeekHelpRsp, { nextSeekHelpTime: getServerUtcTime() + 75 });
  // 75 seconds read as 01:15, and they do so at once, without waiting for the next tick.
  expect(textOf(btnHelp.node)).toBe("01:15");
  await run(0.1);
  expect(textOf("BlackTips")).toContain("已发送求助信息至公会");
  expect((await ask())[1]).toBe("求助太频繁了");
  // The cool-down includes second zero and is looked at once a second, so 77 seconds are surely
  // enough for 75.
  await run(77);
  expect(textOf(btnHelp.node)).toBe("求助");

  await ask();
  popup.hide();
  await run(0.5);
  // The popup is gone by now, so it's the listener in messages.ts that keeps the time for the next
  // opening.
  receive(Ptl.FarmSeekHelpRsp, { nextSeekHelpTime: getServerUtcTime() + 75 });
  expect(textOf((await open(me)).btnHelp.node)).toMatch(/^01:1/);
});
