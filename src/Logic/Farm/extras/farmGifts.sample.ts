/*
 * Shows the popup of level gifts with farms at two stages. The gifts come from the real table,
 * while their statuses are worked out here from two levels.
 */
import type { Samples } from "@/dev/samples";
import { rewardsOf } from "@/Logic/Common/items/rewardsOf.rules";
import { openPopup } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { farmOf } from "@/testing/farm";
import { logIn } from "@/testing/player";
import { farmManager } from "../FarmManager";

const { AIncomplete, ACanReceive, AReceived } = proto.ActivityRewardStatus;

/** `farmLevel`: of the player's farm, whose first gifts were taken. */
function offerGifts(farmLevel: number, taken: number): void {
  const { id } = logIn();
  // The popup reads the level from the player's own farm, so this has to be in place before it
  // opens.
  farmManager.takeFarm(id, farmOf({ farmLevel }));
  const list = tab.Data.FarmReward.map(({ ID, Lv, RewardId, RewardCount, RewardType }) => {
    // With a farm of level 10 and 8 taken, the gift for level 8 is received, the one for 10 can
    // be, and the one for 11 is incomplete.
    const status = Lv <= taken ? AReceived : Lv <= farmLevel ? ACanReceive : AIncomplete;
    const rewards = rewardsOf(RewardId, RewardCount, RewardType);
    return new proto.FarmRewardStatusCell({ id: ID, status, rewards });
  });
  // Stored directly, in place of an answer from the server.
  farmManager.farmlvgiftInfo = new proto.Msg_FarmRewardHomeRsp({ list });
}

export default {
  some() {
    offerGifts(10, 8);
    return openPopup("prefab/FarmLvGiftViewNode", { showAction: false });
  },
  "nearly all taken"() {
    // Leaves just level 18 to be received among the levels reached.
    offerGifts(18, 17);
    return openPopup("prefab/FarmLvGiftViewNode", { showAction: false });
  },
} satisfies Samples;
