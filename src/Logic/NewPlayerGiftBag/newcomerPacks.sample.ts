/*
 * Puts the newcomer page and its box cells into fixed states with messages filled in by hand. For
 * the page, open logs in, gives newplayerGift the login rewards and the cards, and only then opens
 * the popup. The box samples go on from there, or draw single cells straight into the scene.
 */
import type { Samples } from "@/dev/samples";
import { openPopup } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { logIn } from "@/testing/player";
import { rookieBoxGift } from "./NewPlayerBagGiftRewardInfo2.part";
import { newplayerGift } from "./NewPlayerGiftDataManager";

const goods = (rewardId: number, rewardCount: number) =>
  new proto.RewardSimpleInfo({ rewardId, rewardCount });

const day = (received: boolean, canReceive: boolean, ...rewards: proto.RewardSimpleInfo[]) =>
  new proto.FirstRechargeLoginRewardCell({ received, canReceive, rewards });

/**
 * With isBuy the first day is received, the second can be claimed and the third has to wait.
 * Without it nothing is received or claimable, but the rewards are still listed.
 */
async function open(isBuy = true) {
  logIn();
  const { FirstBuyCard: cardIDs } = tab.Data.GetKeyValue_ConfigTable();
  newplayerGift.setChargeRed(
    new proto.Msg_GetFirstRechargeLoginRewardInfoRsp({
      rechargeID: 5011,
      isBuy,
      rewardsInfo: [
        day(isBuy, isBuy, goods(2, 200), goods(5, 3)),
        day(false, isBuy, goods(1, 10_000)),
        day(false, false, goods(2, 200)),
      ],
    }),
  );
  newplayerGift.onSetFirstCardInfo(new proto.Msg_FirstRechargeBuyCardInfoRsp({ cardIDs }));
  const page = await openPopup("prefab/NewPlayerBagGiftPage", { showAction: false });
  return page!;
}

const samples: Samples = {
  "the first recharge": () => open(),
  "before anything is bought": () => open(false),
  async "the boxes after it"() {
    const page = await open();
    page.toggleNewPlayerStage.checked = true;
    // Called by hand after the change above, so the page turns to the boxes without a tap.
    page.onToggleEvent();
    // Skips the first row. The table needs at least two, or reading the ID below fails.
    const [, second] = tab.Data.RookieBoxStagePackTable;
    const rewardType = tab.RewardType.RewardType_BoxType;
    page.stage.setView(
      new proto.Msg_RookieBoxStagePackInfoRsp({
        stage: second!.ID,
        rechargeID: second!.RechargeID,
        rewards: [11, 12, 13, 14].map(
          (rewardId) => new proto.RewardSimpleInfo({ rewardType, rewardId, rewardCount: 1 }),
        ),
      }),
    );
  },
  "boxes that are sold some times"(scene) {
    logIn();
    const gift = { rechargeID: 5022, maxBuyTimes: 2 };
    // From top to bottom, at y 880, 630 and 380: sold out with 2 of 2 bought, one left, and
    // untouched.
    for (const [i, buyTimes] of [2, 1, 0].entries())
      rookieBoxGift(scene, { x: 320, y: 880 - 250 * i }).setView(
        { ...gift, id: i + 1, buyTimes },
        i,
      );
  },
};

export default samples;
