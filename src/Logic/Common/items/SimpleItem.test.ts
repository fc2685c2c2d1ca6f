/*
 * Checks the item widget by what is visible of it: the paths of the pictures from below to the
 * top, the count, the icon's scale and what a tap opens. The tables are filled with a few rows of
 * its own before each test, so the expected names, icons and qualities can be read off below. One
 * widget serves many kinds of reward, and several tests reuse it on purpose to see that the kind
 * before leaves nothing behind.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import { type Label, type Node, Sprite } from "@/engine";
import { button, simpleItem } from "@/kit";
import { GetPopLayer } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { prepareClient } from "@/testing/client";
import { emptyScene, run, tap } from "@/testing/stage";
import { useRows } from "@/testing/tables";
import type { SimpleItem } from "./SimpleItem";

const {
  RewardType_ItemType,
  RewardType_BoxType,
  RewardType_Emotion,
  RewardType_SelectCardBySelf,
  RewardType_Farm_JiaSu,
  RewardType_Core,
  RewardType_Title,
  RewardType_Music,
  RewardType_AvatarFrame,
  RewardType_CardSkinType,
} = tab.RewardType;
const { ItemQuality_Violet, ItemQuality_Golden } = tab.ItemQuality;

const CORE = ["CollectCore/core_lingxing_3", "core/11010/2", "CollectCore/core_level_3_2"];

beforeAll(prepareClient);

let scene: Node;
let item: SimpleItem;
beforeEach(() => {
  // Most tables have a row with ID 5, so the reward's type alone decides which one a view draws
  // from. 11010 is both a card and an item: the name comes from `CardTable`, icon and quality from
  // `ItemTable`.
  useRows({
    ItemTable: [
      { ID: 5, Name: "徽章", Icon: "ItemIcon/gold", Quality: ItemQuality_Violet },
      { ID: 22, Name: "加速", Icon: "ItemIcon/gold" },
      { ID: 11010, Icon: "ItemIcon/energy", Quality: ItemQuality_Golden },
    ],
    CardTable: [{ ID: 11010, Name: "伊芙" }],
    CoreTable: [{ ID: 5, CardID: 11010, Name: "核心", CoreIdx: 2, CoreCardIcon: "core/11010/2" }],
    BoxTable: [{ BoxID: 5, BoxName: "宝箱", ItemIcon: "ItemIcon/box_wood" }],
    MusicTable: [{ MusicID: 5, Name: "出征", Icon: "record/1", Quality: ItemQuality_Violet }],
    TitleTable: [{ ID: 5, Title: "初露锋芒", Quality: ItemQuality_Golden }],
    EmojiTable: [{ ID: 5, Name: "你好", StaticIcon: "emote/hello", SpineID: 22005 }],
    EnemyTable: [{ ID: 5, Name: "史莱姆", Portrait: "ItemIcon/stamina" }],
  });
  scene = emptyScene();
  item = simpleItem(scene, { x: 300, y: 300 });
});

const reward = (rewardType: tab.RewardType, rewardCount = 1, rewardId = 5) =>
  new proto.RewardSimpleInfo({ rewardType, rewardId, rewardCount });

/** All that can be seen of the item, from below. */
const pictures = () =>
  item.node
    .getAllBelow(Sprite)
    .filter(({ node }) => node.activeInTree)
    .map(({ picture }) => picture?.path);

/**
 * Ground below, icon between, frame on top. A title passes no icon, as it shows a text there.
 */
const framed = (quality: string, ...icon: string[]) => [
  `quality/${quality}/ground`,
  ...icon,
  `quality/${quality}/frame`,
];

const GOLD = "ItemIcon/gold";
const WOOD = "ItemIcon/box_wood";
const CHOICE = "ItemIcon/kxfl_xiangzi";

// The arguments after the reward matter for boxes. A box is golden by default and white when the
// second one is true; a quality as the third overrides both, but 0 counts as none given. Emotes
// and head frames have no frame, and their ground is white, even though item 5 is violet.
test.each<[string, Parameters<SimpleItem["setView"]>, string[]]>([
  ["an item", [reward(RewardType_ItemType)], framed("violet", GOLD)],
  ["a box", [reward(RewardType_BoxType)], framed("golden", WOOD)],
  ["a plain box", [reward(RewardType_BoxType), true], framed("white", WOOD)],
  ["a box of quality 0", [reward(RewardType_BoxType), false, 0], framed("golden", WOOD)],
  ["a violet box", [reward(RewardType_BoxType), true, 2], framed("violet", WOOD)],
  [
    "a choice of cards",
    [reward(RewardType_SelectCardBySelf)],
    [...framed("white", CHOICE), "ItemIcon/tip_zixuan_0"],
  ],
  ["a skin", [reward(RewardType_CardSkinType)], [...framed("violet", GOLD), "UI/tag_skin"]],
  ["music", [reward(RewardType_Music)], framed("violet", "record/1")],
  ["a title", [reward(RewardType_Title)], framed("golden")],
  ["a core", [reward(RewardType_Core)], CORE],
  ["an emote", [reward(RewardType_Emotion)], ["quality/white/ground", "emote/hello"]],
  ["a head frame", [reward(RewardType_AvatarFrame)], ["quality/white/ground", GOLD]],
])("%s as it shows", async (_, view, expected) => {
  item.setView(...view);
  await run();
  expect(pictures()).toEqual(expected);
});

