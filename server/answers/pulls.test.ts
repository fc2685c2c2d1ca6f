/*
 * Plays the box pulls through the protocol and then compares the answers with what the player's
 * role holds. `pull` and `counts` each send one request and read its answer, and the tests build
 * on the order of such calls, since each pull changes the purse and the day's counts that the next
 * one meets.
 */
import { expect, test } from "vitest";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { pass } from "@/testing/clock";
import { TestPlayer } from "../TestPlayer";

const { Free, Normal, HighClass, Honour } = proto.PullCardType;
const { Succeed, Failed, NoPullCount } = proto.Msg_PullCardRsp.ErrorCode;
const { RewardType_BoxType } = tab.RewardType;

function pull(client: TestPlayer, pullCardType: proto.PullCardType) {
  client.send(Ptl.PullCardReq, { pullCardType });
  return client.received(Ptl.PullCardRsp);
}

/**
 * The map is spread into pairs so that a whole state fits in one literal: `[2, 2, [[Normal, 20]]]`
 * means two free pulls and twenty normal ones.
 */
function counts(client: TestPlayer) {
  client.send(Ptl.PullCardInfoReq);
  const { dayPullCount, freePullCount, pullTypeCount } = client.received(Ptl.PullCardInfoRsp);
  return [dayPullCount, freePullCount, [...pullTypeCount]];
}

test("a box costs diamonds, and holds what the player then owns", () => {
  // The sum is chosen to the diamond: this box costs 300 and leaves 79, one short of the 80 that a
  // normal one costs.
  const client = new TestPlayer({ diamond: 379, gold: 0 });
  const { player } = client;
  const { result, cards, pullCount } = pull(client, HighClass);
  expect([result, pullCount, player.role.diamond]).toEqual([Succeed, 1, 79]);
  expect(cards[0]).toMatchObject({ rewardType: RewardType_BoxType, rewardId: 3 });
  expect(cards.length).toBeGreaterThan(3);
  // The first entry is the box itself and the second its gold, so the items begin at index 2.
  for (const { rewardId } of cards.slice(2)) expect(player.item(rewardId)).toBeDefined();
  expect(player.role.gold).toBe(cards[1]!.rewardCount);

  // A pull that can't be paid takes nothing and isn't counted either.
  expect(pull(client, Normal)).toMatchObject({ result: Failed, cards: [], pullCount: 0 });
  expect(player.role.diamond).toBe(79);
  expect(counts(client)).toEqual([0, 0, [[HighClass, 1]]]);
});

test("even a newcomer finds every quality in a golden box", () => {
  const client = new TestPlayer({ diamond: 850 });
  const { cards } = pull(client, Honour);
  const qualities = cards
    .slice(2)
    .map(({ rewardId }) => tab.Data.ItemTableByID.getValue(rewardId)?.Quality);
  // The order is compared as well, so the box holds exactly one item of each of these qualities,
  // in rising order.
  expect(qualities).toEqual([0, 1, 2, 3]);
});

test("each kind has its number a day", () => {
  const client = new TestPlayer({ diamond: 10_000 });
  const resultsOf = (type: proto.PullCardType, times: number) =>
    Array.from({ length: times }, () => pull(client, type).result);
  expect(resultsOf(Free, 3)).toEqual([Succeed, Succeed, NoPullCount]);
  expect(resultsOf(Normal, 21).filter((result) => result === Succeed)).toHaveLength(20);
  // Of 21 tries 20 were paid, at 80 each: 10,000 - 1,600 = 8,400. The free ones cost nothing and
  // are missing from the list of kinds.
  expect([client.player.role.diamond, counts(client)]).toEqual([8400, [2, 2, [[Normal, 20]]]]);
  pass(24 * 3600);
  expect([counts(client), pull(client, Free).result]).toEqual([[0, 0, []], Succeed]);
});

test("a free box whose skip was paid yesterday is none of today's", () => {
  const client = new TestPlayer({ gold: 100_000 });
  const ntype = proto.BuyAVDType.BuyAVDGold;
  const advertType = tab.AdvertPosType.AdvertPosType_DevilBox;
  client.send(Ptl.CostSomeThingToGetAvdRewardReq, { ntype, advertType });
  pass(24 * 3600);
  const pulls = Array.from({ length: 4 }, () => pull(client, Free));
  // The skip paid yesterday is good for one pull more than the day's two. That pull leaves today's
  // count at 0, the next two raise it to 2, and the fourth is refused.
  expect(pulls.map(({ result }) => result)).toEqual([Succeed, Succeed, Succeed, NoPullCount]);
  expect(pulls.map(({ pullCount }) => pullCount)).toEqual([0, 1, 2, 2]);
});
