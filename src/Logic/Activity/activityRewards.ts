import { storage } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { serverDate } from "@/Logic/Utils/GameUtils/time";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";

/* What can be taken of each activity: its red dot. Each takes the activity's own data. */

const { ACanReceive } = proto.ActivityRewardStatus;
const { NotGet, GetFree } = proto.GFCellAwardState;
const { NormalReward, SeniorReward } = proto.StarVipAwardStat;
const { NotReceived, ReceivedAll } = proto.SeasonGiftCellAwardState;
const { CanGet, NotGetPay } = proto.CoopFundCell.RewardStatus;

/** Set once the player has seen the page that asks for a phone number. */
export const PHONE_SEEN = "phonenumber";

/** Of an activity's rewards, how many can be taken. Null leaves the number as it was. */
export function countRewards(id: tab.LimitActivityID, activity: proto.ActivityInfo): number | null {
  const { LimitActivityID: Id } = tab;
  switch (id) {
    case Id.LimitActivityID_GrowFund:
      return countGrowFund(activity.GrowFund);
    case Id.LimitActivityID_DiamondLottery:
      return activity.diamondLotteryData && Number(isDrawFree(activity.diamondLotteryData));
    case Id.LimitActivityID_StarVip:
      return Number(hasStarReward(activity.starVipData));
    case Id.LimitActivityID_SevenDayValuePack:
      return Number(hasPackNews(activity.SevenDayValuePack));
    case Id.LimitActivityID_PhoneNumber:
      return Number(hasPhoneNews(activity.boundphoneinfo));
    case Id.LimitActivityID_InvitePve:
      return activity.invitePveInfo?.awardStatus.filter(({ bget }) => bget === 1).length ?? 0;
    case Id.LimitActivityID_WorldBoss: {
      const { challengeAwardStatus = [], summonAwardStatus = [] } =
        activity.activityWorldBoss ?? {};
      return countClaimable([...challengeAwardStatus, ...summonAwardStatus]);
    }
    case Id.LimitActivityID_SeasonGift:
      return Number(hasSeasonGift(activity.SeasonGift));
    case Id.LimitActivityID_RaidPveBoss:
      return countClaimable(activity.RaidPveBoss?.rewardStatus);
    case Id.LimitActivityID_LegendGame:
      return countClaimable(activity.LegendGame?.rewardStatus);
    case Id.LimitActivityID_CoopFund:
      return Number(hasCoopReward(activity.CoopFund));
    case Id.LimitActivityID_CumulativeRecharge: {
      const { contStatus = new Map(), cumuStatus = new Map() } = activity.CumulativeRecharge ?? {};
      return Number([...contStatus.values(), ...cumuStatus.values()].includes(1));
    }
    default:
      return null;
  }
}

const countClaimable = (steps: readonly { status: proto.ActivityRewardStatus }[] = []): number =>
  steps.filter(({ status }) => status === ACanReceive).length;

// --- Grow fund ---

export const growFundRow = (id: number, type: proto.GFType) =>
  type === proto.GFType.Common
    ? tab.Data.LimitActivityGrowFundTableByID.getValue(id)
    : tab.Data.LimitActivityHighGrowFundTableByID.getValue(id);

export const countGrowFund = (fund: proto.GrowFundObj | null): number =>
  countTrack(fund?.CommonData, proto.GFType.Common) + countTrack(fund?.HighData, proto.GFType.High);

/** The server tells only the cells that something was taken of: the others are added here. */
export function countTrack(
  track: proto.GrowFundData | null | undefined,
  type: proto.GFType,
): number {
  if (!track) return 0;
  const { Cell, UnlockFund, HistoryRankScore } = track;
  const { LimitActivityGrowFundTable, LimitActivityHighGrowFundTable } = tab.Data;
  const rows =
    type === proto.GFType.Common ? LimitActivityGrowFundTable : LimitActivityHighGrowFundTable;
  for (const { ID } of rows)
    if (!Cell.some((cell) => cell.ID === ID)) Cell.push(new proto.GFCell({ ID }));
  return Cell.filter(({ ID, GetAwardType }) => {
    const score = growFundRow(ID, type)?.NeedRankScore ?? Number.POSITIVE_INFINITY;
    const isLeft = GetAwardType === NotGet || (GetAwardType === GetFree && UnlockFund);
    return score <= HistoryRankScore && isLeft;
  }).length;
}

// --- The others ---

function isDrawFree({ lotteryCount }: proto.DiamondLotteryData): boolean {
  return tab.Data.DiamondLotteryTimesTableByID.getValue(lotteryCount + 1)?.CostDiamond === 0;
}

/** Seniors get a second reward of each level. */
export function hasStarReward(vip: proto.StarVipData | null): boolean {
  if (!vip) return false;
  const { rmb, senior, rewardVips } = vip;
  const levels = tab.Data.StarVipTable;
  // Whoever has taken something of each level may have paid for the rest since.
  if (rewardVips.length === levels.length)
    return senior && rewardVips.some(({ state }) => state !== SeniorReward);
  return levels
    .filter(({ Rmb }) => Rmb <= rmb)
    .some(({ ID }) => {
      const taken = rewardVips.find(({ lv }) => lv === ID);
      return !taken || (senior && taken.state === NormalReward);
    });
}

/** A card to choose, or a pack that the player hasn't looked at today. */
export function hasPackNews(pack: proto.SevenDayValuePackInfo | null): boolean {
  if (!pack) return false;
  const isSeen = storage.get(packSeenKey()) === getToday();
  return pack.selectCardLeftCount > 0 || (pack.todayCanBuy && !isSeen);
}

export const packSeenKey = (): string => `${Role.Instance.ID}_SevenDayValuePack`;

/** With the weekday in place of the day, which tells apart the seven days of a pack. */
export function getToday(): string {
  const date = serverDate();
  return [date.getFullYear(), date.getMonth() + 1, date.getDay()].join("_");
}

export const hasPhoneNews = (phone: proto.Boundphone | null): boolean =>
  (phone?.bbound && !phone.bgetaward) || !storage.get(PHONE_SEEN);

export function hasSeasonGift(gift: proto.SeasonGiftData | null): boolean {
  const { score } = Role.Instance.RoleData.rankData;
  return tab.Data.LimitActivitySeasonGiftTable.some(({ ID, NeedRankScore }) => {
    const cell = gift?.datas.find((cell) => cell.ID === ID);
    if (!cell) return false;
    const { GetAwardType, isyPaid } = cell;
    if (GetAwardType === NotReceived) return NeedRankScore <= score;
    // What is paid for asks for no cups any more.
    return isyPaid && GetAwardType !== ReceivedAll;
  });
}

const hasCoopReward = (fund: proto.CoopFundData | null): boolean =>
  fund?.Cells.some(
    ({ Status }) => Status === CanGet || (Status === NotGetPay && fund.UnlockFund),
  ) ?? false;
