/*
 * Tests the sprites' home and its swap popup, from the tabs to the request sent. Items are put
 * straight into the player's role, and useRows replaces the table that gives golden cards their
 * season. The two tests cover which cards are listed, and how count, price and balance hold
 * together during a swap.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import { palette } from "@/art/style";
import { Role } from "@/Logic/Common/account/Role";
import { openedPopup, openPopup } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { prepareClient, receive, sent, unread } from "@/testing/client";
import { newFarmer } from "@/testing/farmer";
import { hold, run, tap, textOf } from "@/testing/stage";
import { useRows } from "@/testing/tables";
import { FarmSpriteHomeItem } from "./FarmSpriteHomeItem";
import type { FarmSpriteHomeNode } from "./FarmSpriteHomeNode";

const [VIOLET, GOLDEN, GOLDEN_OF_NEXT_SEASON] = [13040, 14040, 14070];

beforeAll(prepareClient);
beforeEach(async () => {
  await newFarmer();
});

/**
 * The id is made from the static id, so a second call for the same item updates it instead of
 * adding another: 5100 sprites and then 100 leave 100.
 */
function own(staticId: number, count = 1): void {
  const item = new proto.ItemData({ id: `item-${staticId}`, staticId, count, level: 1 });
  Role.Instance.RoleItemAtrr.updataItem([item]);
}

const ownSprites = (count: number): void => own(proto.ConstItemID.CTI_FarmCurrency, count);

async function open(): Promise<FarmSpriteHomeNode> {
  const home = await openPopup("prefab/FarmSpriteHomeNode");
  await run(0.5);
  return home!;
}

const cells = (home: FarmSpriteHomeNode): FarmSpriteHomeItem[] =>
  home.node.getAllBelow(FarmSpriteHomeItem).filter(({ node }) => node.activeInTree);

test("each tab has the player's cards of a quality, but no golden one before its season", async () => {
  const card = (CardId: number, UnlockSeasonID: number) => ({ CardId, UnlockSeasonID });
  // Both golden cards will be owned; the season alone keeps the second from the list.
  useRows({ BoxCardWeightTable: [card(GOLDEN, 1), card(GOLDEN_OF_NEXT_SEASON, 2)] });
  const home = await open();
  const shown = () => [...cells(home).map(({ node }) => textOf(node)), home.lb1.active];
  // No cells and only the notice, as the player has no cards yet.
  expect(shown()).toEqual([true]);
  for (const id of [VIOLET, GOLDEN, GOLDEN_OF_NEXT_SEASON]) own(id);
  const named = (id: number) => tab.Data.ItemTableByID.getValue(id)?.Name;
  // New cards don't refresh the list, so a tab has to be chosen. Violet comes first because golden
  // is the quality at the start, and choosing it again would do nothing.
  home.onSelectTog(tab.ItemQuality.ItemQuality_Violet);
  expect(shown()).toEqual([`250\n${named(VIOLET)}`, false]);
  home.onSelectTog(tab.ItemQuality.ItemQuality_Golden);
  expect(shown()).toEqual([`2000\n${named(GOLDEN)}`, false]);
});

test("sprites are swapped for as many copies as they pay for", async () => {
  own(VIOLET);
  // At 250 each, 5100 sprites pay for 20 copies, with 100 left over.
  ownSprites(5100);
  const home = await open();
  home.onSelectTog(tab.ItemQuality.ItemQuality_Violet);
  cells(home)[0]?.onClick();
  await run(0.5);
  const shop = openedPopup("prefab/FarmSpriteShopNode")!;
  const lift = hold(shop.picker.btnRightNode.node);
  // Long enough for the held button to reach the picker's upper end.
  await run(4);
  lift();
  // One more than they pay for.
  expect([shop.picker.count, shop.lbprice.text]).toEqual([21, "5250"]);
  expect(shop.lbhave.node.color).toBe(palette.bad);
  shop.onClick();
  await run(0.1);
  // The client refuses by itself, so no request may have gone out.
  expect([textOf("BlackTips"), unread()]).toEqual(["精灵不足", []]);

  // Back to 20 copies for 5000, which can be paid, so the colour has to turn back at once.
  tap(shop.picker.btnLeftNode.node);
  expect(shop.lbhave.node.color).toBe(palette.text);
  shop.onClick();
  // A second press before the answer must not swap twice; the empty list below checks this.
  shop.onClick();
  expect(sent(Ptl.FarmShopExchangeReq)).toMatchObject({
    exchangeID: 3,
    cardID: VIOLET,
    amount: 20,
  });
  expect(unread()).toEqual([]);
  // The home under the popup listens for item changes and shows the new count without being opened
  // again.
  ownSprites(100);
  expect(home.lbhave.text).toBe("100");
  // An answer without fields counts as a success and closes the popup.
  receive(Ptl.FarmShopExchangeRsp);
  expect(shop.isClosing).toBe(true);
});
