/*
 * Plays the season pass through a simulated client: requests go out, and the replies and the
 * player's state are compared with what is expected. passHolder builds a player with some energy
 * and wraps the requests, so a test reads as a series of claims, choices and unlocks. Days go by
 * through pass, and goods are handed over with deliver, without a payment. Clock and settings are
 * shared, so hooks set them back around the tests. The last test leaves the client aside and
 * weighs the reward tables.
 */
import { afterEach, beforeEach, expect, test } from "vitest";
import { freeReward, levelsOf, passReward } from "@/Logic/BossBox/pass.rules";
import { cardsOfSeason } from "@/Logic/cardpool/cardsOfSeason.rules";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { clock, pass } from "@/testing/clock";
import { worthOf } from "../economy";
import { canBuy, deliver } from "../players/deliveries";
import { freePicksOf } from "../players/freePicks";
import { changeSeason, newsOfLastSeason } from "../players/season";
import { settings } from "../settings";
import { TestPlayer } from "../TestPlayer";

const DAY = 24 * 3600;
const TOP = 30;
const { CTI_Gold, CTI_Diamond, CTI_Lightning } = proto.ConstItemID;
const { ItemQuality_Golden, ItemQuality_White } = tab.ItemQuality;
const { RewardType_BoxType } = tab.RewardType;

// A Wednesday in the first season.
beforeEach(() => {
  clock.restart();
  clock.startOfWallClock = Date.UTC(2027, 0, 6, 4);
});

afterEach(() => {
  // The test of the season's end moves on to season 2, and the tests after it would begin there.
  settings.season = 0;
});

/**
 * Holds energy but no pass yet: a test that needs one delivers goods 3001 itself. The maxScore of
 * 100 matters at the season's end, when a player with 0 gets no level rewards.
 */
function passHolder(energy: number) {
  const client = new TestPlayer({
    gold: 0,
    diamond: 0,
    rankData: new proto.RankData({ fightId: 1, score: 100, maxScore: 100 }),
  });
  client.player.add({ [CTI_Lightning]: energy });
  // Drops what the setup has left there, so that the tests read the replies to their own requests.
  client.inbox.clear();
  return {
    client,
    player: client.player,
    info() {
      client.send(Ptl.BossBoxInfoReq);
      return client.received(Ptl.BossBoxInfoRsp);
    },
    claim() {
      client.send(Ptl.BossBoxGetLvRewardReq);
      return client.received(Ptl.BossBoxGetLvRewardRsp);
    },
    choose(cardId: number) {
      client.send(Ptl.OpenPassOptionalBoxReq, { cardId });
      return client.received(Ptl.OpenPassOptionalBoxRsp).rewards;
    },
    unlock(lv: number) {
      client.send(Ptl.BossBoxUnlockLvReq, { lv });
      return client.received(Ptl.BossBoxUnlockLvRsp);
    },
  };
}

test("ten energy are a level; at the top it goes on counting", () => {
  const { player, info } = passHolder(23);
  expect(info()).toMatchObject({ lv: 2, exp: 3 });
  // 23 and 300 make 323: the 30 levels take 300, and 23 stay as exp because there is no level left
  // to turn them into.
  player.add({ [CTI_Lightning]: 300 });
  expect(info()).toMatchObject({ lv: TOP, exp: 23 });
  expect(player.item(CTI_Lightning)).toBeUndefined();
});

test("each day opens a level, Saturdays and Sundays two, and the pass all of them", () => {
  const { player, info } = passHolder(0);
  const lock = () => info().nextDayUnLockLv;
  const locks = Array.from({ length: 7 }, () => {
    // Read before the day passes: 2 on Wednesday, 4 on Friday, 6 on Saturday, 8 on Sunday, 9 on
    // Monday. It is the first level still closed, so on Wednesday level 1 is open.
    const before = lock();
    pass(DAY);
    return before;
  });
  expect(locks).toEqual([2, 3, 4, 6, 8, 9, 10]);
  pass(30 * DAY);
  expect(lock()).toBe(-1);
  expect(deliver(passHolder(0).player, 3001)).toBe(true);
  deliver(player, 3001);
  expect(lock()).toBe(-1);
});

test("a claim gives all that is due, once; what is in boxes stands for them", () => {
  const { player, claim } = passHolder(200);
  // 200 energy reach level 20, yet on the first day just levels 0 and 1 are open.
  const first = claim();
  expect([first.boxId, first.vipBoxId]).toEqual([[0, 1], []]);
  expect(player.role.gold).toBe(800);
  expect(claim()).toMatchObject({ result: proto.CommonErrorCode.Failed, reward: [] });

  deliver(player, 3001);
  const all = claim();
  // Levels 0 to 20 have 21 free rewards; less the two already claimed, 19 remain. On the side of
  // the pass level 0 is missing, since its reward is the choice of a hero, which a claim leaves
  // out.
  expect([all.boxId.length, all.vipBoxId]).toEqual([
    19,
    Array.from({ length: 20 }, (_, i) => i + 1),
  ]);
  expect(all.reward.some(({ rewardType }) => rewardType === RewardType_BoxType)).toBe(false);
  const gold = all.reward.filter(({ rewardId }) => rewardId === CTI_Gold);
  expect(gold).toHaveLength(1);
  expect(player.role.gold).toBe(800 + gold[0]!.rewardCount);
});

