/*
 * Prints what rewards of tasks, gifts and score boxes are worth, along with a few tips, as one
 * line of JSON; it expects nothing of the values.
 */
import { test } from "vitest";
import { rewardsOf } from "@/Logic/Common/rewardsOf";
import { boxOfGroup } from "@/Logic/PullCard/boxOfGroup";
import { tab } from "@/Table/table_gen";
import { worthOf } from "../economy";
import { boxReward } from "../players/rewards";
import "../TestPlayer";
import { TestPlayer } from "../TestPlayer";
test("worth", () => {
  new TestPlayer();
  const out: unknown[] = [];
  for (const t of tab.Data.TaskTable.slice(0, 6)) out.push([t.Describe, rewardsOf([t.TaskRewardId],[t.TaskRewardCount],[t.TaskRewardType]).map(worthOf)]);
  for (const g of tab.Data.TaskGiftTable) out.push(["gift", rewardsOf([g.GiftTaskRewardId],[g.GiftTaskRewardCount],[g.GiftRewardType]).map(worthOf)]);
  // For each score, the boxes of the groups 0 to 8 as pairs of box id and rounded worth, to be
  // compared side by side.
  for (const b of tab.Data.TaskBoxGroupTable) out.push(["box", b.Score, [0,1,2,3,4,5,6,7,8].map((g) => [boxOfGroup(b.BoxGroupId, g), Math.round(worthOf(boxReward(boxOfGroup(b.BoxGroupId, g))))])]);
  out.push(tab.Data.TipsTable.filter(({Key}) => ["LeftTimesNotEnough","InCD","PleaseGetTopBoxes","TodayRefreshTaskUseUp","OnlyGoldNotEnough","DiamondNotEnough"].includes(Key)).map((x) => [x.Key, x.Value]));
  console.log(JSON.stringify(out, null, 0));
});
