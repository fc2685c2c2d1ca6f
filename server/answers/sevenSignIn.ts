/*
 * Runs a calendar of seven rewards that opens day by day from the end of the tutorial. `tell`
 * fixes the first day when it first runs for a player who is done with the tutorial, and pushes
 * the whole calendar on login, on a new day and at the tutorial's end. The claim handler counts
 * from that kept first day and adds to the kept list of claimed days, which the next push shows.
 */
import { GuideStep } from "@/Logic/Guide/GuideConfig.rules";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { answer } from "../answer";
import { brings, worthOf } from "../economy";
import { login, newDay, tutorialEnd } from "../occasions";
import type { Player } from "../players/Player";
import { keep } from "../players/PlayerData";
import { itemReward } from "../players/rewards";
import { startOf, today } from "../time";

const { CTI_Gold, CTI_Diamond, CTI_AdvertTicket } = proto.ConstItemID;
const { Succeed, ActivityOver, AlreadyReceived, UnReachReceiveCond } =
  proto.Msg_ReceiveSevenDaySignInRewardRsp.ErrorCode;

/** A day each. */
const rewards = [
  itemReward(CTI_Diamond, 50),
  itemReward(13010, 1),
  itemReward(CTI_Gold, 2500),
  itemReward(CTI_AdvertTicket, 5),
  itemReward(13020, 1),
  itemReward(CTI_Diamond, 50),
  itemReward(14010, 1),
];

/** A week more than there are rewards, for whoever misses days. */
const DAYS = 14;

/** Such cups are reached in those days. */
const NEWCOMER = 700;

// Seven rewards are spread over fourteen days, which gives the average per day; above 700 cups it
// counts as nothing.
brings("seven-day sign-in", "sign-ins and shop", ({ cups }) =>
  cups > NEWCOMER ? 0 : rewards.reduce((sum, reward) => sum + worthOf(reward), 0) / DAYS,
);

/** `signInBegan`: the first day after the tutorial, 0 before it. Claimed days count from 1. */
const signInOf = keep<{ signInBegan: number; signInClaimed: number[] }>({
  signInBegan: 0,
  signInClaimed: [],
});

function tell(player: Player): void {
  if (player.role.guideTrunk < GuideStep.GuideTrunkDone) return;
  const kept = signInOf(player);
  // Set once: later calls find a day other than 0 and leave it. It has to happen before the values
  // are read out below, or the first push would count from 0.
  kept.signInBegan ||= today();
  const { signInBegan, signInClaimed } = kept;
  player.send(Ptl.PushSevenDaySignInData, {
    actDataList: rewards.map(
      (rewardInfo, i) =>
        new proto.SevenDaySignInData({ rewardInfo, bReceived: signInClaimed.includes(i + 1) }),
    ),
    startTime: startOf(signInBegan),
    overTimes: startOf(signInBegan + DAYS),
    curLoginDay: today() - signInBegan + 1,
  });
}

login.on(tell);
newDay.on(tell);
tutorialEnd.on(tell);

answer(Ptl.ReceiveSevenDaySignInRewardReq, ({ day }, player) => {
  const { signInBegan, signInClaimed } = signInOf(player);
  const refuse = (result: number) =>
    player.send(Ptl.ReceiveSevenDaySignInRewardRsp, { result, day });
  const reward = rewards[day - 1];
  // Counts days gone by, not logins: begun on day 100, day 109 gives 10. Before the tutorial's end
  // it stays 0, so that every day is refused as not reached.
  const reached = signInBegan === 0 ? 0 : today() - signInBegan + 1;
  if (reached > DAYS) return refuse(ActivityOver);
  // Day 0 or 8 finds no reward, even when that many days have gone by.
  if (!reward || day > reached) return refuse(UnReachReceiveCond);
  if (signInClaimed.includes(day)) return refuse(AlreadyReceived);
  // Has to land in the kept array itself, since nothing writes it back.
  signInClaimed.push(day);
  const rewardList = player.give([reward]);
  player.send(Ptl.ReceiveSevenDaySignInRewardRsp, { result: Succeed, day, rewardList });
});
