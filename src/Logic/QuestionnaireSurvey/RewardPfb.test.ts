/*
 * Checks a reward cell in an empty scene: how count and icon look for an item and a box, and what
 * taps do to the item tips.
 */
import { beforeAll, expect, test } from "vitest";
import { runningScene } from "@/engine";
import { ItemTips } from "@/Logic/Common/items/ItemTips";
import { tab } from "@/Table/table_gen";
import { prepareClient } from "@/testing/client";
import { emptyScene, run, tap } from "@/testing/stage";
import { rewardPfb } from "./RewardPfb.part";

const { RewardType_ItemType, RewardType_BoxType, RewardType_Emotion } = tab.RewardType;

beforeAll(prepareClient);

test("the count keeps its place when there is only one", async () => {
  const cell = rewardPfb(emptyScene());
  const shown = (type: tab.RewardType, count: number) => {
    cell.setRewardInfo(1, type, count, false);
    const { text, node } = cell.lbl_reward_count;
    return [text, node.active, node.opacity, cell.spr_reward_icon.node.scaleX];
  };
  expect(shown(RewardType_ItemType, 3)).toEqual(["x3", true, 255, 1]);
  // A count of 1 is made transparent, not inactive, so it still takes up its place; the box's icon
  // is scaled to 0.35.
  expect(shown(RewardType_BoxType, 1)).toEqual(["x1", true, 0, 0.35]);
  await run();
  expect(cell.spr_reward_frame.picture?.path).toBe("quality/blue/frame");
});

test("each tap on an item tells about it; one on an emote only closes what is open", async () => {
  const scene = emptyScene();
  const item = rewardPfb(scene, { x: 200, y: 800 });
  item.setRewardInfo(1, RewardType_ItemType, 1, true);
  const emote = rewardPfb(scene, { x: 500, y: 800 });
  emote.setRewardInfo(5, RewardType_Emotion, 1, true);
  const seen = [];
  // The second tap on the item must leave the tips open; the emote then closes them, and the last
  // tap shows that they open again.
  for (const cell of [item, item, emote, item]) {
    tap(cell.node);
    await run();
    seen.push(runningScene()?.getBelow(ItemTips)?.node.active);
  }
  expect(seen).toEqual([true, true, false, true]);
});
