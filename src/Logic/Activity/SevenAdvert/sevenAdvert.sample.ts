/*
 * Samples of the advert calendar and its list of places. Both windows read SevenADData, so fill
 * writes a whole made-up answer there before a window opens.
 */
import type { Samples } from "@/dev/samples";
import { getServerUtcTime, openPopup } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { logIn } from "@/testing/player";
import { SevenADData } from "./SevenADData";

/**
 * Pairs of item ID and count, one for each day.
 */
const rewards = [
  [2, 20],
  [1, 1000],
  [5, 2],
  [2, 20],
  [1, 1000],
  [5, 2],
  [2, 100],
] as const;

/** On the fourth day; the second was missed. */
function fill(curProgress: number): void {
  logIn({ rankData: { score: 900, historyMaxScore: 900 } });
  const { RewardType_ItemType: rewardType } = tab.RewardType;
  // The places get 0 to 3 watched adverts in turn, so those with 3 of 3 are done. The third has a
  // maximum of 0 and shows its 2 adverts against the day's goal.
  SevenADData.getInstance().info = new proto.Msg_SevenDayAdvertDataRsp({
    curDay: 3,
    curProgress,
    resetUTC: getServerUtcTime() + 20000,
    actDataList: rewards.map(([rewardId, rewardCount], i) => {
      const rewardInfo = new proto.RewardSimpleInfo({ rewardType, rewardId, rewardCount });
      return new proto.SevenDayAdvertData({ rewardInfo, bReceived: i === 0 || i === 2 });
    }),
    advPos2Times: [1, 2, 6, 7, 8, 10, 11, 14, 15].map(
      (advPos, i) =>
        new proto.SevenDayAdvertPos2Times({
          advPos,
          advTimes: i % 4,
          advMaxTimes: i === 2 ? 0 : 3,
        }),
    ),
  });
}

/**
 * Returns a function, so the data is filled in when the sample is opened and not when the module
 * loads.
 */
const page = (curProgress: number) => () => {
  fill(curProgress);
  return openPopup("prefab/SevenADvertMainPage", { showAction: false });
};

export default {
  "some adverts to go": page(3),
  "today's reward waits": page(5),
  places: () => {
    fill(3);
    return openPopup("prefab/SevenADvertDetail", { showAction: false });
  },
} satisfies Samples;
