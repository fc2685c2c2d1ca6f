/*
 * Plays the card page against a client whose server answers are made up by the tests. Each test
 * starts from an empty scene, a fresh login and a newly opened page, then sets a card, taps or
 * swipes, feeds in messages and reads texts, active nodes and sent requests. A level-up takes two
 * messages in order: the server's answer, then the item itself. In between, run lets time pass,
 * and many of its lengths follow from the delays in CardDetail.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import { CardNodeState } from "@/Logic/Common/CommonInterface";
import { GetPopLayer, openPopup } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { connect, prepareClient, receive, sent, unread } from "@/testing/client";
import { logIn } from "@/testing/player";
import { drag, emptyScene, run, tap, textOf } from "@/testing/stage";
import type { CardDetail } from "./CardDetail";

const { CARD_NODE_STATE_IN_TEAM, CARD_NODE_STATE_OWN, CARD_NODE_STATE_UNOWN } = CardNodeState;

/** White heroes: leaving level 2 takes 5 copies beyond the first, and 64 gold. */
const LUNA = 11010;
/**
 * Stands for a card at its top, at level 15 in the login below.
 */
const BUBBLES = 11002;
/**
 * A lord, which goes into battle with btn_use_devil where other cards have btn_use.
 */
const KNIGHT = 20002;

let detail: CardDetail;

beforeAll(async () => {
  await prepareClient();
  connect();
});

// The login replaces what an earlier test did to the player's items and gold. With 6 copies and
// 100 gold, LUNA can get exactly the level that costs 5 and 64.
beforeEach(async () => {
  emptyScene();
  logIn({
    gold: 100,
    items: [
      { staticId: LUNA, level: 2, count: 6 },
      { staticId: BUBBLES, level: 15, count: 2 },
      { staticId: KNIGHT, count: 2 },
    ],
  });
  detail = (await openPopup("prefab/CardDetail", { showAction: false }))!;
});

/**
 * Names come in the order in which the layout adds the buttons, so the expected lists have to keep
 * that order too.
 */
const buttons = () =>
  detail.node_bottom.node.children.filter(({ active }) => active).map(({ name }) => name);

// In the deck a card can't be used again, so canUse is false; if it is also short of copies, the
// way back appears beside the upgrade. A card that isn't owned passes a null upgrade, which leaves
// only btn_exit_uplv.
test.each([
  ["that can grow", LUNA, CARD_NODE_STATE_OWN, ["btn_use", "btn_uplv"]],
  ["in the deck that can grow", LUNA, CARD_NODE_STATE_IN_TEAM, ["btn_uplv"]],
  ["in the deck short of copies", 13040, CARD_NODE_STATE_IN_TEAM, ["btn_exit_goback", "btn_uplv"]],
  ["at its top", BUBBLES, CARD_NODE_STATE_OWN, ["btn_use"]],
  ["that is a lord", KNIGHT, CARD_NODE_STATE_OWN, ["btn_use_devil", "btn_uplv"]],
  ["seen from a shop", LUNA, CARD_NODE_STATE_UNOWN, ["btn_exit_uplv"]],
])("a card %s has its buttons", (_, card, state, expected) => {
  detail.setCardData(`item-${card}`, state);
  expect(buttons()).toEqual(expected);
});

test("at its top a card fills the bar of its page, however few copies there are", () => {
  detail.setCardData(`item-${BUBBLES}`, CARD_NODE_STATE_OWN);
  expect(detail.copies.prog_bar_exp.progress).toBe(1);
});

/** As the page tells it: now, and with the next step. */
function attack(): [now: number, next: number] {
  // Between the numbers any text without digits is skipped, line breaks included. What the second
  // one means depends on the page: at rest it is the gain of the next level, in a preview it is a
  // value above the first. Without a match this throws.
  const [, now, next] = /攻击力\n(\d+)\n\D*(\d+)/.exec(textOf("attributes"))!;
  return [Number(now), Number(next)];
}

test("stars and merges show what they would make of the card, and wrap around", () => {
  detail.setCardData(`item-${LUNA}`, CARD_NODE_STATE_OWN);
  const plain = textOf("attributes");
  const [now] = attack();
  const isMore = expect.toSatisfy((next) => next > now);
  tap("btn_strength");
  expect(attack()).toEqual([now, isMore]);
  // The first tap has set one star; these four go on to the fourth and then back to none. The
  // merge below therefore starts from the plain card.
  for (let star = 2; star <= 5; star++) tap("btn_strength");
  expect(textOf("attributes")).toBe(plain);
  tap("btn_synthesis");
  expect(attack()).toEqual([now, isMore]);
});

