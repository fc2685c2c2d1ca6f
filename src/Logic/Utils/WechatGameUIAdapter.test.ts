import { afterEach, expect, test } from "vitest";
import { addNode, type MiniGame, Node } from "@/engine";
import { emptyScene } from "@/testing/stage";
import { WechatGameUIAdapter } from "./WechatGameUIAdapter";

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
  const parent = new Node();
  parent.setSize(640, 1200);
  const adapter = addNode(parent, { height: 100 }).add(WechatGameUIAdapter);
  adapter.OffsetY = offset;
  emptyScene().addChild(parent);
  return 600 - (adapter.node.y + 50);
}

test("the node moves below the menu button of a mini-game host, and nowhere else", () => {
  expect(distanceFromTop(20)).toBe(550);
  globalThis.wx = host;
  expect([distanceFromTop(20), distanceFromTop(-200)]).toEqual([170, 0]);
  globalThis.wx = { getSystemInfoSync: host.getSystemInfoSync! };
  expect(distanceFromTop(20)).toBe(550);
  globalThis.wx = undefined;
  globalThis.tt = host;
  expect(distanceFromTop(20)).toBe(230);
});
