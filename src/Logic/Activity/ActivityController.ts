import { storage } from "@/engine";
import { ofAccount } from "@/Logic/Common/account/account";
import { Role } from "@/Logic/Common/account/Role";
import {
  checkFunctionIsOpen,
  checkRechargeInterfaceIsOpen,
} from "@/Logic/Common/CommonInterface/gates";
import { getServerUtcTime } from "@/Logic/Utils/GameUtils/time";
import { SdkManager } from "@/Logic/Utils/SdkManager";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import {
  countGrowFund,
  countRewards,
  countTrack,
  getToday,
  growFundRow,
  hasPackNews,
  hasPhoneNews,
  hasSeasonGift,
  hasStarReward,
  PHONE_SEEN,
  packSeenKey,
} from "./activityRewards";

const {
  LimitActivityID_GrowFund,
  LimitActivityID_MonthAndWeekCard,
  LimitActivityID_UnpackRebate,
  LimitActivityID_DiamondLottery,
  LimitActivityID_StarVip,
  LimitActivityID_SevenDayValuePack,
  LimitActivityID_PhoneNumber,
  LimitActivityID_InvitePve,
  LimitActivityID_WorldBoss,
  LimitActivityID_SeasonGift,
  LimitActivityID_RaidPveBoss,
  LimitActivityID_LegendGame,
  LimitActivityID_CoopFund,
  LimitActivityID_CumulativeRecharge,
} = tab.LimitActivityID;
const { GetAll } = proto.GFCellAwardState;
const { NormalReward, SeniorReward } = proto.StarVipAwardStat;
const Feature = tab.OpenFunctionName;

/** By activity: the feature that has to be open for it. */
export const ActivityID2OpenFunctionID: Readonly<
  Partial<Record<tab.LimitActivityID, tab.OpenFunctionName>>
> = {
  [LimitActivityID_GrowFund]: Feature.OpenFunctionName_GrowFund,
  [LimitActivityID_MonthAndWeekCard]: Feature.OpenFunctionName_WeekMonthPass,
  [LimitActivityID_UnpackRebate]: Feature.OpenFunctionName_UnpackRebate,
  [LimitActivityID_DiamondLottery]: Feature.OpenFunctionName_DiamondLottery,
  [LimitActivityID_StarVip]: Feature.OpenFunctionName_StarVip_Activity,
  [LimitActivityID_SevenDayValuePack]: Feature.OpenFunctionName_SevenDayValuePack,
  [LimitActivityID_InvitePve]: Feature.OpenFunctionName_CooperationModel,
  [LimitActivityID_WorldBoss]: Feature.OpenFunctionName_WorldBossOpen,
  [LimitActivityID_SeasonGift]: Feature.OpenFunctionName_SeasonGift,
  [LimitActivityID_RaidPveBoss]: Feature.OpenFunctionName_RaidPveBoss,
};

/** The window shows them before all others. */
const AT_FRONT = [
  LimitActivityID_SeasonGift,
  LimitActivityID_SevenDayValuePack,
  LimitActivityID_LegendGame,
  LimitActivityID_CoopFund,
  LimitActivityID_CumulativeRecharge,
];

/** Nothing is left of them where nothing may be sold. */
const FOR_MONEY = [
  LimitActivityID_GrowFund,
  LimitActivityID_StarVip,
  LimitActivityID_SevenDayValuePack,
  LimitActivityID_SeasonGift,
];

/** As long as they run, there is something to do. */
const NEVER_DONE = [
  LimitActivityID_DiamondLottery,
  LimitActivityID_StarVip,
  LimitActivityID_SevenDayValuePack,
];

/** Whether a full list brings it; a single change asks only for the feature. */
function isForPlayer(id: tab.LimitActivityID): boolean {
  if (!checkFunctionIsOpen(ActivityID2OpenFunctionID[id])) return false;
  if (FOR_MONEY.includes(id)) return checkRechargeInterfaceIsOpen();
  if (id !== LimitActivityID_PhoneNumber) return true;
  return SdkManager.Instance.getChannelType() === tab.ChannelType.ChannelType_WechatGame;
}

/**
 * The timed activities that run for the player. `messages.ts` takes the server's answers. Screens
 * outside the window can ask for the red dot of a single one.
 */
export class ActivityController {
  static readonly getInstance = ofAccount(() => new ActivityController());

  /** In the order of the window's tabs. */
  readonly Data = new tab.Dictionary<tab.LimitActivityID, proto.ActivityInfo>();
  /** How many rewards can be taken. */
  readonly mapActID2Reddot = new Map<tab.LimitActivityID, number>();
  /** With which activity the window opens the next time; 0 leaves it open. */
  firstID: tab.LimitActivityID | 0 = 0;
  /** Which of the grow fund's tracks its page shows. */
  growFundType = proto.GFType.Common;

  // --- What runs ---

  reqLimitActivity(): void {
    Net.request(Ptl.LimitActivityReq);
  }

