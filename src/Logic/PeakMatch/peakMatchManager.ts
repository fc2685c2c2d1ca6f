import { forEachAccount } from "@/Logic/Common/account/account";
import { Role } from "@/Logic/Common/account/Role";
import { checkFunctionIsOpen } from "@/Logic/Common/CommonInterface/gates";
import { getLocalData, setLocalData } from "@/Logic/Utils/GameUtils/localData";
import { openedPopup, openPopup } from "@/Logic/Utils/GameUtils/popups";
import { getServerUtcTime } from "@/Logic/Utils/GameUtils/time";
import { ShowTips } from "@/Logic/Utils/GameUtils/tips";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { betTerms } from "./bets/betTerms";
import { allRounds, PeakMatchProgressStep, pairingsIn, rounds, type Stage, stepAt } from "./rounds";

const { NoReady, Already } = proto.PeakMatchPlayerStatus;
const { Top64, Top8 } = proto.PeakMatchTopType;
const { CTI_PeakMatchCoin } = proto.ConstItemID;

type Round = proto.PeakMatchTopType;

/** Which round's bets the device has announced, by its start. */
const BET_TIP = "_PeakMatch_betTip";

/** In seconds: how long before its start a round is announced, and how long after it can begin. */
const readyWindow = () => 60 * tab.Data.GetKeyValue_ConfigTable().PeakMatchFightBefore10;
export const fightWindow = () => 60 * tab.Data.GetKeyValue_ConfigTable().PeakMatchFightDelay3;

/**
 * The knockout tournament: a selection, then rounds that start at fixed times. `messages.ts` takes
 * the server's answers.
 */
class PeakMatchManager {
  /** The brackets of the knockout and of the finals, with the player's bets. */
  outMsg: proto.Msg_GetPeakMatchOutInfoRsp | null = null;
  championMsg: proto.Msg_GetPeakMatchChampionInfoRsp | null = null;
  goodlist: proto.PeakMatchMarketGoodsInfo[] = [];
  /** How the player's round ended, until the lobby shows it. */
  PushPeakMatchResultNotice: proto.Msg_PushPeakMatchResultNotice | null = null;
  /** That round and its opponent: the next may be known before the lobby shows it. */
  private decided: proto.Msg_GetPeakMatchInfoRsp | null = null;

  private baseInfo: proto.Msg_GetPeakMatchInfoRsp | null = null;
  /** The rounds that the player was told of. */
  private readonly toldToGetReady = new Set<Round>();
  private readonly toldOfStart = new Set<Round>();
  private mayHaveMissed = false;
  /** When the round started for which the player was called to fight. */
  private waitingStart = 0;
  private lastCheck = Number.POSITIVE_INFINITY;

  /** Whether the tournament's view is open. */
  get inView(): boolean {
    return openedPopup("prefab/PeakMatchViewNode") !== null;
  }

  functionIsOpen(): boolean {
    return checkFunctionIsOpen(tab.OpenFunctionName.OpenFunctionName_PeakMatch);
  }

  // --- How the tournament and the player stand ---

  getBaseInfo(): proto.Msg_GetPeakMatchInfoRsp | null {
    return this.baseInfo;
  }

  setBaseInfo(info: proto.Msg_GetPeakMatchInfoRsp): void {
    if (this.mayHaveMissed || this.baseInfo?.roleStatus !== info.roleStatus) {
      this.toldToGetReady.clear();
      this.toldOfStart.clear();
    }
    this.mayHaveMissed = false;
    this.baseInfo = info;
  }

  /** A call that has led nowhere comes once more, if the server says that it still holds. */
  callAgain(): void {
    this.mayHaveMissed = true;
    this.req_Msg_GetPeakMatchInfoReq();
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

  /** The round of a stage that starts next, and the seconds until the player can get ready or fight. */
  nextRound(stage: Stage): { round: Round; isAnnounced: boolean; left: number } | null {
    const now = getServerUtcTime();
    const starts = this.baseInfo?.[stage]?.startTime ?? [];
    const index = starts.findIndex((start) => start > now);
    const start = starts[index];
    if (start === undefined) return null;
    const round = index + (stage === "outTime" ? Top64 : Top8);
    const untilReady = start - readyWindow() - now;
    const isAnnounced = untilReady < 0;
    return { round, isAnnounced, left: isAnnounced ? start - now : untilReady };
  }

  /** For how many more seconds the fight that the player was called to can begin. */
  getLessTime(): number {
    const waited = this.waitingStart > 0 ? getServerUtcTime() - this.waitingStart : 0;
    return Math.max(0, fightWindow() - waited);
  }

  /** Once a second: calls the player to get ready for their round, then to fight. */
  checkPopView(): void {
    const last = this.lastCheck;
    const now = getServerUtcTime();
    this.lastCheck = now;
    const hasPassed = (time = 0) => last < time && time <= now;

    const { startTime = [], OverTime } = this.baseInfo?.championTime ?? {};
    // Both change the pairings, and with the end the market begins anew.
    if (hasPassed(startTime[0]) || hasPassed(OverTime)) this.reqAllInfo();
    else this.checkMatchReady();
    this.checkMatchWillStart();
    for (const round of allRounds) {
      const start = this.getStartTimeByTopType(round);
      if (hasPassed(start)) this.closeBets(round);
      // Who goes on is known by then, but for fights that still run.
      if (this.inView && hasPassed(start + fightWindow() + 1)) this.askForBrackets();
    }
    this.offerBets();
  }

  private checkMatchReady(): void {
    const next = this.roundFor(NoReady);
    if (!next || next.startsIn <= 0 || next.startsIn > readyWindow()) return;
    if (this.toldToGetReady.has(next.round)) return;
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

  /** A newer result takes the place of one that nobody has seen. */
  keepResult(notice: proto.Msg_PushPeakMatchResultNotice): void {
    this.PushPeakMatchResultNotice = notice;
    this.decided = this.baseInfo;
  }

  /** Tells the player how their round ended. */
  checkNoticeResult(): void {
    const notice = this.PushPeakMatchResultNotice;
    this.PushPeakMatchResultNotice = null;
    if (!notice) return;
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_PeakMatchResoultNotice);
    console.log("处理巅峰赛结果的推送：信息是", JSON.stringify(notice));
    const info = this.decided ?? this.baseInfo;
    if (notice.winerId !== Role.Instance.RoleData.id)
      Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_PeakMatch_NoticeLose);
    else if (info) this.showWin(notice, info);
    this.req_Msg_GetPeakMatchInfoReq();
  }

