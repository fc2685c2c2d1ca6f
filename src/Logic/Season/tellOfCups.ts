import type { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";

/** Rewards may have cups among them, and with those comes a new grade. */
export function tellOfCups(rewards: readonly proto.RewardSimpleInfo[]): void {
  const { RewardType_SeasonScore } = tab.RewardType;
  if (rewards.some(({ rewardType }) => rewardType === RewardType_SeasonScore))
    Net.pushLoaclMessage(LOCAL_MESSAGE.MailGetScore2RefreshBattleScore);
}
