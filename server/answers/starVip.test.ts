/*
 * Checks the reward levels that open with money paid, for free players and for members. Payments
 * are either announced directly through `payment` or made with the two payment messages, and
 * claims are judged by their result and awards. The second test adds up the worth of all awards
 * against the money spent.
 */
import { expect, test } from "vitest";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { worthOf } from "../economy";
import { payment } from "../occasions";
import { leftToBuy } from "../players/deliveries";
import { TestPlayer } from "../TestPlayer";

const { Succeed, Fail } = proto.Msg_StarVipRewardRsp.ErrorCode;

function player(): TestPlayer {
  const client = new TestPlayer();
  Object.assign(client.player.role.rankData, { score: 600, historyMaxScore: 600 });
  return client;
}

function claim(client: TestPlayer, ID: number) {
  client.send(Ptl.StarVipRewardReq, { ID });
  return client.received(Ptl.StarVipRewardRsp);
}

/**
 * Returns the reply to the membership itself, which carries the decks.
 */
const buySenior = (client: TestPlayer) => {
  const { StarVipChargeID: rechargeID } = tab.Data.GetKeyValue_ConfigTable();
  client.send(Ptl.PayStartReq, { rechargeID });
  client.send(Ptl.PayEndReq, { orderID: client.received(Ptl.PayStartRsp).orderID });
  return client.received(Ptl.BuyStarSeniorVipRsp);
};

const worth = (replies: readonly proto.Msg_StarVipRewardRsp[]) =>
  replies.flatMap(({ Awards }) => Awards).reduce((sum, reward) => sum + worthOf(reward), 0);

test("each level gives its rewards once: the free one, and the others to members", () => {
  const client = player();
  payment.happen(client.player, 6);
  // Paying 6 opens level 1 alone. Its second claim finds nothing left, level 2 costs more, and 99
  // doesn't exist.
  expect([1, 1, 2, 99].map((level) => claim(client, level).result)).toEqual([
    ...[Succeed, Fail, Fail, Fail],
  ]);
  const { decks } = buySenior(client);
  expect(decks).toHaveLength(6);
  // The membership adds a sixth deck, which equals the first.
  expect(decks[5]).toEqual(decks[0]);
  expect(leftToBuy(client.player, tab.Data.GetKeyValue_ConfigTable().StarVipChargeID)).toBe(0);
  // What the membership costs counts, too.
  const rest = [1, 2, 3, 4].map((level) => claim(client, level));
  expect(rest.map(({ result }) => result)).toEqual([Succeed, Succeed, Succeed, Fail]);
  // Level 1 has just its two member rewards left, while levels 2 and 3 add the free one to theirs.
  expect(rest.map(({ Awards }) => Awards.length)).toEqual([2, 3, 3, 0]);

  client.send(Ptl.LimitActivityReq);
  const { openingActivities } = client.received(Ptl.LimitActivityRsp);
  const { starVipData } = openingActivities.find(({ starVipData }) => starVipData)!;
  // The 6 from before and 98 for the membership.
  expect([starVipData!.rmb, starVipData!.senior]).toEqual([104, true]);
});

test("half of the money comes back, and members get what the page promises", () => {
  const client = player();
  payment.happen(client.player, 1000);
  const levels = tab.Data.StarVipTable.map(({ ID }) => ID);
  // 1000 paid count as 10000 in worth, so 5000 is half. One digit of precision allows less than
  // 0.05 either way; levels out of reach fail and add nothing.
  expect(worth(levels.map((level) => claim(client, level))) / 5000).toBeCloseTo(1, 1);
  buySenior(client);
  // The free part of the claimed levels is gone, so this round weighs what members get on top:
  // about fifteen times the price of 98.
  expect(worth(levels.map((level) => claim(client, level))) / (15 * 980)).toBeCloseTo(1, 1);
});
