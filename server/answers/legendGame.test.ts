/*
 * Tests the legend game: heroes a player gains are counted for the tasks, valued for the ranking,
 * and settled after three weeks. The tests add items straight to the player, which sets off the
 * counting, and then claim, buy or move the clock as a client would meet it. Players start with
 * 320 cups, just enough to take part.
 */
import { expect, test } from "vitest";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { pass } from "@/testing/clock";
import { testWorld } from "../TestClient";
import { TestPlayer } from "../TestPlayer";

const { Successed, Failed } = proto.Msg_GetLegendTaskRewardRsp.ErrorCode;
const { AIncomplete, ACanReceive } = proto.ActivityRewardStatus;

const [WHITE, GOLDEN, GOLD, SUMMON_STONE] = [11010, 14010, 1, 14];
const [ALL_200, WHITE_200, GOLDEN_2] = [1, 2, 5];
const ROUND = 21 * 24 * 60 * 60;

function player(cups = 320): TestPlayer {
  const client = new TestPlayer({ gold: 0, diamond: 0 });
  Object.assign(client.player.role.rankData, { score: cups, historyMaxScore: cups });
  return client;
}

function claim(client: TestPlayer, id: number) {
  client.send(Ptl.GetLegendTaskRewardReq, { id });
  return client.received(Ptl.GetLegendTaskRewardRsp).result;
}

function buy(client: TestPlayer, rechargeID: number) {
  client.send(Ptl.PayStartReq, { rechargeID });
  const { orderID, errCode } = client.received(Ptl.PayStartRsp);
  if (errCode !== 0) return null;
  client.send(Ptl.PayEndReq, { orderID });
  return client.received(Ptl.BuyLegendGiftRsp);
}

test("each copy of a hero counts, for its quality and for all", () => {
  const client = player();
  // Gold is gained but isn't a hero, so no change may be sent.
  client.player.add({ [GOLD]: 500 });
  expect(client.unread).not.toContain("LegendChangeRsp");
  // 198 white and 2 golden copies make 200 for the task that counts all. The task for 200 white
  // ones stays two short, and the one for two golden ones is met.
  client.player.add({ [WHITE]: 198, [GOLDEN]: 2 });
  const { cardCnt, changeTasks } = client.received(Ptl.LegendChangeRsp);
  const stateOf = (task: number) => {
    const { cnt, status } = changeTasks.find(({ id }) => id === task)!;
    return [cnt, status];
  };
  expect([cardCnt, ...[ALL_200, WHITE_200, GOLDEN_2].map(stateOf)]).toEqual([
    200,
    [200, ACanReceive],
    [198, AIncomplete],
    [2, ACanReceive],
  ]);
  // The second claim fails because the task is taken, the third because it is incomplete, and 99
  // because there is no such task.
  const claims = [ALL_200, ALL_200, WHITE_200, 99].map((task) => claim(client, task));
  expect(claims).toEqual([Successed, Failed, Failed, Failed]);
  expect(client.player.role.diamond).toBeGreaterThan(0);
});

test("a golden copy is worth a hundred white ones in the ranking; its end brings the reward", () => {
  const [lucky, busy] = [player(), player()];
  lucky.player.add({ [GOLDEN]: 100 });
  busy.player.add({ [WHITE]: 9000 });
  testWorld.players.save();
  busy.send(Ptl.GetLegendRankReq);
  const { rankData, selfRank, score } = busy.received(Ptl.GetLegendRankRsp);
  // 9000 white copies give 36,000 points, so 4 each, while 100 golden ones give 40,000, so 400
  // each. Fewer but rarer copies win.
  expect([selfRank, score]).toEqual([2, 36_000]);
  expect(rankData[0]).toMatchObject({ score: 40_000 });
  pass(ROUND);
  testWorld.tick();
  for (const { player } of [lucky, busy]) player.pay({ [WHITE]: 1 });
  const stonesOf = (client: TestPlayer) => {
    client.takeMail();
    return client.player.item(SUMMON_STONE)?.count;
  };
  // First place brings five stones and second place four, both by mail once the round is over.
  expect([stonesOf(lucky), stonesOf(busy)]).toEqual([5, 4]);
});

test("a gift is sold as often as it says, and anew in the next round", () => {
  const client = player();
  const bought = [buy(client, 4504), buy(client, 4504)].map((answer) => answer?.boughtNum);
  // The third order is refused, as two is the limit for this bag.
  expect([bought, buy(client, 4504)]).toEqual([[1, 2], null]);
  expect(client.player.item(SUMMON_STONE)?.count).toBe(30);
  // A whole round has to pass, after which the count begins at 1 again.
  pass(ROUND);
  expect(buy(client, 4504)?.boughtNum).toBe(1);
});

test("before the activity is there, nothing of it counts or is sold", () => {
  // One cup below the 320 that the activity asks for.
  const client = player(319);
  // Would be enough for the task of 200 copies if it counted, so the failed claim below shows that
  // it didn't.
  client.player.add({ [WHITE]: 300 });
  expect(client.unread).not.toContain("LegendChangeRsp");
  expect([claim(client, ALL_200), buy(client, 4501)]).toEqual([Failed, null]);
});
