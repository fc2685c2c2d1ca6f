import { storage } from "@/engine";
import { ManagerSevenSignInData } from "@/Logic/Activity/SevenSignIn/ManagerSevenSignInData";
import { forEachAccount } from "@/Logic/Common/account/account";
import { Role } from "@/Logic/Common/account/Role";
import { checkFunctionIsOpen, checkRechargeInterfaceIsOpen } from "@/Logic/Common/CommonInterface";
import { GuideController } from "@/Logic/Guide/GuideController";
import { getTime } from "@/Logic/Main/dayMarks";
import { openInTurn } from "@/Logic/Main/openInTurn";
import { peakMatchManager } from "@/Logic/PeakMatch/peakMatchManager";
import { PeakMatchProgressStep } from "@/Logic/PeakMatch/rounds";
import { seasonSignMag } from "@/Logic/SeasonSign/SeasonSignDataManager";
import { summonCardManager } from "@/Logic/SummonCard/SummonCardManager";
import { getServerUtcTime, restoreLocalData } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";

/** What a spread pop-up can advertise. */
export enum AutoPop_SpreadCardType {
  none = 0,
  NewCardSummon = 1,
  PeakMatch = 2,
  /** The battle for the last one standing. */
  DaTaoSha = 3,
}

/** How the device remembers what a player has seen or done; it counts for that day. */
interface DayCount {
  time: string;
  count: number;
}

/** For how many days the tournament of that term was advertised. */
interface TermCount extends DayCount {
  term: number;
}

const keyOf = (suffix: string): string => `${Role.Instance.ID}${suffix}`;

/** What the player doesn't want to see again today. */
const noTipKeys = {
  [AutoPop_SpreadCardType.NewCardSummon]: "_AutoPop_getGift_NoTipTodayKey",
  [AutoPop_SpreadCardType.PeakMatch]: "_AutoPop_getPeakMatch_NoTipTodayKey",
};
const NO_TIP_LAST_STANDING = "_AutoPop_DaTaoSha_NoTipTodayKey";
const SUMMON_SHOWN = "_AutoPop_getShowNewCardSummonTodayKey";
const TOURNAMENT_SHOWN = "_show_PeakMatch_tip";
const ADVERTS_WATCHED = "_daily_AD_Count";
const ADVERTS_AT_OFFER = "_ad_mark_key";

/**
 * What opens by itself when the player comes to the lobby, one thing after the other: the season's
 * calendar, then what there is to advertise. `messages.ts` says what sets off each step.
 */
class AutoPop {
  /** Whether the battle page has looked at the season, and at the first week's calendar. */
  seasonTipEnd = false;
  receivedSevenSignData = false;
  /** Whether the season's calendar is done with, and the tournament is known. */
  seasonBack = false;
  peakMatchBack = true;
  /** The spread pop-ups are lined up once a run of the client. */
  hasCheck = false;
  viewsType: AutoPop_SpreadCardType[] = [];
  /** How many packs of advert tickets were bought today. */
  payCnt = 10;

  // --- The order ---

  /** Both come anew with each lobby. */
  checkSevenSignInMainPage(): void {
    if (!this.seasonTipEnd || !this.receivedSevenSignData) return;
    this.seasonTipEnd = false;
    this.receivedSevenSignData = false;
    if (ManagerSevenSignInData.getInstance().isDueToday()) this.openSevenSignIn();
    else this.checkSeasonSign();
  }

  /** The season's calendar follows when it closes. */
  private async openSevenSignIn(): Promise<void> {
    const isDue = () => ManagerSevenSignInData.getInstance().isDueToday();
    const popup = await openInTurn("prefab/SevenSignInMainPage", { isDue });
    if (popup) popup.initData();
    else this.checkSeasonSign();
  }

  checkSeasonSign(): void {
    seasonSignMag.req_Msg_GetSeasonSignInInfoReq();
  }

  waitForData(): void {
    if (this.seasonBack && this.peakMatchBack) this.checkNewGiftTip();
  }

