/*
 * Tests the daily life of an alliance member: donations, medal boxes, the shop, and what someone
 * without an alliance gets. Before each test the clock is moved to a new day and a new player
 * founds an alliance, so the day's counts start at nothing and the alliance at no experience. The
 * world itself is shared by all the tests, and so its robots and earlier alliances stay.
 */
import { afterEach, beforeEach, expect, test } from "vitest";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { pass } from "@/testing/clock";
import { addPoints, medalsOf } from "../players/medals";
import { changeSeason, newsOfLastSeason } from "../players/season";
import { settings } from "../settings";
import { testWorld } from "../TestClient";
import { TestPlayer } from "../TestPlayer";
import { now, startOf, today } from "../time";

const { CTI_AllianceMedal } = proto.ConstItemID;
const Donated = proto.Msg_AllianceDonateContributeRsp.ErrorCode;
const Claimed = proto.Msg_ReceiveAllianceBoxRewardRsp.ErrorCode;
const Bought = proto.Msg_AllianceShopBuyRsp.ErrorCode;
const { AllianceDonateType_DiamondDonate: DIAMONDS, AllianceDonateType_AdvDonate: ADVERT } =
  tab.AllianceDonateType;

let member: TestPlayer;
let count = 0;

/**
 * Looks the alliance up afresh at each call, so it gives undefined for a player who has none.
 */
const allianceOf = ({ player }: TestPlayer) => testWorld.alliances.of(player.role.id);

beforeEach(() => {
  // In the morning, before any robot is up.
  pass(startOf(today() + 1) + 3600 - now());
  testWorld.tick();
  member = new TestPlayer({ diamond: 100 });
  // The counter gives each test's alliance a name of its own in the shared world.
  const given = { name: `热闹${++count}`, icon: 1, instruction: "", joinType: 2, joinMinScore: 0 };
  testWorld.alliances.found(member.player, given);
  // Drops what founding has sent, so that the tests see only their own messages.
  member.inbox.clear();
});

// One test raises the season in the shared settings; this puts it back for the others.
afterEach(() => Object.assign(settings, { season: 0 }));

function donate(client: TestPlayer, type: number) {
  client.send(Ptl.AllianceDonateContributeReq, { type });
  return client.received(Ptl.AllianceDonateContributeRsp);
}

test("donations raise the alliance, so many a day, and an advert has to be watched for one", () => {
  // The third donation for diamonds is over the day's limit of two, and the advert's fails because
  // none has been watched yet.
  const results = [DIAMONDS, DIAMONDS, DIAMONDS, ADVERT].map((type) => donate(member, type).result);
  expect(results).toEqual([Donated.Succeed, Donated.Succeed, Donated.Failed, Donated.Failed]);
  const { AdvertPosType_Alliance_Support: AdvertType } = tab.AdvertPosType;
  member.send(Ptl.ReportedAdvertTypeReq, { AdvertType, viewStatus: 1 });
  expect([donate(member, ADVERT), donate(member, ADVERT)].map(({ result }) => result)).toEqual([
    Donated.Succeed,
    Donated.Failed,
  ]);
  // Two donations at 20 diamonds leave 60 of 100. They bring 50 experience each and the advert's
  // brings 20, which makes 120.
  expect([member.player.role.diamond, allianceOf(member)!.exp]).toEqual([60, 120]);
  member.send(Ptl.SyncRoleAllianceContributeInfoReq);
  const { contributeInfo } = member.received(Ptl.SyncRoleAllianceContributeInfoRsp);
  expect(contributeInfo.map(({ curTimes }) => curTimes)).toEqual([2, 1]);
  expect(medalsOf(member.player).amount).toBe(60);
});

test("the robots' alliances have the experience of their levels", () => {
  for (const { level, exp } of testWorld.alliances.all())
    expect(exp).toBeGreaterThanOrEqual(tab.Data.AllianceLevelTableByLevel.getValue(level)!.Exp);
});

test("a day's experience has an end, levels are told, and robots leave half of it", () => {
  const alliance = allianceOf(member)!;
  alliance.exp = 990;
  // Adds 50 to the 990, and 1040 is enough for level 2.
  donate(member, DIAMONDS);
  expect(alliance.level).toBe(2);
  expect(member.received(Ptl.PushAllianceLevelUp)).toMatchObject({ level: 2, exp: 1040 });

  for (const robot of ["r201", "r202", "r203"]) testWorld.alliances.takeIn(alliance, robot);
  pass(2 * 86_400);
  testWorld.alliances.tellOfApplications(alliance);
  const look = () => testWorld.alliances.infoFor(member.player, alliance).baseInfo.exp;
  // Each of the three donates for three adverts a day.
  expect([look(), look()]).toEqual([1040 + 2 * 180, 1040 + 2 * 180]);
});

