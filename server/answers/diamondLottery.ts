/*
 * Runs a wheel that is paid in diamonds and costs more or less by how often the player has drawn
 * today. The day's count picks the row with the price and the extra item, is shown with the
 * activity, and rises only after a paid draw. The same weights choose the place and tell the
 * economy what a free draw is worth, so the two can't drift apart.
 */
import { rewardOf } from "@/Logic/Common/items/rewardsOf.rules";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { answer } from "../answer";
import { drawPlace } from "../draw";
import { brings, worthOf } from "../economy";
import { isOpen, isOpenAt } from "../players/gates";
import { keepToday } from "../players/PlayerData";
import { itemReward } from "../players/rewards";
import { timedActivity } from "../players/timedActivities";

const { Succeed, Failed } = proto.Msg_DiamondLotteryRsp.ErrorCode;
const { CTI_Diamond } = proto.ConstItemID;
const { OpenFunctionName_DiamondLottery } = tab.OpenFunctionName;

const drawsToday = keepToday({ diamondLotteries: 0 });

timedActivity(tab.LimitActivityID.LimitActivityID_DiamondLottery, {
  show: (player) => ({
    diamondLotteryData: new proto.DiamondLotteryData({
      lotteryCount: drawsToday(player).diamondLotteries,
    }),
  }),
});

/** The more a reward is worth, the rarer it is: each brings the same in the long run. */
const weights = (): number[] =>
  tab.Data.DiamondLotteryPositionTable.map((place) => 1 / worthOf(rewardOf(place)));

// The first draw is free.
brings("diamond wheel", "activities", ({ cups }) => {
  const [first] = tab.Data.DiamondLotteryTimesTable;
  // With chances of weight / sum, the expected worth is the number of places / sum. Places worth
  // 100 and 300 have chances of 3/4 and 1/4, and the average is 75 + 75 = 150.
  const average = weights().length / weights().reduce((sum, weight) => sum + weight, 0);
  return isOpenAt(cups, OpenFunctionName_DiamondLottery)
    ? average + (first?.ExtraItemCount ?? 0)
    : 0;
});

answer(Ptl.DiamondLotteryReq, (_message, player) => {
  const today = drawsToday(player);
  // Rows are counted from 1: after two draws the third row applies. When the rows run out there is
  // no draw until the count starts anew.
  const draw = tab.Data.DiamondLotteryTimesTableByID.getValue(today.diamondLotteries + 1);
  // Paying comes last, so a draw that is refused for another reason costs nothing.
  if (
    !draw ||
    !isOpen(player, OpenFunctionName_DiamondLottery) ||
    !player.pay({ [CTI_Diamond]: draw.CostDiamond })
  ) {
    player.send(Ptl.DiamondLotteryRsp, { result: Failed });
    return;
  }
  const postion = drawPlace(weights());
  const won = tab.Data.DiamondLotteryPositionTable[postion]!;
  const { ExtraItemID, ExtraItemCount } = draw;
  player.send(Ptl.DiamondLotteryRsp, {
    result: Succeed,
    lotteryCount: ++today.diamondLotteries,
    postion,
    reward: player.give([rewardOf(won), itemReward(ExtraItemID, ExtraItemCount)]),
  });
});
