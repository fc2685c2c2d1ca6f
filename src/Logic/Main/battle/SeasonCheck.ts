/*
 * Requests the state of the season and turns the answer into popups and local messages. Several
 * local messages lead to the same request, and the news is told only when the answer arrives. Lost
 * cups, a changed grade and a season's end each have their own method, which waits for its turn
 * among the lobby's popups and checks again by then whether the news still holds. What has been
 * told is recorded in shared state, so that the next answer doesn't repeat it.
 */
import { Component } from "@/engine";
import { AiGuidePopLayer } from "@/Logic/AiGuide/AiGuidePopLayer";
import { arenaContestManager } from "@/Logic/Arena/arenaContestManager";
import { Role } from "@/Logic/Common/account/Role";
import { checkCanWatchAdvert, checkSeasonAward } from "@/Logic/Common/CommonInterface";
import { LastResult, NewFightEndAfterGuide } from "@/Logic/FightEnd/NewFightEndAfterGuide";
import { isBeyondTutorial } from "@/Logic/Guide/isBeyondTutorial";
import { heroIllustrateManager } from "@/Logic/HeroIllustrate/HeroIllustrateManager";
import { lobbyNews } from "@/Logic/Main/lobbyNews";
import { FailNotDownScore } from "@/Logic/Season/FailNotDownScore";
import { Ptl } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { openInTurn } from "../openInTurn";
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
    // An answer without rank data says nothing about the season and is ignored.
    Net.listen(Ptl.OpenRankRewardRsp, ({ rankData }) => rankData && this.tellNews(), this);
    Net.listen(
      Ptl.GmAddCupRsp,
      ({ cup }) => {
        // The cups are stored first, since the bar that is told to refresh below reads them from
        // the role.
        Role.Instance.RoleCup = cup;
        this.tellGrade();
        Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_RereshMainPageSeasonRewardState);
      },
      this,
    );
  }

  /** Seasons end at midnight. */
  override start(): void {
    Net.keepUpToDate(this.checkSeasonIsOver, this);
  }

  checkSeasonIsOver(): void {
    Net.request(Ptl.OpenRankRewardReq);
  }

  /**
   * The methods are started without waiting for them, so the messages go out while popups are
   * still queued. Starting them in this order puts lost cups before the grade. During the tutorial
   * an ended season stays stored, and the other news goes on at once.
   */
  private tellNews(): void {
    this.offerLostCups();
    this.tellGrade();
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_RereshMainPageSeasonRewardState);
    // The lobby's other news follow when the summary closes.
    if (lobbyNews.endedSeason && isBeyondTutorial()) this.sumUpSeason();
    else Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Checkout_SeasonDataChange);
    // Sent after each answer with rank data, not just when a season has ended.
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NewSeasonJustBeginning);
    heroIllustrateManager.checkNewItem();
  }

  /** Those that the last fight has cost. */
  private async offerLostCups(): Promise<void> {
    if (!areCupsLost()) return;
    // The condition is handed over as a function, because it may have ceased to hold when the
    // offer's turn comes.
    const offer = await openInTurn("prefab/FailNotDownScore", { isDue: areCupsLost });
    // The amount stays readable while the offer is open. Clearing it on closing keeps the next
    // answer from offering the same cups again; if no popup opened, it is left as it is.
    offer?.setCloseCallBack(() => {
      FailNotDownScore.changeCup = 0;
    });
  }

  private async tellGrade(): Promise<void> {
    const role = Role.Instance;
    // The tutorial has its own words for it.
    if (!isBeyondTutorial()) role.setOldRankLevel(role.RoleGrade);
    // Compares afresh on each call, as the grade can change while the popup waits. During the
    // tutorial both grades have just been made equal, so nothing is due.
    const isDue = () => role.RoleGrade !== role.getOldRankLevel();
    if (!isDue()) return;
    const news = await openInTurn("prefab/RankLevelPromote", { isDue, showAction: false });
    // The direction of the change needs the old grade, so this must run before the new one is
    // recorded. If no popup opened, nothing is recorded and the grade stays due for a later
    // answer.
    news?.playRankLevelChangeAnim(role.RoleGrade > role.getOldRankLevel(), role.RoleGrade);
    if (news) role.setOldRankLevel(role.RoleGrade);
  }

  private async sumUpSeason(): Promise<void> {
    const isDue = () => lobbyNews.endedSeason !== null;
    const summary = await openInTurn("prefab/SeasonOver", { isDue });
    // Read only after the wait: another answer may have queued a second summary, and whichever
    // comes later finds nothing left to tell.
    const ended = lobbyNews.endedSeason;
    if (!summary || !ended) return;
    summary.initData(ended);
    // Must happen before the season is asked for again, or the next answer would still find an
    // ended season and queue another summary.
    Object.assign(lobbyNews, { endedSeason: null, shownSeason: ended.fightId });
    // Until it is asked again, the server doesn't know that the news has arrived.
    this.checkSeasonIsOver();
    // The cups that the player begins with earn rewards, too.
    await openInTurn("prefab/PointsReward", { isDue: checkSeasonAward, showAction: false });
  }
}

/**
 * Every condition must hold, both when the offer is queued and when it opens: the player's own
 * fight was lost, cups are still missing, nothing else claims the screen, the tutorial is over and
 * an advert may still be watched.
 */
const areCupsLost = (): boolean =>
  NewFightEndAfterGuide.fightResultWin === LastResult.Lost &&
  FailNotDownScore.changeCup !== 0 &&
  !hasOnlyWatched() &&
  !arenaContestManager.autoShowArena &&
  !AiGuidePopLayer.bopen &&
  Role.Instance.IsGuideFinished() &&
  checkCanWatchAdvert(AdvertPosType_ResumeSeasonScore, FailNotDownScore.watchADTimes);
