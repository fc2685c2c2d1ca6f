/*
 * Connects the client to the battles of many players. The entrance lets a player join a battle if
 * the mode is open to them, and the other requests read the waiting room, today's best rank and
 * the rewards for it. Claimed rewards are kept in the player's record of the day, which the status
 * and the claim share. A player in a running battle can also choose whom to aim at.
 */
import { FightPtl, Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { answer } from "../answer";
import { brings, worthOf } from "../economy";
import { entrance } from "../entrances";
import { Board } from "../matches/lastStanding/Board";
import { isOpen } from "../players/gates";
import { awardsOf, isDue, lastStandingToday } from "../players/lastStanding";

const { Succeed, Failed } = proto.Msg_GetDTSBoxRewardRsp.ErrorCode;

/** Where somebody ends who fights a few times a day. */
const USUAL_RANK = 12;

entrance(proto.FightType.MultiplePvp, (player, _request, { matches }) => {
  if (!isOpen(player, tab.OpenFunctionName.OpenFunctionName_DaTaoSha)) return false;
  matches.joinBattle(player);
  return true;
});

// Adds up the rows that a 12th place reaches: one that ends at rank 20 counts, one that ends at 10
// doesn't.
brings("battles of many", "co-op and raids", () =>
  tab.Data.TaoshaRankRewardTable.filter(({ EndRank }) => EndRank >= USUAL_RANK)
    .flatMap(awardsOf)
    .reduce((sum, reward) => sum + worthOf(reward), 0),
);

answer(Ptl.GetDaTaoShaInfoReq, (_message, player, { matches: { waitingRoom } }) => {
  player.send(Ptl.GetDaTaoShaInfoRsp, {
    highestRank: lastStandingToday(player).rank,
    curPeoplesCnt: waitingRoom.count,
    createTimestamp: waitingRoom.createdAt,
  });
});

answer(Ptl.GetDTSBoxRewardStatusReq, (_message, player) => {
  const { rank: maxRank, claimed } = lastStandingToday(player);
  player.send(Ptl.GetDTSBoxRewardStatusRsp, { maxRank, clearRewards: [...claimed] });
});

answer(Ptl.GetDTSBoxRewardReq, ({ id }, player) => {
  const day = lastStandingToday(player);
  const row = tab.Data.TaoshaRankRewardTableByID.getValue(id);
  // An unknown id and a reward that isn't due get the same answer, and neither changes the day's
  // record.
  if (!row || !isDue(row, day)) {
    player.send(Ptl.GetDTSBoxRewardRsp, { result: Failed, id });
    return;
  }
  // Noted in the day's own list, which the status request sends to the client as what is already
  // cleared.
  day.claimed.push(id);
  const rewards = player.give(awardsOf(row));
  player.send(Ptl.GetDTSBoxRewardRsp, { result: Succeed, id, rewards });
});

answer(FightPtl.FightMultiPvpSetTargetRuleReq, (request, player, { matches }) => {
  const match = matches.of(player)?.match;
  // The rule exists in this kind of battle alone. A player without a match, in another kind or in
  // one that is over gets no answer, and nothing changes.
  if (!(match instanceof Board) || match.isOver) return;
  match.setRule(request.targetRule, request.targetNumber);
});
