import { Component, type Node } from "@/engine";
import { checkPushSelectCardBySelf } from "@/Logic/Activity/UnpackRebate/checkPushSelectCardBySelf";
import { AllianceDataCacheManager } from "@/Logic/Alliance/AllianceDataCacheManager";
import { ChallengeMain } from "@/Logic/Challenge/ChallengeMain";
import { collectCoreManager } from "@/Logic/CollectCore/collectCoreManager";
import { forEachAccount } from "@/Logic/Common/account/account";
import { MainMessage } from "@/Logic/Common/account/MainMessage";
import { Role } from "@/Logic/Common/account/Role";
import { RedDotType, ReddotManager } from "@/Logic/Common/redDots/ReddotManager";
import { HeroRoadButton } from "@/Logic/DayTasks/HeroLoad/HeroRoadButton";
import { farmManager } from "@/Logic/Farm/FarmManager";
import { functiontipmanager } from "@/Logic/FunctionOpenTip/FunctionTipManager";
import { gameclub } from "@/Logic/GameClub/GameClubManager";
import { QQgameclub } from "@/Logic/GameClub/QQGameClubManager";
import { heroIllustrateManager } from "@/Logic/HeroIllustrate/HeroIllustrateManager";
import { checkAutoPopNotice } from "@/Logic/Notices/checkAutoPopNotice";
import { summonCardManager } from "@/Logic/SummonCard/SummonCardManager";
import { TaskButton } from "@/Logic/Task/TaskButton";
import { ShowTipsOfCustomString } from "@/Logic/Utils/GameUtils/tips";
import type { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { type AutoPop_SpreadCardType, autoPop } from "./AutoPop/AutoPop";
import { refreshLeftList, refreshRightList } from "./battle/ButtonGroups";
import type { ChatLine } from "./battle/ChatLine";
import type { FightEntries } from "./battle/FightEntries";
import type { FightReturn } from "./battle/FightReturn";
import { checkReportRankingData } from "./battle/friendRanking";
import type { HeroPortrait } from "./battle/HeroPortrait";
import type { MorePanel } from "./battle/MorePanel";
import type { PlayerStrip } from "./battle/PlayerStrip";
import type { RankBoxRow } from "./battle/RankBoxRow";
import type { SeasonBar } from "./battle/SeasonBar";
import type { SeasonCheck } from "./battle/SeasonCheck";
import { FunctionDataManager } from "./FunctionDataManager";
import { openInTurn } from "./openInTurn";

/**
 * The lobby's home page, made anew with each lobby. Each of its parts looks after itself; this
 * class asks the server for what they show, in an order that lets the most important come first.
 */
export class BattleLayer extends Component {
  /** The newest page. */
  static instance: BattleLayer | null = null;
  /** Fights for two today, and how many more adverts have given. */
  static pveCount = 0;
  static pveAdCount = 0;
  static battleLiveTotalData: readonly proto.LiveRoomInfo[] = [];
  /** Whether this page alone asked for the state of the fights for two. */
  static bOnlyPveAwardReddot = false;
  static boxSpeedUPReddot = true;
  static isFristChargeOpen = false;

  player!: PlayerStrip;
  portrait!: HeroPortrait;
  chat!: ChatLine;
  more!: MorePanel;
  fights!: FightEntries;
  season!: SeasonBar;
  seasonCheck!: SeasonCheck;
  fightReturn!: FightReturn;
  boxes!: RankBoxRow;
  bossBoss!: Node;

  override onLoad(): void {
    BattleLayer.instance = this;
    this.node.on("capture:touch-start", this.more.onTouchBegan, this.more);
    Net.listenLoaclMessage(LOCAL_MESSAGE.localMsg_AutoPop_Spread, this.showSpread, this);
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_UpdateRoleExpAndLevel, this.lookForNews, this);
    Net.listenLoaclMessage(
      LOCAL_MESSAGE.LocalMsg_PushFarmStatusNotify,
      (text) => ShowTipsOfCustomString(text),
      this,
    );
    Net.listenLoaclMessage(
      LOCAL_MESSAGE.localMsg_CheckNewFunction,
      () => functiontipmanager.checkFunction(),
      this,
    );
    const { LocalMsg_CheckSevenSignInIsOver, TakeGuideReward } = LOCAL_MESSAGE;
    Net.listenLoaclMessage(LocalMsg_CheckSevenSignInIsOver, this.checkSevenSignInEntry, this);
    Net.listenLoaclMessage(TakeGuideReward, this.checkSevenSignInEntry, this);
    // Paid offers wait for this lobby's calendars.
    autoPop.seasonBack = false;
    this.checkSevenSignInEntry();
    gameclub.getGameClubInfo();
    checkReportRankingData();
  }

  override start(): void {
    this.fightReturn.initRewardData();
    Net.keepUpToDate(this.askForNews, this);
    this.fightReturn.checkLuckySupply();
    checkPushSelectCardBySelf();
    checkAutoPopNotice();
    if (MainMessage.Instance.getPopAllianceLeaderReplace())
      openInTurn("prefab/AlliancePositionChange");
    this.lookForNews();
    if (ChallengeMain.cancleFight) Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_ShowChallengeNode);
    functiontipmanager.checkFunction();
    refreshLeftList();
    refreshRightList();
  }

  override onDestroy(): void {
    farmManager.clearSetintval();
    FunctionDataManager.Instance.destroy();
  }

  // --- For other screens ---

  enterFight(): void {
    this.fights.enterFight();
  }

  setPlayerHead(): void {
    this.player.setPlayerHead();
  }

  /** Shows anew what the daily tasks have ready. */
  setTaskBoxView(): void {
    this.node.getBelow(TaskButton)?.refresh();
  }

  isHeroLoadVisible(): boolean {
    return this.node.getBelow(HeroRoadButton)?.node.active ?? false;
  }

  // --- What shows by itself ---

  /** The pop-ups of the lobby wait for it, whether or not that calendar is open. */
  private checkSevenSignInEntry(): void {
    Net.pushLoaclMessage(LOCAL_MESSAGE.Localmsg_SevenSignIn_AutoPop);
  }

  private showSpread({ type, time }: { type: AutoPop_SpreadCardType; time: number }): void {
    this.scheduleOnce(async () => {
      const isDue = () => autoPop.isSpreadDue(type);
      const popup = await openInTurn("prefab/PlayerSpreadViewNodeCopy", { isDue });
      popup?.setView(type);
    }, time);
  }

  /** What a new level may open. */
  private lookForNews(): void {
    this.refreshChangeReddot();
    Net.pushLoaclMessage(LOCAL_MESSAGE.localMsg_CheckFarm);
  }

  /** The challenges ask for a first look once the player is far enough. */
  private refreshChangeReddot(): void {
    const { isEnterChallenge, level } = Role.Instance.RoleData;
    const { ChallengeActivityOpenLimitLv } = tab.Data.GetKeyValue_ConfigTable();
    const isNew = !isEnterChallenge && level >= ChallengeActivityOpenLimitLv;
    ReddotManager.getInstance().UpdateRedDot(RedDotType.ChanllgeActive_Refresh_Red, isNew);
  }

  /** What dots and pop-ups tell of. Each part of the page asks for what it shows itself. */
  private askForNews(): void {
    AllianceDataCacheManager.getInstance().askForNews();
    gameclub.req_Msg_GetGameClubHomeReq();
    QQgameclub.req_Msg_GetGameClubHomeReq();
    heroIllustrateManager.checkRed();
    summonCardManager.req_Msg_StarVipSummonCardInfoReq();
    summonCardManager.req_Msg_NewCardSummonInfoReq();
    if (collectCoreManager.checkFunctionIsOpen()) collectCoreManager.req_Msg_CollectCoreInfoReq();
    autoPop.reqADTicket();
  }
}

forEachAccount(() =>
  Object.assign(BattleLayer, {
    pveCount: 0,
    pveAdCount: 0,
    battleLiveTotalData: [],
    bOnlyPveAwardReddot: false,
    boxSpeedUPReddot: true,
    isFristChargeOpen: false,
  }),
);