test("each box is taken once; left ones ask for cups; what is left comes with the season's end", () => {
  const claim = (id: number, bLeft: boolean) => {
    member.send(Ptl.ReceiveAllianceBoxRewardReq, { id, bLeft });
    return member.received(Ptl.ReceiveAllianceBoxRewardRsp).result;
  };
  expect(claim(1, false)).toBe(Claimed.NoReward);
  member.player.add({ [CTI_AllianceMedal]: 300 });
  // The right box can be taken once. The left one has no reward yet because the player's highest
  // score is too low.
  expect([claim(1, false), claim(1, false), claim(1, true)]).toEqual([
    Claimed.Succeed,
    Claimed.NoReward,
    Claimed.NoReward,
  ]);
  member.player.role.rankData.maxScore = 5000;
  expect(claim(1, true)).toBe(Claimed.Succeed);
  member.send(Ptl.AutoReceiveAllianceBoxRewardReq);
  const all = member.received(Ptl.AutoReceiveAllianceBoxRewardRsp);
  // 300 medals reach the first three rows. The lists also hold the two boxes claimed one by one
  // before.
  expect([all.receivedLeftRewardIds, all.receivedRightRewardIds]).toEqual([
    [1, 2, 3],
    [1, 2, 3],
  ]);

  // Brings the medals to 450, enough for the fourth row, whose boxes are deliberately left
  // unclaimed.
  member.player.add({ [CTI_AllianceMedal]: 150 });
  settings.season = member.player.role.rankData.fightId + 1;
  changeSeason(member.player, 1);
  const { RightRewardID: rewardId, RightRewardCount: rewardCount } =
    tab.Data.AllianceBoxRewardTable[3]!;
  // Index 3 is that fourth row: its right box must turn up among the rewards of the season that
  // ended.
  expect(newsOfLastSeason(member.player)?.rewards).toContainEqual(
    expect.objectContaining({ rewardId, rewardCount }),
  );
  expect(medalsOf(member.player)).toMatchObject({ amount: 0, left: [], right: [] });
});

test("the shop sells what it showed, as far as points and the alliance's level go", () => {
  const buy = (idx: number) => {
    member.send(Ptl.AllianceShopBuyReq, { idx });
    return member.received(Ptl.AllianceShopBuyRsp);
  };
  // Nothing has been drawn before the first look at the shop, so there is nothing to buy.
  expect(buy(0).result).toBe(Bought.Failed);
  member.send(Ptl.GetAllianceShopInfoReq);
  const { shopInfo } = member.received(Ptl.GetAllianceShopInfoRsp);
  expect(shopInfo).toHaveLength(9);
  // The first good is free but sold only once, and the second costs points that the player doesn't
  // have yet.
  expect([buy(0), buy(0), buy(1)].map(({ result }) => result)).toEqual([
    Bought.Succeed,
    Bought.Failed,
    Bought.Failed,
  ]);
  addPoints(member.player, 10_000);
  // With points the second good can be bought, but the last place stays shut until the alliance
  // reaches level 8.
  expect([buy(1).contributePoint, buy(8).result]).toEqual([
    10_000 - shopInfo[1]!.cost.itemCount,
    Bought.Failed,
  ]);
  allianceOf(member)!.level = 8;
  expect(buy(8).rewards).toEqual([shopInfo[8]!.goods]);
});

test("who belongs nowhere has nothing to see, and gets nothing", () => {
  const stranger = new TestPlayer({ diamond: 100 });
  // Medals and diamonds are given on purpose, so that only the missing alliance can be the reason
  // for getting nothing.
  stranger.player.add({ [CTI_AllianceMedal]: 300 });
  for (const id of [
    Ptl.GetAllianceShopInfoReq,
    Ptl.GetAllianceBoxInfoReq,
    Ptl.SyncRoleAllianceContributeInfoReq,
    Ptl.AutoReceiveAllianceBoxRewardReq,
  ] as const)
    stranger.send(id);
  expect(stranger.received(Ptl.GetAllianceShopInfoRsp).shopInfo).toEqual([]);
  expect(stranger.received(Ptl.GetAllianceBoxInfoRsp).medalAmount).toBe(0);
  expect(stranger.received(Ptl.SyncRoleAllianceContributeInfoRsp).contributeInfo).toEqual([]);
  expect(stranger.received(Ptl.AutoReceiveAllianceBoxRewardRsp).rewards).toEqual([]);
  // The 100 diamonds are untouched: the refusal comes before any payment.
  expect([donate(stranger, DIAMONDS).result, stranger.player.role.diamond]).toEqual([
    Donated.Failed,
    100,
  ]);
});