test("each level brings what the one before promised", () => {
  const steps = Array.from({ length: 14 }, (_, i) => {
    logIn({ items: [{ staticId: LUNA, level: i + 1, count: 6 }] });
    detail.setCardData(`item-${LUNA}`, CARD_NODE_STATE_OWN);
    return attack();
  });
  // Entry i is level i + 1, so the first check is that level 1 with its gain makes level 2. The
  // last entry, level 14, has no follower and is left out.
  for (const [i, [now, gain]] of steps.entries())
    if (steps[i + 1]) expect(now + gain).toBe(steps[i + 1]![0]);
});

test("a swipe asks for the next card, and presses nothing that it began on", async () => {
  // Dragging left gives 1 and right gives -1. The third drag is mostly vertical and must give
  // nothing, and no request may have gone out although two drags began on btn_uplv.
  const ways: number[] = [];
  Net.listenLoaclMessage(LOCAL_MESSAGE.Localmsg_NextRightHeroID, (way) => ways.push(way), detail);
  detail.setCardData(`item-${LUNA}`, CARD_NODE_STATE_OWN);
  await run();
  await drag("btn_uplv", -30, 5);
  await drag("btn_uplv", 30, 5);
  await drag("attributes", 30, 90);
  expect(ways).toEqual([1, -1]);
  expect(unread()).toEqual([]);
});

test("a page that goes on to another card acts on that one", () => {
  detail.setCardData(`item-${LUNA}`, CARD_NODE_STATE_OWN);
  // Has to come before setCardData, which keeps the uuid only if its item is of the card that is
  // named by number.
  detail.setCardUUID(`item-${KNIGHT}`);
  detail.setCardData(KNIGHT, CARD_NODE_STATE_OWN);
  tap("btn_use_devil");
  expect(sent(Ptl.SetLordReq).cardUUID).toBe(`item-${KNIGHT}`);
});

test("the item of a former card is forgotten, whoever opens the next", () => {
  detail.setCardData(`item-${LUNA}`, CARD_NODE_STATE_OWN);
  detail.setCardData(KNIGHT, CARD_NODE_STATE_OWN);
  tap("btn_use_devil");
  expect(sent(Ptl.SetLordReq).cardUUID).toBe("");
});

/** The server agrees to the next level. */
function agree(): void {
  // No result is given, which the page takes as success. It doesn't read cardLevel either, so the
  // same answer serves for a second level.
  receive(Ptl.CardLevelUpRsp, { cardUuid: `item-${LUNA}`, cardLevel: 3 });
}

function giveItem(level: number, staticId = LUNA): void {
  const item = new proto.ItemData({ id: `item-${staticId}`, staticId, level, count: 1 });
  receive(Ptl.UpdateItemData, { updateItems: [item] });
}

test("a level-up is asked for once, celebrated once, and its reward flies in", async () => {
  detail.setCardData(`item-${LUNA}`, CARD_NODE_STATE_OWN);
  const [before] = attack();
  tap("btn_uplv");
  tap("btn_uplv");
  expect(sent(Ptl.CardLevelUpReq).cardUuid).toBe(`item-${LUNA}`);
  // The second tap must have sent nothing: the first request is still unanswered.
  expect(unread()).toEqual([]);

  agree();
  // The answer alone only makes the page wait; the new level is told once the item is there.
  expect(detail.node_panel.active).toBe(false);
  giveItem(3);
  await run(2);
  expect(textOf("node_uplv")).toBe("升级成功\n露娜\n2\n3");
  // Only what has changed.
  const grown = textOf("attributes");
  // Anchored at both ends, so that a row for any other attribute would fail it.
  expect(grown).toMatch(new RegExp(`^攻击力\\n${before}\\n\\d+$`));
  giveItem(1, 66);
  expect(textOf("attributes")).toBe(grown);

  await run(1);
  tap("btnOk");
  await run(0.5);
  tap("btn_exit_uplv");
  expect(textOf("node_card_info")).toContain("等级 3");
  await run(1.3);
  expect(textOf("node_reward_ret")).toBe("+20");
  // Any item makes the page reckon anew at rest, but only a page that waits for its card may
  // celebrate.
  giveItem(1, 66);
  expect(detail.node_uplv.active).toBe(false);
});

