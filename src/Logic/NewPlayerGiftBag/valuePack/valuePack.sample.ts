/*
 * Opens the activity page with a pack made by hand, halfway through the week and with five minutes
 * left. Each sample names only the fields in which it differs.
 */
import type { Samples } from "@/dev/samples";
import { openActivity } from "@/Logic/Activity/window/activities.sample";
import { getServerUtcTime } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";

const { RewardType_ItemType, RewardType_BoxType } = tab.RewardType;

const reward = (rewardId: number, count: number, probability: number, type = RewardType_ItemType) =>
  new proto.SevenDayValuePackRewardInfo({
    reward: new proto.RewardSimpleInfo({ rewardId, rewardCount: count, rewardType: type }),
    probability,
  });

/**
 * The given fields are spread last and so win over the defaults: with a hero due, today's pack can
 * still be bought.
 */
const open = (pack: Partial<proto.SevenDayValuePackInfo>) =>
  openActivity(tab.LimitActivityID.LimitActivityID_SevenDayValuePack, {
    endTimeUTC: getServerUtcTime() + 300_000,
    SevenDayValuePack: new proto.SevenDayValuePackInfo({
      day: 4,
      todayCanBuy: true,
      rechargeID: 4301,
      multiple: 5,
      rewards: [
        reward(2, 80, 100),
        reward(1, 2000, 100),
        reward(2, 1, 60, RewardType_BoxType),
        reward(14, 1, 30),
      ],
      ...pack,
    }),
  });

/**
 * With satisfies the keys keep their exact names, so a test can call a sample by its title.
 */
export default {
  "a pack a day": () => open({}),
  "the pack was bought, and its hero chosen": () =>
    open({ todayCanBuy: false, todayReceivedCard: true, todayReceivedCardID: 14010 }),
  "a hero is due": () => open({ selectCardLeftCount: 1 }),
} satisfies Samples;
