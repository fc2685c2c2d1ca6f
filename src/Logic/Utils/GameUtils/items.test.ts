/*
 * Checks what rewards and items look like, how many the player has and which tip tells about them,
 * against a small set of table rows. Before each test the scene is emptied, the rows are laid down
 * again and a player logs in; a test that needs another player logs in once more. Numbers are
 * shared between tables: 22 is an item, a box and a score buff, 500 an item and a core, 11010 an
 * item and a card. A look-up in the wrong table therefore gives a different text or picture and
 * fails.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import { addNode, type Node } from "@/engine";
import { ItemTips } from "@/Logic/Common/items/ItemTips";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { prepareClient } from "@/testing/client";
import { logIn } from "@/testing/player";
import { emptyScene, run, textOf } from "@/testing/stage";
import { useRows } from "@/testing/tables";
import {
  type BoxChoice,
  GetPopLayer,
  getBoxIDAndCfg,
  getCardSkinTab,
  getCountById,
  getItemIconURL,
  getQualityIconPath,
  type ItemIcon,
  openPopup,
  showItemTips,
} from ".";

const { ItemQuality, RewardType } = tab;
const { ItemQuality_Blue, ItemQuality_Golden } = ItemQuality;

const DES = "prefab/ItemDesPop";
const BOX_TIPS = "prefab/shopboxTipslayer";

beforeAll(prepareClient);

let scene: Node;
beforeEach(() => {
  scene = emptyScene();
  // Item 500 leaves out its icon, which sends the look-up on to the core table. Grade 2 has no row
  // in RankGradeTable, though 200 cups reach it.
  useRows({
    ItemTable: [
      { ID: 22, Name: "加速", Desc: "快一点", Icon: "UI/close", Quality: ItemQuality_Golden },
      { ID: 500, Name: "核心" },
      { ID: 11010, Name: "物品", Icon: "eve", Quality: ItemQuality_Blue },
    ],
    CardTable: [{ ID: 11010, Name: "伊芙", Describe: "攻击一片", SkinID: [9] }],
    SkinTable: [{ ID: 9, Name: "春日" }],
    CoreTable: [{ ID: 500, CoreCardIcon: "core" }],
    BoxTable: [
      { BoxID: 1, BoxName: "木箱", ItemIcon: "wood" },
      { BoxID: 22, BoxName: "金箱", ItemIcon: "gold" },
    ],
    DoubleScoreTable: [{ ID: 22, Name: "双倍奖杯" }],
    RankBoxTable: [{ BoxGroupID: 5, BoxLevel: [1, 22] }],
    RankGradeTable: [{ Grade: 0 }, { Grade: 1, BoxLevel: 1 }],
    RankScoreRewardTable: [
      { Score: 0, FightNum: 0 },
      { Score: 100, FightNum: 1 },
      { Score: 200, FightNum: 2 },
    ],
  });
  logIn();
});

const { RewardType_ItemType, RewardType_BoxType, RewardType_SelectCardBySelf } = RewardType;

// The card takes its name and text from the card table but its quality, 1, from the item row. A
// box without a given size falls back to a scale of 0.35, while 0.5 passes through unchanged. For
// a choice of cards the id is ignored: quality 1 names the rare one, and no quality at all ends in
// the default, the legendary one.
test.each<[string, Parameters<typeof getItemIconURL>, Partial<ItemIcon>]>([
  [
    "an item",
    [22, RewardType_ItemType],
    { icon: "UI/close", desc: "快一点", scale: 1, quality: 3 },
  ],
  ["a card", [11010, RewardType_ItemType], { name: "伊芙", desc: "攻击一片", quality: 1 }],
  ["a head frame", [22, RewardType.RewardType_AvatarFrame], { scale: 0.8, quality: -1 }],
  ["a box", [22, RewardType_BoxType], { icon: "gold", name: "金箱", scale: 0.35 }],
  ["a box of a given size", [22, RewardType_BoxType, 0.5], { scale: 0.5 }],
  ["a choice of cards", [0, RewardType_SelectCardBySelf, 0, 1], { name: "自选稀有卡" }],
  ["a choice of the best", [0, RewardType_SelectCardBySelf], { name: "自选传说卡" }],
  ["nothing", [77, RewardType_ItemType], { icon: "", name: "", scale: 1 }],
  ["a missing box", [77, RewardType_BoxType], { icon: "", name: "", scale: 1 }],
])("%s looks as its own table says", (_, asked, expected) => {
  // Only the fields listed in a case are compared, so each case names just what is special about
  // its kind.
  expect(getItemIconURL(...asked)).toMatchObject(expected);
});

test("a core lends its item an icon, also for those who read the row later", () => {
  // This call has to come first: it writes the core's picture into the item row itself, and the
  // next line reads that same row without going through the look-up.
  expect(getItemIconURL(500, RewardType_ItemType).icon).toBe("core");
  expect(tab.Data.ItemTableByID.getValue(500)?.Icon).toBe("core");
});

// A box is blue unless the fourth argument asks for white. Item 77 has no row, so its quality
// falls to -1, which has no frame. Emotion 22 has no row either, but a kind that isn't an item
// falls back to white instead of to nothing.
test("items are framed by their quality, boxes in blue or white, and the unknown not at all", () => {
  const frame = (...asked: [number, tab.RewardType, boolean, boolean?]) =>
    getQualityIconPath(...asked);
  expect([
    frame(22, RewardType_ItemType, false),
    frame(22, RewardType_ItemType, true),
    frame(22, RewardType_BoxType, false),
    frame(22, RewardType_BoxType, false, true),
    frame(77, RewardType_ItemType, false),
    // Its number is that of a golden item.
    frame(22, RewardType.RewardType_Emotion, false),
  ]).toEqual([
    "quality/golden/frame",
    "quality/golden/ground",
    "quality/blue/frame",
    "quality/white/frame",
    "",
    "quality/white/frame",
  ]);
});

// The grade's BoxLevel picks a place in the group's list [1, 22]: 0 cups give place 0 and box 1,
// 100 cups give place 1 and box 22.
test.each<[number, Partial<BoxChoice>]>([
  [0, { boxId: 1 }],
  [100, { boxId: 22 }],
  // A grade without a row.
  [200, { boxId: 0, boxCfg: undefined }],
])("with %d cups, a group of boxes gives the grade's own", (score, expected) => {
  // The group is resolved through the grade of the logged-in player, so the cups must be set by a
  // new login before asking.
  logIn({ rankData: { score } });
  expect(getBoxIDAndCfg(5)).toMatchObject(expected);
});

test("what the player has", () => {
  logIn({
    gold: 70,
    diamond: 8,
    items: [
      { staticId: 22, count: 3 },
      { staticId: 11010, skinId: 9 },
    ],
  });
  // Ids 1 and 2 are gold and diamonds, read from the player and not from the item list. Item 500
  // isn't owned and counts 0.
  expect([1, 2, 22, 500].map(getCountById)).toEqual([70, 8, 3, 0]);
  // The skin is found through the owned card: 11010 wears skin 9. A card that isn't owned counts
  // as wearing skin 0, which has no row.
  expect([getCardSkinTab(11010)?.Name, getCardSkinTab(500)]).toEqual(["春日", undefined]);
});

test("what isn't an item tells about itself, not about the item of the same number", async () => {
  const anchor = addNode(scene);
  const { RewardType_DoubleScoreBuff: rewardType } = RewardType;
  await showItemTips(new proto.RewardSimpleInfo({ rewardType, rewardId: 22 }), anchor);
  await run();
  expect(textOf("ItemTips")).toBe("双倍奖杯");
});

test("nothing is told on top of a pop-up that is about to open", async () => {
  const anchor = addNode(scene);
  // Not awaited yet, so the pop-up is still on its way when the tip is asked for. Once it is open,
  // the same request does show a tip.
  const opening = openPopup(DES);
  await showItemTips(new proto.RewardSimpleInfo({ rewardId: 500 }), anchor);
  await opening;
  expect(scene.getBelow(ItemTips)).toBeNull();
  await showItemTips(new proto.RewardSimpleInfo({ rewardId: 500 }), anchor);
  expect(scene.getBelow(ItemTips)).not.toBeNull();
});

test("a tapped farm item becomes one; a box of the same number stays a box", async () => {
  const anchor = addNode(scene);
  const speedUp = new proto.RewardSimpleInfo({ rewardType: RewardType_ItemType, rewardId: 22 });
  const box = new proto.RewardSimpleInfo({ rewardType: RewardType_BoxType, rewardId: 22 });
  await showItemTips(speedUp, anchor);
  // The reward passed in is itself changed, so a caller that keeps the object sees the new type
  // afterwards.
  expect(speedUp.rewardType).toBe(RewardType.RewardType_Farm_JiaSu);
  expect(GetPopLayer(DES)).not.toBeNull();
  await showItemTips(box, anchor);
  expect(box.rewardType).toBe(RewardType_BoxType);
  expect(GetPopLayer(BOX_TIPS)).not.toBeNull();
  await run(0.3);
});
