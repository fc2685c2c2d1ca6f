/*
 * Offers the calendar's pop-up in three typical states for looking at it without a server. Each
 * sample logs in a player, writes a made-up answer straight into the manager and opens the view.
 */
import type { Samples } from "@/dev/samples";
import { getServerUtcTime, openPopup } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { logIn } from "@/testing/player";
import { seasonSignMag } from "./SeasonSignDataManager";

const { RewardType_ItemType, RewardType_BoxType } = tab.RewardType;

const reward = (rewardId: number, rewardCount: number, rewardType = RewardType_ItemType) =>
  new proto.RewardSimpleInfo({ rewardType, rewardId, rewardCount });

const entry = (rewardInfo: proto.RewardSimpleInfo, bReceived = false) =>
  new proto.SeasonSignInInfoData({ rewardInfo, bReceived });

/** Some day of the calendar, with all days before it claimed but those `missed`. */
function calendar(curDay: number, ...missed: number[]): Promise<unknown> {
  logIn();
  // Four rewards repeated over 14 days, so day 5 looks like day 1.
  const rewards = [reward(1, 900), reward(2, 30), reward(5, 3), reward(1, 1, RewardType_BoxType)];
  // Set before the view opens, as it reads the data when it starts. Day 9 without 3 and 4 gives 6
  // signed days; day 12 without 7 gives 10, just enough for the stage. On day 9 the time left is
  // six days less two hours.
  seasonSignMag.seasonSignData = new proto.Msg_GetSeasonSignInInfoRsp({
    curDay,
    rewardInfoList: Array.from({ length: 14 }, (_, i) =>
      entry(rewards[i % rewards.length]!, i + 1 < curDay && !missed.includes(i + 1)),
    ),
    stageRewardInfo: entry(reward(3, 1, RewardType_BoxType)),
    stageDay: 10,
    overTime: getServerUtcTime() + (15 - curDay) * 86400 - 7200,
  });
  return openPopup("prefab/SeasonSignView", { showAction: false });
}

export default {
  "first day": () => calendar(1),
  "some days missed": () => calendar(9, 3, 4),
  "the stage is reached": () => calendar(12, 7),
} satisfies Samples;
