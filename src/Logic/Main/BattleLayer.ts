import { Component, type Node } from "@/engine";
import { checkFunctionIsOpen } from "@/Logic/Common/CommonInterface";
import { Role } from "@/Logic/Common/Role";
import { pvpLauncherRewardManager } from "@/Logic/FightLaunch/pvpLauncherRewardManager";
import { peakMatchManager } from "@/Logic/PeakMatch/peakMatchManager";
import { SdkManager } from "@/Logic/Utils/SdkManager";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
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
    Net.listenLoaclMessage(
      LOCAL_MESSAGE.LocalMsg_Reconnect,
      () => {
        this.reqSomeInfo();
        this.seasonCheck.checkSeasonIsOver();
      },
      this,
    );
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_NewDay, this.startDay, this);
    Net.listenProtocol(
      Ptl.GetRaidPveBossInfoRsp,
      (body) => {
        Role.Instance.RaidPveBossInfo = proto.Msg_GetRaidPveBossInfoRsp.decode(body);
      },
      this,
    );
    checkReportRankingData();
    Net.Send(Ptl.GetChatCdReq, new proto.Msg_GetChatCdReq());
  }

  override start(): void {
    this.fightReturn.initRewardData();
    this.reqSomeInfo();
    this.seasonCheck.checkSeasonIsOver();
    const { allianceData } = Role.Instance.RoleData;
    if (allianceData?.allianceID) {
      const { allianceID } = allianceData;
      Net.Send(Ptl.QueryAllianceInfoReq, new proto.Msg_QueryAllianceInfoReq({ allianceID }));
    }
    this.fightReturn.checkLuckySupply();
    refreshLeftList();
    refreshRightList();
  }

  // --- For other screens ---

  enterFight(): void {
    this.fights.enterFight();
  }

  setPlayerHead(): void {
    this.player.setPlayerHead();
  }

  /** Shows anew what the daily tasks have ready. */
  setTaskBoxView(): void {}

  // --- What is asked for ---

  /** What the page shows of others' doings and of today. */
  private reqSomeInfo(): void {
    Net.Send(Ptl.GetRaidPveBossInfoReq, new proto.Msg_GetRaidPveBossInfoReq());
    Net.Send(Ptl.TaskInfoReq, new proto.Msg_TaskInfoReq());
    Net.Send(Ptl.BossBoxInfoReq, new proto.Msg_BossBoxInfoReq());
    if (!checkFunctionIsOpen(tab.OpenFunctionName.OpenFunctionName_RookieGiftBag))
      BattleLayer.isFristChargeOpen = true;
    Net.Send(Ptl.SharedGameReq, new proto.Msg_SharedGameReq());
    BattleLayer.bOnlyPveAwardReddot = true;
    this.fights.askForPveStatus();
    if (SdkManager.Instance.isWechat())
      Net.Send(Ptl.DailyShareInviteReq, new proto.Msg_DailyShareInviteReq());
    Net.Send(Ptl.HeroLoadTaskListReq, new proto.Msg_HeroLoadTaskListReq());
    this.askForGifts();
    this.askForLikes();
    Net.Send(Ptl.LiveRoomListReq, new proto.Msg_LiveRoomListReq());
    pvpLauncherRewardManager.getInstance().req_Msg_GetPvpStatusReq();
  }

  private startDay(): void {
    this.askForGifts();
    this.fights.askForPveStatus();
    Role.Instance.resetDailyWaveMax();
    this.askForLikes();
    pvpLauncherRewardManager.getInstance().req_Msg_GetPvpStatusReq();
    peakMatchManager.reqAllInfo();
  }

  private askForGifts(): void {
    Net.Send(Ptl.OverBagGiftReq, new proto.Msg_OverBagGiftReq());
    Net.Send(Ptl.GetLimitedTimeGiftDataReq, new proto.Msg_GetLimitedTimeGiftDataReq());
  }

  private askForLikes(): void {
    if (!checkFunctionIsOpen(tab.OpenFunctionName.OpenFunctionName_RankList)) return;
    Net.Send(Ptl.GetPvpRankListLikesInfoReq, new proto.Msg_GetPvpRankListLikesInfoReq());
  }
}
