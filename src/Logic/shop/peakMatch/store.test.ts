/*
 * Follows a free article and a paid one through a tap: the first is taken at once, the second only
 * opens the popup that asks. It relies on the list starting with these two, in this order.
 */
import { beforeAll, expect, test } from "vitest";
import { peakMatchManager } from "@/Logic/PeakMatch/peakMatchManager";
import { GetPopLayer } from "@/Logic/Utils/GameUtils";
import { Ptl } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { prepareClient } from "@/testing/client";
import { ServerInside } from "@/testing/ServerInside";
import { openShopPage } from "@/testing/shop";
import { run } from "@/testing/stage";
import { ShopToggle } from "../ShopToggle";
import { PeakMatchStoreItem } from "./PeakMatchStoreItem";

beforeAll(prepareClient);

test("the tournament's store gives what is free at once, and asks before coins are spent", async () => {
  await new ServerInside().logIn("champion");
  const shop = await openShopPage();
  // The goods are requested before the page is chosen, and the wait below lets them arrive before
  // the cells are counted.
  Net.request(Ptl.PeakMatchMarketInfoReq);
  shop.selectToggle(ShopToggle.togPeakMatch);
  await run(0.5);
  const cells = shop.peakMatchStore.node.getAllBelow(PeakMatchStoreItem);
  expect(cells).toHaveLength(peakMatchManager.getGoodList().length);
  const [free, paid] = cells;
  expect([free!.RedDotPfb.active, free!.priceNode.active]).toEqual([true, false]);
  free!.onClickBuy();
  await run(0.5);
  // One purchase uses up the free article, so its plate replaces the red dot.
  expect([free!.RedDotPfb.active, free!.yilingqu.active]).toEqual([false, true]);
  paid!.onClickBuy();
  await run(0.5);
  expect(GetPopLayer("prefab/ShopBuyConfirmViewNode")).not.toBeNull();
});
