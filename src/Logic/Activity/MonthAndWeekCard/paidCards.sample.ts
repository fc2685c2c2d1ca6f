/*
 * Shows how the paid cards join a window that is already open. It opens the grow fund first, then
 * hands the cards to the controller and selects their tab. One card is running and the other has
 * no time left.
 */
import type { Samples } from "@/dev/samples";
import { ActivityController } from "@/Logic/Activity/ActivityController";
import activities from "@/Logic/Activity/window/activities.sample";
import { getServerUtcTime, openedPopup } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";

const ID = tab.LimitActivityID.LimitActivityID_MonthAndWeekCard;

const diamonds = (rewardCount: number) => new proto.RewardSimpleInfo({ rewardId: 2, rewardCount });
const gold = new proto.RewardSimpleInfo({ rewardId: 1, rewardCount: 500 });

const card = (rechargeID: number, atOnce: number, daily: number, days: number) =>
  new proto.MonthAndWeekCardData({
    rechargeID,
    reward: diamonds(atOnce),
    everyDayMailReward: [diamonds(daily), gold],
    overTimes: days && getServerUtcTime() + days * 86_400,
  });

export default {
  async "cards that come while the window is open"() {
    await activities["the grow fund"]();
    const cardData = new proto.MonthAndWeekCardDataGroup({
      monthCardData: card(5302, 300, 40, 12),
      advertCardData: card(5303, 180, 20, 0),
    });
    const layer = openedPopup("prefab/ActivityLayer");
    layer?.scheduleOnce(() => {
      // The activity has to be known before its tab can be selected.
      ActivityController.getInstance().changeActivity(new proto.ActivityInfo({ ID, cardData }));
      layer.select(ID);
    }, 0.2);
  },
} satisfies Samples;
