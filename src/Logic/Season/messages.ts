/*
 * Keeps the player's season data in step with the server, whichever pop-ups are open. A successful
 * claim is noted locally at once, and then the whole season is asked for again; takeSeason
 * replaces the local data with that answer. Purchases and restored cups have their own listeners,
 * which update what is shown without asking for the season.
 */
import { Role } from "@/Logic/Common/account/Role";
import { checkRewardIsEmotionOrBattleMap } from "@/Logic/Common/CommonInterface";
import { SeasonRankCommonFunc } from "@/Logic/Common/SeasonRankCommonFunc";
import { lobbyNews } from "@/Logic/Main/lobbyNews";
import {
  GetPopLayer,
  popRewardLayer_Ex,
  popRewardLayer_Vec_Recycle,
  ShowTips,
} from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { noteClaim } from "./claims";
import { FailNotDownScore } from "./FailNotDownScore";

const Claim = proto.Msg_GetRankScoreRewardRsp.ErrorCode;
const Resume = proto.Msg_WatchAdResumeSeasonScoreRsp.ErrorCode;

const askForSeason = (): void => Net.request(Ptl.OpenRankRewardReq);

export default function listen(): void {
  Net.listen(Ptl.OpenRankRewardRsp, takeSeason);

  Net.listen(Ptl.GetRankScoreRewardRsp, ({ result, rewardId, awards }) => {
    if (result !== Claim.Succeed) return;
    // Comes before the message below, so that whoever hears it already finds the step among the
    // taken ones.
    noteClaim(rewardId);
    for (const { rewardId: id, rewardType } of awards.flatMap((pack) => pack.awards))
      checkRewardIsEmotionOrBattleMap(id, rewardType);
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_ReceiveSeasonReward);
    // Where the player chose, the choice shows what it has brought.
    if (!GetPopLayer("prefab/SeasonRewardSelect"))
      popRewardLayer_Vec_Recycle(awards, undefined, true);
    askForSeason();
  });

  Net.listen(Ptl.BuyRankGiftRsp, ({ Rewards, score, boughtNum }) => {
    popRewardLayer_Ex(Rewards);
    Role.Instance.RoleData.rankData.boughtScoreGift.set(String(score), boughtNum);
  });

  Net.listen(Ptl.WatchAdResumeSeasonScoreRsp, ({ result }) => {
    // A used-up allowance is the one failure that gets a tip; the others end here silently.
    if (result === Resume.UseUpWatchAd) ShowTips("AdvertUseUp");
    if (result !== Resume.Succeed) return;
    // An open home page asks how many cups there are now, and the next one does so anyway.
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_FlyAddCupChange);
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_TodayAD_Check_ADTicket);
  });
}

function takeSeason(answer: proto.Msg_OpenRankRewardRsp): void {
  const { rankData, fightId } = answer;
  // The server couldn't tell.
  if (!rankData) return;
  const role = Role.Instance;
  // Replaces the whole object, so code that held on to the old rankData would go on reading
  // outdated values.
  role.RoleData.rankData = rankData;
  role.RoleCup = rankData.score;
  role.evilData = answer.isDemonPass;
  role.lastSeasonRank = answer.lastSeasonRank;
  // A fightId other than 0 names a season that has ended; with 0 the rest of the function is
  // skipped.
  const hasEnded = fightId !== 0;
  // Cups of a season that is over can't come back.
  if (hasEnded || rankData.score === rankData.oldScore) FailNotDownScore.changeCup = 0;
  if (!hasEnded) return;
  role.setOldRankLevel(role.RoleGrade);
  SeasonRankCommonFunc.getInstance().resetSeasonRankLvToRewardList();
  // An ended season that the lobby has already shown isn't handed to it a second time.
  if (fightId !== lobbyNews.shownSeason) lobbyNews.endedSeason = answer;
  // The pass begins anew.
  Net.request(Ptl.BossBoxInfoReq);
}
