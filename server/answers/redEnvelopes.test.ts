/*
 * Plays the red envelopes through a test client: ordering, paying, opening, and what happens once
 * the weekend is over. The tests move a clock, and player() first brings it to a Sunday, so that
 * the next midnight ends the sale.
 */
import { expect, test } from "vitest";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { pass } from "@/testing/clock";
import { mailsOf } from "../players/mails";
import { TestPlayer } from "../TestPlayer";
import { dayAt, isWeekend, now, startOf, today } from "../time";

const { Successed, Failed } = proto.Msg_RedEnvelopeOpenRsp.ErrorCode;
/**
 * These are recharge IDs, used for ordering. Opening takes the envelope's own ID, 1 or 2.
 */
const [SMALL, GOLDEN] = [4661, 4662];
const DAY = 24 * 60 * 60;

/** Who can see the envelopes, on a Sunday. */
function player(cups = 400): TestPlayer {
  // Goes on day by day until today is a weekend day and tomorrow isn't.
  while (!isWeekend(today()) || isWeekend(today() + 1)) pass(DAY);
  const client = new TestPlayer({ gold: 0, diamond: 0 });
  Object.assign(client.player.role.rankData, { score: cups, historyMaxScore: cups });
  return client;
}

function order(client: TestPlayer, rechargeID: number) {
  client.send(Ptl.PayStartReq, { rechargeID });
  return client.received(Ptl.PayStartRsp);
}

function open(client: TestPlayer, redId: number) {
  client.send(Ptl.RedEnvelopeOpenReq, { redId });
  return client.received(Ptl.RedEnvelopeOpenRsp);
}

test("each envelope is sold and opened once a day; only diamonds are listed as wins", () => {
  const client = player();
  expect(open(client, 1).result).toBe(Failed);
  for (const id of [SMALL, GOLDEN]) {
    client.send(Ptl.PayEndReq, { orderID: order(client, id).orderID });
    client.received(Ptl.RedEnvelopeBuyRsp);
  }
  expect(order(client, SMALL).errCode).toBe(proto.Msg_PayStartRsp.ErrorCode.Limited);
  // The order counts: the second try at envelope 1 must come after the first has opened it.
  const [opened, again, golden] = [open(client, 1), open(client, 1), open(client, 2)];
  expect([opened.result, again.result, golden.result]).toEqual([Successed, Failed, Successed]);
  const { diamond, gold, name } = client.player.role;
  // The player began with no diamonds, so the balance is the whole win. It is read after the
  // golden envelope too, which therefore brought none; its gold shows in the balance but not in
  // the log.
  expect(opened.logList[0]).toEqual({ name, bonus: diamond });
  expect([gold >= 10 * 1500, golden.logList]).toEqual([true, opened.logList]);
});

test("what was ordered on Sunday and paid on Monday comes by mail", () => {
  const client = player();
  const { orderID } = order(client, SMALL);
  // Lands five seconds into the next day: from 20:00 that is 14400 + 5 seconds.
  pass(startOf(dayAt(now()) + 1) - now() + 5);
  const before = mailsOf(client.player).length;
  client.send(Ptl.PayEndReq, { orderID });
  expect(mailsOf(client.player).length).toBe(before + 1);
  expect(order(client, SMALL).errCode).toBe(proto.Msg_PayStartRsp.ErrorCode.Limited);
});

test("who hasn't come far enough hears that nothing is open", () => {
  const client = player(100);
  client.comeBack(false);
  expect(client.received(Ptl.RedEnvelopeChangePush).open).toBe(false);
  client.send(Ptl.GetRedEnvelopeDataReq);
  expect(client.received(Ptl.GetRedEnvelopeDataRsp).result).toBe(Failed);
});
