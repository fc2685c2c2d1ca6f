/*
 * Shows the wheel page in three states by opening the activity with a made-up count of draws: none
 * made, some made and none left.
 */
import type { Samples } from "@/dev/samples";
import { openActivity } from "@/Logic/Activity/window/activities.sample";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";

const open = (lotteryCount: number) => () =>
  openActivity(tab.LimitActivityID.LimitActivityID_DiamondLottery, {
    diamondLotteryData: new proto.DiamondLotteryData({ lotteryCount }),
  });

export default {
  "the free draw": open(0),
  "a draw for diamonds": open(3),
  "all draws made": open(5),
} satisfies Samples;
