/*
 * Checks what a CommonItem shows and does after it is filled, by listing its visible pictures from
 * back to front, reading its texts and tapping it. The tables are replaced by a few rows in which
 * the number 5 is an item, a box and an emote at once, so only the reward type tells them apart.
 * Each test gets a new item, because a set quality and a tap callback outlast a refill.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import { Sprite } from "@/engine";
import { commonItem } from "@/kit";
import { ItemState } from "@/Logic/Common/SeasonRankCommonFunc";
import { tab } from "@/Table/table_gen";
import { prepareClient } from "@/testing/client";
import { emptyScene, run, tap, textOf } from "@/testing/stage";
import { useRows } from "@/testing/tables";
import type { CommonItem } from "./CommonItem";

const { RewardType_ItemType, RewardType_BoxType, RewardType_BagSpeedUp, RewardType_Emotion } =
  tab.RewardType;
const { ItemQuality_White, ItemQuality_Blue, ItemQuality_Violet } = tab.ItemQuality;
const { NONE, CAN_RECEIVE, ALREADY_RECEIVE, LOCK } = ItemState;

beforeAll(prepareClient);

let item: CommonItem;
beforeEach(() => {
  useRows({
    ItemTable: [{ ID: 5, Name: "徽章", Icon: "ItemIcon/gold", Quality: ItemQuality_Violet }],
    BoxTable: [
      { BoxID: 5, ItemIcon: "ItemIcon/box_wood" },
      { BoxID: 6, ItemIcon: "ItemIcon/xz10" },
    ],
    EmojiTable: [{ ID: 5, StaticIcon: "emote/hello" }],
    BagSpeedUpTable: [{ ID: 1, BagSpeedUpTime: 7199, BagSpeedUpTimeIcon: "ItemIcon/energy" }],
  });
  item = commonItem(emptyScene(), { x: 300, y: 300 });
});

/** All that can be seen of the item, from below. */
async function pictures(): Promise<(string | undefined)[]> {
  await run();
  // Sorted first, so that the list follows the order in which the pictures lie on each other.
  item.node.eachBelow((node) => node.sortChildren());
  return item.node
    .getAllBelow(Sprite)
    .filter(({ node }) => node.activeInTree)
    .map(({ picture }) => picture?.path);
}

const framed = (quality: string, icon: string) => [
  `quality/${quality}/ground`,
  icon,
  `quality/${quality}/frame`,
];

test.each<[string, number | null, tab.RewardType, string[]]>([
  ["an item", null, RewardType_ItemType, framed("violet", "ItemIcon/gold")],
  ["an item in white", ItemQuality_White, RewardType_ItemType, framed("white", "ItemIcon/gold")],
  ["a box", null, RewardType_BoxType, framed("white", "ItemIcon/box_wood")],
  ["a blue box", ItemQuality_Blue, RewardType_BoxType, framed("blue", "ItemIcon/box_wood")],
  // The item of the same number is violet.
  ["an emote", null, RewardType_Emotion, framed("white", "emote/hello")],
])("%s as it shows", async (_, quality, type, expected) => {
  // Has to come before the filling, which is when the set quality is read. The check is against
  // null because white is 0 and would be skipped by a plain truth test.
  if (quality !== null) item.setQualityFrame(quality);
  item.initWithStaticId(5, type);
  expect(await pictures()).toEqual(expected);
});

test("the boss's box looks like nothing else, and leaves nothing behind", async () => {
  item.initWithStaticId(6, RewardType_BoxType);
  expect(await pictures()).toEqual([
    "quality/golden/ground",
    "quality/golden/rays",
    "ItemIcon/xz10",
    "quality/golden/frame",
  ]);
  // The same item is filled again: the golden parts must go, and the usual frame, hidden for the
  // boss's box, must come back.
  item.initWithStaticId(5, RewardType_BoxType);
  expect(await pictures()).toEqual(framed("white", "ItemIcon/box_wood"));
});

// Only CAN_RECEIVE has two marks, and the first look picks between them. With marks turned off,
// even LOCK shows none.
test.each([
  [NONE, true, true, []],
  [CAN_RECEIVE, true, true, ["UI/item_claimable"]],
  [CAN_RECEIVE, true, false, ["UI/tag_claim"]],
  [ALREADY_RECEIVE, true, true, ["UI/item_received"]],
  [LOCK, true, true, ["UI/lock"]],
  [LOCK, false, true, []],
])("in state %s its mark shows (marks: %s, first look: %s)", async (state, marks, look, shown) => {
  item.initWithStaticId(5, RewardType_ItemType, 1, state, false, marks, look);
  // The first three pictures are ground, icon and frame, as in `framed`; what is left is the mark.
  expect((await pictures()).slice(3)).toEqual(shown);
});

test("what is written on it", () => {
  item.initWithStaticId(5, RewardType_ItemType, 1);
  // A count of 1 isn't written, and the name stays hidden until it is asked for.
  expect(textOf(item.node)).toBe("");
  item.setItemNameVisible();
  item.setCount(2);
  expect(textOf(item.node)).toBe("x2\n徽章");
  item.setNameNodeVisible(false);
  item.initCardDataById(5, 2);
  // Filled as a card it shows the bare number, without the x of setCount.
  expect(textOf(item.node)).toBe("2");
  item.initWithStaticId(1, RewardType_BagSpeedUp);
  // 7199 is one short of 2 × 3600, and still shows 1: hours are cut off, not rounded. The 2 is
  // gone because the count is back at 1.
  expect(textOf(item.node)).toBe("小时\n1");
});

test("a tap does what the screen has set last", () => {
  item.initWithStaticId(5);
  // No callback is set yet, so this tap must pass without an error and leave no trace in `taps`.
  tap(item.spr_item_icon.node);
  const taps: number[] = [];
  item.setClickCallback(() => taps.push(item.getItemStaticId()));
  item.initWithStaticId(6, RewardType_BoxType);
  tap(item.spr_item_icon.node);
  // The callback survives the refill and asks for the id when tapped, so it gets 6 and not 5.
  expect(taps).toEqual([6]);
});
