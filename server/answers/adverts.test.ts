/*
 * Tests how adverts are counted and how a player pays to skip one. Messages go through a
 * TestPlayer as a client would send them, and the results are read from its inbox, its diamonds
 * and the day's counts. The clock is moved by hand to cross midnight.
 */
import { expect, test } from "vitest";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { pass } from "@/testing/clock";
import { advertsToday, advertsUsed, takeWatchedAdvert, useAdvert } from "../players/adverts";
import { TestPlayer } from "../TestPlayer";

const { BuyAVDNone, BuyAVDItem, BuyAVDGold, BuyADVDiamond } = proto.BuyAVDType;
const { Succeed, Failed } = proto.Msg_CostSomeThingToGetAvdRewardRsp.ErrorCode;

test.each([
  [BuyAVDItem, "UpdateItemData"],
  [BuyAVDGold, "SyncRoleGold"],
  [BuyADVDiamond, "SyncRoleDiamond"],
])("skipping an advert is paid (%s) before it is granted", (ntype, push) => {
  const client = new TestPlayer();
  client.send(Ptl.CostSomeThingToGetAvdRewardReq, { ntype });
  // The order matters: the push about what was paid has to come before the answer.
  expect(client.unread).toEqual([push, "CostSomeThingToGetAvdRewardRsp"]);
  expect(client.received(Ptl.CostSomeThingToGetAvdRewardRsp).result).toBe(Succeed);
});

test("nobody skips an advert for nothing", () => {
  const client = new TestPlayer({ gold: 0, diamond: 0, items: [] });
  // The first three fail because the player owns nothing, BuyAVDNone because it has no price at
  // all.
  for (const ntype of [BuyAVDItem, BuyAVDGold, BuyADVDiamond, BuyAVDNone]) {
    client.send(Ptl.CostSomeThingToGetAvdRewardReq, { ntype });
    expect(client.received(Ptl.CostSomeThingToGetAvdRewardRsp).result).toBe(Failed);
  }
});

test("adverts watched to the end are counted, place by place and day by day", () => {
  const { AdvertPosType_DevilBox: place } = tab.AdvertPosType;
  const client = new TestPlayer();
  // Only a viewStatus of 1 counts, so these four reports make 2.
  for (const viewStatus of [0, 1, 0, 1]) {
    client.send(Ptl.ReportedAdvertTypeReq, { AdvertType: place, viewStatus });
  }
  // 999 is no known place, and the exact comparison below shows that it leaves no key behind.
  client.send(Ptl.ReportedAdvertTypeReq, { AdvertType: 999, viewStatus: 1 });
  expect(advertsToday(client.player).adverts).toEqual({ [place]: 2 });
  expect(client.unread).toEqual([]);

  pass(24 * 3600);
  expect(advertsToday(client.player).adverts).toEqual({});
});

test("a paid skip that has brought nothing yet costs nothing again, even the next day", () => {
  const { AdvertPosType_AddBoxSpeedUpTime: place, AdvertPosType_DevilBox: other } =
    tab.AdvertPosType;
  const client = new TestPlayer({ diamond: 1000 });
  const { role } = client.player;
  /** What it costs. */
  const skip = (advertType: number) => {
    const before = role.diamond;
    client.send(Ptl.CostSomeThingToGetAvdRewardReq, { ntype: BuyADVDiamond, advertType });
    return before - role.diamond;
  };
  const price = skip(place);
  // The second skip of the same place is free because the first is still unused; another place
  // costs the full price.
  expect([price > 0, skip(place), skip(other)]).toEqual([true, 0, price]);
  pass(24 * 3600);
  expect(skip(place)).toBe(0);
  expect(takeWatchedAdvert(client.player, place)).toBe(true);
  // It was one of the day before.
  expect(advertsUsed(client.player, place)).toBe(0);
  expect(takeWatchedAdvert(client.player, place)).toBe(false);
  // The paid skip was used up above, so the next one is charged again.
  expect(skip(place)).toBe(price);
});

test("nobody pays where the day's adverts are used up", () => {
  const { AdvertPosType_DevilBox: place } = tab.AdvertPosType;
  const client = new TestPlayer({ diamond: 1000 });
  // The empty body is meant: useAdvert does the work and returns false once the day's adverts for
  // the place are gone.
  while (useAdvert(client.player, place));
  client.send(Ptl.CostSomeThingToGetAvdRewardReq, { ntype: BuyADVDiamond, advertType: place });
  expect(client.received(Ptl.CostSomeThingToGetAvdRewardRsp).result).toBe(Failed);
  expect(client.player.role.diamond).toBe(1000);
});
