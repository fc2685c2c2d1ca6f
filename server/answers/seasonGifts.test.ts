/*
 * Follows a season gift from its free part to its paid part, and across the end of a season. The
 * tests claim and buy through messages and compare what the player owns before and after. The cups
 * are set directly, since they decide what is due.
 */
import { afterEach, expect, test } from "vitest";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { settings } from "../settings";
import { TestPlayer } from "../TestPlayer";

const { Succeed, Failed } = proto.CommonErrorCode;

afterEach(() => Object.assign(settings, { season: 0 }));

/**
 * The fightId equals the running season, so no season ends before a test raises the setting.
 */
function climber(): TestPlayer {
  settings.season = 1;
  const cups = { score: 400, maxScore: 400, historyMaxScore: 400 };
  return new TestPlayer({ rankData: new proto.RankData({ fightId: 1, ...cups }) });
}

function claim(client: TestPlayer, ID: number, isLeft: boolean) {
  client.send(Ptl.GetSeasonGiftReq, { ID, isLeft });
  return client.received(Ptl.GetSeasonGiftRsp).result;
}

/**
 * A payment is reported only when an order was granted, so a refused purchase ends after the first
 * answer.
 */
function buy(client: TestPlayer, rechargeID: number): boolean {
  client.send(Ptl.PayStartReq, { rechargeID });
  const { orderID } = client.received(Ptl.PayStartRsp);
  if (orderID) client.send(Ptl.PayEndReq, { orderID });
  return orderID !== "";
}

test("first what is free, then what is paid for, whatever became of the cups", () => {
  const client = climber();
  // Not before the free part, and nothing for cups still to win.
  expect([buy(client, 4201), claim(client, 1, false), claim(client, 3, true)]).toEqual([
    false,
    Failed,
    Failed,
  ]);
  expect([claim(client, 1, true), claim(client, 1, true)]).toEqual([Succeed, Failed]);
  expect([claim(client, 1, false), buy(client, 4201), buy(client, 4201)]).toEqual([
    Failed,
    true,
    false,
  ]);
  // Row 1 is already paid for, so falling from 400 to 10 cups must not take its paid part away.
  client.player.role.rankData.score = 10;
  const { diamond } = client.player.role;
  expect([claim(client, 1, false), claim(client, 1, false)]).toEqual([Succeed, Failed]);
  expect(client.player.role.diamond - diamond).toBe(120);

  client.send(Ptl.LimitActivityReq);
  const { openingActivities } = client.received(Ptl.LimitActivityRsp);
  const gifts = openingActivities.find(({ SeasonGift }) => SeasonGift)?.SeasonGift?.datas;
  const { ReceivedAll, NotReceived } = proto.SeasonGiftCellAwardState;
  expect(gifts?.slice(0, 2)).toMatchObject([
    { ID: 1, GetAwardType: ReceivedAll, isyPaid: true },
    { ID: 2, GetAwardType: NotReceived },
  ]);
});

test("what nobody claimed comes by mail after the season, and all begins anew", () => {
  const client = climber();
  claim(client, 1, true);
  buy(client, 4201);
  client.takeMail();
  // The season itself brings nothing.
  client.player.role.rankData.maxScore = 0;
  settings.season = 2;
  // The first request moves the player into season 2, which starts a new round of gifts; the
  // second asks for the activities, among which they are shown.
  client.send(Ptl.OpenRankRewardReq);
  client.send(Ptl.LimitActivityReq);
  const owned = () => {
    const { CTI_AdvertTicket } = proto.ConstItemID;
    return [client.player.role.diamond, client.player.item(CTI_AdvertTicket)?.count ?? 0] as const;
  };
  const [diamonds, tickets] = owned();
  client.takeMail();
  client.takeMail();
  // The mail is taken twice, yet the paid part of row 1, 120 diamonds and 2 tickets, is gained
  // once.
  expect(owned()).toEqual([diamonds + 120, tickets + 2]);
  // Sets the cups high enough for row 1 again, so the claim tests that the new round has forgotten
  // the old one.
  client.player.role.rankData.score = 400;
  expect(claim(client, 1, true)).toBe(Succeed);
});

test("what is paid only after the season comes at once, by mail", () => {
  const client = climber();
  claim(client, 1, true);
  client.send(Ptl.PayStartReq, { rechargeID: 4201 });
  const { orderID } = client.received(Ptl.PayStartRsp);
  settings.season = 2;
  client.send(Ptl.OpenRankRewardReq);
  // Empties the mail before the diamonds are noted, so that the difference comes from the late
  // payment alone.
  client.takeMail();
  const { diamond } = client.player.role;
  client.send(Ptl.PayEndReq, { orderID });
  client.takeMail();
  expect(client.player.role.diamond - diamond).toBe(120);
  client.player.role.rankData.score = 400;
  // The late payment belonged to season 1 and must not count as this season's purchase.
  expect([claim(client, 1, true), buy(client, 4201)]).toEqual([Succeed, true]);
});
