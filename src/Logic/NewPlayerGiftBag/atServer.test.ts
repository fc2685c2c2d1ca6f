/*
 * Plays the newcomer packs through with a client and a ServerInside. One test buys and claims
 * everything over three days while it watches the red dots and the lobby button; the other ends
 * the tutorial and waits for the page to open by itself. Time moves only by run and by whole days
 * with pass, so each expectation rests on the steps before it. Rewards that pop up have to be
 * closed on the way, which seeRewards does after each purchase.
 */
import { beforeAll, expect, test } from "vitest";
import { loadScene, runningScene } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { RedDotType, ReddotManager } from "@/Logic/Common/redDots/ReddotManager";
import { LastResult, NewFightEndAfterGuide } from "@/Logic/FightEnd/NewFightEndAfterGuide";
import { GuideStep } from "@/Logic/Guide/GuideConfig.rules";
import { lobby } from "@/Logic/Main/lobby";
import { openPopup } from "@/Logic/Utils/GameUtils";
import { SdkManager } from "@/Logic/Utils/SdkManager";
import { Ptl } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { prepareClient } from "@/testing/client";
import { pass } from "@/testing/clock";
import { enterLobby } from "@/testing/enterLobby";
import { closePopups } from "@/testing/lobby";
import { ServerInside } from "@/testing/ServerInside";
import { run, tap } from "@/testing/stage";
import { ChargeButton } from "./ChargeButton";

const { NewPlayerStageNode_Red, Charge_Red } = RedDotType;
const { RechargeGoodsType_FirstRechargeLoginReward, RechargeGoodsType_FisrtRechargeBuyCard } =
  tab.RechargeGoodsType;
const DAY = 24 * 3600;

beforeAll(prepareClient);

async function buy(rechargeID: number): Promise<void> {
  // This only starts the payment; what was bought arrives while seeRewards runs.
  SdkManager.Instance.sendPayStartMsg(rechargeID);
  await seeRewards();
}

async function seeRewards(): Promise<void> {
  // Popups are closed three times over, because one may open only after another has gone. The last
  // run leaves time for whatever the closing sets off.
  for (let i = 0; i < 3; i++) {
    await run(1);
    closePopups();
  }
  await run(1);
}

/**
 * Takes the first row of that type. A type without a row fails here, at the ID.
 */
const goodsOf = (type: tab.RechargeGoodsType) =>
  tab.Data.RechargeTable.find(({ GoodsType }) => GoodsType === type)!.ID;

/** Of the boxes, and of the next day's reward. */
const dots = () =>
  [NewPlayerStageNode_Red, Charge_Red].map((type) =>
    ReddotManager.getInstance().GetRedDotVisible(type),
  );

test("the packs call anew each day, and their button goes with the last of them", async () => {
  await enterLobby(new ServerInside(), "newcomer", 400);
  const button = lobby()!.node.getBelow(ChargeButton)!;
  expect([button.node.active, dots()]).toEqual([true, [false, false]]);
  await buy(goodsOf(RechargeGoodsType_FirstRechargeLoginReward));
  expect(dots()).toEqual([true, true]);

  const page = (await openPopup("prefab/NewPlayerBagGiftPage"))!;
  await run(1);
  expect([page.red_newPlayer.active, dots()]).toEqual([true, [true, true]]);
  // Opening the page left both dots lit. Turning to the boxes puts out theirs, and the other one
  // stays until the day's reward is claimed.
  tap(page.toggleNewPlayerStage.node);
  await run(0.5);
  expect(dots()).toEqual([false, true]);
  Net.request(Ptl.GetFirstRechargeLoginRewardReq, { day: 1 });
  await seeRewards();
  expect(dots()).toEqual([false, false]);

  // A new day lights both again, though the boxes were looked at yesterday.
  pass(DAY);
  await seeRewards();
  expect(dots()).toEqual([true, true]);
  Net.request(Ptl.GetFirstRechargeLoginRewardReq, { day: 2 });
  pass(DAY);
  await seeRewards();
  Net.request(Ptl.GetFirstRechargeLoginRewardReq, { day: 3 });
  await buy(goodsOf(RechargeGoodsType_FisrtRechargeBuyCard));
  // The button is checked before each purchase, so it has to outlast the cards and every box but
  // the last.
  for (const { RechargeID } of tab.Data.RookieBoxStagePackTable) {
    expect(button.node.active).toBe(true);
    await buy(RechargeID);
  }
  expect([button.node.active, dots()]).toEqual([false, [false, false]]);
});

test("they are offered right after the tutorial, though it ends with a victory", async () => {
  await new ServerInside().logIn("graduate");
  // Both are set before the scene loads, so the lobby comes up in the middle of the guide with a
  // won fight behind it.
  Role.Instance.RoleData.guideTrunk = GuideStep.Fight_3;
  NewFightEndAfterGuide.fightResultWin = LastResult.Won;
  await loadScene("MainScene");
  await run(5);
  Role.Instance.FinishGuide(GuideStep.GuideTrunkDone);
  const news: string[] = [];
  // The names are collected before each closing, since the page may come after other popups and
  // would be gone by the end.
  for (let i = 0; i < 8; i++) {
    await run(2);
    news.push(...(runningScene()?.children ?? []).map(({ name }) => name));
    closePopups();
  }
  expect(news).toContain("prefab_NewPlayerBagGiftPage");
});