  private checkNewGiftTip(): void {
    if (this.hasCheck || GuideController.isGuiding()) return;
    this.hasCheck = true;
    const { DaTaoSha, NewCardSummon, PeakMatch } = AutoPop_SpreadCardType;
    this.viewsType = [DaTaoSha, NewCardSummon, PeakMatch].filter((type) => this.isSpreadDue(type));
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_CheckNext_AutoPop);
  }

  /** Whether it runs just now, and the player may want to hear of it. */
  isSpreadDue(type: AutoPop_SpreadCardType): boolean {
    if (type === AutoPop_SpreadCardType.DaTaoSha) return isLastStandingDue();
    if (type === AutoPop_SpreadCardType.NewCardSummon) return isSummonDue();
    return isTournamentDue();
  }

  /** The battle page opens it. */
  checkNextAutoPop(): void {
    const type = this.viewsType.shift();
    if (type === undefined) return;
    const time = this.viewsType.length > 0 ? 0 : 0.3;
    Net.pushLoaclMessage(LOCAL_MESSAGE.localMsg_AutoPop_Spread, { type, time });
  }

  // --- What spread pop-ups leave behind ---

  setShowNewCardSummonToday(): void {
    storage.set(keyOf(SUMMON_SHOWN), getTime());
  }

  setShowPeakMatchCache(): void {
    const term = peakMatchManager.getBaseInfo()?.term ?? 0;
    const time = getTime();
    const last = restoreLocalData<TermCount, TermCount>(keyOf(TOURNAMENT_SHOWN), (value) => value);
    const isSameTerm = last?.term === term;
    const count = isSameTerm ? last.count + (last.time === time ? 0 : 1) : 1;
    storage.set(keyOf(TOURNAMENT_SHOWN), JSON.stringify({ term, time, count }));
  }

  setNewCardSummon_NoTipToday(): void {
    setNoTip(AutoPop_SpreadCardType.NewCardSummon);
  }

  setPeakMatch_NoTipToday(): void {
    setNoTip(AutoPop_SpreadCardType.PeakMatch);
  }

  setDaTaoSha_NoTipToday(): void {
    storage.set(keyOf(NO_TIP_LAST_STANDING), getTime());
  }

  // --- Advert tickets ---

  reqADTicket(): void {
    Net.request(Ptl.AdCouponInfoReq);
  }

  countAdvert(): void {
    setCount(ADVERTS_WATCHED, countToday(ADVERTS_WATCHED) + 1);
  }

  /** To those who have watched many adverts, once for each number of them that the table names. */
  async offerTickets(): Promise<void> {
    const isDue = () => this.isOfferDue();
    if (!isDue()) return;
    const offer = await openInTurn("prefab/AdCouponInfoNode", { isDue });
    if (offer) setCount(ADVERTS_AT_OFFER, countToday(ADVERTS_WATCHED));
  }

  private isOfferDue(): boolean {
    const [offer] = tab.Data.AdCouponReward;
    const watched = countToday(ADVERTS_WATCHED);
    return (
      offer !== undefined &&
      checkRechargeInterfaceIsOpen() &&
      Role.Instance.RoleItemAtrr.getItemCount(proto.ConstItemID.CTI_AdvertTicket) < 1 &&
      this.payCnt < offer.MaxBuyCnt &&
      offer.AdTimes.includes(watched) &&
      watched !== countToday(ADVERTS_AT_OFFER)
    );
  }
}

function isLastStandingDue(): boolean {
  const [start = 0, end = 0] = tab.Data.GetKeyValue_ConfigTable().DaTaoShaShowTimes;
  const now = getServerUtcTime();
  return (
    checkFunctionIsOpen(tab.OpenFunctionName.OpenFunctionName_DaTaoSha) &&
    start <= now &&
    now <= end &&
    storage.get(keyOf(NO_TIP_LAST_STANDING)) !== getTime()
  );
}

function isSummonDue(): boolean {
  const wasShown = storage.get(keyOf(SUMMON_SHOWN)) === getTime();
  return (
    summonCardManager.getEndTime() > getServerUtcTime() &&
    checkFunctionIsOpen(tab.OpenFunctionName.OpenFunctionName_SpreadCard) &&
    !(wasShown && hasNoTip(AutoPop_SpreadCardType.NewCardSummon))
  );
}

function isTournamentDue(): boolean {
  const wasShown = Boolean(storage.get(keyOf(TOURNAMENT_SHOWN)));
  return (
    peakMatchManager.getBaseInfo() !== null &&
    peakMatchManager.getMatchStep() === PeakMatchProgressStep.InSelect &&
    !(wasShown && hasNoTip(AutoPop_SpreadCardType.PeakMatch))
  );
}

function setNoTip(type: keyof typeof noTipKeys): void {
  storage.set(keyOf(noTipKeys[type]), JSON.stringify({ time: getTime(), value: "1" }));
}

const hasNoTip = (type: keyof typeof noTipKeys): boolean =>
  restoreLocalData<{ time: string }, boolean>(
    keyOf(noTipKeys[type]),
    ({ time }) => time === getTime(),
  ) ?? false;

function setCount(key: string, count: number): void {
  storage.set(keyOf(key), JSON.stringify({ time: getTime(), count }));
}

const countToday = (key: string): number =>
  restoreLocalData<DayCount, number>(keyOf(key), ({ time, count }) =>
    time === getTime() ? count : 0,
  ) ?? 0;

export let autoPop: AutoPop;
forEachAccount(() => (autoPop = new AutoPop()));
