/*
 * Plays the shop page against a server that runs inside the test. Each test opens the page for a
 * new customer with chosen diamonds and grade, taps or calls a section's handlers, lets time pass
 * with `run`, and then compares what the nodes show with what the server's player holds. The waits
 * matter: answers, popups and scrolling need time to go on, so an expectation placed right after a
 * press would read the old state. Many steps act twice on purpose, to prove that a repeated press
 * is paid for once.
 */
import { beforeAll, expect, test } from "vitest";
import type { Component } from "@/engine";
import { ActivityController } from "@/Logic/Activity/ActivityController";
import { Role } from "@/Logic/Common/account/Role";
import { cardpool } from "@/Logic/cardpool/CardPoolTables";
import { UnpackRebateCard } from "@/Logic/SummonCard/UnpackRebateCard";
import { openedPopup } from "@/Logic/Utils/GameUtils";
import { SdkManager } from "@/Logic/Utils/SdkManager";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { prepareClient } from "@/testing/client";
import { ServerInside } from "@/testing/ServerInside";
import { openShopPage } from "@/testing/shop";
import { middleOf, run, tap, tapInHaste, textOf } from "@/testing/stage";
import { rankedFight } from "../../../../server/occasions";
import type { Player } from "../../../../server/players/Player";
import type { ShopMain } from "../ShopMain";

/**
 * In seconds, the unit in which the server's clock is moved below: 24 * 3600 = 86,400 for a day.
 */
const HOUR = 3600;

beforeAll(prepareClient);

/**
 * Takes the score from the reward table, so the tests name a grade and follow the table when its
 * scores change. A grade without a row there throws here, at the lookup of `Score`.
 */
const scoreOf = (grade: number): number =>
  tab.Data.RankScoreRewardTable.find(({ FightNum }) => FightNum === grade)!.Score;

/**
 * Counts up over all tests of the file, so no two of them log in under the same name and meet each
 * other's purchases.
 */
let customers = 0;

/** In the fifth grade all of it is open. */
async function openShop(
  diamond = 10_000,
  grade = 5,
): Promise<readonly [ShopMain, Player, ServerInside]> {
  const server = new ServerInside();
  const player = await server.logIn(`customer${++customers}`);
  const score = scoreOf(grade);
  // The highest score is raised along with the current one, so that the player's record does not
  // lie below the present score.
  Object.assign(player.role.rankData, { score, historyMaxScore: score });
  Role.Instance.RoleCup = score;
  // The server's player and the client's role data get the same amounts, so both sides agree on
  // what can be paid. This is done before the page opens, which then starts from these values.
  for (const role of [player.role, Role.Instance.RoleData])
    Object.assign(role, { diamond, gold: 100_000 });
  const shop = await openShopPage();
  return [shop, player, server];
}

/**
 * One flag for each slot, in the order of the cells, so index 5 here is the same special as
 * `cells[5]` and `specialList[5]`.
 */
const bought = ({ dailySpecials }: ShopMain) =>
  dailySpecials.cells.map(({ yilingqu }) => yilingqu.active);

/** On the price: the picture of a box only tells what is in it. */
const press = ({ node }: Component) => tap(node.toWorld(0, -110));

/** With the card for it, no advert is watched. */
function giveAdvertCard(): void {
  // `overTimes` is a time in seconds, and 2e9 lies in the year 2033, so the card is still running
  // during the test. It is put into the client's activity data under its own ID; no message is
  // sent for it.
  const id = tab.LimitActivityID.LimitActivityID_MonthAndWeekCard;
  const advertCardData = new proto.MonthAndWeekCardData({ overTimes: 2e9 });
  const cardData = new proto.MonthAndWeekCardDataGroup({ advertCardData });
  const card = new proto.ActivityInfo({ ID: id, cardData });
  ActivityController.getInstance().Data.setValue(id, card);
}

