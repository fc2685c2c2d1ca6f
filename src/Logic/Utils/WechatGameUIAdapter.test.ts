/*
 * Checks that what lies in the upper part of the screen keeps clear of the menu button of a
 * mini-game host. A fake host is put into the globals `wx` or `tt`, and this has to happen before
 * the node or the lobby is loaded, since the adapter asks for the button once, in `onLoad`. The
 * first test measures the adapter alone; the other two open real screens and compare world boxes,
 * where y grows upwards.
 */
import { afterEach, beforeAll, expect, test } from "vitest";
import { addNode, type MiniGame, Node, screen } from "@/engine";
import { connect, prepareClient } from "@/testing/client";
import { openLobby } from "@/testing/lobby";
import { emptyScene, run } from "@/testing/stage";
import { openPopup, type ScreenPath } from "./GameUtils";
import { WechatGameUIAdapter } from "./WechatGameUIAdapter";

beforeAll(prepareClient);

// Both globals go after each test, as the tests leave `wx` or `tt` set at their end and the next
// one would start inside a host.
afterEach(() => {
  globalThis.wx = undefined;
  globalThis.tt = undefined;
});

/** A menu button an eighth of the screen below its top. */
const host: MiniGame = {
  getMenuButtonBoundingClientRect: () => ({ top: 100, height: 30 }),
  getSystemInfoSync: () => ({ platform: "ios", screenHeight: 800 }),
};

/** How far below its parent's upper edge the node ends up. */
function distanceFromTop(offset: number): number {
  // The parent's upper edge is at 600, half of 1200, and the node's is at y + 50. `OffsetY` has to
  // be set before `addChild` brings the parent into the scene, because `onLoad` reads it there.
  const parent = new Node();
  parent.setSize(640, 1200);
  const adapter = addNode(parent, { height: 100 }).add(WechatGameUIAdapter);
  adapter.OffsetY = offset;
  emptyScene().addChild(parent);
  return 600 - (adapter.node.y + 50);
}

// Without a host the node stays centred: 600 - 50 = 550. With one, the button's top is 1200 * 100
// / 800 = 150, so offset 20 gives 170, and -200 would give -50 but stops at 0. `tt` adds 60 more:
// 230.
test("the node moves below the menu button of a mini-game host, and nowhere else", () => {
  expect(distanceFromTop(20)).toBe(550);
  globalThis.wx = host;
  expect([distanceFromTop(20), distanceFromTop(-200)]).toEqual([170, 0]);
  // A host that can't tell where its button is counts as having none.
  globalThis.wx = { getSystemInfoSync: host.getSystemInfoSync! };
  expect(distanceFromTop(20)).toBe(550);
  // `wx` is asked first, so it has to go before `tt` can have its turn.
  globalThis.wx = undefined;
  globalThis.tt = host;
  expect(distanceFromTop(20)).toBe(230);
});

test("the season road begins below the way out, wherever that is", async () => {
  globalThis.wx = host;
  connect();
  await openLobby({ rankData: { score: 100 } });
  const page = (await openPopup("prefab/PointsReward", { showAction: false }))!;
  await run(0.5);
  // The first cell is looked up by index, so the list goes to its top first.
  page.list.scrollToTop();
  await run();
  const { y, height } = page.list.findCellOfIdx(0)!.node.worldBox();
  expect(y + height).toBeLessThan(page.node.find("btn_closed", true)!.worldBox().y);
});

test.each<[ScreenPath, string]>([
  ["prefab/PointsReward", "btn_closed"],
  ["prefab/ChapterMap", "close"],
  ["prefab/FarmViewNode", "close"],
  ["prefab/FarmSkinViewNode", "close"],
])("the lobby's top bar and the way out of %s lie below it", async (path, name) => {
  globalThis.wx = host;
  connect();
  const lobby = await openLobby({ rankData: { score: 100 } });
  const way = (await openPopup(path, { showAction: false }))!.node;
  await run(0.5);
  const menu = host.getMenuButtonBoundingClientRect!();
  // The host measures from the top and in its own 800 units, hence the `1 -`: 1 - 130 / 800 puts
  // the edge at 83.75% of the screen's height.
  const lowerEdge = screen.height * (1 - (menu.top + menu.height) / 800);
  for (const node of [lobby.getRoleInfo(), way.find(name, true)!]) {
    const { y, height } = node.worldBox();
    expect(y + height).toBeLessThan(lowerEdge);
  }
});
