/*
 * Tests the crystal lottery and the growth of technologies through their messages. The first test
 * checks who may draw and that the rewards told are those that arrive. The second takes one
 * technology through a level, a star and the end of both, setting its level and the player's goods
 * directly to reach each case.
 */
import { beforeEach, expect, test } from "vitest";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { TestPlayer } from "../TestPlayer";

const { CTI_BiochemicalLvUpItem, CTI_SummonBiochemical } = proto.ConstItemID;
const { Successed, Failed, NotEnough } = proto.Msg_BiochemicalLevelUpRsp.ErrorCode;
/** A common one. */
const SERUM = 50001;
/**
 * The very score at which the lottery opens: one less is refused below.
 */
const BEST = 1450;

let client: TestPlayer;
beforeEach(() => {
  client = new TestPlayer({ gold: 0 });
  client.player.role.rankData.historyMaxScore = BEST;
});

test("crystals bring technologies and materials, once the lottery is open", () => {
  const { player } = client;
  const summon = (summonCount: number) => {
    client.send(Ptl.BiochemicalSummonReq, { summonCount });
    return client.received(Ptl.BiochemicalSummonRsp);
  };
  const crystals = () => player.item(CTI_SummonBiochemical)?.count ?? 0;
  // Twenty tens take 200 of them; the 9 left are too few for another, which is answered with 2
  // instead of 1.
  player.add({ [CTI_SummonBiochemical]: 209 });
  player.role.rankData.historyMaxScore = BEST - 1;
  expect(summon(1).result).toBe(1);
  player.role.rankData.historyMaxScore = BEST;
  expect([summon(0).result, summon(5).result, crystals()]).toEqual([1, 1, 209]);

  const rewards = Array.from({ length: 20 }, () => summon(10).rewards).flat();
  expect([rewards.length, crystals(), summon(10).result]).toEqual([200, 9, 2]);
  const { RewardType_Biochemical, RewardType_ItemType } = tab.RewardType;
  // Adds up what the answers told for each id, to compare it with what the player holds.
  const owned: Record<number, number> = {};
  for (const { rewardId, rewardType, rewardCount } of rewards) {
    const isMaterial = rewardId === CTI_BiochemicalLvUpItem;
    expect(rewardType).toBe(isMaterial ? RewardType_ItemType : RewardType_Biochemical);
    owned[rewardId] = (owned[rewardId] ?? 0) + rewardCount;
  }
  expect(Object.keys(owned).length).toBeGreaterThan(4);
  for (const [id, count] of Object.entries(owned))
    expect(player.item(Number(id))?.count).toBe(count);
  expect(player.item(SERUM)).toMatchObject({ level: 1, star: 0 });
});

test("levels take materials and gold, and end at the next star, which takes copies", () => {
  const { player } = client;
  player.add({ [SERUM]: 1 });
  // The player's own object, not a copy: the requests change it, so its level and star can be read
  // from here later.
  const serum = player.item(SERUM)!;
  const levelUp = (techUuid = serum.id) => {
    client.send(Ptl.BiochemicalLevelUpReq, { techUuid });
    return client.received(Ptl.BiochemicalLevelUpRsp).result;
  };
  const starUp = () => {
    client.send(Ptl.BiochemicalStarUpReq, { techUuid: serum.id });
    return client.received(Ptl.BiochemicalStarUpRsp).result;
  };
  const cost = tab.Data.BiochemicalUpLevelTableByLevel.getValue(1)!;
  player.add({ [CTI_BiochemicalLvUpItem]: cost.WhiteCostItem });
  // Materials without gold aren't enough, a star isn't due at level 1, and the last id belongs to
  // no technology.
  expect([levelUp(), starUp(), levelUp("item-11010")]).toEqual([NotEnough, Failed, Failed]);
  player.role.gold = cost.WhiteCostCoin;
  expect([levelUp(), serum.level, player.role.gold]).toEqual([Successed, 2, 0]);
  expect(player.item(CTI_BiochemicalLvUpItem)).toBeUndefined();

  const star = tab.Data.BiochemicalUpStarTableByStar.getValue(1)!;
  // At this level the star is due: levelling fails until it is taken.
  serum.level = star.UnlockLevel;
  player.role.gold = star.WhiteCostCoin;
  // With the one owned these are exactly WhiteCostSelf copies, which is one short, as one has to
  // remain.
  player.add({ [CTI_BiochemicalLvUpItem]: 1000, [SERUM]: star.WhiteCostSelf - 1 });
  // The first copy is the technology itself.
  expect([levelUp(), starUp()]).toEqual([Failed, NotEnough]);
  player.add({ [SERUM]: 1 });
  expect([starUp(), serum.star, serum.count, player.role.gold]).toEqual([Successed, 1, 1, 0]);
  player.role.gold = 10_000;
  expect(levelUp()).toBe(Successed);
  // At the end of both, a hundred copies don't help.
  Object.assign(serum, { star: 5, level: 30, count: 100 });
  expect([levelUp(), starUp()]).toEqual([Failed, Failed]);
});
