import { Component, MAX_Z_ORDER, reportError } from "@/engine";
import { AiGuidePopLayer } from "@/Logic/AiGuide/AiGuidePopLayer";
import { arenaContestManager } from "@/Logic/Arena/arenaContestManager";
import { Role } from "@/Logic/Common/account/Role";
import { checkCanWatchAdvert } from "@/Logic/Common/CommonInterface";
import { SeasonRankCommonFunc } from "@/Logic/Common/SeasonRankCommonFunc";
import { LastResult, NewFightEndAfterGuide } from "@/Logic/FightEnd/NewFightEndAfterGuide";
import { isBeyondTutorial } from "@/Logic/Guide/isBeyondTutorial";
import { heroIllustrateManager } from "@/Logic/HeroIllustrate/HeroIllustrateManager";
import { lobbyNews } from "@/Logic/Main/lobbyNews";
import { FailNotDownScore } from "@/Logic/Season/FailNotDownScore";
import { openPopup } from "@/Logic/Utils/GameUtils";
import { Ptl, type proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { hasOnlyWatched } from "./afterFight";

const { AdvertPosType_ResumeSeasonScore } = tab.AdvertPosType;

/** Asks how the season stands, and tells the player what has changed. */
export class SeasonCheck extends Component {
  override onLoad(): void {
    const { LocalMsg_FlyAddCupChange, LocalMsg_RereshSeasonInfo } = LOCAL_MESSAGE;
    const { MailGetScore2RefreshBattleScore } = LOCAL_MESSAGE;
    Net.listenLoaclMessage(LocalMsg_FlyAddCupChange, this.checkSeasonIsOver, this);
    Net.listenLoaclMessage(LocalMsg_RereshSeasonInfo, this.checkSeasonIsOver, this);
    Net.listenLoaclMessage(MailGetScore2RefreshBattleScore, this.checkSeasonIsOver, this);
    Net.listen(Ptl.OpenRankRewardRsp, this.onSeasonState, this);
    Net.listen(
      Ptl.GmAddCupRsp,
      ({ cup }) => {
        Role.Instance.RoleCup = cup;
        this.checkRankLevelChange();
        Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_RereshMainPageSeasonRewardState);
      },
      this,
    );
  }

  checkSeasonIsOver(): void {
    Net.request(Ptl.OpenRankRewardReq);
  }

  private onSeasonState(answer: proto.Msg_OpenRankRewardRsp): void {
    const { rankData } = answer;
    // The server couldn't tell.
    if (!rankData) return;
    // An earlier answer may have come when there was no lobby.
    const ended = lobbyNews.endedSeason ?? answer;
    lobbyNews.endedSeason = null;
    const { fightId } = ended;
    if (ended.rankData && ended !== answer) {
      const { oldScore, oldMaxScore } = ended.rankData;
      Object.assign(rankData, { oldScore, oldMaxScore });
    }
    const role = Role.Instance;
    role.RoleData.rankData = rankData;
    role.evilData = answer.isDemonPass;
    role.lastSeasonRank = answer.lastSeasonRank;
    role.RoleCup = rankData.score;

    const hasEnded = fightId !== 0 && rankData.oldMaxScore !== 0;
    // Cups of a season that is over can't come back.
    if (hasEnded || rankData.score === rankData.oldScore) FailNotDownScore.changeCup = 0;
    this.checkFailNotDownScore();
    if (hasEnded) role.setOldRankLevel(gradeOf(rankData.score));
    else if (fightId === 0) this.checkRankLevelChange();
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_RereshMainPageSeasonRewardState);

    if (hasEnded) this.endSeason(ended);
    else Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Checkout_SeasonDataChange);
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NewSeasonJustBeginning);
    heroIllustrateManager.checkNewItem();
  }

  /** Offers the cups back that the last fight cost. */
  private async checkFailNotDownScore(): Promise<void> {
    const { changeCup, watchADTimes } = FailNotDownScore;
    const isLost = NewFightEndAfterGuide.fightResultWin === LastResult.Lost && changeCup !== 0;
    if (!isLost || hasOnlyWatched() || arenaContestManager.autoShowArena) return;
    if (AiGuidePopLayer.bopen) return;
    if (!Role.Instance.IsGuideFinished()) return;
    if (!checkCanWatchAdvert(AdvertPosType_ResumeSeasonScore, watchADTimes)) return;
    const offer = await openPopup("prefab/FailNotDownScore", { zIndex: MAX_Z_ORDER - 999 });
    offer?.setCloseCallBack(() => {
      FailNotDownScore.changeCup = 0;
    });
  }

  private async checkRankLevelChange(): Promise<void> {
    const shown = Role.Instance.getOldRankLevel();
    const grade = gradeOf(Role.Instance.RoleCup);
    if (grade === shown) return;
    Role.Instance.setOldRankLevel(grade);
    if (!isBeyondTutorial()) return;
    const news = await openPopup("prefab/RankLevelPromote", {
      showAction: false,
      zIndex: MAX_Z_ORDER - 99,
    });
    if (news) news.playRankLevelChangeAnim(grade > shown, grade);
    else reportError(new Error("RankLevelPromote is NULL"), "season check");
  }

  private async endSeason({ boxId, seasonBoxRewards }: proto.Msg_OpenRankRewardRsp): Promise<void> {
    SeasonRankCommonFunc.getInstance().resetSeasonRankLvToRewardList();
    Net.request(Ptl.BossBoxInfoReq);
    if (!isBeyondTutorial() || seasonBoxRewards.length === 0) return;
    const summary = await openPopup("prefab/SeasonOver");
    summary?.initData(boxId, seasonBoxRewards);
  }
}

const gradeOf = (score: number): number =>
  SeasonRankCommonFunc.getInstance().getRankLevelToScore(score);
