/*
 * Plays challenges through the messages of a client, with fights decided at once by winning or
 * giving up the seat in the test world. The tests cover rewards and defeats, the fighters' levels
 * and skins, the change to the next challenge and the rules for decks and talents. Which challenge
 * is running comes from schedule(), whose first entry is the current one. Two tables are swapped
 * in where a certain rule has to be in force.
 */
import { expect, test } from "vitest";
import { getCardVisibleLevel } from "@/Logic/Common/CommonInterface/cardLevel.rules";
import { FightPtl, Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { pass } from "@/testing/clock";
import { useRows } from "@/testing/tables";
import { entryOf, schedule } from "../players/challenges";
import { timesDone } from "../players/deeds";
import { fightLogOf } from "../players/fightLog";
import { testWorld } from "../TestClient";
import { TestPlayer } from "../TestPlayer";

const { Succeed, Failed } = proto.CommonErrorCode;
const Changed = proto.Msg_ChallengeChangeDeckRsp.ErrorCode;
const { CostGold, EvilFree } = proto.Msg_ChallengeCountResetReq.ResetType;
const { Challenge } = proto.FightType;
const { ChallengeType_OutSpecifiedCard, ChallengeType_ForbidSpecifiedQualityCard } =
  tab.ChallengeType;

const DAY = 86_400;
const [PLAIN, EVE, GOLDEN] = [11020, 13040, 14010];

/**
 * The added cards give the deck tests something to put in. Clearing the inbox keeps the messages
 * about them from mixing with later answers.
 */
function challenger(): TestPlayer {
  const client = new TestPlayer({ gold: 5000 });
  client.player.role.rankData.historyMaxScore = 3000;
  client.player.add({ [GOLDEN]: 1, 13030: 1, 12010: 1 });
  client.inbox.clear();
  return client;
}

/**
 * False when the server refuses the start. True means that the fight has begun and is already
 * decided, so its win or defeat is counted.
 */
function fight(client: TestPlayer, isWon: boolean): boolean {
  client.inbox.clear();
  client.send(Ptl.StartMatchFightReq, { type: Challenge });
  const { result, fightInstanceId } = client.received(Ptl.StartMatchFightRsp);
  if (result !== proto.Msg_StartMatchFightRsp.ErrorCode.Succeed) return false;
  client.send(FightPtl.FightReadyReq, { fightInstanceId });
  const seat = testWorld.matches.of(client.player)!;
  if (isWon) seat.win();
  else seat.giveUp();
  return true;
}

const claim = (client: TestPlayer, awardPosition: number) => {
  client.send(Ptl.ChallengeDoRewardReq, { awardPosition });
  return client.received(Ptl.ChallengeDoRewardRsp).result;
};

test("victories bring rewards in turn, and three defeats end it until they are paid off", () => {
  const client = challenger();
  expect([fight(client, true), fight(client, true)]).toEqual([true, true]);
  // With two wins and nothing claimed, position 2 is out of turn. Position 1 then works once, its
  // repetition fails, and position 2 has become the next.
  expect([claim(client, 2), claim(client, 1), claim(client, 1), claim(client, 2)]).toEqual([
    Failed,
    Succeed,
    Failed,
    Succeed,
  ]);
  // The third defeat reaches the limit, so the fourth fight doesn't start.
  expect([1, 2, 3, 4].map(() => fight(client, false))).toEqual([true, true, true, false]);
  // Two wins and three defeats; the refused start doesn't count as a fight.
  expect(timesDone(client.player, tab.TaskFinishType.TaskFinishType_FightCount)).toBe(5);
  const reset = (resetType: proto.Msg_ChallengeCountResetReq.ResetType) => {
    const { gold } = client.player.role;
    client.send(Ptl.ChallengeCountResetReq, { resetType });
    const { result } = client.received(Ptl.ChallengeCountResetRsp);
    return [result, gold - client.player.role.gold];
  };
  // EvilFree is neither an advert nor gold and is refused. The first payment takes 1000 gold and
  // clears the defeats, and the second succeeds for nothing because none are left.
  expect([reset(EvilFree), reset(CostGold), reset(CostGold)]).toEqual([
    [Failed, 0],
    [Succeed, 1000],
    [Succeed, 0],
  ]);
  expect(fight(client, false)).toBe(true);
  const [running] = schedule();
  expect(fightLogOf(client.player).at(-1)?.ChallengeId).toBe(running?.challengeId);
});

test("cards fight at the challenge's level, in the player's skins and on their own ground", () => {
  const client = challenger();
  const { role } = client.player;
  role.usedBattleMapID = 7;
  // Every card gets the same level of its own, so the HeroLv expected below can only come from the
  // challenge, while the skin must come from the item.
  for (const item of role.items) Object.assign(item, { level: 12, skinId: 5 });
  fight(client, true);
  const { usedBattleMapID, deckData } = testWorld.matches.of(client.player)!.side.fighter;
  const { HeroLv } = tab.Data.ChallengeTableByID.getValue(schedule()[0]!.challengeId)!;
  expect(usedBattleMapID).toBe(7);
  expect(
    deckData.map(({ staticId, level, skinId }) => [getCardVisibleLevel(level, staticId), skinId]),
  ).toEqual(deckData.map(() => [HeroLv, 5]));
});

test("the next challenge begins after three days, and brings what wasn't claimed", () => {
  const client = challenger();
  const [running, next] = schedule();
  // Three wins with one claimed leave two rewards open, which have to arrive by mail once the
  // challenge has changed.
  for (let i = 0; i < 3; i++) fight(client, true);
  claim(client, 1);
  const { diamond, gold } = client.player.role;
  // Clients ask a moment early.
  pass(next!.startUTC - running!.startUTC > 0 ? 3 * DAY : 0);
  client.send(Ptl.ChallengeGetInfoReq);
  const { challengeData, challengeInfos } = client.received(Ptl.ChallengeGetInfoRsp);
  expect(challengeInfos[0]?.challengeId).toBe(next?.challengeId);
  expect(challengeData).toMatchObject({ challengeId: next?.challengeId, winCount: 0 });
  expect(challengeData?.cards).toHaveLength(5);
  client.takeMail();
  // What the second and third reward hold together; the first was claimed before the balances were
  // noted.
  expect([client.player.role.diamond - diamond, client.player.role.gold - gold]).toEqual([5, 300]);
});

test("a deck keeps to the rules, whoever asks", () => {
  // Each row gets the rule, so it holds whichever challenge the clock makes the running one.
  const rows = tab.Data.ChallengeTable.map((row) => ({
    ...row,
    Type: [ChallengeType_OutSpecifiedCard],
    TypeParam: [EVE],
  }));
  useRows({ ChallengeTable: rows });
  const client = challenger();
  const put = (cardIndex: number, card: number) => {
    const cardUuid = client.player.item(card)?.id ?? "";
    client.send(Ptl.ChallengeChangeDeckReq, { cardIndex, cardUuid });
    return client.received(Ptl.ChallengeChangeDeckRsp).result;
  };
  const { cards } = entryOf(client.player);
  expect(cards[0]).toBe(EVE);
  // Place 0 belongs to the given hero, and EVE may not be put in a second place. Index 5 lies
  // beyond the five places, and 20001 is no hero that the player could put in.
  expect([put(0, PLAIN), put(3, EVE), put(5, PLAIN), put(2, 20001)]).toEqual([
    Changed.SpecifiedCard,
    Changed.SpecifiedCard,
    Changed.ParamError,
    Changed.ParamError,
  ]);
  const [, second = 0, third = 0] = cards;
  // The card already stands at index 2, so the two change places instead of one being there twice.
  expect(put(1, third)).toBe(Changed.Succeed);
  expect(entryOf(client.player).cards.slice(0, 3)).toEqual([EVE, third, second]);

  // As many talents as the role's level allows, in a challenge that would give more.
  const place = (points: number) => {
    const talentItems = [new proto.TalenItem({ points: [points] })];
    client.send(Ptl.ChallengeSetTalentReq, { talent: new proto.TalentData({ talentItems }) });
    return entryOf(client.player).talents;
  };
  client.player.role.level = 3;
  // Role level 3 allows 2 points. Three are turned down without an answer and leave the list
  // empty, so the helper reads the entry and not a message.
  expect([place(3), place(2)]).toEqual([[], [[2]]]);

  const forbidding = rows.map((row) => ({
    ...row,
    Type: [ChallengeType_ForbidSpecifiedQualityCard],
    TypeParam: [tab.ItemQuality.ItemQuality_Golden],
  }));
  useRows({ ChallengeTable: forbidding });
  // The place is the one that was free to change before, so the refusal comes from the quality
  // alone.
  expect(put(1, GOLDEN)).toBe(Changed.ForbidQuality);
});
