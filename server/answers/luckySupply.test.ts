/*
 * Checks when a lucky supply is offered, what it costs to claim and how long it waits. fight
 * stands in for a whole ranked match: it sets the winning streak, fires the event that the feature
 * listens to, and returns the number of supplies then left. A watched advert is reported by watch,
 * apart from claim, so the tests can have either without the other.
 */
import { expect, test } from "vitest";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { pass } from "@/testing/clock";
import { worthOf } from "../economy";
import { rankedFight } from "../occasions";
import { TestPlayer } from "../TestPlayer";

const { Succeed, Failed } = proto.Msg_LuckySupplyGetAwardRsp.ErrorCode;

function fight(client: TestPlayer, hasWon: boolean): number {
  const { rankData } = client.player.role;
  // The feature tells a victory by a streak above zero, so the streak has to be set before the
  // event happens.
  rankData.continuousWin = hasWon ? rankData.continuousWin + 1 : 0;
  rankedFight.happen(client.player);
  client.send(Ptl.LuckySupplyReq);
  return client.received(Ptl.LuckySupplyRsp).LeftTimes;
}

function claim(client: TestPlayer) {
  client.send(Ptl.LuckySupplyGetAwardReq);
  return client.received(Ptl.LuckySupplyGetAwardRsp);
}

const watch = (client: TestPlayer) =>
  client.send(Ptl.ReportedAdvertTypeReq, {
    AdvertType: tab.AdvertPosType.AdvertPosType_LuckySupply,
    viewStatus: 1,
  });

test("a supply comes with the day's first, third and sixth victory", () => {
  const client = new TestPlayer();
  // The victories are at places 2, 3, 5, 6, 7, 8 and 9. The first shows 3, the third 2 and the
  // sixth 1; after any other fight nothing is on offer.
  const fights = [false, true, true, false, true, true, true, true, true];
  expect(fights.map((hasWon) => fight(client, hasWon))).toEqual([0, 3, 0, 0, 2, 0, 0, 1, 0]);
});

test("each supply takes an advert, and is given once", () => {
  const client = new TestPlayer();
  watch(client);
  // Without a supply the claim fails, but the advert isn't used up: the claim after the victory
  // succeeds without watching another.
  expect(claim(client).result).toBe(Failed);
  fight(client, true);
  const { result, Awards, leftTimes } = claim(client);
  expect([result, Awards.map(worthOf), leftTimes]).toEqual([Succeed, [20], 2]);
  watch(client);
  expect(claim(client).result).toBe(Failed);
  // These are the second and third victories. The advert watched before them pays for the third's
  // supply, and the claim right after finds nothing.
  fight(client, true);
  fight(client, true);
  expect([claim(client).result, claim(client).result]).toEqual([Succeed, Failed]);
  // The sixth victory brings a supply, but no advert was watched for it.
  for (let i = 0; i < 3; i++) fight(client, true);
  expect(claim(client).result).toBe(Failed);
});

test("a supply waits over midnight, and one that was paid for over the next fights", () => {
  const client = new TestPlayer({ diamond: 1000 });
  fight(client, true);
  pass(24 * 3600);
  client.send(Ptl.LuckySupplyReq);
  // The day's victories start again from zero while the supply is still there, so all three are
  // shown as left.
  expect(client.received(Ptl.LuckySupplyRsp).LeftTimes).toBe(3);
  const { AdvertPosType_LuckySupply: advertType } = tab.AdvertPosType;
  const { BuyADVDiamond: ntype } = proto.BuyAVDType;
  client.send(Ptl.CostSomeThingToGetAvdRewardReq, { ntype, advertType });
  // A lost fight would take the supply away, had it not been paid for.
  expect(fight(client, false)).toBe(3);
  expect([claim(client).result, claim(client).result]).toEqual([Succeed, Failed]);
  fight(client, true);
  // The first victory brings a supply and the second takes it away again, which shows that the
  // earlier payment went with the claim.
  expect(fight(client, true)).toBe(0);
});
