/*
 * Plays through purchases in the shop against the real server code, run inside the test, so that
 * client and server must agree on prices, counts and goods. Each test logs a player in with given
 * items, scrolls to a section, taps as a player would and compares what is owned before and after.
 * Waits between the steps let answers arrive and popups open or close. Several steps tap twice to
 * show that a hasty player pays or receives once.
 */
import { beforeAll, expect, test } from "vitest";
import { Role } from "@/Logic/Common/account/Role";
import { GetNewCard } from "@/Logic/Common/items/GetNewCard";
import { UnpackRebateCard } from "@/Logic/SummonCard/UnpackRebateCard";
import { openedPopup } from "@/Logic/Utils/GameUtils";
import { Ptl } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { prepareClient } from "@/testing/client";
import { ServerInside } from "@/testing/ServerInside";
import { openShopPage } from "@/testing/shop";
import { run, tap } from "@/testing/stage";
import type { Player } from "../../../../server/players/Player";
import { countSuperBox } from "../../../../server/players/unpackRebate";
import type { ShopMain } from "../ShopMain";
import type { ShopSection } from "./ShopSection";

const { PullCardType_Free } = tab.PullCardType;

beforeAll(prepareClient);

/**
 * `give` maps item IDs to counts.
 */
async function openShop(give: Record<number, number>): Promise<[ShopMain, Player]> {
  const player = await new ServerInside().logIn("shopper");
  player.role.rankData.historyMaxScore = 2000;
  player.add(give);
  await run(0.2);
  // The client's role is a separate object from the server's player, so the score is set on both.
  Role.Instance.RoleData.rankData.historyMaxScore = 2000;
  const shop = await openShopPage();
  return [shop, player];
}

/**
 * The wait lets the scrolling come to rest before the section is tapped.
 */
async function scrollTo(shop: ShopMain, { node }: ShopSection): Promise<void> {
  shop.scrollToContentNode(node.name, 0);
  await run(1.5);
}

test("gold is paid for with diamonds once, however often the button is pressed", async () => {
  const [shop] = await openShop({ 2: 500 });
  await scrollTo(shop, shop.goldPacks);
  // Numbers are copied here, so they stay as they were before the purchase.
  const { Gold, Diamond } = Role.Instance;
  tap(shop.goldPacks.cells[1]!.node);
  await run(0.5);
  const question = openedPopup("prefab/ShopGetLayer")!;
  tap(question.buybtn);
  tap(question.buybtn);
  await run(1);
  // Two presses, one purchase: 5000 gold more and 100 diamonds less.
  expect([Role.Instance.Gold, Role.Instance.Diamond]).toEqual([Gold + 5000, Diamond - 100]);
  expect(openedPopup("prefab/ShopGetLayer")).toBeNull();
});

/**
 * The reveal takes a while to appear; closing it also runs the callback that lets boxes be opened
 * again.
 */
async function closeReveal(): Promise<void> {
  await run(3);
  openedPopup("prefab/PullCardResult")!.hide();
  await run(0.5);
}

test("the free box opens for an advert; beside its button it only tells what it holds", async () => {
  const [shop] = await openShop({ 5: 2 });
  // Every card is marked as owned, so that none drawn counts as new.
  for (const { ID } of tab.Data.CardTable) GetNewCard.hasCardIds.set(ID, ID);
  const { lotteryBoxes: boxes } = shop;
  await scrollTo(shop, boxes);
  tap(boxes.boxnametxt[0]!.node);
  await run(0.5);
  tap(openedPopup("prefab/shopboxTipslayer")!.ensurenode);
  await run(0.5);
  expect(boxes.boxadvfreetimes.text).toBe("2/2");

  tap(boxes.boxvec[0]!.node);
  await run(0.5);
  expect(openedPopup("prefab/shopboxTipslayer")).toBeNull();
  // A hasty player's next tap may come between the answer and its reveal.
  Net.listen(Ptl.PullCardRsp, () => boxes.onClickBox(PullCardType_Free), boxes);
  // A ticket skips the advert.
  tap("btnOk");
  await closeReveal();
  // One of the two free boxes is used. Had the hasty tap gone through, another question about a
  // ticket would be open.
  expect(boxes.boxadvfreetimes.text).toBe("1/2");
  expect(openedPopup("prefab/ConfirmAVDCostItems")).toBeNull();
});

