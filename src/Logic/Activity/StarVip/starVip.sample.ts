/*
 * Opens the star activity in three states: before the membership, as a member between levels, and
 * as a member at the end.
 */
import type { Samples } from "@/dev/samples";
import { openActivity } from "@/Logic/Activity/window/activities.sample";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";

const { NormalReward, SeniorReward } = proto.StarVipAwardStat;

const open = (rmb: number, senior: boolean, ...taken: proto.StarVipAwardStat[]) => {
  // Levels follow from the position: `SeniorReward, NormalReward` means that level 1 is fully
  // taken and level 2 still holds its senior reward.
  const rewardVips = taken.map((state, i) => new proto.StarVipAwardInfo({ lv: i + 1, state }));
  return openActivity(tab.LimitActivityID.LimitActivityID_StarVip, {
    starVipData: new proto.StarVipData({ rmb, senior, rewardVips }),
  });
};

export default {
  "before the membership": () => open(80, false, NormalReward),
  "a member on the way": () => open(80, true, SeniorReward, NormalReward),
  "a member at the last level": () => open(2000, true, SeniorReward, SeniorReward),
} satisfies Samples;
