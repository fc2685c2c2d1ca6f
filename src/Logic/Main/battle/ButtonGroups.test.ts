/*
 * Opens whole lobbies with different players and screens and checks the columns at the sides:
 * folding, height, the common red dot and when they show. What is folded is remembered by player
 * id beyond a single lobby, so tests that rely on an open column take ids of their own. The screen
 * size is shared as well and is put back after each test.
 */
import { afterEach, beforeAll, beforeEach, expect, test } from "vitest";
import { fitScreen } from "@/engine/screen";
import { RedDot } from "@/Logic/Common/redDots/RedDot";
import { BattleLayer } from "@/Logic/Main/BattleLayer";
import { connect, prepareClient } from "@/testing/client";
import { openLobby } from "@/testing/lobby";
import { find, run, tap } from "@/testing/stage";
import {
  ButtonGroups_Left,
  ButtonGroups_Right,
  ButtonName_Left,
  ButtonName_Right,
  updateLeftRed,
  updateRightRed,
} from "./ButtonGroups";

beforeAll(prepareClient);
beforeEach(connect);
afterEach(() => fitScreen(640, 1136));

/** Enough for the first button of each column. */
const rankData = { historyMaxScore: 320 };

async function openColumn(player?: Parameters<typeof openLobby>[0]): Promise<ButtonGroups_Left> {
  // A rankData in player replaces the default as a whole.
  const { nodeBattle } = await openLobby({ rankData, ...player });
  // The column is transparent for its first second.
  await run(1.1);
  return nodeBattle.getBelow(ButtonGroups_Left)!;
}

/** Shows so many buttons, and no others. */
async function showButtons(column: ButtonGroups_Left, count: number): Promise<void> {
  const buttons = column.scroll_view.content!.children;
  // This also brings out buttons that the game itself had hidden; a count above their number shows
  // all.
  for (const [i, button] of buttons.entries()) button.active = i < count;
  await run();
}

test("a folded column stays so after a fight, and one dot speaks for its buttons", async () => {
  const column = await openColumn();
  updateLeftRed(ButtonName_Left.OneYuanToBuy, true);
  expect([column.open, column.btnRed.active]).toEqual([true, false]);
  tap(column.pailie_jiantou2);
  expect([column.open, column.btnRed.active]).toEqual([false, true]);
  updateLeftRed(ButtonName_Left.OneYuanToBuy, false);
  // The name mail isn't among the left column's keys, so its flag in the shared map doesn't light
  // the dot here.
  updateRightRed(ButtonName_Right.mail, true);
  expect(column.btnRed.active).toBe(false);

  // The same player opens a second lobby, and the column finds its fold under the player's id.
  const next = await openColumn();
  expect(next.open).toBe(false);
  tap(next.pailie_jiantou1);
  expect(next.open).toBe(true);
});

// Two buttons take 2 * 84 + 2 = 170. Six need 514: a screen of 1385 leaves 1385 - 300 - 520 - 48 =
// 517 and shows them all, one of 1350 leaves 482 and gets 5.5 * 86 = 473. At 1800 the limit of 632
// counts, which makes 6.5 * 86 = 559.
test.each([
  { screen: 1136, buttons: 2, height: 170, scrolls: false },
  { screen: 1385, buttons: 6, height: 514, scrolls: false },
  // There is room for three, but then nothing would tell of the others.
  { screen: 1136, buttons: 6, height: 215, scrolls: true },
  // Five and a half: the name of the sixth would be cut.
  { screen: 1350, buttons: 6, height: 473, scrolls: true },
  { screen: 1136, buttons: 20, height: null, scrolls: true },
  { screen: 1408, buttons: 20, height: null, scrolls: true },
  { screen: 1800, buttons: 20, height: 559, scrolls: true },
])("$buttons buttons on a screen of $screen", async ({ screen, buttons, height, scrolls }) => {
  fitScreen(640, screen);
  // Somebody who has folded nothing yet.
  const id = `player-${screen}-${buttons}`;
  const column = await openColumn({ id, rankData: { historyMaxScore: 99999 } });
  await showButtons(column, buttons);
  const { scroll_view, view } = column;
  expect(scroll_view.draggable).toBe(scrolls);
  if (height) expect(scroll_view.node.height).toBe(height);
  const ground = view.worldBox();
  const above = find("starsbg").worldBox();
  expect(ground.y + ground.height).toBeLessThanOrEqual(above.y);
  // This column ends 32 higher than the left one and has another neighbour below, so it is
  // measured against that.
  const right = find("pageView").getBelow(ButtonGroups_Right)!;
  await showButtons(right, buttons);
  for (const [{ view }, entry] of [
    [column, find("lastStanding")],
    [right, BattleLayer.instance!.bossBoss],
  ] as const) {
    const below = entry.worldBox();
    expect(view.worldBox().y).toBeGreaterThanOrEqual(below.y + below.height);
  }

  column.onClick();
  // Folded, it is one button high, which fits on each of these screens, so nothing is left to
  // drag.
  expect([scroll_view.node.height, scroll_view.draggable]).toEqual([84, false]);
});

test("an open column tells of a dot for as long as it is out of sight", async () => {
  const column = await openColumn({
    id: "player-with-offers",
    rankData: { historyMaxScore: 99999 },
  });
  await showButtons(column, 10);
  const buttons = column.scroll_view.content!.children;
  buttons[0]!.getBelow(RedDot)!.setFlag("new", true);
  expect(column.btnRed.active).toBe(false);
  // The list is 215 high here, two and a half buttons, so the tenth lies far below its edge.
  buttons[9]!.getBelow(RedDot)!.setFlag("new", true);
  expect(column.btnRed.active).toBe(true);
  // At the bottom the first button is itself out of sight, and its dot would keep the column's
  // lit.
  buttons[0]!.getBelow(RedDot)!.setFlag("new", false);
  column.scroll_view.scrollTo("bottom");
  expect(column.btnRed.active).toBe(false);
});

test("a column without buttons doesn't show, nor any before the third fight", async () => {
  const column = await openColumn();
  expect([column.node.opacity, column.view.active]).toEqual([255, true]);
  await showButtons(column, 0);
  expect(column.view.active).toBe(false);
  // The column asks IsOpenSeasonPage only in onLoad, so each case needs a lobby of its own: hidden
  // at 200, shown at 300.
  const { node } = await openColumn({ guideTrunk: 200 });
  expect(node.active).toBe(false);
  const { nodeBattle } = await openLobby({ guideTrunk: 300 });
  expect(nodeBattle.getBelow(ButtonGroups_Right)?.node.active).toBe(true);
});
