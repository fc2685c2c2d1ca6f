/*
 * Checks the small portrait of a card, and at the end a row of them, mostly for a player who has
 * three copies of one violet hero. A card is set by uuid or by static id together with a state,
 * and the state decides what a tap does: open the page, offer a copy, or nothing. Several tests
 * also send local messages, since the portrait tells the screens around it about its card and
 * listens to them in turn.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import { smallPortrait } from "@/kit";
import { ChallengeMain } from "@/Logic/Challenge/ChallengeMain";
import { Role } from "@/Logic/Common/account/Role";
import { CardNodeState } from "@/Logic/Common/CommonInterface";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { prepareClient } from "@/testing/client";
import { logIn } from "@/testing/player";
import { emptyScene, run, tap, textOf } from "@/testing/stage";
import { useRows } from "@/testing/tables";
import { cardRow } from "./cardRow.part";
import type { SmallPortrait } from "./SmallPortrait";

const {
  CARD_NODE_STATE_NONE,
  CARD_NODE_STATE_IN_TEAM,
  CARD_NODE_STATE_OWN,
  CARD_NODE_STATE_UNOWN,
  CARD_NODE_STATE_CHANGECARD,
} = CardNodeState;

/** Violet: its first level counts as the sixth, and leaving that takes 2 copies. */
const HERO = 13040;
/** To be won from grade 6 on. */
const DISTANT = 14090;
const LORD = 20001;

beforeAll(prepareClient);

let portrait: SmallPortrait;
beforeEach(() => {
  useRows();
  logIn({ items: [{ staticId: HERO, level: 1, count: 3 }] });
  portrait = smallPortrait(emptyScene(), { x: 320, y: 500 });
});

/**
 * The page is looked for beside the portrait, under the same parent. The loose comparison covers a
 * missing parent as well as a missing child.
 */
const isPageOpen = (): boolean => portrait.node.parent?.child("prefab_CardDetail") != null;

// The hero's first level counts as the sixth, so level 3 reads 3 + 5 = 8. With a cap of 5, level 8
// and level 3 both read 5.
test.each([
  ["as it is", CARD_NODE_STATE_OWN, 3, undefined, "等级\n8"],
  ["as no more than the cap", CARD_NODE_STATE_OWN, 8, 5, "等级\n5"],
  ["as the cap even below it", CARD_NODE_STATE_OWN, 3, 5, "等级\n5"],
])("a level shows %s", (_, state, level, cap, text) => {
  portrait.initWithStaticId(HERO, state, level, cap);
  expect(textOf(portrait.node_level)).toBe(text);
});

test("a card that is still to be won says from which grade on, until that is reached", () => {
  portrait.initWithStaticId(DISTANT, CARD_NODE_STATE_UNOWN);
  expect(textOf(portrait.node_level)).toBe("竞技场6");
  // The score lifts the player past grade 6. The portrait is not set again, so `refreshPage` alone
  // has to notice.
  logIn({ rankData: { score: 100_000 } });
  portrait.refreshPage();
  expect(portrait.node_level.active).toBe(false);
});

