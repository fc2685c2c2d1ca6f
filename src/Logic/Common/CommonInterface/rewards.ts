import { palette } from "@/art/style";
import type { Label } from "@/engine";
import { ManagerNewBattleMap } from "@/Logic/BattleMapStore/ManagerNewBattleMap";
import { Role } from "@/Logic/Common/account/Role";
import { ManagerNewEmotionRedDot } from "@/Logic/EmotionStore/ManagerNewEmotionRedDot";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";

/** For each reward that arrives: emotes and battle maps are no items, so nobody else adds them. */
export function checkRewardIsEmotionOrBattleMap(id: number, type: tab.RewardType): void {
  if (type === tab.RewardType.RewardType_Emotion) {
    const { emotions } = Role.Instance.RoleData;
    if (emotions.includes(id)) return;
    emotions.push(id);
    ManagerNewEmotionRedDot.getInstance().setNewEmotion(id);
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_RefreshEmotionStore);
  } else if (type === tab.RewardType.RewardType_BattleMap) {
    ManagerNewBattleMap.getInstance().checkIsNewMap(id);
    ManagerNewBattleMap.getInstance().refreshNewBattleMapInfo();
  }
}

/** Turns a price red that the player can't pay. */
export function CheckCoinEnough(cost: number, isGold: boolean, label?: Label | null): void {
  const { Gold, Diamond } = Role.Instance;
  if (label && (isGold ? Gold : Diamond) < cost) label.node.color = palette.bad;
}
