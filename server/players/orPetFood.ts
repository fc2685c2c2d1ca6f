/*
 * Swaps a reward for 100 pet food if the player already has that pet or battle map, and otherwise
 * hands it back unchanged.
 */
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { battleMapsOf } from "./battleMaps";
import type { Player } from "./Player";
import { itemReward } from "./rewards";

const { CTI_PetFood } = proto.ConstItemID;
const { RewardType_BattleMap } = tab.RewardType;

/** Nobody needs a pet or a battle map twice. */
export function orPetFood(player: Player, reward: proto.RewardSimpleInfo): proto.RewardSimpleInfo {
  const { rewardType, rewardId } = reward;
  // An owned item that isn't in the pet table doesn't count here.
  const isOwned =
    rewardType === RewardType_BattleMap
      ? battleMapsOf(player).battleMaps.includes(rewardId)
      : tab.Data.PetTableByID.containsKey(rewardId) && player.item(rewardId);
  return isOwned ? itemReward(CTI_PetFood, 100) : reward;
}