test("a milestone is told once, however soon the next level follows", async () => {
  const told = () => GetPopLayer("prefab/CardLevelUpPreviewTips") !== null;
  detail.setCardData(`item-${LUNA}`, CARD_NODE_STATE_OWN);
  agree();
  giveItem(3);
  // The buttons come back once all rows are lit. The next level then arrives within the 0.8
  // seconds before the milestone is told, and the pop-up must still speak of level 3.
  while (!detail.node_bottom.node.active) await run(0.1);
  agree();
  giveItem(4);
  await run(1);
  expect([told(), textOf("prefab_CardLevelUpPreviewTips")]).toEqual([
    true,
    expect.stringContaining("3"),
  ]);
  tap("btnOk");
  await run(3);
  expect([detail.lbl_next_lv.text, told()]).toEqual(["4", false]);
});

test("the gift that a new level has opened pays for the next one", async () => {
  detail.setCardData(`item-${LUNA}`, CARD_NODE_STATE_OWN);
  agree();
  giveItem(3);
  await run(3);
  expect(buttons()).not.toContain("btn_uplv");
  const cardUuid = `item-${LUNA}`;
  const card = new proto.ItemData({ id: cardUuid, staticId: LUNA, level: 3, count: 100 });
  // After a new level the page doesn't react to items, so the button comes back only with the
  // answer about the gift, which makes it reckon anew.
  receive(Ptl.UpdateItemData, { updateItems: [card] });
  receive(Ptl.SyncRoleGold, { gold: 100_000 });
  receive(Ptl.BuyCardLvUpGiftRsp, { cardUuid, giftId: -1 });
  expect(buttons()).toContain("btn_uplv");
});

test("a late answer is for the card that asked, whichever shows by then", async () => {
  detail.setCardData(`item-${LUNA}`, CARD_NODE_STATE_OWN);
  tap("btn_uplv");
  detail.setCardData(`item-${BUBBLES}`, CARD_NODE_STATE_OWN);
  const before = textOf(detail.node);
  agree();
  // Reaches a page at rest with another card: it reckons again for that card, and its text must
  // not change.
  giveItem(3);
  await run(2);
  expect(textOf(detail.node)).toBe(before);
});

test("a level whose answer was lost with the line shows after the reconnection", () => {
  detail.setCardData(`item-${LUNA}`, CARD_NODE_STATE_OWN);
  tap("btn_uplv");
  logIn({ items: [{ staticId: LUNA, level: 3 }] });
  Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Reconnect);
  expect(textOf("node_card_info")).toContain("等级 3");
});

test("a card that never arrives doesn't leave the page blank", async () => {
  detail.setCardData(`item-${LUNA}`, CARD_NODE_STATE_OWN);
  agree();
  // Just past the 4 seconds that the page waits. It then reads the card again, still at level 2,
  // and no reward flies.
  await run(4.1);
  expect(textOf("node_card_info")).toContain("等级 2");
  expect(buttons()).toContain("btn_uplv");
});

test("a refusal leaves the page as it is, with a tip", async () => {
  detail.setCardData(`item-${LUNA}`, CARD_NODE_STATE_OWN);
  const { NotEnoughPiece: result } = proto.Msg_CardLevelUpRsp.ErrorCode;
  receive(Ptl.CardLevelUpRsp, { result, cardUuid: `item-${LUNA}` });
  await run(0.1);
  expect(textOf("BlackTips")).toBe("英雄数量不足");
  expect(detail.node_panel.active).toBe(true);
});

test("whoever is short of copies is led to the summons", async () => {
  const closed: unknown[] = [];
  Net.listenLoaclMessage(LOCAL_MESSAGE.Localmsg_Close_Pop, () => closed.push(1), detail);
  detail.setCardData("item-13040", CARD_NODE_STATE_IN_TEAM);
  tap("btn_uplv");
  await run(0.2);
  expect(textOf("btn_confirm")).toBe("获取英雄");
  tap("btn_confirm");
  await run();
  expect(closed).toHaveLength(1);
  expect(detail.valid).toBe(false);
});
