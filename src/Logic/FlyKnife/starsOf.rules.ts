import { rewardsOf } from "@/Logic/Common/items/rewardsOf.rules";
import type { proto } from "@/Protocol/client_protocol";
import type { tab } from "@/Table/table_gen";

/** What each of a level's three stars brings. */
export const starsOf = (level: tab.FlyKnifeTable): proto.RewardSimpleInfo[][] => [
  rewardsOf(level.Star1RewardIDs, level.Star1RewardCounts, level.Star1RewardTypes),
  rewardsOf(level.Star2RewardIDs, level.Star2RewardCounts, level.Star2RewardTypes),
  rewardsOf(level.Star3RewardIDs, level.Star3RewardCounts, level.Star3RewardTypes),
];
