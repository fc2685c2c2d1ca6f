/*
 * Counts the days on which a player paid a track's amount, within a three-week round, and gives a
 * reward for each counted day. A payment adds to today's sum, and when that sum crosses an amount
 * the track's `counted` goes up. The days between `taken` and `counted` are due; `dueOf` works
 * them out both for a claim and for what is left when the round ends. The activity data and the
 * claim's reply read the same two counters.
 */
import {
  amountOf,
  DAYS,
  DayState,
  daysOf,
} from "@/Logic/Activity/CumulativeRecharge/rechargeTracks.rules";
import { rewardOf } from "@/Logic/Common/items/rewardsOf.rules";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { answer } from "../answer";
import { payment } from "../occasions";
import { isOpen } from "../players/gates";
import type { Player } from "../players/Player";
import { keepToday } from "../players/PlayerData";
import { eachOnce } from "../players/rewards";
import { keepRound } from "../players/rounds";
import { timedActivity } from "../players/timedActivities";
import { nextThreeWeeks, theseThreeWeeks } from "../time";

const { Successed, Failed } = proto.Msg_GetCumulativeRechargeRewardRsp.ErrorCode;

const TRACKS = [1, 2];

type Days = Readonly<Record<number, number>>;

/** By track, how many days have counted, and of how many the reward was taken. */
const untouched = { counted: {} as Record<number, number>, taken: {} as Record<number, number> };

const roundOf = keepRound("cumulativeRecharge", untouched, {
  title: "累计充值",
  now: theseThreeWeeks,
  left: (_player, kept) => TRACKS.flatMap((track) => dueOf(track, kept)),
});

const paidToday = keepToday({ paidToday: 0 });

const isOpenTo = (player: Player): boolean =>
  isOpen(player, tab.OpenFunctionName.OpenFunctionName_CumulativeRecharge);

/**
 * With 2 taken and 5 counted, the days at positions 2, 3 and 4 are due. A track without an entry
 * counts as zero, which gives an empty slice.
 */
const dueOf = (track: number, { counted, taken }: { counted: Days; taken: Days }) =>
  eachOnce(
    daysOf(track)
      .slice(taken[track] ?? 0, counted[track] ?? 0)
      .map(rewardOf),
  );

/**
 * The counters work with positions in the track while the client wants row IDs, so the map is
 * keyed by ID. With 1 taken and 3 counted, position 0 is claimed, 1 and 2 are claimable and the
 * rest unearned.
 */
function statesOf(player: Player, track: number): Map<number, DayState> {
  const { counted, taken } = roundOf(player);
  const stateOf = (day: number) => {
    if (day < (taken[track] ?? 0)) return DayState.Claimed;
    return day < (counted[track] ?? 0) ? DayState.Claimable : DayState.Unearned;
  };
  return new Map(daysOf(track).map(({ ID }, day) => [ID, stateOf(day)]));
}

const states = (player: Player) => ({
  contStatus: statesOf(player, 1),
  cumuStatus: statesOf(player, 2),
});

timedActivity(tab.LimitActivityID.LimitActivityID_CumulativeRecharge, {
  isFor: isOpenTo,
  end: nextThreeWeeks,
  show(player) {
    const { counted } = roundOf(player);
    return {
      CumulativeRecharge: new proto.CumulativeRechargeData({
        ...states(player),
        contDayCount: counted[1] ?? 0,
        cumuDayCount: counted[2] ?? 0,
        todayVal: paidToday(player).paidToday,
      }),
    };
  },
});

// Also what is paid before the player can see it.
payment.on((player, yuan) => {
  const today = paidToday(player);
  const before = today.paidToday;
  today.paidToday += yuan;
  const { counted } = roundOf(player);
  for (const track of TRACKS) {
    const amount = amountOf(track);
    // Counts only when this payment crosses the amount. For an amount of 6, going from 3 to 6
    // counts, and going from 6 to 30 doesn't, so a day can't count twice. `DAYS` caps the count.
    if (before < amount && today.paidToday >= amount)
      counted[track] = Math.min(DAYS, (counted[track] ?? 0) + 1);
  }
});

// All that the track has due.
answer(Ptl.GetCumulativeRechargeRewardReq, ({ receiveType: track }, player) => {
  const round = roundOf(player);
  const due = isOpenTo(player) && TRACKS.includes(track) ? dueOf(track, round) : [];
  // `due` has been worked out by now; moving `taken` first would leave it empty. It also has to
  // move before `states` is read for the reply, which then shows these days as claimed.
  if (due.length > 0) round.taken[track] = round.counted[track] ?? 0;
  player.send(Ptl.GetCumulativeRechargeRewardRsp, {
    result: due.length > 0 ? Successed : Failed,
    awards: player.give(due),
    ...states(player),
  });
});
