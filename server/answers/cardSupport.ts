/*
 * Handles card support between members of an alliance: one message asks for a card, the other
 * gives a copy to whoever asked. Requests and gifts are kept with the alliance through request()
 * and support(), while the cooldown and the score of the day stay with the player in
 * role.donateData. The grade taken from the player's current score sets how many cards may be
 * wanted or given. Outside the two messages, a new day clears the score and a login sends the
 * player the alliance's requests.
 */
import {
  canBeRequested,
  getRequestSupportUpperCount,
  getSupportGainScore,
  getSupportScoreUpper,
  getSupportUpperLimitCount,
} from "@/Logic/Alliance/support/support.rules";
import { gradeOfScore } from "@/Logic/Season/gradeOfScore.rules";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { request, requestOf, support, tellRequests } from "../alliances/support";
import { answer } from "../answer";
import { brings, worthOf } from "../economy";
import { login, newDay } from "../occasions";
import type { Player } from "../players/Player";
import { itemReward } from "../players/rewards";
import { now } from "../time";

const Requested = proto.Msg_AllianceCardRequestDonateRsp.ErrorCode;
const Given = proto.Msg_AllianceDonateCardRsp.ErrorCode;
const { CTI_Gold, CTI_RoleExp } = proto.ConstItemID;

/** For a point of support. Whoever gets the same cards back loses nothing by giving them. */
const GOLD = 20;

// For all that a day allows.
brings("cards for members", "alliance", ({ cups }) =>
  worthOf(itemReward(CTI_Gold, GOLD * getSupportScoreUpper(gradeOfScore(cups)))),
);

/** Seconds between two requests of a player. */
const PAUSE = 8 * 60 * 60;

const gradeOf = ({ role }: Player): number => gradeOfScore(role.rankData.score);

/** Goes with the player, whatever alliance they are in. */
function donateDataOf({ role }: Player): proto.AllianceDonateData {
  // Created on first use and kept in the role, so what callers write into the returned object
  // stays with the player.
  role.donateData ??= new proto.AllianceDonateData();
  return role.donateData;
}

// Just the score starts again. nextCardRequestTime is left alone, so a pause begun yesterday
// evening still runs its full eight hours.
newDay.on((player) => {
  const data = donateDataOf(player);
  if (data.todayDonateScore > 0) data.todayDonateScore = 0;
});

login.on((player, { alliances }) => {
  const alliance = alliances.of(player.role.id);
  if (alliance) tellRequests(alliance, player);
});

answer(Ptl.AllianceCardRequestDonateReq, ({ cardID: card }, player, { alliances }) => {
  const asker = player.role.id;
  const alliance = alliances.of(asker);
  const data = donateDataOf(player);
  const reply = (result: proto.Msg_AllianceCardRequestDonateRsp.ErrorCode) =>
    player.send(Ptl.AllianceCardRequestDonateRsp, {
      result,
      nextRequestUTC: data.nextCardRequestTime,
    });
  if (!alliance) return reply(Requested.Failed);
  if (!player.item(card) || !canBeRequested(card)) return reply(Requested.CardNotExist);
  if (data.nextCardRequestTime > now()) return reply(Requested.RequestCooldown);
  // Set before the reply, because reply reads this field when it is called and so tells the client
  // the new time.
  data.nextCardRequestTime = now() + PAUSE;
  const wanted = getRequestSupportUpperCount(card, gradeOf(player));
  request(alliances, alliance, { asker, card, wanted });
  reply(Requested.Succeed);
});

answer(Ptl.AllianceDonateCardReq, ({ cardID, roleID: applicantID }, player, { alliances }) => {
  const alliance = alliances.of(player.role.id);
  const refuse = (result: proto.Msg_AllianceDonateCardRsp.ErrorCode) =>
    player.send(Ptl.AllianceDonateCardRsp, { result, applicantID });
  if (!alliance || applicantID === player.role.id) return refuse(Given.Failed);
  // Without a request this is undefined, whose card differs from any cardID, so a request that is
  // gone and one for another card get the same answer below.
  const wanted = requestOf(alliance, applicantID);
  const grade = gradeOf(player);
  const given = wanted?.gifts[player.role.id] ?? 0;
  // One that is full is gone.
  if (wanted?.card !== cardID || given >= getSupportUpperLimitCount(cardID, grade))
    return refuse(Given.DonateTopLimit);
  const data = donateDataOf(player);
  // Brings as much experience.
  const score = getSupportGainScore(cardID, grade);
  // A gift counts whole or not at all: with 9 of 10 points used, one worth 2 is refused.
  if (data.todayDonateScore + score > getSupportScoreUpper(grade))
    return refuse(Given.DonateScoreTopLimit);
  // The last of the checks, since it is the one that takes the card.
  if (!player.pay({ [cardID]: 1 })) return refuse(Given.CardNotEnough);
  // A score of 5 brings 100 gold and 5 experience.
  const goldCount = GOLD * score;
  data.todayDonateScore += score;
  player.add({ [CTI_Gold]: goldCount, [CTI_RoleExp]: score });
  support(alliances, alliance, wanted, player.role);
  player.send(Ptl.AllianceDonateCardRsp, { applicantID, goldCount, expCount: score });
});
