/*
 * Offers sample states of the sign-in page. Each logs in, saves a made-up calendar in the manager
 * and only then opens the page, because the page draws what the manager holds.
 */
import type { Samples } from "@/dev/samples";
import { getServerUtcTime, openPopup } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { logIn } from "@/testing/player";
import { ManagerSevenSignInData } from "./ManagerSevenSignInData";

const rewards = [
  [2, 50],
  [13010, 1],
  [1, 2500],
  [5, 5],
  [13020, 1],
  [2, 50],
  [14010, 1],
] as const;

/** With the first days `claimed`. */
async function calendar(reachedDay: number, claimed: number): Promise<void> {
  logIn();
  // Days are claimed from the front: with claimed = 2, days 1 and 2 are received and days 3 to 7
  // are not.
  const days = rewards.map(
    ([rewardId, rewardCount], i) =>
      new proto.SevenDaySignInData({
        rewardInfo: new proto.RewardSimpleInfo({
          rewardType: tab.RewardType.RewardType_ItemType,
          rewardId,
          rewardCount,
        }),
        bReceived: i < claimed,
      }),
  );
  const now = getServerUtcTime();
  const calendar = ManagerSevenSignInData.getInstance();
  // For day 5 the end is 10 × 86400 − 7200 = 856800 seconds away, which is 9 days and 22 hours.
  calendar.saveSevenSignInInfo(days, now, now + (15 - reachedDay) * 86400 - 7200, reachedDay);
  (await openPopup("prefab/SevenSignInMainPage", { showAction: false }))?.initData();
}

export default {
  "first day": () => calendar(1, 0),
  "some days wait": () => calendar(5, 2),
  "the last day": () => calendar(7, 6),
} satisfies Samples;
