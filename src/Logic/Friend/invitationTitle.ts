import { isCooperative, isRaid } from "@/Logic/BattleLive/fightKinds.rules";
import { getTip } from "@/Logic/Utils/GameUtils";
import type { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";

/** What a friend, or whoever reads a channel, is invited to. */
export function invitationTitle(type: proto.FightType): string {
  const { FriendMatchTip, InfiniteDefenseTip } = tab.Data.GetKeyValue_ConfigTable();
  if (isRaid(type)) return getTip("RaidPveBossMatchTip");
  return isCooperative(type) ? InfiniteDefenseTip : FriendMatchTip;
}
