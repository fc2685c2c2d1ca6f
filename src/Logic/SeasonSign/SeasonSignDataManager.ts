/*
 * Keeps the account's sign-in calendar and answers what can be claimed. Requests leave from here;
 * the answers are written into `seasonSignData` by the message handlers, which then call `showRed`
 * and tell the views to redraw. Statuses are worked out from that data on each call, so nothing
 * has to be kept in step with it. The date of the last showing is in local storage and outlives
 * the session.
 */
import { storage } from "@/engine";
import { forEachAccount } from "@/Logic/Common/account/account";
import { Role } from "@/Logic/Common/account/Role";
import { checkFunctionIsOpen } from "@/Logic/Common/CommonInterface";
import { RedDotType, ReddotManager } from "@/Logic/Common/redDots/ReddotManager";
import { getTodayString } from "@/Logic/Main/dayMarks";
import type { PopLayer } from "@/Logic/Utils/PopLayer";
import { Ptl, type proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";

export enum SeasonSignStatus {
  received = 0,
  /** Can be claimed now. */
  sign = 1,
  /**
   * Covers days to come as well as days that were missed; `SeasonSignItem` tells them apart.
   */
  unsign = 2,
}

/** The season's calendar: a reward a day, and one more after enough of them. */
class SeasonSignDataManager {
  /**
   * Null until the first answer; the methods below must cope with that.
   */
  seasonSignData: proto.Msg_GetSeasonSignInInfoRsp | null = null;
  view: PopLayer | null = null;

  /** Whether the player looks at it: not any more once its scene has ended. */
  get inview(): boolean {
    // Without a view the left side is undefined, which isn't false, so the result is false.
    return this.view?.isClosing === false;
  }

  checkFunctionIsOpen(): boolean {
    return checkFunctionIsOpen(tab.OpenFunctionName.OpenFunctionName_SeasonSign);
  }

  // --- Requests; `messages.ts` takes the answers ---

  req_Msg_GetSeasonSignInInfoReq(): void {
    if (this.checkFunctionIsOpen()) Net.request(Ptl.GetSeasonSignInInfoReq);
    // The lobby's pop-ups wait for it.
    else Net.pushLoaclMessage(LOCAL_MESSAGE.localMsg_After_SeasonSign);
  }

  req_Msg_ReceiveSeasonSignInRewardReq(): void {
    const day = this.seasonSignData?.curDay;
    // Days count from 1, so a `curDay` of 0 means, like missing data, that nothing is sent.
    if (day) Net.requestOnce(Ptl.ReceiveSeasonSignInRewardReq, { day });
  }

  req_Msg_ReceiveSeasonSignInStageRewardReq(): void {
    Net.requestOnce(Ptl.ReceiveSeasonSignInStageRewardReq);
  }

  // --- How the player stands ---

  commonStatus({ bReceived }: proto.SeasonSignInInfoData, index: number): SeasonSignStatus {
    if (bReceived) return SeasonSignStatus.received;
    // The index counts from 0 and `curDay` from 1: index 8 is day 9.
    const isToday = index + 1 === this.seasonSignData?.curDay;
    return isToday ? SeasonSignStatus.sign : SeasonSignStatus.unsign;
  }

  stageStatus(): SeasonSignStatus {
    // Infinity stands in for missing data. With 0, no signed days would already reach the stage.
    const { stageRewardInfo, stageDay = Number.POSITIVE_INFINITY } = this.seasonSignData ?? {};
    if (stageRewardInfo?.bReceived) return SeasonSignStatus.received;
    return this.getSignedDays() >= stageDay ? SeasonSignStatus.sign : SeasonSignStatus.unsign;
  }

  canCommonSign(): boolean {
    const { rewardInfoList = [], curDay = 0 } = this.seasonSignData ?? {};
    // Compared with false on purpose: a `curDay` of 0 or one past the list finds no entry, and
    // undefined must not pass as claimable.
    return rewardInfoList[curDay - 1]?.bReceived === false;
  }

  getSignedDays(): number {
    // Counts claimed days, not days gone by: on day 9, before claiming, with two days missed, it
    // is 6.
    return this.seasonSignData?.rewardInfoList.filter(({ bReceived }) => bReceived).length ?? 0;
  }

  showRed(): void {
    // Either reward keeps the dot lit, so it can stay on after today's is claimed.
    const canClaim = this.canCommonSign() || this.stageStatus() === SeasonSignStatus.sign;
    ReddotManager.getInstance().UpdateRedDot(RedDotType.Season_Sign_Red, canClaim);
  }

  // --- It opens by itself once a day ---

  getSeasonSignKey(): string {
    return `SeasonSignDataManager_${Role.Instance.ID}`;
  }

  todayHasShow(): boolean {
    // An older mark simply fails to match, so it needn't be deleted at midnight. The key holds the
    // player's ID, which keeps accounts on one device apart.
    return storage.get(this.getSeasonSignKey()) === getTodayString();
  }

  setTodayShow(): void {
    storage.set(this.getSeasonSignKey(), getTodayString());
  }
}

/**
 * Replaced by the callback below. Importers see the new instance through the live binding, but a
 * copy kept in another variable would go stale.
 */
export let seasonSignMag: SeasonSignDataManager;
forEachAccount(() => (seasonSignMag = new SeasonSignDataManager()));
