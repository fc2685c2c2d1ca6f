/*
 * Drives the reveal of rewards by taps and passing time, with the server's messages read and
 * answered by hand. `show` hands over rewards and counts the closings, `grid` reads the results
 * back as text, and `choose` plays one round of a pair. Before a test the scene, the connection,
 * the login and the record of owned cards are renewed, so that no test depends on the cards won in
 * another.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import { enterAccount } from "@/Logic/Common/account/account";
import { GetNewCard } from "@/Logic/Common/items/GetNewCard";
import { GetPopLayer, popRewardLayer_Ex } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { ChannelType } from "@/Table/enums";
import { tab } from "@/Table/table_gen";
import { connect, prepareClient, receive, sent, unread } from "@/testing/client";
import { runInside } from "@/testing/hosts";
import { watchNewHeroes } from "@/testing/newHeroes";
import { logIn } from "@/testing/player";
import { emptyScene, find, run, tap, textOf } from "@/testing/stage";
import { PullCardResult } from "./PullCardResult";

const { RewardType_ItemType, RewardType_BoxType, RewardType_Emotion } = tab.RewardType;

const REVEAL = "prefab/PullCardResult";
const GOLD = 1;
const DIAMONDS = 2;
/** In the player's first deck. */
const OWNED = 11010;
const [WHITE, BLUE, GOLDEN] = [11000, 12000, 14040] as const;
/** Of the last one the player chooses the cards. */
const [BOX, CHOICE_BOX] = [2, 7] as const;

type Item = readonly [id: number, count: number, type?: tab.RewardType];

beforeAll(prepareClient);
beforeEach(() => {
  emptyScene();
  connect();
  logIn();
  // These lists are static and would carry heroes over from one test to the next.
  GetNewCard.showIDSVec = [];
  GetNewCard.hasCardIds.clear();
});

/** Answers how often the reveal has told that it is closed. */
function show(...items: Item[]): () => number {
  let closed = 0;
  const rewards = items.map(
    ([rewardId, rewardCount, rewardType = RewardType_ItemType]) =>
      new proto.RewardSimpleInfo({ rewardId, rewardCount, rewardType }),
  );
  popRewardLayer_Ex(rewards, () => closed++);
  return () => closed;
}

const isShown = (name: string): boolean =>
  GetPopLayer(REVEAL)?.find(name, true)?.activeInTree ?? false;

/** The names in the grid, row by row; new cards have a star. */
function grid(): string[] {
  return find("content").children.map((row) =>
    row.children
      .map((cell) => {
        // A cell reads as its count, then its name, and "x2" moves behind the name. Without a
        // count the single line lands in `count` and is taken as the name.
        const [count = "", name] = textOf(cell).split("\n");
        const isNew = cell.find("spr_new", true)?.active;
        return `${isNew ? "*" : ""}${name ?? count}${name ? count : ""}`;
      })
      .join(" "),
  );
}

const nameOf = (id: number) => tab.Data.ItemTableByID.getValue(id)!.Name;

test("a box lets out one card a tap, and can't be closed before all of them show", async () => {
  // The blue card is listed after the gold but comes out first, hence x2 before x60 below.
  const closed = show([BOX, 1, RewardType_BoxType], [GOLD, 60], [BLUE, 2]);
  await run(0.5);
  expect([isShown("btn_closed"), isShown("node_sure")]).toEqual([false, false]);
  await run(2);
  expect(textOf("face")).toContain("x2");
  // A new hero is presented when the card has turned over, and not again with the results.
  expect(await watchNewHeroes()).toEqual([nameOf(BLUE)]);
  tap("node_card_preview");
  await run(1);
  expect(textOf("face")).toContain("x60");
  expect([isShown("btn_closed"), closed()]).toEqual([false, 0]);

  // No card is left, so this tap ends the preview and brings the results.
  tap("node_card_preview");
  await run(1);
  expect(grid()).toEqual([`*${nameOf(BLUE)}x2 ${nameOf(GOLD)}x60`]);
  expect(await watchNewHeroes()).toEqual([]);
  tap("node_sure");
  await run(0.2);
  expect([GetPopLayer(REVEAL), closed()]).toEqual([null, 1]);
});

test("a tap shortens the wait, and the button skips all of it", async () => {
  show([BOX, 1, RewardType_BoxType], [GOLDEN, 1], [OWNED, 3], [GOLD, 5]);
  await run(0.2);
  // Cuts the opening short: the card flies now instead of 1 second after the start.
  tap("node_card_preview");
  await run(0.1);
  // Moves the golden flight ahead to its turn at 1.3.
  tap("node_card_preview");
  await run(0.5);
  // Left alone, the golden card would have trembled much longer.
  expect(isShown("hint")).toBe(true);
  expect(await watchNewHeroes()).toEqual([nameOf(GOLDEN)]);
  tap("node_skip");
  await run(0.5);
  expect(grid()).toHaveLength(1);
  expect(isShown("node_sure")).toBe(true);
});

