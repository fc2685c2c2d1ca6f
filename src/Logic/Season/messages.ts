import { lobbyNews } from "@/Logic/Main/lobbyNews";
import {
  GetPopLayer,
  popRewardLayer_Ex,
  popRewardLayer_Vec_Recycle,
} from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";

/** What comes once, and may find the screen gone that asked for it. */
export default function listen(): void {
  // The battle page tells of it, this one or that of the next lobby.
  Net.listen(Ptl.OpenRankRewardRsp, (answer) => {
    if (answer.fightId !== 0) lobbyNews.endedSeason = answer;
  });

  const isRoadOpen = () =>
    GetPopLayer("prefab/PointsReward") !== null ||
    GetPopLayer("prefab/SeasonRewardSelect") !== null;
  const askForSeason = () => Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_RereshSeasonInfo);

  Net.listen(Ptl.GetRankScoreRewardRsp, ({ result, awards }) => {
    if (isRoadOpen() || result !== proto.Msg_GetRankScoreRewardRsp.ErrorCode.Succeed) return;
    popRewardLayer_Vec_Recycle(awards, () => {}, true);
    askForSeason();
  });

  Net.listen(Ptl.BuyRankGiftRsp, ({ Rewards }) => {
    if (isRoadOpen()) return;
    popRewardLayer_Ex(Rewards);
    askForSeason();
  });

  Net.listen(Ptl.WatchAdResumeSeasonScoreRsp, () => {
    if (!GetPopLayer("prefab/FailNotDownScore")) askForSeason();
  });
}
