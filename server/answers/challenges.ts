/*
 * Runs the challenge of a player: its deck, lord, talents, rewards, paid resets and the entrance
 * to its fights. The state lies in the entry that entryOf returns, with wins, losses, claimed
 * rewards and the cards chosen, and the handlers change it in place. The running row of the
 * challenge table sets the rules, and challengeFor gives null when there is none or the player
 * hasn't opened the activity. Wins and losses are only read or reset here, while the fight itself
 * is handed to ChallengeFight.
 */
import { givenHero, givenLord, isForbidden, rewardsOf } from "@/Logic/Challenge/challenge.rules";
import { canPlace } from "@/Logic/Talent/talent.rules";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { answer } from "../answer";
import { brings, worthOf } from "../economy";
import { entrance } from "../entrances";
import { ChallengeFight } from "../matches/ChallengeFight";
import { useAdvert } from "../players/adverts";
import { entryOf, recordOf, runningChallenge, schedule } from "../players/challenges";
import { isOpen } from "../players/gates";
import type { Player } from "../players/Player";

const { Succeed, Failed } = proto.CommonErrorCode;
const Changed = proto.Msg_ChallengeChangeDeckRsp.ErrorCode;
const { AVD, CostGold } = proto.Msg_ChallengeCountResetReq.ResetType;
const { CTI_Gold } = proto.ConstItemID;
const { CardType_Hero, CardType_Lord } = tab.CardType;
const { AdvertPosType_ChallengeResurgence } = tab.AdvertPosType;

/** Of three days, what somebody claims who fights a few times on each. */
const USUAL_WINS = 8;

// The worth of the first eight rewards is spread over the three days: if they came to 900
// together, a day would count 300.
brings("challenges", "challenges and arena", () => {
  const rewards = rewardsOf(tab.Data.ChallengeTable[0]).slice(0, USUAL_WINS);
  return rewards.reduce((sum, reward) => sum + worthOf(reward), 0) / 3;
});

/** Null for whom there is none yet. */
const challengeFor = (player: Player): tab.ChallengeTable | null =>
  isOpen(player, tab.OpenFunctionName.OpenFunctionName_ChallengeActivity)
    ? (runningChallenge() ?? null)
    : null;

answer(Ptl.ChallengeGetInfoReq, (_message, player) => {
  // Without a challenge the tab has no icon yet.
  const info = challengeFor(player)
    ? { challengeData: recordOf(player), challengeInfos: schedule() }
    : {};
  player.send(Ptl.ChallengeGetInfoRsp, info);
});

/** Why a card can't stand in the deck; `given`: the one that the challenge has put there. */
function refusal(
  player: Player,
  uuid: string,
  type: tab.CardType,
  given: number | undefined,
): proto.Msg_ChallengeChangeDeckRsp.ErrorCode {
  // The order decides which reason the client sees. A uuid that the player doesn't own becomes
  // card 0 and is left to the check of the type.
  const row = challengeFor(player);
  const card = player.itemById(uuid)?.staticId ?? 0;
  if (!row) return Changed.NoChallenge;
  if (given) return Changed.SpecifiedCard;
  if (tab.Data.CardTableByID.getValue(card)?.Type !== type) return Changed.ParamError;
  return isForbidden(row, card) ? Changed.ForbidQuality : Changed.Succeed;
}

answer(Ptl.ChallengeChangeDeckReq, ({ cardIndex, cardUuid }, player) => {
  const row = runningChallenge();
  const { cards } = entryOf(player);
  const card = player.itemById(cardUuid)?.staticId ?? 0;
  // Two ways to touch the given hero: replacing it at index 0, or putting the same card elsewhere.
  // When the row gives none, given stays empty and index 0 is as free as the others.
  const isGiven = cardIndex === 0 || card === (row && givenHero(row));
  const given = isGiven && row ? givenHero(row) : undefined;
  // An empty place holds 0 and still counts; only an index outside the deck yields undefined.
  const isPlace = cards[cardIndex] !== undefined;
  const result = isPlace ? refusal(player, cardUuid, CardType_Hero, given) : Changed.ParamError;
  if (result === Changed.Succeed) {
    // Whoever stood elsewhere changes places.
    const before = cards.indexOf(card);
    // In a deck of 1, 2, 3, putting 3 at index 1 gives 1, 3, 2. If the target was empty, the
    // card's old place becomes empty.
    if (before >= 0) cards[before] = cards[cardIndex] ?? 0;
    cards[cardIndex] = card;
  }
  player.send(Ptl.ChallengeChangeDeckRsp, { result, cardIndex, cardUuid });
});