test("a list's widget keeps nothing of what it showed before but the marks", async () => {
  // `goldFrame` shows in the first result only: a golden frame on a white ground. The kinds with a
  // quality of their own keep the matching frame.
  item = simpleItem(scene, { goldFrame: true });
  const seen = [];
  // Set once before the loop. It belongs to the widget, not to the reward, so each `setView` has
  // to leave it on, above the rest.
  item.setLockVisible(true);
  for (const type of [
    RewardType_SelectCardBySelf,
    RewardType_Core,
    RewardType_Title,
    RewardType_CardSkinType,
    RewardType_ItemType,
  ]) {
    item.setView(reward(type));
    await run();
    seen.push(pictures());
  }
  const lock = "UI/lock";
  // Each kind brings something that the next must drop: the tag of the choice, the core's own
  // pictures, the title without an icon, the tag of the skin.
  expect(seen).toEqual([
    ["quality/white/ground", CHOICE, "quality/golden/frame", "ItemIcon/tip_zixuan_0", lock],
    [...CORE, lock],
    [...framed("golden"), lock],
    [...framed("violet", GOLD), "UI/tag_skin", lock],
    [...framed("violet", GOLD), lock],
  ]);
});

test("the count shows from 2 on, and the icon's size depends on the kind unless it is set", () => {
  // Needs no wait: count and scale are right as soon as `setView` returns.
  const show = (count: number) => {
    item.setView(reward(RewardType_BoxType, count));
    return [item.ItemsCn.node.active && item.ItemsCn.text, item.ItemsIcon.node.scaleX];
  };
  // 0 and 1 both hide the count. 0.35 is the scale for boxes.
  expect([show(0), show(1), show(2)]).toEqual([
    [false, 0.35],
    [false, 0.35],
    ["x2", 0.35],
  ]);
  // From now on this replaces the 0.35 of the kind, in later calls of `setView` too.
  item.IconScale = 0.8;
  expect(show(500)).toEqual(["x500", 0.8]);
});

test("opponents: a card with its level, an enemy", async () => {
  // A label that is switched off may still hold an old text, so it counts as empty.
  const text = ({ node, text }: Label) => (node.active ? text : "");
  item.setViewByID(5, 9);
  // Without a level the card leaves the x9 of the view before in place.
  item.setEnemyView(11010);
  expect([item.getItemName(), text(item.ItemsCn)]).toEqual(["伊芙", "x9"]);
  item.setEnemyView(11010, 3);
  expect(text(item.ItemsCn)).toBe("等级3");
  await run();
  expect(pictures()).toEqual(framed("golden", "ItemIcon/energy"));
  item.setEnemyView(5);
  // An ID that isn't found changes nothing: the name is still that of enemy 5, and level 8 doesn't
  // appear.
  item.setEnemyView(404, 8);
  expect([item.getItemName(), text(item.ItemsCn)]).toEqual(["史莱姆", ""]);
  // A box leaves its small scale behind.
  item.setView(reward(RewardType_BoxType));
  item.setEnemyView(5);
  await run();
  // Back from the 0.35 of the box.
  expect(item.ItemsIcon.node.scaleX).toBe(1);
});

test("on a button it leaves the tap to the button when asked", async () => {
  let pressed = 0;
  const { node } = button(scene, "", { x: 300, y: 600, height: 200, click: () => pressed++ });
  simpleItem(node, { touchable: false }).setView(reward(RewardType_ItemType));
  tap(node);
  await run(0.3);
  // The tap reached the button once and didn't open the description, which a touchable item would
  // have shown.
  expect([pressed, GetPopLayer("prefab/ItemDesPop")]).toEqual([1, null]);
});

test("a tap tells more about the reward, or does what the screen wants", async () => {
  // Destroys the pop-up it found, so that the next tap meets a free screen and can't be credited
  // with an old one.
  const opened = async (target: Node, path: string) => {
    tap(target);
    await run(0.3);
    const popup = GetPopLayer(path);
    popup?.destroy();
    await run();
    return popup !== null;
  };
  const icon = item.ItemsIcon.node;
  // Set before all the views, yet the core and the item still open their own pop-ups; only the
  // emote leads to `EmotionPop`.
  item.isEmotionPop = true;
  item.setView(reward(RewardType_Core));
  await run();
  expect(await opened(item.CoreItem, "prefab/CoreInfoViewNode")).toBe(true);
  const speedUp = reward(RewardType_ItemType, 1, 22);
  item.setView(speedUp);
  await run();
  expect(await opened(icon, "prefab/ItemDesPop")).toBe(true);
  // The caller's own object has been changed: item 22 went in as `RewardType_ItemType`. Whoever
  // reuses a reward after showing it sees the new type.
  expect(speedUp.rewardType).toBe(RewardType_Farm_JiaSu);
  item.setView(reward(RewardType_Emotion));
  await run();
  expect(await opened(icon, "prefab/EmotionPop")).toBe(true);
  const taps: number[] = [];
  // Takes the place of the pop-up rather than adding to it, and is given the reward's ID.
  item.setClickCallback((id) => taps.push(id));
  expect(await opened(icon, "prefab/EmotionPop")).toBe(false);
  expect(taps).toEqual([5]);
});
