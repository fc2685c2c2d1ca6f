/*
 * Offers sample states of the festival page, made from the reached day, the number of claimed
 * days, the seconds left and whether doubling is unlocked. The calendar is saved before the popup
 * opens, because the page takes its first selected day from it while loading.
 */
import type { Samples } from "@/dev/samples";
import { getServerUtcTime, openPopup } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { logIn } from "@/testing/player";
import { ManagerSpringFestivalData } from "./ManagerSpringFestivalData";

const DAY = 24 * 3600;
const rewards = [
  [2, 50],
  [1, 2500],
  [5, 5],
  [13010, 1],
] as const;

/** With the first days `claimed`. */
function calendar(curLoginDay: number, claimed: number, left: number, unLockDouble = false) {
  logIn();
  const now = getServerUtcTime();
  const { RewardType_ItemType: rewardType } = tab.RewardType;
  ManagerSpringFestivalData.getInstance().saveInfo(
    new proto.Msg_SearchSpringFestivalInfoRsp({
      startTime: now,
      overTime: now + left,
      curLoginDay,
      unLockDouble,
      rewardInfoList: Array.from({ length: 15 }, (_, i) => {
        // Four rewards repeat over the days, and the fifteenth has its own. Day 6, i = 5, gets 5 %
        // 4 = 1, which is [1, 2500].
        const [rewardId, rewardCount] = i === 14 ? [14010, 1] : rewards[i % rewards.length]!;
        const rewardInfo = new proto.RewardSimpleInfo({ rewardType, rewardId, rewardCount });
        return new proto.SpringFestivalInfoData({ rewardInfo, bReceived: i < claimed });
      }),
    }),
  );
  return openPopup("prefab/SpringFestivalPage", { showAction: false });
}

/**
 * Half a day left brings up the page's format for less than a day, and 12 claimed of 12 reached
 * days leave nothing to claim.
 */
export default {
  "some days wait": () => calendar(6, 3, 9 * DAY),
  "the last day": () => calendar(12, 12, DAY / 2),
  "rewards are doubled": () => calendar(8, 7, 7 * DAY, true),
} satisfies Samples;