test("only with the pass a golden hero can be chosen, and only one", () => {
  const { player, choose, info } = passHolder(0);
  const [golden = 0, other = 0] = cardsOfSeason(1, ItemQuality_Golden);
  const [white = 0] = cardsOfSeason(1, ItemQuality_White);
  expect(choose(golden)).toEqual([]);
  deliver(player, 3001);
  // Runs from left to right: the white card is refused and uses nothing up, the golden one is
  // given, and then the choice is spent.
  expect([choose(white), choose(golden).length, choose(other)]).toEqual([[], 1, []]);
  expect(player.item(golden)).toBeDefined();
  expect(info().OpenPassObCardId).toBe(golden);
});

test("levels cost diamonds, and without the pass end at those of today", () => {
  const { player, unlock } = passHolder(0);
  const { BossBoxUnlockLvCost: cost } = tab.Data.GetKeyValue_ConfigTable();
  const { Succeed, Failed } = proto.CommonErrorCode;
  // Enough for 31 levels: 1 pays for level 1, 29 for the way from 1 to 30, and 1 is left over,
  // provided that the refused requests cost nothing.
  player.role.diamond = 31 * cost;
  // -1 and 0 aren't above the present level 0, and 2 is still closed on the first day.
  for (const lv of [-1, 0, 2]) expect(unlock(lv).result).toBe(Failed);
  expect(unlock(1)).toMatchObject({ result: Succeed, lv: 1 });
  deliver(player, 3001);
  expect(unlock(TOP + 1).result).toBe(Failed);
  expect(unlock(TOP)).toMatchObject({ result: Succeed, lv: TOP });
  expect(player.role.diamond).toBe(cost);
});

test("one pass a season; the late one brings all levels, and not before the end", () => {
  const { player, info } = passHolder(0);
  expect(canBuy(player, 3003)).toBe(false);
  pass(23 * DAY);
  expect([canBuy(player, 3003), canBuy(player, 3001)]).toEqual([true, true]);
  deliver(player, 3003);
  expect([canBuy(player, 3003), canBuy(player, 3001)]).toEqual([false, false]);
  expect(info().lv).toBe(TOP);
});

test("the end of the season pays out all that is due, and the next one begins anew", () => {
  const { client, player, info } = passHolder(340);
  deliver(player, 3001);
  settings.season = 2;
  changeSeason(player, 1);
  client.takeMail();
  const kinds = (newsOfLastSeason(player)?.rewards ?? []).map(
    ({ rewardType, rewardId }) => `${rewardType} ${rewardId}`,
  );
  // Equal rewards are added up, so no kind may come twice.
  expect(new Set(kinds).size).toBe(kinds.length);
  // One from the top level, and the one that wasn't chosen.
  expect(freePicksOf(player).freePicks).toBe(2);
  const ofPass = levelsOf(1).filter(({ PassItemId }) => PassItemId === CTI_Diamond);
  // Counts the diamonds in the rows of the pass alone, hence a lower bound and not the exact sum.
  const least = ofPass.reduce((sum, { PassItemCnt }) => sum + PassItemCnt, 0);
  expect(player.role.diamond).toBeGreaterThan(least);
  expect(player.role.isDemonPass).toBe(false);
  expect(info()).toMatchObject({ lv: 0, exp: 0, nextDayUnLockLv: 2, getNormalRewardLv: [] });
});

test("energy from before the pass moves into it", () => {
  const { client, player, info } = passHolder(0);
  // Put straight among the items, past player.add, which would have turned it into levels at once.
  player.role.items.push(new proto.ItemData({ id: "old", staticId: CTI_Lightning, count: 35 }));
  client.comeBack();
  expect(info()).toMatchObject({ lv: 3, exp: 5 });
  expect(player.item(CTI_Lightning)).toBeUndefined();
});

test("energy is doubled from Saturday to Sunday", () => {
  const { client } = passHolder(0);
  client.send(Ptl.SearchDoubleEnergyInfoReq);
  const { startUTC, overUTC } = client.received(Ptl.SearchDoubleEnergyInfoRsp);
  expect(overUTC - startUTC).toBe(2 * DAY);
  // Eight hours are added to read the weekday in UTC+8; 6 is Saturday.
  expect(new Date((startUTC + 8 * 3600) * 1000).getUTCDay()).toBe(6);
});

test("free rewards are worth 1500 diamonds a season, those of the pass twelve times its price", () => {
  const { Price } = tab.Data.RechargeTableByID.getValue(3001)!;
  const worth = (rewards: proto.RewardSimpleInfo[]) =>
    rewards.reduce((sum, reward) => sum + worthOf(reward), 0);
  for (const season of [1, 2, 7]) {
    // Allows less than 0.05 either way, so the 1500 may turn out between about 1425 and 1575.
    expect(worth(levelsOf(season).map(freeReward)) / 1500).toBeCloseTo(1, 1);
    expect(worth(levelsOf(season).map(passReward)) / (12 * 10 * Price)).toBeCloseTo(1, 1);
  }
});
