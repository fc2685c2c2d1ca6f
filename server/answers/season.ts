/*
 * Answers the rank page, ending the player's season first if that is due, and sends the boxes
 * after it. The reply joins the present cups with news of the last season, if there is any to
 * tell.
 */
import { Ptl, proto } from "@/Protocol/client_protocol";
import { answer } from "../answer";
import { addCups, changeSeason, lastSeasonOf, newsOfLastSeason } from "../players/season";
import { sendBoxes } from "../players/wonBoxes";
import { settings } from "../settings";

answer(Ptl.OpenRankRewardReq, (_message, player, { boards }) => {
  // Read before changeSeason, which may move the player on to a new season: the place is needed
  // from the board of the old one.
  const { fightId } = player.role.rankData;
  changeSeason(player, boards.season(fightId).placeOf(player.role.id));
  const { rankData, isDemonPass } = player.role;
  const { lastSeasonRank } = lastSeasonOf(player);
  const ended = newsOfLastSeason(player);
  player.send(Ptl.OpenRankRewardRsp, {
    isDemonPass,
    lastSeasonRank,
    rankData: ended
      ? new proto.RankData({ ...rankData, oldScore: ended.score, oldMaxScore: ended.maxScore })
      : rankData,
    fightId: ended?.number ?? 0,
    seasonBoxRewards: ended?.rewards.map((reward) => new proto.RewardSimpleInfo(reward)) ?? [],
  });
  // The client doesn't ask for its boxes when the lobby opens.
  sendBoxes(player);
});

answer(Ptl.GmAddCupReq, ({ delta }, player) => {
  const { rankData } = player.role;
  // Others still get an answer, with their cups unchanged.
  if (settings.developer) addCups(rankData, delta);
  player.send(Ptl.GmAddCupRsp, { cup: rankData.score });
});
