/*
 * Runs a calendar of seven days in which watching enough adverts earns the day's reward. The
 * player's first look fixes the day it began, and from that come both the day of the week and the
 * number of the week. Progress isn't stored here but counted from today's adverts, place by place.
 * tell starts the calendar and sends its state, on request and, once begun, on a new day; claims
 * are refused until it has begun.
 */
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { answer } from "../answer";
import { brings, worthOf } from "../economy";
import { newDay } from "../occasions";
import { advertsToday } from "../players/adverts";
import { hasRainbowTasks, isOpen } from "../players/gates";
import type { Player } from "../players/Player";
import { keep } from "../players/PlayerData";
import { itemReward } from "../players/rewards";
import { keepRound } from "../players/rounds";
import { startOf, today } from "../time";

const { CTI_Gold, CTI_Diamond, CTI_AdvertTicket } = proto.ConstItemID;
const { Succeed, ActivityOver, AlreadyReceived, UnReachReceiveCond } =
  proto.Msg_SevenDayAdvertRewardRsp.ErrorCode;
const { AdvertPosType_SpringFestivalSignIn, AdvertPosType_RefreshRainbowTask } = tab.AdvertPosType;

/** A day each. */
const rewards = [
  itemReward(CTI_Diamond, 20),
  itemReward(CTI_Gold, 1000),
  itemReward(CTI_AdvertTicket, 2),
  itemReward(CTI_Diamond, 20),
  itemReward(CTI_Gold, 1000),
  itemReward(CTI_AdvertTicket, 2),
  itemReward(CTI_Diamond, 100),
];

brings(
  "advert calendar",
  "sign-ins and shop",
  () => rewards.reduce((sum, reward) => sum + worthOf(reward), 0) / rewards.length,
);

/** The day of the player's first look, 0 before it. */
const begunOf = keep({ advertCalendarBegan: 0 });

const daysSince = (player: Player): number => today() - begunOf(player).advertCalendarBegan;

/** Days count from 0. One that passes unclaimed is lost. */
const claimedOf = keepRound<{ days: number[] }>(
  "advertCalendar",
  { days: [] },
  {
    title: "七日好礼",
    // Numbers the weeks since the first look: days 0 to 6 are round 0, day 7 begins round 1 with
    // an empty list of claims.
    now: (player) => Math.floor(daysSince(player) / rewards.length),
    // Nothing is left to hand out when a week ends, since unclaimed days are lost.
    left: () => [],
  },
);

const isCalendarOpen = (player: Player): boolean =>
  isOpen(player, tab.OpenFunctionName.OpenFunctionName_SevenADvert);

function placesOf(player: Player): proto.SevenDayAdvertPos2Times[] {
  const { adverts } = advertsToday(player);
  return tab.Data.AdvertPosTable.filter(
    ({ AdvertPos }) =>
      // The festival's window has no advert.
      AdvertPos !== AdvertPosType_SpringFestivalSignIn &&
      (AdvertPos !== AdvertPosType_RefreshRainbowTask || hasRainbowTasks(player)),
  ).map(({ AdvertPos: advPos, EveryDayAdvertCount }) => {
    // 0 here means no limit, and a negative number in the table is read the same way. With a limit
    // of 3, nine watched adverts count as 3; without one, as 9.
    const advMaxTimes = Math.max(0, EveryDayAdvertCount);
    const watched = adverts[advPos] ?? 0;
    const advTimes = advMaxTimes > 0 ? Math.min(watched, advMaxTimes) : watched;
    return new proto.SevenDayAdvertPos2Times({ advPos, advTimes, advMaxTimes });
  });
}

const progressOf = (player: Player): number =>
  placesOf(player).reduce((sum, { advTimes }) => sum + advTimes, 0);

function tell(player: Player): void {
  // A player for whom it is still closed gets no reply, and the calendar doesn't begin.
  if (!isCalendarOpen(player)) return;
  // Sets the day once and leaves it alone afterwards. It must come before claimedOf, which works
  // out the week from it.
  begunOf(player).advertCalendarBegan ||= today();
  const { days } = claimedOf(player);
  player.send(Ptl.SevenDayAdvertDataRsp, {
    curDay: daysSince(player) % rewards.length,
    curProgress: progressOf(player),
    actDataList: rewards.map(
      (rewardInfo, i) => new proto.SevenDayAdvertData({ rewardInfo, bReceived: days.includes(i) }),
    ),
    advPos2Times: placesOf(player),
    resetUTC: startOf(today() + 1),
  });
}

answer(Ptl.SevenDayAdvertDataReq, (_message, player) => tell(player));

newDay.on((player) => {
  // Whoever hasn't looked yet is left out, as tell would begin the calendar for them.
  if (begunOf(player).advertCalendarBegan > 0) tell(player);
});

answer(Ptl.SevenDayAdvertRewardReq, ({ day }, player) => {
  const refuse = (result: number) => player.send(Ptl.SevenDayAdvertRewardRsp, { result, day });
  const reward = rewards[day];
  // Before the first look there is no day to count from, so this is settled before claimedOf and
  // daysSince are used.
  if (!reward || begunOf(player).advertCalendarBegan === 0) return refuse(ActivityOver);
  const { days } = claimedOf(player);
  if (days.includes(day)) return refuse(AlreadyReceived);
  // On the ninth day after the first look this is day 2, as 9 % 7 is 2. Comparing with today alone
  // is what makes a missed day lost.
  const isToday = day === daysSince(player) % rewards.length;
  const goal = tab.Data.GetKeyValue_ConfigTable().SevenDayAdvertProgress;
  if (!isToday || progressOf(player) < goal) return refuse(UnReachReceiveCond);
  // Noted in the week's own list, so the same day can be claimed again in the next week.
  days.push(day);
  const rewardList = player.give([reward]);
  player.send(Ptl.SevenDayAdvertRewardRsp, { result: Succeed, day, rewardList });
});
