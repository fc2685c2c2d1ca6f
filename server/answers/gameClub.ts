/*
 * Counts the days on which a player visited or shared, and hands out the day's reward and those
 * for many days. Both clubs run through the same functions and differ only in their rows and
 * messages. What is kept falls into two parts: the total of days with the rewards claimed for
 * them, and today's flags, which start afresh each day. Waiting decides whether a reward can be
 * had, and noteClaim has to follow every reward given, or it could be had again.
 */
import { type ClubRow, shareRows, visitRows } from "@/Logic/GameClub/clubRows.rules";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { answer } from "../answer";
import type { Player } from "../players/Player";
import { keep, keepToday } from "../players/PlayerData";
import { itemReward } from "../players/rewards";

/*
 * Rewards for days on which the player visited the game's page at WeChat, or shared the game on QQ.
 * Only the client knows whether that happened.
 */

const { Succeed, Failed } = proto.CommonErrorCode;
const { RewardType_SelectCardBySelf } = tab.RewardType;

type Club = "visits" | "shares";

/**
 * The claimed numbers are the days of the rows, not the dates of the claims: [1, 3] means that the
 * rewards for one day and for three days were taken.
 */
const none = { days: 0, claimed: [] as number[] };
const clubsOf = keep({ clubs: { visits: none, shares: none } });
const todayOf = keepToday({
  clubsToday: {
    visits: { isCounted: false, isClaimed: false },
    shares: { isCounted: false, isClaimed: false },
  },
});

/** Once a day. */
function countToday(player: Player, club: Club): number {
  const today = todayOf(player).clubsToday[club];
  const kept = clubsOf(player).clubs[club];
  // The flag goes with the day and the total stays, so gaps do no harm: sharing on Monday twice
  // and on Thursday once gives 2.
  if (!today.isCounted) kept.days++;
  today.isCounted = true;
  return kept.days;
}

/** By kind of row: the day's own reward, and those for many days. */
const rowsOf: Readonly<Record<Club, (kind: number) => ClubRow[]>> = {
  visits: visitRows,
  shares: shareRows,
};

/**
 * Used both for the type in a claim and for the kind of row asked for.
 */
const [DAILY, TOTAL] = [0, 1];

/** What waits for so many days; without a number, today's own. */
function waiting(player: Player, club: Club, day: number): proto.RewardSimpleInfo | undefined {
  const today = todayOf(player).clubsToday[club];
  const { days, claimed } = clubsOf(player).clubs[club];
  // Today's own reward needs today's visit or share, however many days were counted before.
  if (day === 0)
    return today.isCounted && !today.isClaimed ? rowsOf[club](DAILY)[0]?.reward : undefined;
  // With 5 days counted, the row for 3 days waits until it is claimed and one for 7 doesn't yet. A
  // day that has no row gives undefined.
  return days >= day && !claimed.includes(day)
    ? rowsOf[club](TOTAL).find((row) => row.day === day)?.reward
    : undefined;
}

function noteClaim(player: Player, club: Club, day: number): void {
  // Day 0 marks the daily reward here as it does in waiting; it must not get into the list of
  // claimed days.
  if (day === 0) todayOf(player).clubsToday[club].isClaimed = true;
  else clubsOf(player).clubs[club].claimed.push(day);
}

function claim(player: Player, club: Club, type: number, day: number) {
  // For the daily reward, the day that the client sent is ignored, and the answer says 0.
  const curDay = type === DAILY ? 0 : day;
  // A claim for many days must name a day above 0. Otherwise waiting would take 0 for today's own
  // reward and give it out under the wrong type.
  const reward = type === DAILY || day > 0 ? waiting(player, club, curDay) : undefined;
  // A card of choice has a request of its own.
  if (!reward || reward.rewardType === RewardType_SelectCardBySelf)
    return { result: Failed, type, curDay };
  // Only now, after every refusal, so a failed claim can be repeated.
  noteClaim(player, club, curDay);
  return { result: Succeed, type, curDay, awards: player.give([reward]) };
}

function stateOf(player: Player, club: Club) {
  const { days, claimed } = clubsOf(player).clubs[club];
  const { isCounted, isClaimed } = todayOf(player).clubsToday[club];
  // The list of claimed days is copied, so the message doesn't share the array that later claims
  // add to.
  const record = {
    dayCount: days,
    receivedDailyReward: isClaimed,
    receivedTotalReward: [...claimed],
  };
  return { record, isCounted };
}

answer(Ptl.GetGameClubHomeReq, (_message, player) => {
  const { record, isCounted } = stateOf(player, "visits");
  player.send(Ptl.GetGameClubHomeRsp, { ...record, isDailyVisit: isCounted });
});

answer(Ptl.VisitGameClubReq, (_message, player) => {
  player.send(Ptl.VisitGameClubRsp, { dayCount: countToday(player, "visits") });
});

answer(Ptl.ReceiveGameClubVisitRewardReq, ({ type, curDay }, player) => {
  player.send(Ptl.ReceiveGameClubVisitRewardRsp, claim(player, "visits", type, curDay));
});

answer(Ptl.GetDoQQDailyShareReq, (_message, player) => {
  const { record, isCounted } = stateOf(player, "shares");
  player.send(Ptl.GetDoQQDailyShareRsp, { ...record, isDailyShare: isCounted });
});

answer(Ptl.DoQQDailyShareReq, (_message, player) => {
  player.send(Ptl.DoQQDailyShareRsp, { dayCount: countToday(player, "shares") });
});

answer(Ptl.ReceiveQQDailyShareRewardReq, ({ type, curDay }, player) => {
  player.send(Ptl.ReceiveQQDailyShareRewardRsp, claim(player, "shares", type, curDay));
});

answer(Ptl.ReceiveGoldCardReq, ({ selectCardID }, player) => {
  // The days needed come from the table: the row whose reward is a card of choice sets them.
  const choice = shareRows(TOTAL).find(
    ({ reward }) => reward.rewardType === RewardType_SelectCardBySelf,
  );
  // Without such a row the day is 0, which is refused below, since waiting would read it as
  // today's reward.
  const curDay = choice?.day ?? 0;
  // Both are needed: the quality is that of any item, and only the card table tells that the item
  // is a card.
  const isGolden =
    tab.Data.ItemTableByID.getValue(selectCardID)?.Quality === tab.ItemQuality.ItemQuality_Golden &&
    tab.Data.CardTableByID.containsKey(selectCardID);
  // Waiting serves only as a check here. Its reward stands for the choice, and what is given is
  // the chosen card.
  if (!isGolden || curDay === 0 || !waiting(player, "shares", curDay)) {
    player.send(Ptl.ReceiveGoldCardRsp, { result: Failed });
    return;
  }
  noteClaim(player, "shares", curDay);
  const awards = player.give([itemReward(selectCardID, 1)]);
  player.send(Ptl.ReceiveGoldCardRsp, { result: Succeed });
  // The first answer holds just the result; this one brings the card and the day that is now
  // claimed, as for any other reward for many days.
  player.send(Ptl.ReceiveQQDailyShareRewardRsp, { type: TOTAL, curDay, awards });
});
