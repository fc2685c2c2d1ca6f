/*
 * Drives the co-op fund from held waves to claimed rewards. Fights aren't played: hold reports
 * them straight to the occasion that the fund listens to, and buy goes through the two steps of a
 * payment. The players begin without gold and diamonds, so what they own afterwards is what they
 * were given.
 */
import { expect, test } from "vitest";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { pass } from "@/testing/clock";
import { heldOut } from "../occasions";
import { TestPlayer } from "../TestPlayer";

const { Successed, Failed } = proto.Msg_GetCoopFundRewardRsp.ErrorCode;
const { CanGet, NotGetPay, NotEnough, AllGet } = proto.CoopFundCell.RewardStatus;

/**
 * 320 cups are enough for the fund to be open and 319 are not, as the last test shows. Both the
 * score and the highest score are set.
 */
function player(cups = 320): TestPlayer {
  const client = new TestPlayer({ gold: 0, diamond: 0 });
  Object.assign(client.player.role.rankData, { score: cups, historyMaxScore: cups });
  return client;
}

const hold = ({ player }: TestPlayer, waves: number, times: number) => {
  for (let i = 0; i < times; i++) heldOut.happen(player, waves, null);
};

function claim(client: TestPlayer) {
  client.send(Ptl.GetCoopFundRewardReq);
  return client.received(Ptl.GetCoopFundRewardRsp);
}

function buy(client: TestPlayer): boolean {
  client.send(Ptl.PayStartReq, { rechargeID: 4008 });
  const { orderID } = client.received(Ptl.PayStartRsp);
  // Emptied between the two steps, so that only what the end of the payment brings can count as a
  // delivery.
  client.inbox.clear();
  client.send(Ptl.PayEndReq, { orderID });
  return client.unread.includes("BuyCoopFundRsp");
}

test("waves count for all rows that they reach; one claim brings all that is due", () => {
  const client = player();
  hold(client, 19, 9);
  // Nine fights of 19 waves reach no row, so not even a push is sent.
  expect(client.unread).toEqual([]);
  hold(client, 30, 3);
  const { Cells } = client.received(Ptl.PushCoopFundChange);
  // The push read here is the one from the first of the three fights, hence a count of 1 for each
  // row.
  expect(Cells.map(({ ID, Cnt }) => [ID, Cnt])).toEqual([
    [1, 1],
    [2, 1],
  ]);
  const first = claim(client);
  expect([first.result, client.player.role.gold, client.player.role.diamond]).toEqual([
    ...[Successed, 200, 0],
  ]);
  expect(first.Cells[0]).toMatchObject({ ID: 1, Status: NotGetPay });
  // The first claim took all that was due, and an empty claim is answered with Failed.
  expect(claim(client).result).toBe(Failed);

  hold(client, 30, 2);
  // The second purchase brings nothing, as the fund can be bought only once a season.
  expect([buy(client), buy(client)]).toEqual([true, false]);
  const rest = claim(client);
  expect(client.player.role.gold).toBeGreaterThan(600);
  expect(client.player.role.diamond).toBeGreaterThan(0);
  const statuses = rest.Cells.map(({ Status }) => Status);
  // The page order puts rows that are fully taken last and the unfinished one first, though row 1
  // came first before.
  expect([statuses[0], ...statuses.slice(-2)]).toEqual([NotEnough, AllGet, AllGet]);
  expect(statuses).not.toContain(CanGet);
});

test("what the season's end finds unclaimed comes by mail, and the fund begins anew", () => {
  const client = player();
  hold(client, 20, 3);
  // Forty days, which is longer than what is left of the season.
  pass(40 * 24 * 60 * 60);
  // The claim comes first and finds an empty new fund: the old reward isn't paid out here but
  // waits in the mail.
  expect(claim(client)).toMatchObject({ result: Failed, Cells: { 0: { Cnt: 0 } } });
  client.takeMail();
  expect(client.player.role.gold).toBeGreaterThanOrEqual(200);
});

test("nothing counts before the activity is there", () => {
  const client = player(319);
  hold(client, 50, 20);
  expect([client.unread, claim(client).result, buy(client)]).toEqual([[], Failed, false]);
});
