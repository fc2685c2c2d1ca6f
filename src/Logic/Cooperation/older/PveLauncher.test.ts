/*
 * Tests the launcher popup against answers that the test itself plays as the server. Before each
 * test a player with 30 diamonds logs in and the popup is opened on an empty scene; showStatus
 * then delivers the state from which the test starts.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import { runningScene } from "@/engine";
import { BattleLayer } from "@/Logic/Main/BattleLayer";
import { GetPopLayer, openPopup } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { connect, prepareClient, receive, sent, unread } from "@/testing/client";
import { logIn } from "@/testing/player";
import { emptyScene, run, tap, textOf } from "@/testing/stage";
import { PveClearReward } from "./PveClearReward";
import type { PveLauncher } from "./PveLauncher";
import { PveRewardTips } from "./PveRewardTips";

const { Succeed } = proto.CommonErrorCode;
const { Complete } = proto.PveDailyStatus;

let launch: PveLauncher;

beforeAll(prepareClient);
beforeEach(async () => {
  logIn({ diamond: 30 });
  emptyScene();
  connect();
  launch = (await openPopup("prefab/PveLauncher"))!;
  await run(0.3);
});

const tips = () => runningScene()!.getBelow(PveRewardTips);

async function showStatus(fields: Partial<proto.Msg_GetPveStatusRsp>): Promise<void> {
  receive(Ptl.GetPveStatusRsp, fields);
  await run(0.1);
}

test("gold is claimed once it is earned, and until then only told", async () => {
  // Wave 10 is reached, so the first reward can be claimed, while the second stays out of reach
  // and just shows its tip.
  await showStatus({ maxWave: 10, dailyStatus: Complete });
  const [ten, later] = launch.rewards.getAllBelow(PveClearReward);
  tap(later!.button.node);
  expect(textOf(tips()!.node)).toBe("x1000");
  tap(ten!.button.node);
  await run(0.1);
  // The tip has gone because the touch on the other reward removed it.
  expect(tips()).toBeNull();
  expect(sent(Ptl.GetPveClearRewardReq).waveNum).toBe(10);
  receive(Ptl.GetPveClearRewardRsp, { result: Succeed, clearRewards: [10], addGold: 300 });
  await run(0.5);
  expect([ten!.received.active, ten!.button.interactable]).toEqual([true, false]);
  expect(GetPopLayer("prefab/GetOneItem")).not.toBeNull();
});

test("without attempts left there is only one to buy", async () => {
  // Five of five attempts are used, and with three adverts watched no more is offered, which
  // leaves the diamonds.
  await showStatus({ pveCount: 5, pveAdCount: 3 });
  expect([launch.node_start.active, launch.btn_advert.node.active]).toEqual([false, false]);
  launch.onClickBuyByDiamond();
  await run(0.3);
  tap("btnOk");
  expect(sent(Ptl.BuyPveCountReq).byAd).toBe(false);
  receive(Ptl.BuyPveCountRsp, { result: Succeed, pveCount: 4 });
  // Four used of five leaves 5 - 4 = 1.
  expect([launch.lbl_count.text, launch.node_start.active]).toEqual(["1/5", true]);
});

test("what the lobby asked for its dot changes nothing here", async () => {
  await showStatus({ pveCount: 1 });
  // While this is set the popup drops a status, so the count stays at 5 - 1 = 4 and doesn't fall
  // to 2.
  BattleLayer.bOnlyPveAwardReddot = true;
  await showStatus({ pveCount: 3 });
  expect(launch.lbl_count.text).toBe("4/5");
  expect(unread()).not.toContain("BuyPveCountReq");
});
