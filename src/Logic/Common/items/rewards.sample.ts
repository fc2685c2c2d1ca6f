import type { Samples } from "@/dev/samples";
import { after, type Node } from "@/engine";
import { simpleItem } from "@/kit";
import { flyDemond, flyEmotion, flyGold, flyRoleExp, flySoul } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { lendTitleBadges, openLobby } from "@/testing/lobby";

const { RewardType } = tab;

/** One reward of every kind. */
const rewards: readonly (readonly [type: tab.RewardType, id: number])[] = [
  [RewardType.RewardType_ItemType, 1],
  [RewardType.RewardType_BoxGroupType, 1],
  [RewardType.RewardType_BoxType, 3],
  [RewardType.RewardType_ShopRefreshCard, 11001],
  [RewardType.RewardType_BagSpeedUp, 1],
  [RewardType.RewardType_RoleExp, 4],
  [RewardType.RewardType_RandomLegendCard, 151],
  [RewardType.RewardType_BattleMap, 1],
  [RewardType.RewardType_Emotion, 1],
  [RewardType.RewardType_SelectCardBySelf, 0],
  [RewardType.RewardType_AllianceMedal, 9],
  [RewardType.RewardType_DoubleScoreBuff, 1],
  [RewardType.RewardType_Farm_JiaSu, 22],
  [RewardType.RewardType_Farm_Skin, 25],
  [RewardType.RewardType_FarmProductSkin, 61],
  [RewardType.RewardType_CoreBoxType, 1],
  [RewardType.RewardType_Core, 110101],
  [RewardType.RewardType_Title, 101],
  [RewardType.RewardType_Music, 1],
  [RewardType.RewardType_RandomGoldCore, 152],
  [RewardType.RewardType_AvatarFrame, 301],
  [RewardType.RewardType_SeasonScore, 63],
  [RewardType.RewardType_CardSkinType, 30001],
  [RewardType.RewardType_Biochemical, 50001],
  [RewardType.RewardType_StudyBoss, 203],
];

/** In rows of five. */
function show(scene: Node, rewardType: tab.RewardType, rewardId: number, i: number): void {
  const place = { x: 72 + (i % 5) * 124, y: 1060 - Math.floor(i / 5) * 172 };
  const reward = new proto.RewardSimpleInfo({ rewardType, rewardId, rewardCount: i });
  simpleItem(scene, { ...place, size: 112 }).setView(reward);
}

/** To compare them all at the size at which they mostly show. */
function showSmall(scene: Node, { ID }: tab.ItemTable, i: number): void {
  const place = { x: 48 + (i % 8) * 78, y: 1080 - Math.floor(i / 8) * 78 };
  simpleItem(scene, { ...place, size: 72 }).setViewByID(ID, 1);
}

export default {
  "every item"(scene) {
    for (const [i, item] of tab.Data.ItemTable.entries()) showSmall(scene, item, i);
  },
  "every kind"(scene) {
    lendTitleBadges();
    for (const [i, [type, id]] of rewards.entries()) show(scene, type, id, i);
  },
  async "flying to the counters"() {
    await openLobby();
    flyGold({ x: 320, y: 400 });
    after(0.3, () => flyDemond({ x: 480, y: 520 }));
    after(0.6, () => flyRoleExp({ x: 160, y: 520 }));
    after(1.5, () => flySoul({ x: 100, y: 300 }, 3));
    after(1.5, () => flyEmotion({ x: 450, y: 300 }, 1));
  },
} satisfies Samples;