answer(Ptl.ChallengeSetLordReq, ({ cardUuid }, player) => {
  const row = runningChallenge();
  // A lord given by the challenge makes refusal turn down each choice, even the same lord.
  const result = refusal(player, cardUuid, CardType_Lord, row && givenLord(row));
  if (result === Changed.Succeed) entryOf(player).lord = player.itemById(cardUuid)?.staticId ?? 0;
  player.send(Ptl.ChallengeSetLordRsp, { result, cardUuid });
});

answer(Ptl.ChallengeSetTalentReq, ({ talent: { talentItems } }, player) => {
  const row = challengeFor(player);
  // canPlace takes a level, which allows one point less than its number, hence the 1 added to the
  // challenge's points. With role level 3 and 10 points in the row, the smaller level 3 counts. A
  // refusal sends nothing.
  if (!row || !canPlace(talentItems, Math.min(player.role.level, row.TalentPoint + 1))) return;
  // Copies the lists, so the entry doesn't share arrays with the message.
  entryOf(player).talents = talentItems.map(({ points }) => [...points]);
});

answer(Ptl.ChallengeCountResetReq, ({ resetType }, player) => {
  const { ChallengeActivityCostToFight, ChallengeActivityLoseMax } =
    tab.Data.GetKeyValue_ConfigTable();
  const entry = entryOf(player);
  // A second press finds it done, and costs nothing.
  const isNeeded = entry.losses >= ChallengeActivityLoseMax;
  // The order matters: when no reset is needed, neither an advert is used nor gold taken. A reset
  // type other than these two pays nothing and fails.
  const isPaid =
    !isNeeded ||
    (resetType === AVD
      ? useAdvert(player, AdvertPosType_ChallengeResurgence)
      : resetType === CostGold && player.pay({ [CTI_Gold]: ChallengeActivityCostToFight }));
  if (isPaid && isNeeded) entry.losses = 0;
  player.send(Ptl.ChallengeCountResetRsp, { result: isPaid ? Succeed : Failed });
});

answer(Ptl.ChallengeDoRewardReq, ({ awardPosition }, player) => {
  const entry = entryOf(player);
  // claimed is both the number of rewards taken and the index of the next. After one claim, index
  // 1 is next, which the client calls position 2 and which needs at least two wins. Past the last
  // reward this is undefined.
  const reward = rewardsOf(challengeFor(player) ?? undefined)[entry.claimed];
  if (!reward || awardPosition !== entry.claimed + 1 || entry.claimed >= entry.wins) {
    player.send(Ptl.ChallengeDoRewardRsp, { result: Failed });
    return;
  }
  // Moved on before the reward is given, so the same position can't be claimed again.
  entry.claimed++;
  player.send(Ptl.ChallengeDoRewardRsp, { result: Succeed, reward: player.give([reward]) });
});

entrance(proto.FightType.Challenge, (player, _request, { matches }) => {
  const row = challengeFor(player);
  const { wins, losses, cards, lord } = entryOf(player);
  const { ChallengeActivityLoseMax } = tab.Data.GetKeyValue_ConfigTable();
  // 0 stands for an empty place, so a deck with a gap or without a lord can't enter.
  const isComplete = lord > 0 && cards.every((card) => card > 0);
  // There are as many wins to be had as there are awards, and a player who has them all can't
  // start another fight.
  if (!row || !isComplete || losses >= ChallengeActivityLoseMax || wins >= row.ChalAward.length)
    return false;
  player.role.isEnterChallenge = true;
  matches.start([player], (id) => new ChallengeFight(id, player, row));
  return true;
});