  private async showWin(
    { isChampion, peakScore }: proto.Msg_PushPeakMatchResultNotice,
    info: proto.Msg_GetPeakMatchInfoRsp,
  ): Promise<void> {
    if (isChampion) {
      const view = await openPopup("prefab/PeakMatchChampionViewNode", { showAction: false });
      view?.setView(info.term, "mainScene");
    } else {
      const view = await openPopup("prefab/PeakMatchNoticeWinViewNode", { showAction: false });
      view?.setView(peakScore, info);
    }
  }

  // --- Bets ---

  /** On whom the player has bet in a pairing; empty for nobody. */
  getBetRoleIDByPkId(pkId: string): string {
    const bets = [this.outMsg, this.championMsg].flatMap((bracket) => bracket?.bets ?? []);
    return bets.find((bet) => bet.pkId === pkId)?.betRoleId ?? "";
  }

  /** How many bets the player has on a round. */
  getBetTime(round: Round): number {
    return this.pairingsOf(round).filter(({ id }) => this.getBetRoleIDByPkId(id)).length;
  }

  /** As far as the brackets are known. */
  pairingsOf(round: Round): proto.PeakMatchPkInfo[] {
    const place = rounds[round];
    if (!place) return [];
    const finals = this.championMsg?.zone;
    const zones = place.stage === "outTime" ? (this.outMsg?.zones ?? []) : finals ? [finals] : [];
    return zones.flatMap((zone) => pairingsIn(zone, place.index));
  }

  /** On others, once both are known, until they fight. */
  takesBets({ players, winerId, topType }: proto.PeakMatchPkInfo): boolean {
    const others = players.filter(({ roleId }) => roleId && roleId !== Role.Instance.RoleData.id);
    const isOpen = getServerUtcTime() < this.getStartTimeByTopType(topType);
    return others.length === 2 && winerId === "" && isOpen;
  }

  private closeBets(round: Round): void {
    for (const { id } of this.pairingsOf(round))
      Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_PeakMatch_CloseBetView, id);
  }

  /** Once a round, to those who only watch and can pay. */
  private offerBets(): void {
    const round = this.roundToBetOn();
    if (round === null) return;
    const key = Role.Instance.ID + BET_TIP;
    const start = String(this.getStartTimeByTopType(round));
    if (getLocalData(key) === start) return;
    setLocalData(key, start);
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_PeakMatch_AutoShowBetTip, round);
  }

  private roundToBetOn(): Round | null {
    if (!this.baseInfo || this.baseInfo.pkInfo) return null;
    const step = this.getMatchStep();
    const isOn = step === PeakMatchProgressStep.outer || step === PeakMatchProgressStep.champion;
    const round = (this.nextRound("outTime") ?? this.nextRound("championTime"))?.round;
    if (!isOn || round === undefined) return null;
    // Before that, nobody knows who meets.
    const drawn = round === Top64 ? 0 : this.getStartTimeByTopType(round - 1) + fightWindow();
    const { BetCost, BetCount } = betTerms(round);
    const coins = Role.Instance.RoleItemAtrr.getItemCount(CTI_PeakMatchCoin);
    return getServerUtcTime() > drawn && BetCount > 0 && coins >= BetCost ? round : null;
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

  askForBrackets(): void {
    this.req_Msg_GetPeakMatchOutInfoReq();
    this.req_Msg_GetPeakMatchChampionInfoReq();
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
    Net.requestOnce(Ptl.PeakMatchMarketBuyReq, { id });
  }

  req_Msg_PeakMatchPkInfoReq(pkId: string): void {
    Net.request(Ptl.PeakMatchPkInfoReq, { pkId });
  }

  /** `isSwitch`: a bet on this pairing changes sides. */
  req_Msg_PeakMatchBetReq(pkId: string, roleId: string, topStatus: Round, isSwitch: boolean): void {
    Net.requestOnce(Ptl.PeakMatchBetReq, { pkId, roleId, topStatus, isSwitch });
  }
}

export let peakMatchManager: PeakMatchManager;
forEachAccount(() => (peakMatchManager = new PeakMatchManager()));
