import { beforeAll, expect, test } from "vitest";
import type { Component } from "@/engine";
import { loadFightDamgeInfoState, loadFightTxtTipsState } from "@/Logic/Common/CommonInterface";
import { GetPopLayer, openPopup } from "@/Logic/Utils/GameUtils";
import { Ptl } from "@/Protocol/client_protocol";
import { connect, prepareClient, sent } from "@/testing/client";
import { logIn } from "@/testing/player";
import { emptyScene, run, tap } from "@/testing/stage";
import { Setting_Performance } from "./Setting_Performance";

beforeAll(prepareClient);

async function press(...parts: Component[]): Promise<void> {
  for (const { node } of parts) {
    tap(node);
    await run(0.3);
  }
}

test("two pop-ups have the same switches, and neither undoes what the other did", async () => {
  emptyScene();
  connect();
  logIn();
  const settings = (await openPopup("prefab/SettingNode"))!;
  await run(0.3);
  await press(settings.fightSettingToggle, settings.fightDamage);
  await settings.onBtnPerformance();
  await run(0.3);
  const performance = GetPopLayer("prefab/Setting_Performance")!.get(Setting_Performance)!;
  await press(performance.fightTxtTips);
  performance.hideLayer();
  await run(0.3);
  await press(settings.tog_set, settings.watchLive);
  settings.onCloseBtn();
  expect([loadFightDamgeInfoState(), loadFightTxtTipsState()]).toEqual([false, false]);
  expect([sent(Ptl.SetLiveFightReq), sent(Ptl.SetLiveFightReq)]).toMatchObject([
    { liveFlag: false },
    { liveFlag: true },
  ]);
});

test("what was switched outlasts a lost line", async () => {
  emptyScene();
  connect();
  logIn({ LiveFight: true });
  const settings = (await openPopup("prefab/SettingNode"))!;
  await run(0.3);
  await press(settings.watchLive);
  logIn({ LiveFight: true });
  settings.onCloseBtn();
  expect(sent(Ptl.SetLiveFightReq)).toMatchObject({ liveFlag: false });
});
