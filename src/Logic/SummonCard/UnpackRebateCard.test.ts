/*
 * Checks a row of cards on a real stage: who can be chosen, what the marks and counts show, and
 * how the copies are displayed. Each test logs a player in with certain cards, opens a fresh row
 * and fills it through initData. Choices are observed through the same local message that the
 * cards use among themselves.
 */
import { beforeAll, expect, test } from "vitest";
import { runningScene } from "@/engine";
import { unpackType } from "@/Logic/Activity/UnpackRebate/unpackType";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { prepareClient } from "@/testing/client";
import { logIn } from "@/testing/player";
import { emptyScene, run, tap, textOf } from "@/testing/stage";
import { FromView } from "./UnpackRebateCard";
import { rebateCardRow } from "./UnpackRebateCard.part";

const { Rebate } = unpackType;
const VIOLET = 13040;
const [GOLDEN, OTHER] = [14130, 14040];

beforeAll(prepareClient);

function openRow() {
  emptyScene();
  const row = rebateCardRow().instantiate();
  runningScene()!.addChild(row.node);
  row.node.setPosition(320, 500);
  return row;
}

test("one card is chosen at a time, of those that the player has", async () => {
  logIn({ items: [{ staticId: VIOLET }, { staticId: GOLDEN }] });
  const row = openRow();
  row.initData([VIOLET, GOLDEN, OTHER], true);
  await run();
  const chosen: number[] = [];
  Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyUnpackRebateSelectCard, (id) =>
    chosen.push(id),
  );
  // The third tap falls on a card that the player lacks: it sends no message and shows a tip, so
  // only two choices arrive.
  for (const { node } of row.cards.slice(0, 3)) tap(node);
  await run();
  expect(chosen).toEqual([VIOLET, GOLDEN]);
  const marks = () => row.cards.map((card) => card.node_select_bg.active);
  // The choice of the second card has taken the mark from the first; the refused third tap changes
  // nothing.
  expect(marks()).toEqual([false, true, false, false]);
  expect(textOf("BlackTips")).toBe("只能选择已经拥有的英雄");

  const picker = FromView.UnpackRebateSelectCardLayer;
  // Filling the same row again clears the mark, and two IDs leave the last two cards hidden.
  row.initData([OTHER, VIOLET], true, false, Rebate, true, 3, picker);
  expect([marks(), row.cards.map(({ node }) => node.active)]).toEqual([
    [false, false, false, false],
    [true, true, false, false],
  ]);
  tap(row.cards[0]!.node);
  Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyItemCnt, true);
  // From this view a card that the player lacks can be chosen too. The count of 3 becomes 10 * 3
  // with the message for ten.
  expect([chosen.at(-1), row.cards[1]!.lbl_count.text]).toEqual([OTHER, "x30"]);
});

// The three flags stand for the arrow up, the full bar and the arrow for "not yet", in this order.
// Three copies at level 1 read 2/2 and a single one reads 0, so one copy is not counted towards
// the upgrade.
test.each([
  ["none of them", 0, 1, "0/2", [false, false, true]],
  ["enough for the next level", 3, 1, "2/2", [true, true, false]],
  ["the highest level", 1, 10, "0/51", [false, false, true]],
])("the copies of a card with %s", async (_, count, level, text, shown) => {
  logIn(count > 0 ? { items: [{ staticId: VIOLET, count, level }] } : {});
  const row = openRow();
  row.initData([VIOLET], true);
  const [card] = row.cards;
  expect(card!.lbl_exp.text).toBe(text);
  const { spr_up_arrow, spr_bar_full, spr_not_up_arrow } = card!;
  expect([spr_up_arrow, spr_bar_full, spr_not_up_arrow].map(({ active }) => active)).toEqual(shown);
});