  /** All that run. */
  set activityData(list: readonly proto.ActivityInfo[] | null) {
    this.Data.clear();
    if (!list) return;
    const first = AT_FRONT.flatMap((id) => list.find(({ ID }) => ID === id) ?? []);
    for (const activity of [...first, ...list.filter((other) => !first.includes(other))])
      if (isForPlayer(activity.ID)) this.Data.setValue(activity.ID, activity);
    for (const id of this.mapActID2Reddot.keys())
      if (!this.Data.containsKey(id)) this.mapActID2Reddot.delete(id);
    this.refreshActivityReddot();
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Activity_Update);
  }

  /** One of them is new, or stands differently. */
  changeActivity(activity: proto.ActivityInfo): void {
    const ID: tab.LimitActivityID = activity.ID;
    if (!checkFunctionIsOpen(ActivityID2OpenFunctionID[ID])) return;
    const isNew = !this.Data.containsKey(ID);
    this.Data.setValue(ID, activity);
    this.refreshActivityReddotByID(ID);
    if (isNew) Net.pushLoaclMessage(LOCAL_MESSAGE.Activity_NewActivityOpen, ID);
    Net.pushLoaclMessage(LOCAL_MESSAGE.Activity_ChangeActivityData, ID);
    if (ID === LimitActivityID_CumulativeRecharge)
      Net.pushLoaclMessage(LOCAL_MESSAGE.Activity_RefreshReddotVisible, ID);
  }

  getActivityData(): Map<tab.LimitActivityID, proto.ActivityInfo> {
    return new Map(this.Data.values().map((activity) => [activity.ID, activity]));
  }

  hasRunningActivity(): boolean {
    return !this.Data.isEmpty();
  }

  /** Its parts are the registry's own: whoever changes them changes it. Without it all are missing. */
  getActivityDataByID(id: tab.LimitActivityID): proto.ActivityInfo {
    return new proto.ActivityInfo(this.Data.getValue(id));
  }

  /** Whether nothing is left to do in any of them. */
  IsActivitiesAllOver(): boolean {
    const now = getServerUtcTime();
    return this.Data.values()
      .filter(({ endTimeUTC }) => endTimeUTC <= 0 || endTimeUTC > now)
      .every(({ ID }) =>
        ID === LimitActivityID_GrowFund ? this.IsGrowFundGetAll() : !NEVER_DONE.includes(ID),
      );
  }

  /** Changes a part of one, and its red dot. False if it isn't there. */
  change<Part extends keyof proto.ActivityInfo>(
    id: tab.LimitActivityID,
    part: Part,
    apply: (data: NonNullable<proto.ActivityInfo[Part]>) => void,
  ): boolean {
    const data = this.Data.getValue(id)?.[part];
    if (!data) return false;
    apply(data);
    this.updateReddot(id);
    return true;
  }

  // --- Red dots ---

  getActivityRedTipCount(id: tab.LimitActivityID): number {
    return this.mapActID2Reddot.get(id) ?? 0;
  }

  activityHasRed(): boolean {
    return [...this.mapActID2Reddot.values()].some((count) => count > 0);
  }

  refreshActivityReddot(): void {
    for (const id of this.Data.keys()) this.refreshActivityReddotByID(id);
  }

  refreshActivityReddotByID(id: tab.LimitActivityID): void {
    const count = countRewards(id, this.getActivityDataByID(id));
    if (count !== null) this.mapActID2Reddot.set(id, count);
  }

  /** Counts anew, and tells the tab and the lobby. */
  updateReddot(id: tab.LimitActivityID): void {
    this.refreshActivityReddotByID(id);
    Net.pushLoaclMessage(LOCAL_MESSAGE.Activity_RefreshReddotVisible, id);
  }

  // --- Grow fund ---

  readonly getTableInfo = growFundRow;
  readonly GrowFundReddotBuyType = countTrack;

  refreshGrowFundReddot(): number {
    return countGrowFund(this.getActivityDataByID(LimitActivityID_GrowFund).GrowFund);
  }

  IsGrowFundGetAll(): boolean {
    const { CommonData, HighData } = this.Data.getValue(LimitActivityID_GrowFund)?.GrowFund ?? {};
    return [CommonData, HighData].every(
      (track) => track?.Cell.every(({ GetAwardType }) => GetAwardType === GetAll) ?? true,
    );
  }

  // --- Cards ---

  changeUnpackRebateData(count: number): void {
    const { unpackRebateInfo } = this.getActivityDataByID(LimitActivityID_UnpackRebate);
    if (unpackRebateInfo) unpackRebateInfo.unpackRebateCount = count;
  }

  /** With this card all adverts count as watched. */
  isBuyAdvertCard(): boolean {
    const { cardData } = this.getActivityDataByID(LimitActivityID_MonthAndWeekCard);
    return (cardData?.advertCardData?.overTimes ?? 0) > getServerUtcTime();
  }

  req_Msg_DiamondLotteryReq(): void {
    Net.requestOnce(Ptl.DiamondLotteryReq);
  }

  // --- Star VIP ---

  private get starVip(): proto.StarVipData | null {
    return this.getActivityDataByID(LimitActivityID_StarVip).starVipData;
  }

  /** What was taken of a level, if anything. */
  getRewardInfo(level: number): proto.StarVipAwardInfo | undefined {
    return this.starVip?.rewardVips.find(({ lv }) => lv === level);
  }

  getStarLevel(paid: number): number {
    const levels = tab.Data.StarVipTable;
    return (levels.find(({ Rmb }) => Rmb > paid) ?? levels.at(-1))?.ID ?? 0;
  }

  /** Those of which nothing is left come last. */
  getStarVipDataArr(): tab.StarVipTable[] {
    const isDone = ({ ID }: tab.StarVipTable) => this.getRewardInfo(ID)?.state === SeniorReward;
    const levels = tab.Data.StarVipTable;
    return [...levels.filter((level) => !isDone(level)), ...levels.filter(isDone)];
  }

  /** The first level that has something to take, or else the first of all. */
  findTopIdx(levels: readonly tab.StarVipTable[]): number {
    const { rmb = 0, senior = false } = this.starVip ?? {};
    const index = levels.findIndex(({ ID, Rmb }) => {
      const taken = this.getRewardInfo(ID);
      return taken ? senior && taken.state === NormalReward : Rmb <= rmb;
    });
    return Math.max(0, index);
  }

  checkStarVipRed(): boolean {
    return hasStarReward(this.starVip);
  }

  // --- Seven-day value pack ---

  private get valuePack(): proto.SevenDayValuePackInfo | null {
    return this.getActivityDataByID(LimitActivityID_SevenDayValuePack).SevenDayValuePack;
  }

  buyPack(): void {
    if (this.valuePack) SdkManager.Instance.sendPayStartMsg(this.valuePack.rechargeID);
  }

  req_Msg_SevenDayValuePackSelectCardReq(): void {
    Net.requestOnce(Ptl.SevenDayValuePackSelectCardReq, { selectCardID: this.getCardID() });
  }

  /** The card that the player has picked; 0 for none. */
  getCardID(): number {
    return Number.parseInt(storage.get(pickedCardKey()) ?? "", 10) || 0;
  }

  setCardID(id: number): void {
    storage.set(pickedCardKey(), String(id));
  }

  checkSDVPRed(): boolean {
    return hasPackNews(this.valuePack);
  }

  /** The player has looked at it. */
  setSDVPCache(): void {
    storage.set(packSeenKey(), getToday());
    this.updateReddot(LimitActivityID_SevenDayValuePack);
  }

  readonly getToday = getToday;

  // --- Phone number ---

  private get phone(): proto.Boundphone | null {
    return this.getActivityDataByID(LimitActivityID_PhoneNumber).boundphoneinfo;
  }

  checkPhoneNumber(): boolean {
    return hasPhoneNews(this.phone);
  }

  /** Its reward waits. */
  reddotPhoneNumber(): void {
    this.setPhoneReddot(1);
  }

  /** The player has looked at it. */
  markPhoneNumberFlag(): void {
    storage.set(PHONE_SEEN, "true");
    this.setPhoneReddot(0);
  }

  private setPhoneReddot(count: number): void {
    this.mapActID2Reddot.set(LimitActivityID_PhoneNumber, count);
    Net.pushLoaclMessage(LOCAL_MESSAGE.Activity_RefreshReddotVisible, LimitActivityID_PhoneNumber);
  }

  // --- Season gift ---

  private get seasonGift(): proto.SeasonGiftData | null {
    return this.getActivityDataByID(LimitActivityID_SeasonGift).SeasonGift;
  }

  /** One that the server hasn't told of is untouched. */
  getSeasonGiftCellByID(ID: number): proto.SeasonGiftCell {
    const cell = this.seasonGift?.datas.find((cell) => cell.ID === ID);
    return cell ?? new proto.SeasonGiftCell({ ID });
  }

  seasonGiftIsReceived({ ID }: tab.LimitActivitySeasonGiftTable): boolean {
    const { ReceivedAll } = proto.SeasonGiftCellAwardState;
    return this.getSeasonGiftCellByID(ID).GetAwardType === ReceivedAll;
  }

  /** `isLeft`: the free reward, not the paid ones. */
  req_Msg_GetSeasonGiftReq(ID: number, isLeft: boolean, CardId: number): void {
    Net.requestOnce(Ptl.GetSeasonGiftReq, { ID, isLeft, CardId });
  }

  checkSeasonGiftRed(): number {
    return Number(hasSeasonGift(this.seasonGift));
  }
}

const pickedCardKey = (): string => `SevenDayValuePackDataManager_${Role.Instance.ID}`;
