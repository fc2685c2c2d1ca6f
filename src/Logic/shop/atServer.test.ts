/*
 * Plays the shop against the server inside the test, so requests, answers and payments take their
 * whole way. It checks three things: that jumps end at their section, that a payment for diamonds
 * pays out double just once, and that emotes play while the shop is the page in view.
 */
import { beforeAll, expect, test } from "vitest";
import type { Node } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { lobby } from "@/Logic/Main/lobby";
import { NodeLayerName } from "@/Logic/Main/NodeLayerName";
import { openedPopup } from "@/Logic/Utils/GameUtils";
import { SdkManager } from "@/Logic/Utils/SdkManager";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { prepareClient } from "@/testing/client";
import { enterLobby } from "@/testing/enterLobby";
import { noteEvents } from "@/testing/events";
import { ServerInside } from "@/testing/ServerInside";
import { openShopPage } from "@/testing/shop";
import { run } from "@/testing/stage";
import { ShopToggle } from "./ShopToggle";

beforeAll(prepareClient);

test("a jump from elsewhere ends with its section at the upper edge", async () => {
  await new ServerInside().logIn("visitor");
  const shop = await openShopPage();
  // The box is measured from its lower edge, so its height is added to get the upper one.
  const top = (node: Node) => node.worldBox().y + node.worldBox().height;
  // Rounded, because positions after a scroll may be off by a fraction. 0 means that the section
  // touches the upper edge of the view.
  const belowEdge = (node: Node) => Math.round(top(shop.scroll_view.node) - top(node));
  Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Select_ShopToggle, ShopToggle.tog2);
  expect([shop.tog0Node.active, shop.tog2Node.active]).toEqual([false, true]);

  // Sends the same two messages as a button elsewhere would. The wait covers the deferred start
  // and one second of scrolling.
  const jump = async (nodename: string) => {
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Select_ShopToggle, ShopToggle.tog0);
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Shop_ScrollToContentNode, { nodename, offsetY: 0 });
    await run(1.5);
  };
  await jump("node_zhuanshi");
  expect(belowEdge(shop.diamonds.node)).toBe(0);
  // No section has this name, so the view stays at the top, where choosing the page has put it.
  await jump("nowhere");
  expect(shop.scroll_view.offset.y).toBe(0);
  await jump("node_jinbi");
  // This section is too near the end to reach the edge, so the furthest scroll is expected
  // instead.
  expect(shop.scroll_view.offset.y).toBe(shop.scroll_view.maxOffset.y);

  // From whatever page.
  Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Select_ShopToggle, ShopToggle.tog3);
  // The 0 stands for diamonds here, as the last check shows. Unlike `jump`, this message chooses
  // the page by itself.
  const toDiamonds = { shopItem: 0, bPlayEffect: false };
  Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_AutoScrollAssignPos, toDiamonds);
  await run(1.5);
  expect(belowEdge(shop.diamonds.node)).toBe(0);
});

test("diamonds that were paid for fly, and count double only the first time", async () => {
  await new ServerInside().logIn("buyer");
  const shop = await openShopPage();
  // The second offer is bought, which is why the second mark alone is gone below.
  const { rechargeID, cash } = Role.Instance.shopData!.cashList[1]!;
  const isDouble = () => shop.diamonds.cells.map((cell) => cell.spr_first_double.active);
  const before = Role.Instance.Diamond;
  SdkManager.Instance.sendPayStartMsg(rechargeID);
  await run(0.5);
  // Ten diamonds for each unit of `cash`, doubled for the first purchase: a price of 6 would bring
  // 120.
  expect(Role.Instance.Diamond).toBe(before + 2 * 10 * cash);
  expect(isDouble()).toEqual([true, false, true, true, true, true]);
  expect(openedPopup("prefab/GetOneItem")).toBeNull();
});

test("emotes play while the player looks at the shop, and on no other page", async () => {
  await enterLobby(new ServerInside(), "window shopper", 400);
  const played = noteEvents(LOCAL_MESSAGE.LocalMsg_PlayEmotionGoods);
  // The first second lets the change of page settle, and what played during it is thrown away.
  // Just the following eight seconds count.
  const playedOn = async (page: NodeLayerName) => {
    lobby()!.showNodeLayer(page);
    await run(1);
    played.length = 0;
    await run(8);
    return played.length;
  };
  expect(await playedOn(NodeLayerName.BattleLayer)).toBe(0);
  // Two within eight seconds, so the emotes go on playing and don't start once and stop.
  expect(await playedOn(NodeLayerName.ShopLayer)).toBe(2);
  expect(await playedOn(NodeLayerName.DeckLayer)).toBe(0);
});
