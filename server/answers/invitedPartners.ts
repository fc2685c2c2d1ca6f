/*
 * Rewards a player for the number of different partners they held out with in one week. A finished
 * co-op run adds its partner to the player's weekly record. The activity's display, the claim and
 * the settling at the week's end all measure that record against the goals of the reward table,
 * and share its list of what was taken.
 */
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { answer } from "../answer";
import { brings, levelAt } from "../economy";
import { heldOut } from "../occasions";
import { isOpen } from "../players/gates";
import { cellsOf, goalsOf, takeGoals, usualWorth } from "../players/goals";
import { keepRound } from "../players/rounds";
import { timedActivity } from "../players/timedActivities";
import { nextWeek, thisWeek } from "../time";

const { Succeed, Failed } = proto.CommonErrorCode;

/** So many have to be held together. */
const WAVES = 100;

interface Week {
  /** Their names, by id. */
  partners: Record<string, string>;
  taken: number[];
}

const goals = () => goalsOf(tab.Data.InvitePveActivityRewardTable, ({ PlayerCnt }) => PlayerCnt);
/**
 * The record is keyed by role id, so three runs with the same partner count as one.
 */
const countOf = ({ partners }: Week): number => Object.keys(partners).length;

const weekOf = keepRound<Week>(
  "invitedPartners",
  { partners: {}, taken: [] },
  {
    title: "合作邀请",
    now: thisWeek,
    // No single goal is named here, unlike in the claim below, which passes the one the player
    // asked for.
    left: (_player, week) => takeGoals(goals(), countOf(week), week.taken),
  },
);

/** Of a deck that holds so many waves. */
const STRONG = 12;

// Decks below level 12 are expected to earn nothing here, as they can't hold 100 waves. The 7 goes
// with a round of one week, as the legend game's 21 goes with three.
brings("invited partners", "activities", ({ cups }) =>
  levelAt(cups) < STRONG
    ? 0
    : usualWorth(
        goals().flatMap(({ rewards }) => rewards),
        7,
      ),
);

heldOut.on((player, waves, partner) => {
  const isOpenTo = isOpen(player, tab.OpenFunctionName.OpenFunctionName_CooperationModel);
  // A run of 100 waves counts, one of 99 doesn't, nor does one without a partner. Meeting a
  // partner again just overwrites the name.
  if (partner && waves >= WAVES && isOpenTo) weekOf(player).partners[partner.roleId] = partner.name;
});

timedActivity(tab.LimitActivityID.LimitActivityID_InvitePve, {
  end: nextWeek,
  show(player) {
    const week = weekOf(player);
    const awardStatus = cellsOf(goals(), countOf(week), week.taken).map(
      ({ cnt, status: bget }) => new proto.ActivityInvitePveHomeCell({ cnt, bget }),
    );
    const InvitedPlayers = Object.values(week.partners);
    return { invitePveInfo: new proto.InvitePve({ awardStatus, InvitedPlayers }) };
  },
});

answer(Ptl.ReceiveActivityInvitePveTaskReq, ({ playerCnt }, player) => {
  const week = weekOf(player);
  // The goal comes from the client, so the count is taken from the stored week. If nothing is due,
  // the list is empty and the answer is Failed.
  const due = takeGoals(goals(), countOf(week), week.taken, playerCnt);
  player.send(Ptl.ReceiveActivityInvitePveTaskRsp, {
    result: due.length > 0 ? Succeed : Failed,
    playerCnt,
    rewards: player.give(due),
  });
});