test("specials go at a tap, boxes and cards after a question, and each is paid once", async () => {
  const [shop, player] = await openShop();
  const { cells } = shop.dailySpecials;
  const { specialList } = Role.Instance.shopData!;
  // Counted from the 10,000 diamonds that `openShop` gives by default, and read from the server's
  // player, not from the screen.
  const spent = () => 10_000 - player.role.diamond;
  press(cells[0]!);
  await run(0.5);
  // Taken after the first special has gone, so that the sum checked below holds the price of the
  // second alone.
  const before = spent();
  // No time passes between the two taps, so the second comes before the first can be answered.
  // Were both paid, the difference would be twice `itemCount`.
  for (let i = 0; i < 2; i++) press(cells[1]!);
  await run(0.5);
  expect(bought(shop)).toEqual([true, true, false, false, false, false]);
  expect(spent() - before).toBe(specialList[1]!.cost!.itemCount);

  press(cells[5]!);
  await run(0.5);
  const confirmation = openedPopup("prefab/ShopGetLayer")!;
  // The question is confirmed twice in the same moment. The slot must end up bought, with its
  // reward among the player's items.
  for (let i = 0; i < 2; i++) confirmation.onOk();
  await run(0.5);
  expect(player.item(specialList[5]!.goods.rewardId)).toBeDefined();
  expect(bought(shop)).toEqual([true, true, false, false, false, true]);
  // Popups are put away, with a second to go, before the next press: that press goes to a point on
  // the stage and could otherwise land on one of them.
  confirmation.hide();
  openedPopup("prefab/GetNewCard")?.hide();
  await run(1);

  press(cells[2]!);
  await run(0.5);
  // The tap by itself buys nothing; it has brought up the question, which is answered next.
  expect(bought(shop)[2]).toBe(false);
  const question = openedPopup("prefab/shopboxTipslayer")!;
  // The first call sets `isOpening` and closes the popup 0.1 later, so the second one returns at
  // once. The wait of 0.5 covers both that delay and the purchase.
  for (let i = 0; i < 2; i++) question.UnlockBox();
  await run(0.5);
  expect(bought(shop)[2]).toBe(true);
});

test("who is short of diamonds is told so, and new cups open slots", async () => {
  // Ten diamonds are too few for the second special, and the first grade leaves three slots
  // locked.
  const [{ dailySpecials }, player] = await openShop(10, 1);
  press(dailySpecials.cells[1]!);
  await run(0.5);
  // The balance is checked next to the message, since a refusal on the screen alone would not show
  // that the server took nothing.
  expect([textOf("BlackTips"), player.role.diamond]).toEqual(["钻石不足", 10]);
  const locked = () => dailySpecials.cells.filter(({ lockbg }) => lockbg.active).length;
  expect(locked()).toBe(3);
  // The page stays open while the client's cups go up to the fifth grade, so the slots have to
  // unlock by themselves, from three locked to none.
  Role.Instance.RoleCup = scoreOf(5);
  await run(0.5);
  expect(locked()).toBe(0);
});

test("an advert brings others, and then there is a pause; midnight brings them by itself", async () => {
  const [shop, , server] = await openShop();
  const { dailySpecials } = shop;
  // Something is bought first: the mark on this slot going away is how the test sees that other
  // goods have come.
  press(dailySpecials.cells[1]!);
  await run(0.5);
  giveAdvertCard();
  dailySpecials.videoBtnRefreshClick();
  await run(0.5);
  expect([bought(shop)[1], dailySpecials.avdtimeleft.node.active]).toEqual([false, true]);
  // This second request falls into the pause that the first one started, so it is answered with a
  // message instead of other goods.
  dailySpecials.videoBtnRefreshClick();
  await run(0.2);
  expect(textOf("BlackTips")).toContain("冷却中");

  // Again a mark to be cleared, this time by the new day.
  press(dailySpecials.cells[0]!);
  await run(0.5);
  expect(bought(shop)[0]).toBe(true);
  // A whole day ahead crosses a midnight at whatever hour the test is run. The new goods must come
  // without a press, and the pause must be over as well.
  server.world.moveClock(24 * HOUR);
  await run(3);
  expect([bought(shop)[0], dailySpecials.avdtimeleft.node.active]).toEqual([false, false]);
});

