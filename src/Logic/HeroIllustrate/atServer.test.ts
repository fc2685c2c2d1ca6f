import { beforeAll, expect, test } from "vitest";
import { type Component, runningScene } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { GetOneItem } from "@/Logic/Common/items/GetOneItem";
import { RedDotType, ReddotManager } from "@/Logic/Common/redDots/ReddotManager";
import { GetPopLayer, openPopup, showPopLayer } from "@/Logic/Utils/GameUtils";
import { tab } from "@/Table/table_gen";
import { prepareClient } from "@/testing/client";
import { pass } from "@/testing/clock";
import { enterLobby } from "@/testing/enterLobby";
import { ServerInside } from "@/testing/ServerInside";
import { clock, run, tap } from "@/testing/stage";
import { now, startOf, today } from "../../../server/time";
import type { HeroDrawWindow } from "./HeroDrawWindow";
import { HeroGiftEnergyBoxViewNode } from "./HeroGiftEnergyBoxViewNode";
import { HeroIllustrateGiftNode } from "./HeroIllustrateGiftNode";
import { HeroIllustrateGiftNode_itemSign } from "./HeroIllustrateGiftNode_itemSign";
import { HeroIllustrateGiftNode_itemSign_BuQian } from "./HeroIllustrateGiftNode_itemSign_BuQian";
import { HeroIllustrateItem } from "./HeroIllustrateItem";
import { HeroIllustrateItem_new } from "./HeroIllustrateItem_new";
import { heroIllustrateManager } from "./HeroIllustrateManager";
import { HeroillShopItem } from "./HeroillShopItem";
import { HeroSkynetViewNode } from "./HeroSkynetViewNode";

const { HeroGiftType } = tab;
const DAY = 24 * 3600;

beforeAll(prepareClient);

const isRed = (type: RedDotType) => ReddotManager.getInstance().GetRedDotVisible(type);

const popupOf = <C extends Component>(type: new () => C) =>
  GetPopLayer(`prefab/${type.name}`)?.getBelow(type) ?? null;

test("an entry's reward is claimed from the collection, once", async () => {
  const player = await new ServerInside().logIn("collector");
  player.role.rankData.historyMaxScore = 400;
  Role.Instance.RoleData.rankData.historyMaxScore = 400;
  heroIllustrateManager.checkRed();
  await run(0.1);
  expect(isRed(RedDotType.HeroIllustrate_Red)).toBe(true);

  const view = (await openPopup("prefab/HeroIllustrateViewNode"))!;
  await run(0.5);
  const [first] = view.node.getAllBelow(HeroIllustrateItem_new);
  expect(first!.redNode.reddot.active).toBe(true);
  tap(first!.node);
  await run(0.5);
  const [tier, next] = popupOf(HeroIllustrateItem)!.rewardItems;
  const before = Role.Instance.Gold;
  tap(tier!.item.node);
  tap(tier!.item.node);
  await run(0.5);
  expect(Role.Instance.Gold).toBe(before + 1000);
  expect([tier!.item.AleadyGet.active, next!.item.LockNode.active]).toEqual([true, true]);
  expect(first!.redNode.reddot.active).toBe(false);
});

test("the sign-in gift is bought in the shop, signed, and a missed day made up for", async () => {
  const player = await new ServerInside().logIn("buyer");
  player.add({ 2: 1000 });
  const shop = (await openPopup("prefab/ShopLayer"))!;
  await run(0.1);
  shop.scrollToContentNode("heroGiftNode", 0);
  await run(1.5);
  const offers = shop.node.getAllBelow(HeroillShopItem);
  expect(offers).toHaveLength(tab.Data.HeroGiftTable.length);
  tap(offers[0]!.btnUnlock);
  await run(0.5);
  const gift = popupOf(HeroIllustrateGiftNode)!;
  tap(gift.btnCharge);
  await run(0.5);
  expect([gift.czjj_yijiesuo.active, offers[0]!.unlocked.active]).toEqual([true, true]);
  expect([isRed(RedDotType.HeroIllustrate_Gift_Red), offers[0]!.redNode.active]).toEqual([
    true,
    true,
  ]);

  const days = () => gift.scrollView.node.getAllBelow(HeroIllustrateGiftNode_itemSign);
  // Nobody signs today; the window stays open over midnight.
  const before = Role.Instance.Diamond;
  clock.startOfWallClock += DAY * 1000;
  tap(days()[0]!.btnsign.node);
  await run(0.5);
  const question = popupOf(HeroIllustrateGiftNode_itemSign_BuQian)!;
  expect(Role.Instance.Diamond).toBe(before);
  question.onConfirm();
  await run(0.5);
  const { HeroGiftAppendSigninCost: cost } = tab.Data.GetKeyValue_ConfigTable();
  expect(Role.Instance.Diamond).toBe(before - cost);
  expect(days()[0]!.lbyiqian.active).toBe(true);

  // The new hero still stands before the window.
  days()[1]!.onSign();
  await run(0.5);
  expect(gift.lbprogress.text).toBe(`2/${heroIllustrateManager.totalDays()}`);
  expect(offers[0]!.redNode.active).toBe(false);

  // Its time runs out while the window is open.
  clock.startOfWallClock += 14 * DAY * 1000;
  await run(2);
  expect([gift.btnCharge.active, offers[0]!.btnUnlock.active]).toEqual([true, true]);
});

test.each<[string, new () => HeroDrawWindow, tab.HeroGiftType, number]>([
  ["energy boxes", HeroGiftEnergyBoxViewNode, HeroGiftType.HeroGiftType_EnergyBox, 1],
  ["skynet", HeroSkynetViewNode, HeroGiftType.HeroGiftType_Skynet, 3],
])("%s: impatient taps draw once, and closing early loses nothing", async (_, type, id, draws) => {
  await new ServerInside().logIn("drawer");
  const gift = tab.Data.HeroGiftTableByID.getValue(id)!;
  showPopLayer(gift.Prefab);
  await run(0.5);
  const window = popupOf(type)!;
  window.onClick();
  tap(window.btnCharge);
  await run(0.5);
  expect(window.lbcount.text).toBe(`可激活次数：${draws}`);

  for (let i = 0; i < 3; i++) window.onClick();
  await run(0.2);
  expect(window.lbcount.text).toBe(`可激活次数：${draws - 1}`);
  window.hide();
  await run(1);
  expect(runningScene()!.getAllBelow(GetOneItem)).toHaveLength(1);
  expect(heroIllustrateManager.inGiftView).toBe(false);
  expect(heroIllustrateManager.getGiftRedStatus(id)).toBe(draws > 1);
});

test("midnight brings more draws to a window that stands open", async () => {
  await enterLobby(new ServerInside(), "owl", 400);
  const window = (await openPopup("prefab/HeroSkynetViewNode", { showAction: false }))!;
  await run(0.5);
  tap(window.btnCharge);
  await run(1);
  expect(window.lbcount.text).toBe("可激活次数：3");
  pass(startOf(today() + 1) - now() - 3);
  await run(10);
  expect(window.lbcount.text).toBe("可激活次数：5");
});
