/*
 * Gives a player's rank score back after a loss, in exchange for an advert, by raising it to the
 * score remembered from before.
 */
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { answer } from "../answer";
import { isAdvertLeft, useAdvert } from "../players/adverts";

const { Succeed, Failed, UseUpWatchAd } = proto.Msg_WatchAdResumeSeasonScoreRsp.ErrorCode;
const { AdvertPosType_ResumeSeasonScore } = tab.AdvertPosType;

// For an advert, the cups that the last fight cost come back.
answer(Ptl.WatchAdResumeSeasonScoreReq, (_message, player) => {
  const { rankData } = player.role;
  let result = Succeed;
  if (!isAdvertLeft(player, AdvertPosType_ResumeSeasonScore)) result = UseUpWatchAd;
  else if (rankData.score >= rankData.oldScore) result = Failed;
  else {
    useAdvert(player, AdvertPosType_ResumeSeasonScore);
    rankData.score = rankData.oldScore;
  }
  player.send(Ptl.WatchAdResumeSeasonScoreRsp, { result });
});
