import { forEachAccount } from "@/Logic/Common/account";
import { checkFunctionIsOpen } from "@/Logic/Common/CommonInterface/gates";
import { Role } from "@/Logic/Common/Role";
import { getServerUtcTime } from "@/Logic/Utils/GameUtils/time";
import { ShowTips } from "@/Logic/Utils/GameUtils/tips";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { PeakMatchProgressStep, pairingsIn, rounds, stepAt } from "./rounds";

const { NoReady, Already } = proto.PeakMatchPlayerStatus;

type Round = proto.PeakMatchTopType;

/** In seconds: how long before its start a round is announced, and how long after it can begin. */
const readyWindow = () => 60 * tab.Data.GetKeyValue_ConfigTable().PeakMatchFightBefore10;
const fightWindow = () => 60 * tab.Data.GetKeyValue_ConfigTable().PeakMatchFightDelay3;

/**
 * The knockout tournament: a selection, then rounds that start at fixed times. `messages.ts` takes
 * the server's answers.
 */
class PeakMatchManager {
  /** Whether the tournament's view is open. */
  inView = false;
  /** The brackets of the knockout and of the finals, with the player's bets. */
  outMsg: proto.Msg_GetPeakMatchOutInfoRsp | null = null;
  championMsg: proto.Msg_GetPeakMatchChampionInfoRsp | null = null;
  goodlist: proto.PeakMatchMarketGoodsInfo[] = [];
  /** How the player's round ended, until the lobby shows it. */
  PushPeakMatchResultNotice: proto.Msg_PushPeakMatchResultNotice | null = null;

  private baseInfo: proto.Msg_GetPeakMatchInfoRsp | null = null;
  /** The rounds that the player was told of. */
  private readonly toldToGetReady = new Set<Round>();
  private readonly toldOfStart = new Set<Round>();
  /** When the round started for which the player was called to fight. */
  private waitingStart = 0;
  private lastCheck = Number.POSITIVE_INFINITY;

  functionIsOpen(): boolean {
    return checkFunctionIsOpen(tab.OpenFunctionName.OpenFunctionName_PeakMatch);
  }

  // --- How the tournament and the player stand ---

  getBaseInfo(): proto.Msg_GetPeakMatchInfoRsp | null {
    return this.baseInfo;
  }

  setBaseInfo(info: proto.Msg_GetPeakMatchInfoRsp): void {
    if (this.baseInfo && this.baseInfo.roleStatus !== info.roleStatus) {
      this.toldToGetReady.clear();
      this.toldOfStart.clear();
    }
    this.baseInfo = info;
  }

  setRoleStatus(status: proto.PeakMatchPlayerStatus): void {
    if (this.baseInfo) this.baseInfo.roleStatus = status;
  }

  getMatchStep(): PeakMatchProgressStep {
    return this.baseInfo ? stepAt(getServerUtcTime(), this.baseInfo) : PeakMatchProgressStep.lock;
  }

  /** Asked before any other fight: whoever is ready for a round has to wait for it, and is told. */
  isInPeakMatch(): boolean {
    const isReady = this.baseInfo?.roleStatus === Already;
    if (isReady) ShowTips("PeakMatchWillStart");
    return isReady;
  }

  // --- Rounds ---

  getPosString1(round: Round): string {
    return rounds[round]?.players ?? "";
  }

  getPosString2(round: Round): string {
    return rounds[round]?.title ?? "";
  }

  getStartTimeByTopType(round: Round): number {
    const place = rounds[round];
    return (place && this.baseInfo?.[place.stage]?.startTime[place.index]) ?? 0;
  }

  /** For how many more seconds the fight that the player was called to can begin. */
  getLessTime(): number {
    const waited = this.waitingStart > 0 ? getServerUtcTime() - this.waitingStart : 0;
    return Math.max(0, fightWindow() - waited);
  }

  /** Once a second: calls the player to get ready for their round, then to fight. */
  checkPopView(): void {
    if (this.hasTurned()) this.req_Msg_GetPeakMatchInfoReq();
    else this.checkMatchBefore10();
    this.checkMatchWillStart();
  }

  /** Whether, since the last look, the finals began or ended: both change the pairings. */
  private hasTurned(): boolean {
    const last = this.lastCheck;
    const now = getServerUtcTime();
    this.lastCheck = now;
    const { startTime = [], OverTime = 0 } = this.baseInfo?.championTime ?? {};
    return [startTime[0] ?? 0, OverTime].some((time) => last < time && time <= now);
  }

  private checkMatchBefore10(): void {
    const round = this.baseInfo?.pkInfo?.topType;
    if (round !== undefined && !this.toldToGetReady.has(round)) this.checkShowReady();
  }

  /** Also whenever the tournament's view opens. */
  checkShowReady(): void {
    const next = this.roundFor(NoReady);
    if (!next || next.startsIn <= 0 || next.startsIn > readyWindow()) return;
    console.log(`提示准备，比赛是${this.getPosString2(next.round)}`);
    this.toldToGetReady.add(next.round);
    Net.pushLoaclMessage(LOCAL_MESSAGE.Msg_PeakMatch_ShowReadyView, next.start);
  }

  private checkMatchWillStart(): void {
    const next = this.roundFor(Already);
    if (!next || next.startsIn > 0 || -next.startsIn > fightWindow()) return;
    if (this.toldOfStart.has(next.round)) return;
    this.toldOfStart.add(next.round);
    this.waitingStart = next.start;
    Net.pushLoaclMessage(LOCAL_MESSAGE.Msg_PeakMatch_ShowFightWillStart, next.start);
  }

