/*
 * Handles what players send about their alliance's weekly study: handing in materials, claiming
 * the day's and the tasks' rewards, drawing a card from the pool and swapping materials. Progress
 * is kept in two places, the player's own record of the day and the study that the whole alliance
 * shares; handing in an item raises both. The day's reward looks only at the first, while a draw
 * goes by the students listed in the pool. Handlers that need an alliance look it up on each
 * request and answer with a refusal if there is none.
 */
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import {
  bossOf,
  claimTask,
  dayReward,
  MOST_POINTS,
  roleDataOf,
  studyDayOf,
} from "../alliances/study/day";
import { baseOf, cardsOf } from "../alliances/study/Studies";
import { hasDrawn } from "../alliances/study/Study";
import { isMaterial, tellOfTrades } from "../alliances/study/StudyExchange";
import { answer } from "../answer";
import { brings, worthOf } from "../economy";
import type { Player } from "../players/Player";
import type { World } from "../World";

const Sent = proto.Msg_AllianceStudySendRsp.ErrorCode;
const Drawn = proto.Msg_AllianceStudyGetRewardRsp.ErrorCode;
const Offered = proto.Msg_AllianceStudySendExchangeMsgRsp.ErrorCode;
const Traded = proto.Msg_AllianceStudyExchangeItemRsp.ErrorCode;
/** The same number wherever something fails. */
const Failed: number = Sent.Failed;

/** What an alliance of ten reaches in a week. */
const USUAL_STAGE = 8;

// Estimates a player's income per day. A card counts with the average of all cards, the base
// rewards count in full, and both are spread over the week: with an average card of 70 and a base
// of 70, (70 + 70) / 7 adds 20 to the worth of the daily reward. There has to be at least one
// card, or the average is 0 / 0.
brings("alliance study", "alliance", () => {
  const cards = cardsOf(USUAL_STAGE);
  const card = cards.reduce((sum, reward) => sum + worthOf(reward), 0) / cards.length;
  const base = baseOf(USUAL_STAGE).reduce((sum, reward) => sum + worthOf(reward), 0);
  return worthOf(dayReward()) + (card + base) / 7;
});

const ownOf = ({ role }: Player, { alliances }: World) => alliances.of(role.id);

/** What one of an item counts for the player today; 0 for what nobody needs. */
function pointsFor(item: number, boss: tab.AllianceStudyBossTable | undefined): number {
  // The boss's wish comes first, so its value wins even for an item that is also in the table of
  // materials. Without a boss the comparison is with undefined and fails for every item.
  if (item === boss?.NeedItem) return boss.Value;
  const { StudyMaterial, StudyMaterialValue } = tab.Data.GetKeyValue_ConfigTable();
  // The two columns belong together by position. An unknown item has index -1, which reads
  // undefined and so ends as 0.
  return StudyMaterialValue[StudyMaterial.indexOf(item)] ?? 0;
}

answer(Ptl.AllianceStudyRoleGetInfoReq, (_message, player, world) => {
  const { studies } = world.alliances;
  const alliance = ownOf(player, world);
  if (!alliance) return player.send(Ptl.AllianceStudyRoleGetInfoRsp, { result: Failed });
  player.send(Ptl.AllianceStudyRoleGetInfoRsp, {
    commonData: studies.commonDataOf(alliance),
    roleData: roleDataOf(player, studies.of(alliance)),
  });
});

answer(Ptl.AllianceStudySendReq, ({ seasonId, itemId }, player, world) => {
  const { studies } = world.alliances;
  const alliance = ownOf(player, world);
  const refuse = (result: proto.Msg_AllianceStudySendRsp.ErrorCode) =>
    player.send(Ptl.AllianceStudySendRsp, { result });
  if (!alliance) return refuse(Failed);
  const study = studies.of(alliance);
  const day = studyDayOf(player, study);
  const points = pointsFor(itemId, bossOf(day));
  // Checked before paying, so a useless item stays with the player, and a request meant for
  // another week isn't counted for this one.
  if (points === 0 || seasonId !== study.week) return refuse(Failed);
  if (day.points >= MOST_POINTS) return refuse(Sent.SendMax);
  // The last step that can refuse: once the item is gone, its points are certain to be counted.
  if (!player.pay({ [itemId]: 1 })) return refuse(Sent.NotEnough);
  // Only the player's day is capped. If MOST_POINTS were 100, an item of 10 points would lift a
  // day from 95 to 100, but the alliance would still gain the full 10.
  day.points = Math.min(MOST_POINTS, day.points + points);
  study.points += points;
  // An id is listed once, however many items the player hands in.
  if (!study.students.includes(player.role.id)) study.students.push(player.role.id);
  player.send(Ptl.AllianceStudySendRsp, {
    commonData: studies.commonDataOf(alliance),
    roleData: roleDataOf(player, study),
  });
  studies.tell(alliance, player);
});

