/*
 * Runs a sign-in calendar of fourteen days, with a further box for ten claimed days. There is no
 * timer: the requests go through calendarOf, which first replaces a calendar that has run out or
 * belongs to another season, so the handlers work on the current one. Claims are written into the
 * object it returns, which is the player's kept state. A day can be claimed on that day alone,
 * while the stage's box can wait until the calendar is replaced, and then goes out by mail if it
 * was earned.
 */
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { answer } from "../answer";
import { brings, worthOf } from "../economy";
import { isOpen } from "../players/gates";
import type { Player } from "../players/Player";
import { keep } from "../players/PlayerData";
import { boxReward, itemReward } from "../players/rewards";
import { mailRest } from "../players/rounds";
import { currentSeason } from "../players/season";
import { startOf, today } from "../time";

const { CTI_Gold, CTI_Diamond, CTI_AdvertTicket } = proto.ConstItemID;
const { OpenFunctionName_SeasonSign } = tab.OpenFunctionName;
const Day = proto.Msg_ReceiveSeasonSignInRewardRsp.ErrorCode;
const Stage = proto.Msg_ReceiveSeasonSignInStageRewardRsp.ErrorCode;

const gold = itemReward(CTI_Gold, 900);
const diamonds = itemReward(CTI_Diamond, 30);
const tickets = itemReward(CTI_AdvertTicket, 3);
const woodenBox = boxReward(1);
const silverBox = boxReward(2);

/** A day each; the second week is a little better. */
const days = [
  gold,
  tickets,
  woodenBox,
  gold,
  diamonds,
  tickets,
  silverBox,
  gold,
  diamonds,
  woodenBox,
  tickets,
  gold,
  diamonds,
  silverBox,
];

const stageReward = boxReward(3);
/** How many claimed days it takes. */
const STAGE_DAYS = 10;

brings(
  "season sign-in",
  "sign-ins and shop",
  () => [...days, stageReward].reduce((sum, reward) => sum + worthOf(reward), 0) / days.length,
);

interface Calendar {
  season: number;
  /**
   * In the count of today(), so that it can be compared with it directly.
   */
  firstDay: number;
  /** Numbers of days, from 1. */
  claimed: number[];
  isStageClaimed: boolean;
}

const signOf = keep<{ seasonSign: Calendar }>({
  seasonSign: { season: 0, firstDay: 0, claimed: [], isStageClaimed: false },
});

/** Begins with the player's first look at it, and anew after its last day or with a new season. */
function calendarOf(player: Player): Calendar {
  const kept = signOf(player);
  const { season, firstDay, claimed, isStageClaimed } = kept.seasonSign;
  // With a first day of 100 the calendar covers 100 to 113, and a look on 114 begins the next.
  if (season !== currentSeason() || today() >= firstDay + days.length) {
    // Must come before the state is replaced, which forgets what was earned. As the new state has
    // no claims, the letter isn't sent twice.
    if (!isStageClaimed && claimed.length >= STAGE_DAYS)
      mailRest(player, "赛季签到", [stageReward]);
    kept.seasonSign = {
      season: currentSeason(),
      firstDay: today(),
      claimed: [],
      isStageClaimed: false,
    };
  }
  return kept.seasonSign;
}

/**
 * Counts from 1 like the claimed days: 1 on firstDay itself, 14 on the last.
 */
const dayOf = ({ firstDay }: Calendar): number => today() - firstDay + 1;

answer(Ptl.GetSeasonSignInInfoReq, (_message, player) => {
  const calendar = calendarOf(player);
  const { firstDay, claimed, isStageClaimed } = calendar;
  const entry = (rewardInfo: proto.RewardSimpleInfo, bReceived: boolean) =>
    new proto.SeasonSignInInfoData({ rewardInfo, bReceived });
  player.send(Ptl.GetSeasonSignInInfoRsp, {
    curDay: dayOf(calendar),
    rewardInfoList: days.map((reward, i) => entry(reward, claimed.includes(i + 1))),
    stageRewardInfo: entry(stageReward, isStageClaimed),
    stageDay: STAGE_DAYS,
    overTime: startOf(firstDay + days.length),
  });
});

answer(Ptl.ReceiveSeasonSignInRewardReq, ({ day }, player) => {
  const calendar = calendarOf(player);
  // A day outside 1 to 14 finds no reward and is refused below.
  const reward = days[day - 1];
  const isClaimed = calendar.claimed.includes(day);
  const isDue = day === dayOf(calendar) && isOpen(player, OpenFunctionName_SeasonSign);
  if (!reward || isClaimed || !isDue) {
    // A claimed day gets this answer even when it is long past; other refusals, such as a missed
    // day or too few cups, are Failed.
    const result = isClaimed ? Day.AlreadyReceived : Day.Failed;
    player.send(Ptl.ReceiveSeasonSignInRewardRsp, { result, day });
    return;
  }
  calendar.claimed.push(day);
  const rewards = player.give([reward]);
  player.send(Ptl.ReceiveSeasonSignInRewardRsp, { result: Day.Succeed, day, rewards });
});

answer(Ptl.ReceiveSeasonSignInStageRewardReq, (_message, player) => {
  const calendar = calendarOf(player);
  // The number of claimed days counts, not whether they follow each other, so up to four may be
  // missed.
  if (calendar.isStageClaimed || calendar.claimed.length < STAGE_DAYS) {
    const result = calendar.isStageClaimed ? Stage.AlreadyReceived : Stage.Failed;
    player.send(Ptl.ReceiveSeasonSignInStageRewardRsp, { result });
    return;
  }
  calendar.isStageClaimed = true;
  const rewards = player.give([stageReward]);
  player.send(Ptl.ReceiveSeasonSignInStageRewardRsp, { result: Stage.Succeed, rewards });
});
