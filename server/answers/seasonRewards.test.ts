/*
 * Checks the rewards of the season's ladder: claiming a step, choosing between two heroes, boxes,
 * pets, and what comes by mail at the end. climber sets how far up a player is, and claim sends
 * one request and flattens the packs of the reply into a single list. To reach the next season a
 * test changes the shared settings and sends a request, after which the old rewards lie in the
 * mail. The numbers of the steps come from the game's tables, so a change there can break these
 * tests.
 */
import { afterEach, expect, test } from "vitest";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { mailsOf } from "../players/mails";
import { settings } from "../settings";
import { TestPlayer } from "../TestPlayer";

// The season is shared by the tests; two of them move it to 2.
afterEach(() => Object.assign(settings, { season: 0 }));

const { Succeed, Failed } = proto.Msg_GetRankScoreRewardRsp.ErrorCode;
const { RewardType_BoxType, RewardType_ItemType, RewardType_Emotion, RewardType_BattleMap } =
  tab.RewardType;
const { CTI_Gold, CTI_Diamond } = proto.ConstItemID;

/** A player who is as far up as that. */
const climber = (maxScore: number) =>
  new TestPlayer({ gold: 0, diamond: 0, rankData: new proto.RankData({ maxScore, fightId: 1 }) });

/**
 * itemIdx 0 and 1 are the two choices of a step, 2 is the reward of its grade.
 */
function claim(client: TestPlayer, rewardId: number, itemIdx = 0) {
  client.send(Ptl.GetRankScoreRewardReq, { rewardId, itemIdx });
  const { result, awards } = client.received(Ptl.GetRankScoreRewardRsp);
  return { result, awards: awards.flatMap((pack) => pack.awards) };
}

test("a step that is reached gives its reward once, and that of its grade besides", () => {
  const client = climber(60);
  expect(claim(client, 100).result).toBe(Failed);
  // 61 is above the 60 that this player has reached, and no step of that height is needed for the
  // refusal.
  expect(claim(client, 61).result).toBe(Failed);
  expect(claim(client, 60).awards).toMatchObject([{ rewardId: CTI_Diamond, rewardCount: 20 }]);
  expect(claim(client, 60).result).toBe(Failed);
  expect(client.player.role.diamond).toBe(20);

  // The step at 10 is reached and unclaimed, but has nothing under choice 0. That is a refusal,
  // and it doesn't use up the grade's reward, which the next line gets.
  expect(claim(client, 10).result).toBe(Failed);
  expect(claim(client, 10, 2).awards).toHaveLength(4);
  expect(claim(client, 10, 2).result).toBe(Failed);
  // The step at 60 has brought 20 diamonds, so 200 gold and 10 diamonds are from the grade.
  expect(client.player.role).toMatchObject({ gold: 200, diamond: 30 });
});

test("of two heroes the player gets the chosen one", () => {
  const client = climber(100);
  const { RewardID2, RewardCount2 } = tab.Data.RankScoreRewardTableByScore.getValue(100)!;
  const before = client.player.item(RewardID2)?.count ?? 0;
  expect(claim(client, 100, 1).result).toBe(Succeed);
  // Both choices are noted in the same list, so taking one closes the other.
  expect(claim(client, 100, 0).result).toBe(Failed);
  expect(client.player.item(RewardID2)?.count).toBe(before + RewardCount2);
});

test("a box comes with what was in it, and the player has that", () => {
  const client = climber(30);
  // Copies the counts before the claim, because the player may own some of the cards already.
  const before = new Map(client.player.role.items.map(({ staticId, count }) => [staticId, count]));
  // The box itself is listed first, then its gold, then the cards.
  const [box, gold, ...cards] = claim(client, 30).awards;
  expect(box).toMatchObject({ rewardType: RewardType_BoxType, rewardCount: 1 });
  expect(gold).toMatchObject({ rewardType: RewardType_ItemType, rewardId: CTI_Gold });
  expect(client.player.role.gold).toBe(gold!.rewardCount);
  expect(cards.length).toBeGreaterThan(1);
  for (const { rewardId, rewardCount } of cards) {
    const gained = client.player.item(rewardId)!.count - (before.get(rewardId) ?? 0);
    expect(gained).toBe(rewardCount);
  }
});

test("the top of the ladder gives what the season has for it", () => {
  const top = tab.Data.RankScoreRewardTable.at(-1)!.Score;
  const client = climber(top);
  expect(claim(client, top).awards).toMatchObject([{ rewardType: RewardType_Emotion }]);
});

test("a pet comes once; later seasons feed it", () => {
  const client = climber(500);
  const [pet] = claim(client, 500).awards;
  expect(client.player.item(pet!.rewardId)).toMatchObject({ count: 1, level: 1 });
  // Stands for a new season: the step can be claimed again while the pet stays with the player.
  client.player.role.rankData.gotSocreRewardId = [];
  expect(claim(client, 500).awards).toMatchObject([{ rewardId: proto.ConstItemID.CTI_PetFood }]);
  expect(client.player.item(pet!.rewardId)?.count).toBe(1);
});

test("a battle map comes once, too", () => {
  const client = climber(820);
  expect(claim(client, 820).awards).toMatchObject([{ rewardType: RewardType_BattleMap }]);
  client.player.role.rankData.gotSocreRewardId = [];
  expect(claim(client, 820).awards).toMatchObject([{ rewardId: proto.ConstItemID.CTI_PetFood }]);
});

test("what nobody has claimed comes by mail when the season ends", () => {
  // Gives the gold in the mail of a fresh player with 100 cups who has claimed these steps before
  // the season ended.
  const goldAfter = (...claimed: number[]) => {
    const client = climber(100);
    for (const score of claimed) expect(claim(client, score).result).toBe(Succeed);
    settings.season = 2;
    // The season has changed by now, and this request makes the server settle the old one.
    client.send(Ptl.OpenRankRewardReq);
    const rewards = mailsOf(client.player).flatMap(({ letter }) => letter.rewards ?? []);
    return rewards.find(({ rewardId }) => rewardId === CTI_Gold)?.rewardCount ?? 0;
  };
  // The steps at 45 and 80 bring 200 and 300.
  expect(goldAfter() - goldAfter(45, 80)).toBe(500);
});

test("a pet that waits in the mail is food for whoever has won it again by then", () => {
  const client = climber(500);
  settings.season = 2;
  client.send(Ptl.OpenRankRewardReq);
  // Gets the same pet by claiming it in the new season while the first still waits in the mail.
  // The mail is opened second, so its pet must turn into 100 food.
  client.player.role.rankData.maxScore = 500;
  const [pet] = claim(client, 500).awards;
  client.takeMail();
  expect(client.player.item(pet!.rewardId)?.count).toBe(1);
  expect(client.player.item(proto.ConstItemID.CTI_PetFood)?.count).toBe(100);
});
