/*
 * Plays the treasure draw as a client would, by sending requests and reading replies and pushes,
 * while the clock is moved by days and weeks. The helper player makes somebody for whom the event
 * is on, look asks for its data and draw spends tickets. The tests cover the price of draws, the
 * sure pet, steps and tasks, the shop, purchases for money and what happens when the event ends.
 */
import { expect, test, vi } from "vitest";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { pass } from "@/testing/clock";
import { countDeed } from "../players/deeds";
import { isTreasureOn, prizes } from "../players/treasureDraw";
import { testWorld } from "../TestClient";
import { TestPlayer } from "../TestPlayer";

const { Successed, End, NumError, TicketLess } = proto.Msg_TreasureDrawRsp.ErrorCode;
const Bought = proto.Msg_BuyTreasureDrawGoodsRsp.ErrorCode;
const { TaskFinishType_FightCount } = tab.TaskFinishType;
const { TreasureDrawRsp, GetTreasureDrawDataRsp } = Ptl;

const [TICKET, COIN] = [64, 65];
const DAY = 24 * 60 * 60;

/** On a day of the treasure draw, with so many tickets and coins. */
function player(tickets = 0, coins = 0): TestPlayer {
  const client = new TestPlayer({ gold: 0, diamond: 0 });
  Object.assign(client.player.role.rankData, { score: 600, historyMaxScore: 600 });
  // The event runs every other week, so if it is off now it is on seven days later.
  if (!isTreasureOn(client.player)) pass(7 * DAY);
  // The day's first look also sets off a push. Tests that wait for a later push must get it out of
  // the way first.
  look(client);
  client.player.add({ [TICKET]: tickets, [COIN]: coins });
  return client;
}

function look(client: TestPlayer) {
  client.send(Ptl.GetTreasureDrawDataReq);
  return client.received(GetTreasureDrawDataRsp);
}

function draw(client: TestPlayer, num: number) {
  client.send(Ptl.TreasureDrawReq, { num });
  return client.received(TreasureDrawRsp);
}

const countOf = ({ player }: TestPlayer, id: number) => player.item(id)?.count ?? 0;

test("a draw costs its tickets, and a refused one nothing", () => {
  const client = player(12);
  // Five is no allowed number and costs nothing. The first ten leave 2 of the 12 tickets, too few
  // for another ten.
  expect([5, 10, 10].map((num) => draw(client, num).result)).toEqual([
    ...[NumError, Successed, TicketLess],
  ]);
  // The tickets are counted before the single draw, so 2 are still there. The draw is then the
  // eleventh, as refused ones don't count.
  expect([countOf(client, TICKET), draw(client, 1).cnt]).toEqual([2, 11]);
  pass(7 * DAY);
  // With a ticket in hand, the refusal can only come from the event being over.
  client.player.add({ [TICKET]: 1 });
  expect([draw(client, 1).result, look(client).result]).toEqual([
    End,
    proto.Msg_GetTreasureDrawDataRsp.ErrorCode.Failed,
  ]);
});

test("the pet comes with the hundredth draw, and whoever has it gets stones in its place", () => {
  // The last prize, whenever chance decides.
  vi.spyOn(Math, "random").mockReturnValue(0.999);
  const client = player(200);
  const [pet] = prizes();
  // The 200 tickets are just enough for the twenty calls below: nine, one and then ten.
  const tens = (count: number) => Array.from({ length: count }, () => draw(client, 10));
  expect(tens(9).at(-1)?.topNum).toBe(90);
  expect(countOf(client, pet!.RewardID)).toBe(0);
  const hundredth = draw(client, 10);
  // The hundredth draw brings the pet and sets the count towards it back to 0. The pet is the last
  // of the ten ids, which shows that it didn't come earlier.
  expect([countOf(client, pet!.RewardID), hundredth.topNum]).toEqual([1, 0]);
  expect([hundredth.ids.at(-1), hundredth.receivedData.get(pet!.ID)]).toEqual([pet!.ID, 1]);
  const stones = countOf(client, pet!.RewardID2);
  tens(10);
  expect(countOf(client, pet!.RewardID)).toBe(1);
  // The second hundred again ends with the grand prize, but the player has the pet by now. The
  // number of pets stays at 1, and the stones rise by just the replacement's amount.
  expect(countOf(client, pet!.RewardID2) - stones).toBe(pet!.RewardCount2);

  // The next time it has gone from the start.
  pass(28 * DAY);
  // After 28 days the event is on again with new counts. The pet is still told as received once,
  // because the player owns it.
  expect(look(client).receivedData.get(pet!.ID)).toBe(1);
});

