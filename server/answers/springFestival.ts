/*
 * Runs a feast of fifteen days whose rewards open with the days on which the player shows up. A
 * new day raises `reached`, a claim adds to `claimed`, and a purchase sets `isDouble` and may open
 * all days at once. All three live in one kept calendar per player. Doubling reaches back by mail
 * for days already claimed, and after the end the members' unclaimed days are mailed as well,
 * either on the next new day or straight from a late purchase.
 */
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { answer } from "../answer";
import { brings, worthOf } from "../economy";
import { newDay } from "../occasions";
import { sell } from "../players/deliveries";
import { giveInGroups } from "../players/give";
import { sendMail } from "../players/mails";
import type { Player } from "../players/Player";
import { keep } from "../players/PlayerData";
import { eachOnce, itemReward, times } from "../players/rewards";
import { dayAt, now, startOf, today } from "../time";

const { CTI_Gold, CTI_Diamond, CTI_AdvertTicket } = proto.ConstItemID;
const { Succeed, ActivityOver, AlreadyReceived, UnReachReceiveCond } =
  proto.Msg_ReceiveSpringFestivalRewardRsp.ErrorCode;
const { UnlockDouble, UnlockAll } = proto.Msg_PushSpringFestivalCharge.PayType;
const { RechargeGoodsType_SpringFestDouble, RechargeGoodsType_SpringFestDoubleUnlockAll } =
  tab.RechargeGoodsType;

const diamonds = itemReward(CTI_Diamond, 50);
const gold = itemReward(CTI_Gold, 2500);
const tickets = itemReward(CTI_AdvertTicket, 5);

/** A day each. */
const rewards = [
  ...[diamonds, gold, itemReward(13010, 1), tickets],
  ...[diamonds, gold, itemReward(13020, 1), tickets],
  ...[diamonds, gold, itemReward(13010, 1), tickets],
  ...[diamonds, itemReward(13020, 1), itemReward(14010, 1)],
];

/** New Year's Day by the moon. `Intl` would have it a day late. */
const firstDay = dayAt(Date.parse("2027-02-06T00:00:00+08:00") / 1000);
/**
 * The first day after the feast: fifteen rewards from February 6 make February 20 the last day and
 * 21 the end.
 */
const endDay = firstDay + rewards.length;

const isRunning = (): boolean => firstDay <= today() && today() < endDay;

// The feast comes once a year, so its worth is spread over 365 days.
brings(
  "spring festival",
  "events",
  () => rewards.reduce((sum, reward) => sum + worthOf(reward), 0) / 365,
);

const TITLE = "新春签到";

interface Calendar {
  /** On how many days the player was there: so many can be claimed. */
  reached: number;
  /** Days, from 1. */
  claimed: number[];
  isDouble: boolean;
}

const kept = keep<{ springFestival: Calendar }>({
  springFestival: { reached: 0, claimed: [], isDouble: false },
});

const calendarOf = (player: Player): Calendar => kept(player).springFestival;

function mail(player: Player, content: string, rewards: proto.RewardSimpleInfo[]): void {
  // With nothing to give, no letter is sent.
  if (rewards.length > 0) sendMail(player, { title: TITLE, content, rewards: eachOnce(rewards) });
}

/** Once the feast is over. Only what was paid for is kept. */
function mailUnclaimed(player: Player): void {
  const calendar = calendarOf(player);
  const { reached, claimed, isDouble } = calendar;
  // Who didn't pay gets nothing here, and during the feast days can still be claimed by hand.
  if (!isDouble || today() < endDay) return;
  // With 3 days reached and 1 and 2 claimed, day 3 is left and goes out twice.
  const left = rewards.filter((_, i) => i < reached && !claimed.includes(i + 1));
  // Marks all days as claimed, so that the next new day finds nothing to mail. `left` has to be
  // worked out before this.
  calendar.claimed = rewards.map((_, i) => i + 1);
  mail(player, "这是你还没有领取的活动奖励。", times(2, left));
}

newDay.on((player) => {
  const calendar = calendarOf(player);
  // Counts visits, not dates: whoever first comes on the sixth day has reached 1. The cap keeps it
  // within the rewards.
  if (isRunning()) calendar.reached = Math.min(calendar.reached + 1, rewards.length);
  mailUnclaimed(player);
});

answer(Ptl.SearchSpringFestivalInfoReq, (_message, player) => {
  const { reached, claimed, isDouble } = calendarOf(player);
  player.send(Ptl.SearchSpringFestivalInfoRsp, {
    rewardInfoList: rewards.map(
      (rewardInfo, i) =>
        new proto.SpringFestivalInfoData({ rewardInfo, bReceived: claimed.includes(i + 1) }),
    ),
    startTime: startOf(firstDay),
    overTime: startOf(endDay),
    curLoginDay: reached,
    unLockDouble: isDouble,
  });
});

answer(Ptl.ReceiveSpringFestivalRewardReq, ({ day }, player) => {
  const { reached, claimed, isDouble } = calendarOf(player);
  const refuse = (result: number) =>
    player.send(Ptl.ReceiveSpringFestivalRewardRsp, { result, day });
  const reward = rewards[day - 1];
  // Checked first, so after the end each day gets the same answer, claimed or not.
  if (!isRunning()) return refuse(ActivityOver);
  if (!reward || day > reached) return refuse(UnReachReceiveCond);
  if (claimed.includes(day)) return refuse(AlreadyReceived);
  claimed.push(day);
  // Whatever the client asked for: it may not have heard of the purchase yet.
  const rewardList = giveInGroups(player, times(isDouble ? 2 : 1, [reward]));
  player.send(Ptl.ReceiveSpringFestivalRewardRsp, { result: Succeed, day, rewardList });
});

function unlock(player: Player, type: proto.Msg_PushSpringFestivalCharge.PayType): void {
  const calendar = calendarOf(player);
  // Must be set before `mailUnclaimed` runs, which gives nothing without it.
  calendar.isDouble = true;
  if (type === UnlockAll) calendar.reached = rewards.length;
  // Days claimed so far were paid once and are owed once more. This has to be read before
  // `mailUnclaimed` marks the other days as claimed, or those would be paid a third time.
  const secondHalf = rewards.filter((_, i) => calendar.claimed.includes(i + 1));
  mail(player, "这是已签到天数的另一份奖励。", secondHalf);
  // The feast may have ended while the player paid.
  mailUnclaimed(player);
  player.send(Ptl.PushSpringFestivalCharge, {
    unLockDouble: true,
    type,
    curLoginDay: calendar.reached,
  });
}

/**
 * Both offers ask this, so buying either one takes both off sale.
 */
const canUnlock = (player: Player): boolean => isRunning() && !calendarOf(player).isDouble;

/** When all days are sold in place of the reached ones. */
function isEnding(): boolean {
  const { SpringFestivalRemainTime } = tab.Data.GetKeyValue_ConfigTable();
  // Times are in seconds, hence the 60 for each unit of the setting.
  return startOf(endDay) - now() < 60 * SpringFestivalRemainTime;
}

sell(RechargeGoodsType_SpringFestDouble, {
  left: (player) => (canUnlock(player) ? 1 : 0),
  deliver: (player) => unlock(player, UnlockDouble),
});

// Joins the plain doubling near the end rather than replacing it, as that one doesn't ask
// `isEnding`.
sell(RechargeGoodsType_SpringFestDoubleUnlockAll, {
  left: (player) => (canUnlock(player) && isEnding() ? 1 : 0),
  deliver: (player) => unlock(player, UnlockAll),
});
