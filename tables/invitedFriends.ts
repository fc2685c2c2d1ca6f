import { RewardType } from "@/Table/enums";
import type { Rows } from ".";
import { ADVERT_TICKET, DIAMOND, GOLD, SUMMON_STONE } from "./activities/worth";

/**
 * Together, all but the last ask for as many friends as count in a season. The last is out of
 * reach: with it the window stays, and so does the way to the diamonds for each friend.
 */
const stages = [
  { friends: 1, rewards: [[DIAMOND, 50]] },
  {
    friends: 2,
    rewards: [
      [DIAMOND, 100],
      [GOLD, 3000],
    ],
  },
  {
    friends: 3,
    rewards: [
      [DIAMOND, 150],
      [ADVERT_TICKET, 10],
    ],
  },
  {
    friends: 4,
    rewards: [
      [DIAMOND, 200],
      [SUMMON_STONE, 2],
    ],
  },
  { friends: 5, rewards: [[DIAMOND, 250]] },
] as const;

export default {
  SharedAwardTable: stages.map(({ friends, rewards }, i) => ({
    ID: i + 1,
    SharedFriendsCn: friends,
    AwardID: rewards.map(([item]) => item),
    AwardCount: rewards.map(([, count]) => count),
    AwardType: rewards.map(() => RewardType.RewardType_ItemType),
  })),
} satisfies Rows;