  /** The round that the player is in, if that is how they stand in it. */
  private roundFor(status: proto.PeakMatchPlayerStatus) {
    if (!this.baseInfo?.pkInfo || this.baseInfo.roleStatus !== status) return null;
    const round = this.baseInfo.pkInfo.topType;
    const start = this.getStartTimeByTopType(round);
    return { round, start, startsIn: start - getServerUtcTime() };
  }

  /** Tells the player how their round ended. A win has no pop-up yet. */
  checkNoticeResult(): void {
    const notice = this.PushPeakMatchResultNotice;
    this.PushPeakMatchResultNotice = null;
    if (!notice) return;
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_PeakMatchResoultNotice);
    console.log("处理巅峰赛结果的推送：信息是", JSON.stringify(notice));
    if (notice.winerId !== Role.Instance.RoleData.id)
      Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_PeakMatch_NoticeLose);
    this.req_Msg_GetPeakMatchInfoReq();
  }

  // --- Bets ---

  /** On whom the player has bet in a pairing; empty for nobody. */
  getBetRoleIDByPkId(pkId: string): string {
    const bets = [this.outMsg, this.championMsg].flatMap((bracket) => bracket?.bets ?? []);
    return bets.find((bet) => bet.pkId === pkId)?.betRoleId ?? "";
  }

  /** How many bets the player has on a round. */
  getBetTime(round: Round): number {
    const place = rounds[round];
    if (!place) return 0;
    const finals = this.championMsg?.zone;
    const zones = place.stage === "outTime" ? (this.outMsg?.zones ?? []) : finals ? [finals] : [];
    return zones
      .flatMap((zone) => pairingsIn(zone, place.index))
      .filter(({ id }) => this.getBetRoleIDByPkId(id)).length;
  }

  updateOutBetInfo(round: Round, pkId: string, betRoleId: string): void {
    const bracket = rounds[round]?.stage === "outTime" ? this.outMsg : this.championMsg;
    const bet = bracket?.bets.find((other) => other.pkId === pkId);
    if (bet) bet.betRoleId = betRoleId;
    else bracket?.bets.push(new proto.PeakMatchBetInfo({ pkId, betRoleId }));
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_PeakMatch_UpdateBetInfo, pkId);
  }

  // --- Market ---

  getGoodList(): readonly proto.PeakMatchMarketGoodsInfo[] {
    return this.goodlist;
  }

  getGoodsById(id: number): proto.PeakMatchMarketGoodsInfo | undefined {
    return this.goodlist.find((goods) => goods.id === id);
  }

  /** Counts a purchase. */
  updateGoodInfo(id: number): void {
    const goods = this.getGoodsById(id);
    if (!goods) return;
    goods.buyTimes++;
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_PeakMatchStore_RefreshBuy, id);
  }

  // --- Requests ---

  reqAllInfo(): void {
    this.req_Msg_GetPeakMatchInfoReq();
    this.req_Msg_PeakMatchMarketInfoReq();
  }

  req_Msg_GetPeakMatchInfoReq(): void {
    if (this.functionIsOpen()) Net.request(Ptl.GetPeakMatchInfoReq);
    // The lobby's pop-ups wait for it.
    else Net.pushLoaclMessage(LOCAL_MESSAGE.localMsg_After_PeakMatch);
  }

  req_Msg_GetPeakMatchSelectInfoReq(): void {
    Net.request(Ptl.GetPeakMatchSelectInfoReq);
  }

  req_Msg_GetPeakMatchOutInfoReq(): void {
    Net.request(Ptl.GetPeakMatchOutInfoReq);
  }

  req_Msg_GetPeakMatchChampionInfoReq(): void {
    Net.request(Ptl.GetPeakMatchChampionInfoReq);
  }

  req_Msg_GetPeakMatchRanklistReq(): void {
    Net.request(Ptl.GetPeakMatchRanklistReq);
  }

  req_Msg_PeakMatchReadReq(cancel: boolean): void {
    const pkId = this.baseInfo?.pkInfo?.id;
    if (pkId) Net.request(Ptl.PeakMatchReadyReq, { cancel, pkId });
  }

  req_Msg_PeakMatchGiveUpReq(): void {
    const pkId = this.baseInfo?.pkInfo?.id;
    if (pkId) Net.request(Ptl.PeakMatchGiveUpReq, { pkId });
  }

  req_Msg_PeakMatchMarketInfoReq(): void {
    if (this.functionIsOpen()) Net.request(Ptl.PeakMatchMarketInfoReq);
  }

  req_Msg_PeakMatchMarketBuyReq(id: number): void {
    Net.request(Ptl.PeakMatchMarketBuyReq, { id });
  }

  req_Msg_PeakMatchPkInfoReq(pkId: string): void {
    Net.request(Ptl.PeakMatchPkInfoReq, { pkId });
  }

  /** `isSwitch`: a bet on this pairing changes sides. */
  req_Msg_PeakMatchBetReq(pkId: string, roleId: string, topStatus: Round, isSwitch: boolean): void {
    Net.request(Ptl.PeakMatchBetReq, { pkId, roleId, topStatus, isSwitch });
  }
}

export let peakMatchManager: PeakMatchManager;
forEachAccount(() => (peakMatchManager = new PeakMatchManager()));