test("steps and tasks are claimed once; what is left comes by mail, and only tickets end", () => {
  const client = player(30);
  // The push from the first look would otherwise be read in place of the one that the deed causes.
  client.inbox.clear();
  // Nine fights are more than the task asks for: its score stops at 5 and its state turns to 1,
  // ready to be claimed.
  countDeed(client.player, TaskFinishType_FightCount, 9);
  const { taskData } = client.received(Ptl.RoleTreasureDrawChangePush);
  expect(taskData).toMatchObject([{ taskId: 1, score: 5, state: 1 }]);
  const claims = [1, 2].map(() => {
    client.send(Ptl.GetTreasureDrawTaskReq);
    return client.received(Ptl.GetTreasureDrawTaskRsp).awards.length;
  });
  // The first claim brings one award and the second none, so the coins stay at 10.
  expect([claims, countOf(client, COIN)]).toEqual([[1, 0], 10]);

  vi.spyOn(Math, "random").mockReturnValue(0.999);
  draw(client, 10);
  client.send(Ptl.GetTreasureDrawRewardReq);
  const { awards } = client.received(Ptl.GetTreasureDrawRewardRsp);
  expect(awards).toMatchObject([{ rewardId: 1, rewardCount: 1000 }]);
  // These ten draws earn a further step, which is left unclaimed on purpose so that it has to come
  // by mail.
  draw(client, 10);
  // Taken just before the event ends, so that the difference below holds only what the mail
  // brings.
  const { diamond } = client.player.role;
  pass(7 * DAY);
  testWorld.tick();
  client.takeMail();
  expect(client.player.role.diamond - diamond).toBe(30);
  // Of 30 tickets 20 were drawn with, and the 10 left over are gone with the event. The coins from
  // the task remain.
  expect([countOf(client, TICKET), countOf(client, COIN)]).toEqual([0, 10]);
});

test("the shop keeps its limits: some for a day, some for ever", () => {
  const client = player(0, 1000);
  const buy = (goodsId: number, goodsNum = 1) => {
    client.send(Ptl.BuyTreasureDrawGoodsReq, { goodsId, goodsNum });
    return client.received(Ptl.BuyTreasureDrawGoodsRsp).result;
  };
  const [FREE, FOR_MONEY, TICKETS, ONCE] = [1, 2, 3, 8];
  const { Successed, Failed, AlreadyOwned } = Bought;
  expect([buy(FREE), buy(FREE), buy(FOR_MONEY)]).toEqual([Successed, Failed, Failed]);
  // Eight are within the day's limit, three more would pass it, and a negative number is refused
  // outright.
  expect([buy(TICKETS, 8), buy(TICKETS, 3), buy(TICKETS, -1)]).toEqual([
    ...[Successed, Failed, Failed],
  ]);
  // The refused orders changed nothing: the eight bought took 200 coins, which is 25 apiece.
  expect([countOf(client, TICKET), countOf(client, COIN)]).toEqual([11, 800]);
  expect([buy(ONCE), buy(ONCE)]).toEqual([Successed, AlreadyOwned]);
  pass(DAY);
  // The next day may already belong to a week without the event. Seven more days then lead into
  // one that has it.
  if (!isTreasureOn(client.player)) pass(7 * DAY);
  expect(Object.fromEntries(look(client).shopData)).toMatchObject({ 1: 0, 2: 0, 3: 0, 8: 1 });
  expect([buy(FREE), buy(ONCE)]).toEqual([Successed, AlreadyOwned]);
});

test("gifts and the shop's tickets for money are sold as often as they say", () => {
  const client = player();
  const pay = (rechargeID: number) => {
    client.send(Ptl.PayStartReq, { rechargeID });
    const { orderID, errCode } = client.received(Ptl.PayStartRsp);
    if (errCode === 0) client.send(Ptl.PayEndReq, { orderID });
    return errCode === 0;
  };
  // Here true means that an order was accepted and paid. The gift can be had once, while 4605 can
  // be had three times.
  expect([pay(4604), pay(4604)]).toEqual([true, false]);
  expect(client.received(Ptl.BuyTreasureDrawGiftRsp)).toMatchObject({ giftId: 4604, boughtNum: 1 });
  expect([1, 2, 3, 4].map(() => pay(4605))).toEqual([true, true, true, false]);
  // Goods 2 are sold under recharge id 4605 and are answered as shop goods, not as a gift. The
  // first of the three replies is read, hence a boughtNum of 1.
  expect(client.received(Ptl.BuyTreasureDrawGoodsRsp)).toMatchObject({ goodsId: 2, boughtNum: 1 });
  // Recharge 4605 brings 10 tickets a time, as the next test shows, so 30 come from it and 130
  // from the gift.
  expect(countOf(client, TICKET)).toBe(160);
});

test("tickets ordered in time and paid after the event's end are there for the next one", () => {
  const client = player();
  client.send(Ptl.PayStartReq, { rechargeID: 4605 });
  const { orderID } = client.received(Ptl.PayStartRsp);
  pass(7 * DAY);
  testWorld.tick();
  client.send(Ptl.PayEndReq, { orderID });
  // The first week passed leads into the next event, where the 10 tickets are waiting. The second
  // leads out of it, and they are gone.
  const counts = [1, 2].map(() => {
    pass(7 * DAY);
    testWorld.tick();
    return countOf(client, TICKET);
  });
  expect(counts).toEqual([10, 0]);
});

test("the day's first look tells that all has begun anew", () => {
  const client = player();
  expect(client.received(Ptl.RoleTreasureDrawChangePush).isZero).toBe(true);
  // The helper's look has already caused the day's push, which was read above, so a second look
  // must not send another.
  look(client);
  expect(client.unread).not.toContain("RoleTreasureDrawChangePush");
});