test("gift bags are paid, counted and changed", async () => {
  const [{ giftBags }, player] = await openShop();
  // Read anew at each call, as the bags are changed under way. Inactive children are left out, so
  // the length is the number of bags on show.
  const cells = () =>
    giftBags.dayGiftContentNode.children.filter(({ active }) => active).map(textOf);
  expect([cells().length, giftBags.ExGiftBagNode.active]).toEqual([3, false]);
  const gift = Role.Instance.giftBagData!.dayGiftBag!.GiftBags[0]!;
  // The payment is started by the bag's ID, without a tap on its cell. The text then counts what
  // is left: a bag that may be bought 3 times would read 2/3.
  SdkManager.Instance.sendPayStartMsg(gift.GiftID);
  await run(0.5);
  expect(cells()[0]).toContain(`${gift.MaxBuyTimes - 1}/${gift.MaxBuyTimes}`);

  // Balance and texts are noted after that purchase, so what follows measures the change of bags
  // alone: two calls, but 50 diamonds once.
  const { diamond } = player.role;
  const before = cells();
  for (let i = 0; i < 2; i++) giftBags.dayGiftBagRefresh_Demond();
  await run(0.5);
  expect(player.role.diamond).toBe(diamond - 50);
  expect(cells()).not.toEqual(before);

  // The fight takes place on the server's side, and the extra bag, hidden at the start of this
  // test, must appear on the open page.
  rankedFight.happen(player);
  await run(0.5);
  expect(giftBags.ExGiftBagNode.active).toBe(true);
});

test("a double tap pays for other gift bags once", async () => {
  const [shop, player] = await openShop();
  shop.scrollToContentNode(shop.giftBags.node.name, 0);
  await run(1.5);
  // The point is worked out once, after the scrolling has ended. Both taps then hit the same spot,
  // even if the button moves or changes after the first.
  const there = middleOf(shop.giftBags.dayGiftBagDemondCost.node);
  for (let i = 0; i < 2; i++) {
    tapInHaste(there);
    // Unlike the calls in one moment of the test above, these taps lie 0.2 apart, so an answer to
    // the first may already be there when the second comes.
    await run(0.2);
  }
  expect(player.role.diamond).toBe(10_000 - 50);
});

test("others of the picked gift bags bring a box to fill, and a summon gift", async () => {
  const [{ pickedGiftBags, customizedBoxes, summonGifts }] = await openShop();
  // Nothing to fill is on offer yet, which makes the box below a result of the change of bags.
  expect(customizedBoxes.node.active).toBe(false);
  giveAdvertCard();
  pickedGiftBags.videoPickedRefreshClick();
  await run(0.5);
  const [box] = customizedBoxes.cells;
  // `activeInTree` also asks for the parents to be active, so this proves that the section itself
  // has opened, with one box of its two places.
  expect(customizedBoxes.cells.map(({ node }) => node.activeInTree)).toEqual([true, false]);
  pickedGiftBags.videoPickedRefreshClick();
  await run(0.5);
  expect(summonGifts.map(({ node }) => node.active)).toEqual([true, false, false]);

  // An empty box cannot be bought; the player is asked to choose a card first.
  box!.onClickBuy();
  await run(0.2);
  expect(textOf("BlackTips")).toContain("请先选择一张卡牌");
  box!.onClickAdd();
  await run(0.5);
  const picker = openedPopup("prefab/SelfSelectCardLayer")!;
  // A hero that came with the bags before may still be presented.
  openedPopup("prefab/GetNewCard")?.node.destroy();
  tap(picker.node.getAllBelow(UnpackRebateCard)[0]!.node);
  picker.onClickConfirm();
  await run(0.5);
  // Which card the picker lists first is not fixed here, so the ID is read back from the box and
  // then looked for in the pool.
  const cardId = box!.simpleItemNode.getItemId();
  expect(cardpool.getCardPoolByID(1)).toContain(cardId);
  // The player may own copies already, so the purchase is measured as a gain of 8. After it the
  // section has no box left and hides.
  const owned = Role.Instance.RoleItemAtrr.getItemCount(cardId);
  box!.onClickBuy();
  await run(0.5);
  expect(Role.Instance.RoleItemAtrr.getItemCount(cardId)).toBe(owned + 8);
  expect(customizedBoxes.node.active).toBe(false);

  // Two purchases at once count as one.
  await run(2);
  const [cell] = pickedGiftBags.PickedGifgBagCards;
  cell!.onclick();
  await run(0.5);
  expect(cell!.limitTimes.text).toBe("2/3");
});
