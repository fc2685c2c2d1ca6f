/*
 * Plays through the shop's page of the week against a server inside the test, from the tap on a
 * cell to what the player then owns and sees. The tests share one prepared client, and each logs
 * in a player of its own through `openPage`. After a step that needs an answer or a pop-up, `run`
 * lets time pass before the result is looked at.
 */
import { beforeAll, expect, test } from "vitest";
import { DaiJinJuanID, Role } from "@/Logic/Common/account/Role";
import { RedDotType, ReddotManager } from "@/Logic/Common/redDots/ReddotManager";
import { UnpackRebateCard } from "@/Logic/SummonCard/UnpackRebateCard";
import { openedPopup } from "@/Logic/Utils/GameUtils";
import { prepareClient } from "@/testing/client";
import { pass } from "@/testing/clock";
import { ServerInside } from "@/testing/ServerInside";
import { openShopPage } from "@/testing/shop";
import { run, tap } from "@/testing/stage";
import { SP_cardNode } from "../goods/SP_cardNode";
import { ShopToggle } from "../ShopToggle";
import { ShopPage1 } from "./ShopPage1";
import { shoppage1manager } from "./shoppage1manager";

beforeAll(prepareClient);

/**
 * The cells are collected once; later checks still hold, because a refresh fills the cells that
 * are there instead of making new ones.
 */
async function openPage(name: string) {
  const player = await new ServerInside().logIn(name);
  player.role.rankData.historyMaxScore = 1000;
  const shop = await openShopPage();
  shop.selectToggle(ShopToggle.tog1);
  await run(0.5);
  const page = shop.tog1Node.get(ShopPage1)!;
  const gifts = shop.tog1Node.child("WeekGiftNode")!.getAllBelow(SP_cardNode);
  return { player, page, gifts };
}

const isRed = () => ReddotManager.getInstance().GetRedDotVisible(RedDotType.ShopPage2_Week_Free);

test("the week's free gift is taken once, and money buys the others", async () => {
  const { gifts } = await openPage("visitor");
  const [free, , gold] = gifts;
  expect([isRed(), gifts.length]).toEqual([true, 10]);
  const before = Role.Instance.Diamond;
  tap(free!.freetxt);
  // The second tap comes before the answer to the first. Together they must bring 50 diamonds, not
  // 100.
  tap(free!.freetxt);
  await run(0.5);
  expect(Role.Instance.Diamond).toBe(before + 50);
  expect([isRed(), free!.yilingqu.active]).toEqual([false, true]);
  openedPopup("prefab/GetOneItem")!.hide();
  await run(0.5);

  const { Gold } = Role.Instance;
  tap(gold!.yuannode);
  await run(0.5);
  expect(Role.Instance.Gold).toBeGreaterThan(Gold);
  // One of three is bought, so two are left.
  expect(gold!.avdrefrelefttimes.text).toBe("购买次数2/3");
});

test("vouchers buy what is left of a gift at most", async () => {
  const { player, gifts } = await openPage("saver");
  // With vouchers for at least one, the tap opens the pop-up for the number instead of a payment.
  player.add({ [DaiJinJuanID]: 300 });
  await run(0.2);
  const buy = async () => {
    tap(gifts[1]!.yuannode);
    await run(0.5);
    const purchase = openedPopup("prefab/GiftBatBay")!;
    purchase.onSlide(1);
    return purchase;
  };
  const first = await buy();
  // Two steps down from the most leave two unbought. The second pop-up, slid to its end again, can
  // therefore offer no more than 2.
  first.onClickDesc();
  first.onClickDesc();
  first.onClickBuy();
  await run(0.5);
  tap("btnOk");
  await run(0.5);
  openedPopup("prefab/GetOneItem")!.hide();
  await run(0.5);
  expect((await buy()).curUsedCnt.text).toBe("2");
});

test("the week's box goes when it is bought, and comes back with the next week", async () => {
  const { page, gifts } = await openPage("chooser");
  expect([page.CustomizedNode.active, page.box.lbcnt.text]).toEqual([true, "x6"]);
  page.box.onClickAdd();
  await run(0.5);
  const picker = openedPopup("prefab/SelfSelectCardLayer")!;
  tap(picker.node.getAllBelow(UnpackRebateCard)[0]!.node);
  picker.onClickConfirm();
  // The free gift is used up too, so that the new week has both things to bring back.
  shoppage1manager.req_Msg_BuyWeeklyGiftBagReq();
  await run(0.5);
  page.box.onClickBuy();
  await run(0.5);
  expect([page.CustomizedNode.active, gifts[0]!.yilingqu.active]).toEqual([false, true]);

  // Seven days on, a new week has begun whatever the day of the start. The page must show it
  // without being opened again.
  pass(7 * 86400);
  await run(2);
  expect([page.CustomizedNode.active, gifts[0]!.yilingqu.active]).toEqual([true, false]);
  expect(isRed()).toBe(true);
});
