/*
 * Keeps a fund for each player and season, in which fights with enough waves fill rows and full
 * rows bring rewards. Held waves raise the counts and are pushed to the client; a claim collects
 * with take what is due and marks it as taken. Buying the fund only sets isPaid, after which take
 * also finds the paid rewards, including those of rows whose free reward is gone. When the season
 * changes, the same take settles what was left in the old fund.
 */
import { inPageOrder } from "@/Logic/Activity/CoopFund/inPageOrder.rules";
import { rewardsOf } from "@/Logic/Common/items/rewardsOf.rules";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { answer } from "../answer";
import { brings } from "../economy";
import { heldOut } from "../occasions";
import { sell } from "../players/deliveries";
import { isOpen } from "../players/gates";
import { usualWorth } from "../players/goals";
import type { Player } from "../players/Player";
import { eachOnce } from "../players/rewards";
import { keepRound } from "../players/rounds";
import { currentSeason, seasonsEnd } from "../players/season";
import { timedActivity } from "../players/timedActivities";

const { Successed, Failed } = proto.Msg_GetCoopFundRewardRsp.ErrorCode;
const { NotEnough, CanGet, NotGetPay, AllGet } = proto.CoopFundCell.RewardStatus;

interface Fund {
  isPaid: boolean;
  /** By row, how often its waves were held. */
  counts: Record<number, number>;
  /** Rows of which the free reward was taken, and those of which all was. */
  free: number[];
  /**
   * A row that is taken after the purchase stands in both lists.
   */
  paid: number[];
}

type Row = tab.LimitActivityCooperationFundTable;

/**
 * The leftovers go through take as well, so an ended fund yields its paid rewards only if it was
 * bought.
 */
const fundOf = keepRound<Fund>(
  "coopFund",
  { isPaid: false, counts: {}, free: [], paid: [] },
  { title: "合作基金", now: currentSeason, left: (_player, fund) => take(fund) },
);

const isForPlayer = (player: Player): boolean =>
  isOpen(player, tab.OpenFunctionName.OpenFunctionName_CooperationFund);

/**
 * NeedRankNum holds the waves to reach and then how many fights must reach them. With [20, 3], a
 * count of 2 is NotEnough and 3 is CanGet.
 */
function statusOf({ ID, NeedRankNum }: Row, { counts, free, paid }: Fund) {
  // Asked before free, because a row in both lists is finished and must not show as waiting for
  // the purchase.
  if (paid.includes(ID)) return AllGet;
  if (free.includes(ID)) return NotGetPay;
  return (counts[ID] ?? 0) < (NeedRankNum[1] ?? 0) ? NotEnough : CanGet;
}

const cellOf = (row: Row, fund: Fund): proto.CoopFundCell =>
  new proto.CoopFundCell({
    ID: row.ID,
    Cnt: fund.counts[row.ID] ?? 0,
    Status: statusOf(row, fund),
  });

const cellsOf = (fund: Fund): proto.CoopFundCell[] =>
  inPageOrder(tab.Data.LimitActivityCooperationFundTable.map((row) => cellOf(row, fund)));

const freeRewardOf = ({ LFreeAwardID, LFreeAwardCnt, LFreeAwardType }: Row) =>
  rewardsOf([LFreeAwardID], [LFreeAwardCnt], [LFreeAwardType]);

// Only the free rewards are counted here, as the paid ones depend on a purchase.
brings("co-op fund", "activities", () =>
  usualWorth(tab.Data.LimitActivityCooperationFundTable.flatMap(freeRewardOf), 30),
);

/** All that is due, of every row. */
function take(fund: Fund): proto.RewardSimpleInfo[] {
  const rewards = tab.Data.LimitActivityCooperationFundTable.flatMap((row) => {
    // Read once, before the lists change: after the push to free the same row would give another
    // status.
    const status = statusOf(row, fund);
    const isFreeDue = status === CanGet;
    // In a bought fund a full row brings both rewards at once, and a row whose free reward was
    // taken earlier brings the paid one alone.
    const isPaidDue = fund.isPaid && (isFreeDue || status === NotGetPay);
    // Rows are marked while the rewards are gathered, so a second call returns nothing for them.
    // Whoever calls take has to hand out what it returns.
    if (isFreeDue) fund.free.push(row.ID);
    if (isPaidDue) fund.paid.push(row.ID);
    return [
      ...(isFreeDue ? freeRewardOf(row) : []),
      ...(isPaidDue ? rewardsOf(row.PayAwardID, row.PayAwardCnt, row.PayAwardType) : []),
    ];
  });
  return eachOnce(rewards);
}

timedActivity(tab.LimitActivityID.LimitActivityID_CoopFund, {
  isFor: isForPlayer,
  end: seasonsEnd,
  show(player) {
    const fund = fundOf(player);
    return {
      CoopFund: new proto.CoopFundData({ UnlockFund: fund.isPaid, Cells: cellsOf(fund) }),
    };
  },
});

heldOut.on((player, waves) => {
  if (!isForPlayer(player)) return;
  const fund = fundOf(player);
  // One fight counts for each row whose floor it reaches: 30 waves count for floors of 20 and 30,
  // but not for 40. A row without a floor takes every fight.
  const held = tab.Data.LimitActivityCooperationFundTable.filter(
    ({ NeedRankNum: [floor = 0] }) => floor <= waves,
  );
  if (held.length === 0) return;
  for (const { ID } of held) fund.counts[ID] = (fund.counts[ID] ?? 0) + 1;
  // Only the rows that changed are sent, in the table's order and not in that of the page.
  player.send(Ptl.PushCoopFundChange, { Cells: held.map((row) => cellOf(row, fund)) });
});

sell(tab.RechargeGoodsType.RechargeGoodsType_CooperationFund, {
  // One is left until the fund is bought, then none; the next season's fund starts unpaid and can
  // be bought again.
  left: (player) => (isForPlayer(player) && !fundOf(player).isPaid ? 1 : 0),
  deliver(player) {
    // No reward is handed out here. The next claim finds the paid ones of the rows that are
    // already full.
    fundOf(player).isPaid = true;
    player.send(Ptl.BuyCoopFundRsp, { UnlockFund: true });
  },
  refuse: (player) => player.send(Ptl.BuyCoopFundRsp, { result: Failed }),
});

answer(Ptl.GetCoopFundRewardReq, (_message, player) => {
  const fund = fundOf(player);
  // Has to come before cellsOf, so that the cells in the answer show these rows as taken. With
  // nothing due the client still gets the current cells, along with Failed.
  const due = take(fund);
  player.send(Ptl.GetCoopFundRewardRsp, {
    result: due.length > 0 ? Successed : Failed,
    awards: player.give(due),
    Cells: cellsOf(fund),
  });
});
