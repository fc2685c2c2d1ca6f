/*
 * Sells two funds and pays out their rows as the player's best score reaches them. Both funds
 * share the same code: the type picks the player's saved state and the table of rows. A purchase
 * merely marks the fund as paid, and the rewards leave through the claim answer, which compares
 * the row's saved state with that mark. The timed activity shows the same state to the client.
 */
import { rewardsOf } from "@/Logic/Common/items/rewardsOf.rules";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { answer } from "../answer";
import { sell } from "../players/deliveries";
import { isOpen } from "../players/gates";
import { giveInGroups } from "../players/give";
import type { Player } from "../players/Player";
import { keep } from "../players/PlayerData";
import { timedActivity } from "../players/timedActivities";

const { Succeed, Failed } = proto.Msg_GrowFundGetAwardRsp.ErrorCode;
const { NotGet, GetFree, GetAll } = proto.GFCellAwardState;
const { Common, High } = proto.GFType;
const { RechargeGoodsType_GrowFund, RechargeGoodsType_HighGrowFund } = tab.RechargeGoodsType;
const { OpenFunctionName_GrowFund } = tab.OpenFunctionName;

const untouched = {
  isPaid: false,
  /** By row, what was taken of it. */
  taken: {} as Record<number, proto.GFCellAwardState>,
};

const funds = keep({ growFund: untouched, highGrowFund: untouched });

const fundOf = (player: Player, type: proto.GFType): typeof untouched =>
  type === Common ? funds(player).growFund : funds(player).highGrowFund;

/**
 * Both tables number their own rows, so an ID means something only together with its type.
 */
const rowsOf = (type: proto.GFType) =>
  type === Common ? tab.Data.LimitActivityGrowFundTable : tab.Data.LimitActivityHighGrowFundTable;

function show(player: Player, type: proto.GFType): proto.GrowFundData {
  const { isPaid, taken } = fundOf(player, type);
  // Rows without a saved state are reported as NotGet, so nothing has to be stored until a first
  // claim.
  return new proto.GrowFundData({
    Cell: rowsOf(type).map(({ ID }) => new proto.GFCell({ ID, GetAwardType: taken[ID] ?? NotGet })),
    UnlockFund: isPaid,
    HistoryRankScore: player.role.rankData.historyMaxScore,
  });
}

timedActivity(tab.LimitActivityID.LimitActivityID_GrowFund, {
  show: (player) => ({
    GrowFund: new proto.GrowFundObj({
      CommonData: show(player, Common),
      HighData: show(player, High),
    }),
  }),
});

for (const [goods, type] of [
  [RechargeGoodsType_GrowFund, Common],
  [RechargeGoodsType_HighGrowFund, High],
] as const)
  sell(goods, {
    // One is left until the fund is paid for, then none: each fund sells once per player, and only
    // while the function is open.
    left: (player) =>
      isOpen(player, OpenFunctionName_GrowFund) && !fundOf(player, type).isPaid ? 1 : 0,
    deliver(player, { ID: RechargeId }) {
      // The states in taken stay as they are. A row at GetFree can therefore be claimed again for
      // its paid part.
      fundOf(player, type).isPaid = true;
      player.send(Ptl.ActivityRechargeRsp, { RechargeId });
    },
  });

// All that the row has due.
answer(Ptl.GrowFundGetAwardReq, ({ ID, type }, player) => {
  const fund = fundOf(player, type);
  const row = rowsOf(type).find((one) => one.ID === ID);
  const before = fund.taken[ID] ?? NotGet;
  // It is the best score that counts, so a later loss of score doesn't close a row. An unknown ID
  // counts as not reached.
  const isReached = row !== undefined && row.NeedRankScore <= player.role.rankData.historyMaxScore;
  // The two parts are judged apart. Unpaid, a NotGet row gives its free part; once paid, a GetFree
  // row gives the paid part, a NotGet row both, and a GetAll row nothing.
  const due = isReached
    ? [
        ...(before === NotGet
          ? rewardsOf([row.LFreeAwardID], [row.LFreeAwardCnt], [row.LFreeAwardType])
          : []),
        ...(before !== GetAll && fund.isPaid
          ? rewardsOf(row.PayAwardID, row.PayAwardCnt, row.PayAwardType)
          : []),
      ]
    : [];
  // This must follow the reckoning of due, which needs the state from before. A refused claim
  // leaves the state alone, so unknown IDs are not stored.
  if (due.length > 0) fund.taken[ID] = fund.isPaid ? GetAll : GetFree;
  // A refusal still carries the row's current state, and due is empty then.
  player.send(Ptl.GrowFundGetAwardRsp, {
    result: due.length > 0 ? Succeed : Failed,
    info: new proto.GFCell({ ID, GetAwardType: fund.taken[ID] ?? NotGet }),
    type,
    Awards: giveInGroups(player, due),
  });
});
