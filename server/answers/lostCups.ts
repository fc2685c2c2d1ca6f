import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { answer } from "../answer";

const { Succeed, Failed, UseUpWatchAd } = proto.Msg_WatchAdResumeSeasonScoreRsp.ErrorCode;
const { AdvertPosType_ResumeSeasonScore } = tab.AdvertPosType;

// For an advert, the cups that the last fight cost come back.
answer(Ptl.WatchAdResumeSeasonScoreReq, (_message, player) => {
  const { today, role } = player;
  const { rankData } = role;
  const place = tab.Data.AdvertPosTableByAdvertPos.getValue(AdvertPosType_ResumeSeasonScore);
  const isUsedUp = today.cupsRestored >= (place?.EveryDayAdvertCount ?? 0);
  const result = isUsedUp ? UseUpWatchAd : rankData.score < rankData.oldScore ? Succeed : Failed;
  if (result === Succeed) {
    rankData.score = rankData.oldScore;
    today.cupsRestored++;
  }
  player.send(Ptl.WatchAdResumeSeasonScoreRsp, { result });
});