test("without a box the results come at once: the rarest first, the same ones as one", async () => {
  runInside({ wx: {} }, ChannelType.ChannelType_WechatGame);
  GetNewCard.hasCardIds.set(WHITE, WHITE);
  const emote: Item = [DIAMONDS, 1, RewardType_Emotion];
  show([WHITE, 2], [GOLD, 0], [GOLDEN, 1], [WHITE, 3], emote, [BLUE, 1], [DIAMONDS, 9]);
  await run(1);
  // Seven rewards make five cells, four to a row, with the white cards' 2 and 3 joined into one
  // x5. Splitting at spaces counts the cells right only while no name contains one.
  expect(grid().map((row) => row.split(" ").length)).toEqual([4, 1]);
  expect(grid()[0]).toContain(`*${nameOf(GOLDEN)}`);
  expect(grid().join()).toContain(`${nameOf(WHITE)}x5`);
  expect(isShown("node_share_btn")).toBe(true);
  expect(await watchNewHeroes()).toEqual([GOLDEN, BLUE].map(nameOf));

  tap("node_sure");
  await run(0.2);
  show([GOLDEN, 1], [GOLD, 1]);
  await run(1);
  expect(isShown("node_share_btn")).toBe(false);
});

test("a reveal waits until the one before is closed", async () => {
  const first = show([GOLD, 1], [WHITE, 1]);
  const second = show([DIAMONDS, 1], [OWNED, 1]);
  await run(0.5);
  expect(grid().join()).toContain(nameOf(GOLD));
  tap("btn_closed");
  await run(0.5);
  expect([first(), second()]).toEqual([1, 0]);
  expect(grid().join()).toContain(nameOf(DIAMONDS));
  // A reconnect closes the open reveal as well, and its callback still runs.
  Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Reconnect);
  await run(0.5);
  expect(second()).toBe(1);
});

/** Takes one of the two cards, and goes on. */
async function choose(side: "left" | "right"): Promise<void> {
  await run(0.8);
  tap(`node_select/${side}/card`);
  await run(0.2);
  await watchNewHeroes();
  await run(1);
  tap("btn_close");
  // askPlayer answers 0.5 seconds after the closing, so a shorter wait would be too early for the
  // next pair.
  await run(0.7);
}

test("what one account has still to see isn't shown to the next", async () => {
  enterAccount("one");
  show([GOLD, 30], [DIAMONDS, 40]);
  // This one waits behind the first, and has to vanish with the account instead of opening once
  // the first is hidden.
  show([GOLD, 50], [DIAMONDS, 60]);
  await run(0.5);
  enterAccount("another");
  GetPopLayer(REVEAL)?.get(PullCardResult)?.hide();
  await run(0.5);
  expect(GetPopLayer(REVEAL)).toBeNull();
  show([GOLD, 70], [DIAMONDS, 80]);
  await run(0.5);
  expect(textOf("content")).toContain("70");
});

test("of a pair the player takes one; what the server refuses leaves the results", async () => {
  // The first pair is taken on the right, which gives index 1 and four of the owned card; the
  // second on the left, which gives index 0 and the blue card.
  const pairs: Item[] = [
    [WHITE, 4],
    [OWNED, 4],
    [BLUE, 1],
    [OWNED, 9],
  ];
  show([CHOICE_BOX, 1, RewardType_BoxType], [GOLD, 70], ...pairs);
  await run(0.2);
  tap("node_skip");
  await choose("right");
  const { boxIndex, awardIndex, selectIndex } = sent(Ptl.BoxAwardSelectReq);
  expect([awardIndex, selectIndex]).toEqual([0, 1]);
  expect(isShown("btn_closed")).toBe(false);
  await choose("left");
  // The box keeps its index while awardIndex goes from 0 to 1. The counter behind boxIndex is
  // static and outlives a test, so its value is compared, not spelled out.
  expect(sent(Ptl.BoxAwardSelectReq)).toMatchObject({ boxIndex, awardIndex: 1, selectIndex: 0 });
  expect(unread()).not.toContain("BoxAwardSelectReq");

  const all = [`${nameOf(GOLD)}x70`, `${nameOf(OWNED)}x4`, `*${nameOf(BLUE)}`];
  expect(grid()).toEqual([all.join(" ")]);
  // Answers are matched to choices in the order of the requests: the first accepts the owned card,
  // the second refuses the blue one, which then leaves the grid.
  receive(Ptl.BoxAwardSelectRsp);
  receive(Ptl.BoxAwardSelectRsp, { result: proto.CommonErrorCode.Failed });
  await run(0.1);
  expect(grid()).toEqual([all.slice(0, 2).join(" ")]);
});