// --- What a day brings ---

answer(Ptl.AllianceStudyGetTodayRewardReq, (_message, player, world) => {
  const alliance = ownOf(player, world);
  const day = alliance && studyDayOf(player, world.alliances.studies.of(alliance));
  if (!day || day.isRewarded || day.points < MOST_POINTS)
    return player.send(Ptl.AllianceStudyGetTodayRewardRsp, { result: Failed });
  // Marked as soon as the checks have passed, so asking again is refused instead of paid twice.
  day.isRewarded = true;
  player.send(Ptl.AllianceStudyGetTodayRewardRsp, { rewards: player.give([dayReward()]) });
});

answer(Ptl.AllianceStudyGetTaskRewardReq, ({ taskId }, player, world) => {
  const alliance = ownOf(player, world);
  // Both a missing alliance and a claim that yields nothing end up falsy here, and get the same
  // failure below.
  const awards = alliance && claimTask(player, world.alliances.studies.of(alliance), taskId);
  player.send(
    Ptl.AllianceStudyGetTaskRewardRsp,
    awards ? { taskId, awards } : { taskId, result: Failed },
  );
});

// --- What a week brings ---

answer(Ptl.AllianceStudyRankingReq, (_message, player, { alliances }) => {
  player.send(Ptl.AllianceStudyRankingRsp, { infoList: [...alliances.studies.ranking()] });
});

answer(Ptl.AllianceStudyRewardInfoReq, (_message, player, world) => {
  const alliance = ownOf(player, world);
  if (!alliance) return player.send(Ptl.AllianceStudyRewardInfoRsp, { result: Failed });
  const { alliances } = world;
  // A card nobody has drawn still takes up an entry, an empty one, so positions in the list remain
  // those of the cards in the pool.
  const rewardList = alliances.studies.of(alliance).pool.cards.map(({ drawnBy, reward }) => {
    if (drawnBy === "") return new proto.AllianceStudyWeekReward();
    const roleName = alliances.nameOf(drawnBy);
    return new proto.AllianceStudyWeekReward({
      roleId: drawnBy,
      status: 1,
      rewards: [new proto.RewardSimpleInfo(reward)],
      roleData: new proto.AllianceStudyWeekRole({ roleId: drawnBy, roleName }),
    });
  });
  player.send(Ptl.AllianceStudyRewardInfoRsp, { rewardList });
});

answer(Ptl.AllianceStudyGetRewardReq, ({ id: wanted }, player, world) => {
  const { studies } = world.alliances;
  const { id } = player.role;
  const alliance = ownOf(player, world);
  const refuse = (result: proto.Msg_AllianceStudyGetRewardRsp.ErrorCode) =>
    player.send(Ptl.AllianceStudyGetRewardRsp, { result, id: wanted });
  if (!alliance) return refuse(Failed);
  const { pool } = studies.of(alliance);
  // Membership alone isn't enough: the player has to be among the pool's students.
  if (!pool.students.includes(id)) return refuse(Drawn.NotJoin);
  if (hasDrawn(pool, id)) return refuse(Drawn.Received);
  const drawn = studies.draw(alliance, id, wanted);
  if (!drawn) return refuse(Failed);
  const rewards = player.give(drawn.rewards);
  // The place comes from the draw itself, whereas refusals send back the one that was asked for.
  player.send(Ptl.AllianceStudyGetRewardRsp, { id: drawn.place, rewards });
});

// --- Materials for materials ---

answer(Ptl.AllianceStudySendExchangeMsgReq, (request, player, world) => {
  const { selfItemId, targetItemId } = request;
  const alliance = ownOf(player, world);
  // Only asks whether the item could be paid; nothing is taken from the player in this handler.
  const isPossible =
    [selfItemId, targetItemId].every(isMaterial) &&
    player.canPay({ [selfItemId]: 1 }) &&
    !world.chat.isTooHasty(player);
  // Two equal items are reported as such before anything else counts, even if they are no
  // materials at all.
  const result =
    selfItemId === targetItemId ? Offered.ItemSame : isPossible ? Offered.Successed : Failed;
  if (alliance && result === Offered.Successed)
    world.alliances.studies.exchange.publish(alliance, player, selfItemId, targetItemId);
  player.send(Ptl.AllianceStudySendExchangeMsgRsp, { result: alliance ? result : Failed });
});

answer(Ptl.AllianceStudyExchangeItemReq, ({ msgId }, player, world) => {
  const alliance = ownOf(player, world);
  const { exchange } = world.alliances.studies;
  // With no alliance there are no offers to search, hence the same answer as for an unknown
  // message.
  player.send(
    Ptl.AllianceStudyExchangeItemRsp,
    alliance ? exchange.take(alliance, msgId, player.role.id) : { result: Traded.MsgNotFound },
  );
});

answer(Ptl.AllianceStudySelectExchangeResultReq, (_message, player) => tellOfTrades(player));
