import { rewardsOf } from "@/Logic/Common/items/rewardsOf.rules";
import { FightPtl, Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { answer } from "../answer";
import { brings, worthOf } from "../economy";
import { entrance } from "../entrances";
import { Board } from "../matches/lastStanding/Board";
import { isOpen } from "../players/gates";
import { lastStandingToday } from "../players/lastStanding";

const { Succeed, Failed } = proto.Msg_GetDTSBoxRewardRsp.ErrorCode;

/** Where somebody ends who fights a few times a day. */
const USUAL_RANK = 12;

entrance(proto.FightType.MultiplePvp, (player, _request, { matches }) => {
  if (!isOpen(player, tab.OpenFunctionName.OpenFunctionName_DaTaoSha)) return false;
  matches.joinBattle(player);
  return true;
});

const awardsOf = (row: tab.TaoshaRankRewardTable): proto.RewardSimpleInfo[] =>
  rewardsOf(row.RewardIDArr, row.RewardCountArr, row.RewardTypeArr);

brings("battles of many", "co-op and raids", () =>
  tab.Data.TaoshaRankRewardTable.filter(({ EndRank }) => EndRank >= USUAL_RANK)
    .flatMap(awardsOf)
    .reduce((sum, reward) => sum + worthOf(reward), 0),
);

answer(Ptl.GetDaTaoShaInfoReq, (_message, player, { matches: { waitingRoom } }) => {
  player.send(Ptl.GetDaTaoShaInfoRsp, {
    highestRank: lastStandingToday(player).lastStanding.rank,
    curPeoplesCnt: waitingRoom.count,
    createTimestamp: waitingRoom.createdAt,
  });
});

answer(Ptl.GetDTSBoxRewardStatusReq, (_message, player) => {
  const { rank: maxRank, claimed } = lastStandingToday(player).lastStanding;
  player.send(Ptl.GetDTSBoxRewardStatusRsp, { maxRank, clearRewards: [...claimed] });
});

answer(Ptl.GetDTSBoxRewardReq, ({ id }, player) => {
  const { rank, claimed } = lastStandingToday(player).lastStanding;
  const row = tab.Data.TaoshaRankRewardTableByID.getValue(id);
  if (!row || rank === 0 || rank > row.EndRank || claimed.includes(id)) {
    player.send(Ptl.GetDTSBoxRewardRsp, { result: Failed, id });
    return;
  }
  claimed.push(id);
  const rewards = player.give(awardsOf(row));
  player.send(Ptl.GetDTSBoxRewardRsp, { result: Succeed, id, rewards });
});

answer(FightPtl.FightMultiPvpSetTargetRuleReq, (request, player, { matches }) => {
  const match = matches.of(player)?.match;
  if (!(match instanceof Board) || match.isOver) return;
  match.setRule(request.targetRule, request.targetNumber);
});
