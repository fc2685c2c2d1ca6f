/*
 * Follows the choice of a hero from the purchase to the card on the page, and checks that it never
 * interrupts the rewards. The first test goes the whole way with a ServerInside: buy, close the
 * rewards, pick, confirm. The second needs only a sample with a hero due, and covers the page
 * again and again at intervals that are fitted to its looks.
 */
import { beforeAll, expect, test } from "vitest";
import { runningScene } from "@/engine";
import { UnpackRebateCard } from "@/Logic/SummonCard/UnpackRebateCard";
import { openedPopup, openPopup } from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { tab } from "@/Table/table_gen";
import { showActivity } from "@/testing/activityWindow";
import { prepareClient } from "@/testing/client";
import { enterLobby } from "@/testing/enterLobby";
import { logIn } from "@/testing/player";
import { ServerInside } from "@/testing/ServerInside";
import { emptyScene, find, run, tap } from "@/testing/stage";
import { SevenDayValuePackNode } from "./SevenDayValuePackNode";
import samples from "./valuePack.sample";

beforeAll(prepareClient);

/** Whatever lies over the activities. */
function closeRewards(): void {
  // The activity window has to stay, as the page under test lives in it.
  for (const popup of runningScene()?.getAllBelow(PopLayer) ?? [])
    if (popup.node.name !== "prefab_ActivityLayer") popup.hide();
}

test("after the pack's rewards its hero is chosen, confirmed and shown", async () => {
  const player = await enterLobby(new ServerInside(), "collector", 150);
  await showActivity(tab.LimitActivityID.LimitActivityID_SevenDayValuePack);
  const page = find("prefab_ActivityLayer").getBelow(SevenDayValuePackNode)!;
  // A function, because the popup comes and goes and must be looked up each time.
  const picker = () => openedPopup("prefab/SelfSelectCardLayer");
  tap(page.btnCharge.node);
  await run(3);
  expect([openedPopup("prefab/PullCardResult") !== null, picker()]).toEqual([true, null]);
  // The number of rewards isn't fixed here: they are closed until the picker shows, in nine rounds
  // at most.
  for (let i = 0; i < 9 && !picker(); i++) {
    closeRewards();
    await run(1);
  }
  const card = picker()!.layout_content.getBelow(UnpackRebateCard)!;
  card.onSelectCard();
  picker()!.onClickConfirm();
  // Long enough for the two free looks, 0.3 apart, that come before the confirmation.
  await run(1);
  expect(page.btnReset.active).toBe(true);
  openedPopup("prefab/ConfirmPassBossBoxTips")!.onClickReceive();
  await run(1);
  closeRewards();
  await run(1);
  expect([page.card.node.active, page.btnReset.active, page.btnCharge.interactable]).toEqual([
    true,
    false,
    false,
  ]);
  expect([picker(), openedPopup("prefab/ConfirmPassBossBoxTips")]).toEqual([null, null]);
  // Counts golden items that are also cards. Just one may be there, so the hero was given and
  // given once.
  const golden = player.role.items.filter(
    ({ staticId }) =>
      tab.Data.ItemTableByID.getValue(staticId)?.Quality === tab.ItemQuality.ItemQuality_Golden &&
      tab.Data.CardTableByID.containsKey(staticId),
  );
  expect(golden).toHaveLength(1);
});

test("the choice waits while one reward makes room for the next", async () => {
  emptyScene();
  logIn();
  await samples["a hero is due"]();
  // Each popup stays for 0.4, longer than the 0.3 between looks, so at least one look finds the
  // page covered. The gap of 0.25 is shorter and has room for one look only, never the two that
  // are needed.
  for (let i = 0; i < 6; i++) {
    const reward = await openPopup("prefab/SettingNode");
    await run(0.4);
    reward!.hide();
    await run(0.25);
    expect(openedPopup("prefab/SelfSelectCardLayer")).toBeNull();
  }
  await run(1);
  expect(openedPopup("prefab/SelfSelectCardLayer")).not.toBeNull();
});
