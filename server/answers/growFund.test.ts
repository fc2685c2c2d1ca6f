/*
 * Plays the grow fund through a test client, from claim requests to the answers that come back.
 * The first test follows single rows through the free claim, the purchase and the paid claim. The
 * second empties twelve rows of either fund and compares what was paid out with the price.
 * Purchases take two messages, because the order ID in the first answer is needed to finish the
 * payment.
 */
import { expect, test } from "vitest";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { worthOf } from "../economy";
import { TestPlayer } from "../TestPlayer";

const { Succeed, Failed } = proto.Msg_GrowFundGetAwardRsp.ErrorCode;
const { GetFree, GetAll } = proto.GFCellAwardState;
const { Common, High } = proto.GFType;

function player(): TestPlayer {
  const client = new TestPlayer();
  // The fund reads historyMaxScore; 320 is enough for rows 1 and 2 here, while row 4 is refused.
  Object.assign(client.player.role.rankData, { score: 320, historyMaxScore: 320 });
  return client;
}

function claim(client: TestPlayer, ID: number, type = Common) {
  client.send(Ptl.GrowFundGetAwardReq, { ID, type });
  return client.received(Ptl.GrowFundGetAwardRsp);
}

function buy(client: TestPlayer, rechargeID: number) {
  client.send(Ptl.PayStartReq, { rechargeID });
  const { orderID } = client.received(Ptl.PayStartRsp);
  client.send(Ptl.PayEndReq, { orderID });
}

test("a row gives its free part at once, and the rest once the fund is paid for", () => {
  const client = player();
  const rewards = ({ Awards }: proto.Msg_GrowFundGetAwardRsp) => Awards[0]?.awards.length;
  const first = claim(client, 1);
  expect([first.info.GetAwardType, rewards(first)]).toEqual([GetFree, 1]);
  expect([claim(client, 1).result, claim(client, 4).result]).toEqual([Failed, Failed]);
  buy(client, 4001);
  const [rest, all] = [claim(client, 1), claim(client, 2)];
  // Row 1 had given its free reward before, so 2 paid ones remain; row 2 was untouched and gives 1
  // + 2 = 3.
  expect([rewards(rest), rewards(all)]).toEqual([2, 3]);
  expect([rest.info.GetAwardType, claim(client, 1).result]).toEqual([GetAll, Failed]);
  // Goods 4001 paid for the Common fund alone, so the High one still gives just its free reward.
  expect(rewards(claim(client, 1, High))).toBe(1);
});

test("both funds are worth what their pages promise", () => {
  const client = player();
  client.player.role.rankData.historyMaxScore = 5000;
  for (const [type, goods, yuan, times] of [
    [Common, 4001, 30, 10],
    [High, 4007, 98, 12],
  ] as const) {
    // The free parts go first, so that the claims after the purchase hold nothing but paid
    // rewards.
    const free = Array.from({ length: 12 }, (_, i) => claim(client, i + 1, type));
    expect(free.every(({ result }) => result === Succeed)).toBe(true);
    buy(client, goods);
    const paid = Array.from({ length: 12 }, (_, i) => claim(client, i + 1, type));
    const rewards = paid.flatMap(({ Awards }) => Awards.flatMap(({ awards }) => awards));
    const worth = rewards.reduce((sum, reward) => sum + worthOf(reward), 0);
    // For the Common fund 30 * 10 * 10 = 3000 is expected, so a worth between 2700 and 3300
    // passes.
    expect(Math.abs(worth / (yuan * 10) / times - 1)).toBeLessThan(0.1);
  }
});
