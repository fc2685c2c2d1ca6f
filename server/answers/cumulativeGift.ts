/*
 * Keeps a running sum of what a player pays in a three-week round and gives rewards for it, step
 * by step in table order. Payments raise `paid`, claims raise `claimed`, and `claimed` doubles as
 * the index of the next row. What was earned but not claimed is worked out by the round's `left`.
 */
import { rewardsOf } from "@/Logic/Common/items/rewardsOf.rules";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { answer } from "../answer";
import { payment } from "../occasions";
import { isOpen } from "../players/gates";
import { giveInGroups } from "../players/give";
import type { Player } from "../players/Player";
import { keepRound } from "../players/rounds";
import { nextThreeWeeks, theseThreeWeeks } from "../time";

/** What was paid in this round, and how many steps were claimed: they come one after the other. */
const untouched = { paid: 0, claimed: 0 };

const contentsOf = ({ RewardId, RewardCount, RewardType }: tab.PayRebateRewardTable) =>
  rewardsOf(RewardId, RewardCount, RewardType);

const roundOf = keepRound("payRebate", untouched, {
  title: "累充礼包",
  now: theseThreeWeeks,
  // With two steps claimed, the first two rows are skipped, and of the others those stay whose
  // amount was reached.
  left: (_player, { paid, claimed }) =>
    tab.Data.PayRebateRewardTable.slice(claimed)
      .filter(({ PayNum }) => PayNum <= paid)
      .flatMap(contentsOf),
});

const isOpenTo = (player: Player): boolean =>
  isOpen(player, tab.OpenFunctionName.OpenFunctionName_CumulativeGift);

function infoOf(player: Player): proto.PayRebateInfo {
  const { paid, claimed } = roundOf(player);
  // Once the last step is claimed the index is past the table, so there is no reward to name.
  const rewardId = tab.Data.PayRebateRewardTable[claimed]?.ID;
  return new proto.PayRebateInfo({ payNum: paid, endTimeStamp: nextThreeWeeks(), rewardId });
}

answer(Ptl.PayRebateReq, (_message, player) =>
  player.send(Ptl.PayRebateRsp, { payRebateInfo: infoOf(player) }),
);

// Also what is paid before the player can see it.
payment.on((player, yuan) => {
  roundOf(player).paid += yuan;
  if (isOpenTo(player)) player.send(Ptl.PushPayRebateInfo, { payRebateInfo: infoOf(player) });
});

answer(Ptl.GetPayRebateRewardReq, ({ rewardId }, player) => {
  const round = roundOf(player);
  const step = tab.Data.PayRebateRewardTable[round.claimed];
  const isDue = isOpenTo(player) && step?.ID === rewardId && step.PayNum <= round.paid;
  // Raised before the reply is built, so that `infoOf` already names the next step. `step` was
  // read earlier and still is the one being paid out.
  if (isDue) round.claimed++;
  player.send(Ptl.GetPayRebateRewardRsp, {
    ret: isDue ? 0 : 1,
    reward: isDue ? giveInGroups(player, contentsOf(step)) : [],
    payRebateInfo: infoOf(player),
  });
});
