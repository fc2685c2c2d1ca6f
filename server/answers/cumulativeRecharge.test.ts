/*
 * Checks the two tracks that reward days with enough money paid. Days are simulated by raising
 * payments and moving the clock, and the claim's reply shows both the awards and the state of the
 * two tracks. The round has to be fresh at the start, since the counts belong to it.
 */
import { expect, test } from "vitest";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { pass } from "@/testing/clock";
import { worthOf } from "../economy";
import { newDay, payment } from "../occasions";
import { mailsOf } from "../players/mails";
import { TestPlayer } from "../TestPlayer";
import { nextThreeWeeks, now } from "../time";

const { Successed, Failed } = proto.Msg_GetCumulativeRechargeRewardRsp.ErrorCode;
const DAY = 24 * 3600;

function player(score = 320): TestPlayer {
  const client = new TestPlayer();
  Object.assign(client.player.role.rankData, { score, historyMaxScore: score });
  // Starts an hour into a new round: 14 days then stay inside it, and 7 more lead into the next.
  pass(nextThreeWeeks() - now() + 3600);
  return client;
}

function claim(client: TestPlayer, receiveType: number) {
  client.send(Ptl.GetCumulativeRechargeRewardReq, { receiveType });
  return client.received(Ptl.GetCumulativeRechargeRewardRsp);
}

const states = (status: ReadonlyMap<number, number>) => [...status.values()].slice(0, 3);

test("a day counts once, however it was paid, for each track that it is enough for", () => {
  const client = player();
  // 3 + 3 = 6 reaches the first track's amount, 24 more make 30 and reach the second's, and the
  // last 30 add no further day. The 6 of the next day are enough for the first track alone.
  for (const yuan of [3, 3, 24, 30]) payment.happen(client.player, yuan);
  pass(DAY);
  payment.happen(client.player, 6);
  const first = claim(client, 1);
  expect([first.result, first.awards.length]).toEqual([Successed, 2]);
  expect([states(first.contStatus), states(first.cumuStatus)]).toEqual([
    [2, 2, 0],
    [1, 0, 0],
  ]);
  // Nothing is left on track 1, and there is no track 3.
  expect([claim(client, 1).result, claim(client, 3).result]).toEqual([Failed, Failed]);
});

test("half of the money comes back; what isn't claimed in time comes by mail", () => {
  const client = player();
  for (let day = 0; day < 14; day++) {
    payment.happen(client.player, 30);
    pass(DAY);
  }
  const { awards } = claim(client, 2);
  const worth = awards.reduce((sum, reward) => sum + worthOf(reward), 0);
  // 30 yuan a day are 300 diamonds, so half is 150 for each of the 14 days.
  expect(worth / (14 * 150)).toBeCloseTo(1, 1);
  pass(7 * DAY);
  newDay.happen(client.player);
  const letters = mailsOf(client.player).map(({ letter }) => letter);
  const mail = letters.find(({ title }) => title === "累计充值");
  // Diamonds, gold, tickets and stones, each once.
  expect(mail?.rewards).toHaveLength(4);
  // The new round has no counted days yet, so there is nothing to claim.
  expect(claim(client, 1).result).toBe(Failed);
});

test("what is paid before the activity is there counts once it is", () => {
  const client = player(319);
  payment.happen(client.player, 6);
  const early = claim(client, 1).result;
  client.player.role.rankData.historyMaxScore = 320;
  expect([early, claim(client, 1).result]).toEqual([Failed, Successed]);
});
