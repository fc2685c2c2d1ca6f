/*
 * Shows for viewing how the player is told of gains: single rewards, new heroes, a box won
 * together and higher levels. `reveal` wraps one reward in a message and hands it to the common
 * popup. `levelUp` only opens its popup, and the entries then start the effect they want to show.
 */
import type { Samples } from "@/dev/samples";
import { GetNewCard } from "@/Logic/Common/items/GetNewCard";
import type { PlayerUpLevel } from "@/Logic/Common/items/PlayerUpLevel";
import { openPopup, popRewardLayer_Ex } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { logIn } from "@/testing/player";

const { RewardType } = tab;

/** The hero of a card is presented only once a login. */
function reveal(rewardId: number, rewardCount = 1, rewardType = RewardType.RewardType_ItemType) {
  logIn();
  // With its id held here, `markNew` no longer counts the card as new.
  GetNewCard.hasCardIds.set(rewardId, rewardId);
  popRewardLayer_Ex([new proto.RewardSimpleInfo({ rewardType, rewardId, rewardCount })]);
}

async function levelUp(): Promise<PlayerUpLevel | null> {
  logIn();
  return openPopup("prefab/PlayerUpLevel");
}

/* What the player has just got. */
export default {
  diamonds: () => reveal(2, 60),
  "a card": () => reveal(13040, 5),
  "an emote": () => reveal(2, 1, RewardType.RewardType_Emotion),
  "a battle map": () => reveal(1, 1, RewardType.RewardType_BattleMap),
  "a record": () => reveal(1, 1, RewardType.RewardType_Music),
  "a core": () => reveal(110101, 1, RewardType.RewardType_Core),
  "a head frame": () => reveal(301, 1, RewardType.RewardType_AvatarFrame),
  "new heroes"() {
    logIn();
    // Emptied first, so that ids left from an earlier sample don't mix with these three.
    GetNewCard.showIDSVec = [];
    GetNewCard.showVec([14040, 13040, 11010]);
  },
  async "a box won together"() {
    logIn();
    // Each pair is an item and its count.
    const rewards = [
      [11000, 3],
      [11002, 2],
      [12000, 1],
    ].map(([itemId, itemCount]) => new proto.CooperateBoxReward({ itemId, itemCount }));
    (await openPopup("prefab/getItem"))?.setItemData(rewards);
  },
  "a higher level": async () => (await levelUp())?.playRoleUpLevelEffect(),
  "a better farm": async () => (await levelUp())?.farmLevelUp(12),
} satisfies Samples;