test("the last of the best boxes brings a golden card, which is chosen in their place", async () => {
  const [shop, player] = await openShop({ 2: 2000 });
  for (const { ID } of tab.Data.CardTable) GetNewCard.hasCardIds.set(ID, ID);
  // The battle page tells so, which isn't here.
  const { Activity_DataReached } = LOCAL_MESSAGE;
  // Passes the server's answer on as the message that `countPicks` waits for; without it the
  // golden card would never show.
  Net.listen(Ptl.LimitActivityRsp, () => Net.pushLoaclMessage(Activity_DataReached));
  // Nine of the ten are counted directly on the server, which leaves "1" once the shop is asked
  // again.
  for (let i = 0; i < 9; i++) countSuperBox(player);
  shop.getShopInfo();
  await run(0.5);
  const { lotteryBoxes: boxes } = shop;
  expect(boxes.lbl_super_box_buy_count.text).toBe("1");

  await scrollTo(shop, boxes);
  const before = Role.Instance.Diamond;
  tap(boxes.boxvec[3]!.node);
  await run(0.5);
  const { costnode } = openedPopup("prefab/shopboxTipslayer")!;
  tap(costnode);
  tap(costnode);
  await closeReveal();
  // The price of 850 is taken once despite two taps, and the count is back at 10.
  expect([Role.Instance.Diamond, boxes.lbl_super_box_buy_count.text]).toEqual([before - 850, "10"]);
  expect([boxes.normalBoxNode.active, boxes.goldSelectCardBySelfNode.active]).toEqual([
    false,
    true,
  ]);

  tap(boxes.goldSelectCardBySelfNode);
  await run(0.5);
  const picker = openedPopup("prefab/UnpackRebateSelectCardLayer")!;
  const [card] = picker.node.getAllBelow(UnpackRebateCard);
  card!.onSelectCard();
  // Adds up the whole card table, as it doesn't matter which card was chosen.
  const countCards = () =>
    tab.Data.CardTable.reduce(
      (sum, { ID }) => sum + Role.Instance.RoleItemAtrr.getItemCount(ID),
      0,
    );
  const had = countCards();
  picker.onClickConfirm();
  picker.onClickConfirm();
  await run(3);
  // Confirming twice still brings a single card, and with the pick used up the ordinary boxes
  // return.
  expect(countCards()).toBe(had + 1);
  expect([boxes.normalBoxNode.active, boxes.goldSelectCardBySelfNode.active]).toEqual([
    true,
    false,
  ]);
});

test("goods at a fixed price are paid for with money, some of each a week", async () => {
  const [shop] = await openShop({});
  const { fixedPriceGoods: goods } = shop;
  await scrollTo(shop, goods);
  // The second and the fifth of the goods; `limitOf` reads the fifth unless told otherwise.
  const [, magicBox, , , gold] = goods.cells;
  const limitOf = (cell = gold) => cell!.avdrefrelefttimes.text;
  const before = Role.Instance.Gold;
  tap(gold!.node);
  await run(1);
  expect([Role.Instance.Gold, limitOf()]).toEqual([before + 20_000, "限购：1/10"]);
  openedPopup("prefab/GetOneItem")!.hide();
  await run(0.5);

  // What is in a box is shown before it is paid for.
  tap(magicBox!.yuannode);
  await run(0.5);
  // Looking into the box doesn't count towards the limit; paying for it does.
  expect(limitOf(magicBox)).toBe("限购：0/10");
  tap(openedPopup("prefab/shopboxTipslayer")!.ensurenode);
  await closeReveal();
  expect(limitOf(magicBox)).toBe("限购：1/10");
});
