/*
 * Plays the reward track for money paid in a three-week round from the client's side. Payments are
 * raised as occasions on the player, claims go out as requests, and the replies and mails are
 * compared with what the track owes. Moving the clock past the round's end and raising a new day
 * brings the rest by mail. The default score of 320 is enough for the offer to be open.
 */
import { expect, test } from "vitest";
import { Ptl } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { pass } from "@/testing/clock";
import { worthOf } from "../economy";
import { newDay, payment } from "../occasions";
import { mailsOf } from "../players/mails";
import { TestPlayer } from "../TestPlayer";
import { nextThreeWeeks, now } from "../time";

function player(score = 320): TestPlayer {
  const client = new TestPlayer();
  Object.assign(client.player.role.rankData, { score, historyMaxScore: score });
  return client;
}

function claim(client: TestPlayer, rewardId: number) {
  client.send(Ptl.GetPayRebateRewardReq, { rewardId });
  return client.received(Ptl.GetPayRebateRewardRsp);
}

test("steps are claimed one after the other, each once; the rest comes with the round's end", () => {
  const client = player();
  payment.happen(client.player, 68);
  const { payRebateInfo } = client.received(Ptl.PushPayRebateInfo);
  expect([payRebateInfo!.payNum, payRebateInfo!.rewardId]).toEqual([68, 1]);
  // Step 2 fails while step 1 is next; step 1 works once and fails when repeated; then step 2 is
  // due, as 68 covers it too.
  expect([2, 1, 1, 2].map((step) => claim(client, step).ret)).toEqual([1, 0, 1, 0]);

  pass(nextThreeWeeks() - now() + 60);
  newDay.happen(client.player);
  const mail = mailsOf(client.player).find(({ letter }) => letter.title === "累充礼包");
  expect(mail?.letter.rewards).toHaveLength(2);
  client.send(Ptl.PayRebateReq);
  const { payRebateInfo: next } = client.received(Ptl.PayRebateRsp);
  expect([next!.payNum, next!.rewardId]).toEqual([0, 1]);
});

test("half of the money comes back, and then nothing is left", () => {
  const client = player();
  payment.happen(client.player, 1000);
  const replies = tab.Data.PayRebateRewardTable.map(({ ID }) => claim(client, ID));
  const rewards = replies.flatMap(({ reward }) => reward.flatMap(({ awards }) => awards));
  const worth = rewards.reduce((sum, reward) => sum + worthOf(reward), 0);
  // At ten diamonds to the yuan, 1000 yuan are 10,000 diamonds, and half is 5000. One decimal of
  // precision lets the sum lie within 5% of it.
  expect(worth / 5000).toBeCloseTo(1, 1);
  expect(replies.at(-1)!.payRebateInfo!.rewardId).toBe(0);
  // After the last step the info names reward 0, which must not count as a claimable step.
  expect(claim(client, 0).ret).toBe(1);
});

test("what is paid before the offer is there counts once it is", () => {
  const client = player(319);
  payment.happen(client.player, 6);
  const early = claim(client, 1).ret;
  client.player.role.rankData.historyMaxScore = 320;
  expect([early, claim(client, 1).ret]).toEqual([1, 0]);
});