// One copy is the card itself and doesn't count as spare: 3 copies read 2/2, 2 read 1/2, and 1
// reads 0/2. At the top level the bar can be full, but there is nothing to grow into. The patterns
// leave open how many copies the top level asks for.
test.each([
  ["short of copies", { level: 1, count: 2 }, "1/2", false, false],
  ["with all copies", { level: 1, count: 3 }, "2/2", true, true],
  ["without a spare one", { level: 1, count: 1 }, "0/2", false, false],
  ["at its top", { level: 99, count: 9999 }, /^9998\//, true, false],
  ["at its top, short of copies", { level: 99, count: 2 }, /^1\//, false, false],
])("a card %s tells what it has, and whether it can grow", (_, card, text, isFull, canGrow) => {
  logIn({ items: [{ staticId: HERO, ...card }] });
  let ready = 0;
  Net.listenLoaclMessage(LOCAL_MESSAGE.CanCardLvUp, () => ready++, portrait);
  portrait.initData(`item-${HERO}`, CARD_NODE_STATE_OWN);
  expect(textOf(portrait.copies.node)).toMatch(text);
  const { prog_bar_exp, spr_bar_full, spr_up_arrow } = portrait.copies;
  expect([prog_bar_exp.progress === 1, spr_bar_full.active]).toEqual([isFull, isFull]);
  // The arrow and the message have to agree. How often the message is sent doesn't matter.
  expect([spr_up_arrow.active, ready > 0]).toEqual([canGrow, canGrow]);
});

test("what the player doesn't have changes nothing; an emptied place forgets its card", async () => {
  portrait.initData(`item-${HERO}`, CARD_NODE_STATE_IN_TEAM);
  // A uuid that the player doesn't own is ignored, so the portrait keeps the hero from the line
  // before.
  portrait.initData("item-of-someone", CARD_NODE_STATE_OWN);
  expect(portrait.getUUID()).toBe(`item-${HERO}`);
  portrait.setEmptyInfo();
  await run();
  expect(portrait.getUUID()).toBe("");
  tap(portrait.node);
  await run();
  expect(isPageOpen()).toBe(false);
});

test("a tap tells about the card, but not while the screen has other plans with it", async () => {
  portrait.initData(`item-${HERO}`, CARD_NODE_STATE_NONE);
  await run();
  tap(portrait.node);
  await run();
  expect(isPageOpen()).toBe(false);
  // The state alone is changed here; the card stays set, and the next tap already follows the new
  // state.
  portrait.setCardNodeState(CARD_NODE_STATE_OWN);
  tap(portrait.node);
  await run();
  expect(isPageOpen()).toBe(true);
});

// The hero has two copies to spare. Two taps take only one of them, so the count goes from 2/2 to
// 1/2 and no lower. A cancellation counts only if it names this card, which then reads 2/2 again.
// The other hero has none to spare, hence the 0 at the end of the offers.
test("one copy at most goes into the machine, and comes back", async () => {
  const offers: number[] = [];
  const note = ({ costcount }: { costcount: number }) => offers.push(costcount);
  Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_SelectCard, note, portrait);
  const uuid = `item-${HERO}`;
  portrait.initData(uuid, CARD_NODE_STATE_CHANGECARD);
  await run();
  tap(portrait.node);
  tap(portrait.node);
  expect(textOf(portrait.copies.node)).toBe("1/2");
  Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_CancleSelect, "item-11010");
  expect(textOf(portrait.copies.node)).toBe("1/2");
  Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_CancleSelect, uuid);
  expect(textOf(portrait.copies.node)).toBe("2/2");
  portrait.initData("item-11010", CARD_NODE_STATE_CHANGECARD);
  tap(portrait.node);
  expect(offers).toEqual([1, 1, 0]);
});

test("a hero is news until the player has seen its new skin, in whatever list it stands", () => {
  const [LUNA, RABBIT] = [11010, 30001];
  // The player has the skin with the value 0, which makes the hero news until the mark is set
  // below.
  logIn({ items: [{ staticId: LUNA }], cardSkin: new Map([[RABBIT, 0]]) });
  portrait.initData(`item-${LUNA}`, CARD_NODE_STATE_IN_TEAM);
  expect(portrait.spr_new_card.active).toBe(true);
  Role.Instance.setCardSkinRed(RABBIT, "y");
  // The message names the hero and not the skin. The mark is stored before it is sent, as the
  // portrait looks again only when told.
  Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_UpdateSkinRed, LUNA);
  expect(portrait.spr_new_card.active).toBe(false);
});

test("the lord that a challenge sets is locked, and tells so", async () => {
  ChallengeMain.lockLordID = true;
  portrait.initData(`item-${LORD}`, CARD_NODE_STATE_IN_TEAM);
  portrait.setChallengeFlag(true);
  // Put back at once, because the flag is shared and would lock lords in later tests. The portrait
  // keeps the lock it already has.
  ChallengeMain.lockLordID = false;
  await run();
  tap(portrait.node);
  await run();
  expect([portrait.spr_lock.active, isPageOpen()]).toEqual([true, false]);
  expect(textOf("BlackTips")).toBe("本次挑战的领主不能更换");
});

test("a row shows as many cards as it is given, and locks only those that are meant", () => {
  const row = cardRow(emptyScene(), { x: 320, y: 500 });
  const shown = () => row.cards.filter(({ node }) => node.active).map((card) => card.getUUID());
  // Strings are uuids and numbers are static ids. The card in the middle isn't owned, so it is
  // shown but has no uuid to tell.
  row.initData([`item-${HERO}`, DISTANT, "item-11010"], CARD_NODE_STATE_OWN);
  expect(shown()).toEqual([`item-${HERO}`, "", "item-11010"]);

  logIn({ items: [{ staticId: 20002 }] });
  // The last list names the lords to lock, here only the second. An owned lord given by static id
  // ends up with its uuid, while 20003, which the player lacks, has none.
  row.initDevilData([LORD, 20002, 20003], CARD_NODE_STATE_OWN, undefined, false, [20002]);
  expect(shown()).toEqual([`item-${LORD}`, "item-20002", ""]);
  // The row has five places; the two left over must not show a lock either.
  expect(row.cards.map(({ spr_lock }) => spr_lock.active)).toEqual([
    false,
    true,
    false,
    false,
    false,
  ]);
});
