import { Ptl } from "@/Protocol/client_protocol";
import { answer } from "../answer";
import { addCups, changeSeason, lastSeasonOf } from "../players/season";
import { sendBoxes } from "../players/wonBoxes";
import { settings } from "../settings";

answer(Ptl.OpenRankRewardReq, (_message, player, { boards }) => {
  const { fightId } = player.role.rankData;
  const ended = changeSeason(player, boards.season(fightId).placeOf(player.role.id));
  const { rankData, isDemonPass } = player.role;
  const { lastSeasonRank } = lastSeasonOf(player);
  player.send(Ptl.OpenRankRewardRsp, { rankData, isDemonPass, lastSeasonRank, ...ended });
  // It was the last score of the season before, which nobody can win back.
  if (ended) rankData.oldScore = rankData.score;
  // The client doesn't ask for its boxes when the lobby opens.
  sendBoxes(player);
});

answer(Ptl.GmAddCupReq, ({ delta }, player) => {
  const { rankData } = player.role;
  if (settings.developer) addCups(rankData, delta);
  player.send(Ptl.GmAddCupRsp, { cup: rankData.score });
});
