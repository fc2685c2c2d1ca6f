/*
 * Tests the season ranking, the co-op records, the end of a season, and the likes. The world is
 * shared by the tests, so most players get a season number of their own and are saved before a
 * board is read. Moving the season setting on by one is what ends a season. The requests that
 * follow then settle the old one.
 */
import { afterEach, expect, test } from "vitest";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { pairOf } from "../boards/Pairs";
import { fighterOf } from "../matches/fighters";
import { settleRanked } from "../matches/result";
import { bestPairOf } from "../players/cooperation";
import { settings } from "../settings";
import { testWorld } from "../TestClient";
import { TestPlayer } from "../TestPlayer";

const { Succeed, Failed } = proto.CommonErrorCode;

// The settings are shared as well, so a season left behind would leak into the next test.
afterEach(() => Object.assign(settings, { season: 0 }));

const rank = (fightId: number, score: number) =>
  new proto.RankData({ fightId, score, maxScore: score, historyMaxScore: score });

/** In a season of its own, where nobody else has played. */
function player(season: number, score: number): TestPlayer {
  // Set before the player is made, so that the cups belong to the season that is running.
  settings.season = season;
  const client = new TestPlayer({ rankData: rank(season, score) });
  testWorld.players.save();
  return client;
}

function board(client: TestPlayer): proto.Msg_GetPvpRankingListRsp {
  client.send(Ptl.GetPvpRankingListReq);
  return client.received(Ptl.GetPvpRankingListRsp);
}

test("players stand among the robots, and move with their cups", () => {
  const client = player(31, 2990);
  // With 2990 cups the player stands between neighbours of 3000 and 2985, in second place.
  expect(board(client).selfRankingLv).toBe(2);
  const { roleRankingData } = board(client);
  expect(roleRankingData.map(({ seasonScore }) => seasonScore).slice(0, 3)).toEqual([
    3000, 2990, 2985,
  ]);
  expect(roleRankingData[1]?.roleData.roleName).toBe(client.player.role.name);

  // Changes the cups without a save by the test itself. The place has to follow all the same, from
  // 2 down to 201.
  client.player.role.rankData.score = 10;
  client.send(Ptl.GetRoleTitleReq);
  client.received(Ptl.GetRoleTitleRsp);
  expect(board(client).selfRankingLv).toBe(201);
});

test("of two who held out together, each comes first in their own record", () => {
  const clients = [new TestPlayer(), new TestPlayer()];
  const pair = pairOf(
    clients.map(({ player }) => fighterOf(player)),
    30,
  );
  // Both hold the very same pair, so the order in their records can't come from the data and has
  // to be made for whoever asks.
  for (const { player } of clients) bestPairOf(player).bestPair = pair;
  testWorld.players.save();
  const firstOf = (client: TestPlayer) => {
    client.send(Ptl.GetCooperationRankingListReq);
    const { selfData } = client.received(Ptl.GetCooperationRankingListRsp);
    return selfData?.leftPlayerData?.roleData.roleUUID;
  };
  expect(clients.map(firstOf)).toEqual(clients.map(({ player }) => player.role.id));
});

test("when a season ends, its last cups decide the places, also of those who come late", () => {
  const [best, second] = [player(41, 4000), player(41, 3500)];
  settings.season = 42;
  // The second best comes first on purpose: places must follow the last cups, not the order in
  // which players return.
  for (const client of [second, best]) {
    client.send(Ptl.OpenRankRewardReq);
    client.received(Ptl.GetRankPackageInfoRsp);
  }
  const answers = [best, second].map((client) => client.received(Ptl.OpenRankRewardRsp));
  expect(answers.map(({ lastSeasonRank }) => lastSeasonRank)).toEqual([1, 2]);
  // Picks the ids from 301 to 399 out of all the rewards, so that other rewards of the season
  // don't matter here.
  const frames = answers.map(({ seasonBoxRewards }) =>
    seasonBoxRewards.map(({ rewardId }) => rewardId).filter((id) => id > 300 && id < 400),
  );
  expect(frames).toEqual([[304], [303]]);
  const names = board(best).preTop3RankingList.map(({ roleData }) => roleData.roleName);
  expect(names.slice(0, 2)).toEqual([best.player.role.name, second.player.role.name]);

  best.send(Ptl.GetRoleTitleReq);
  expect(best.received(Ptl.GetRoleTitleRsp).titles).toEqual([401]);
  best.send(Ptl.SetRoleTitleReq, { roleTitleID: 401 });
  expect(best.received(Ptl.SetRoleTitleRsp).roleTitleID).toBe(401);
  // One more season ends without a place among the first three. The title goes, and as it was
  // being worn, the client is told that it is now 0.
  settings.season = 43;
  best.send(Ptl.OpenRankRewardReq);
  expect(best.received(Ptl.SetRoleTitleRsp).roleTitleID).toBe(0);
  expect(best.player.role.titleID).toBe(0);
});

test("whoever fights on in a season that is over doesn't rise in it", () => {
  const { player: late } = player(51, 2000);
  const win = () => settleRanked(late, true);
  win();
  const { score } = late.role.rankData;
  settings.season = 52;
  // The player's rank still belongs to season 51 while 52 runs, so this win must leave the cups
  // where the first win put them.
  win();
  expect([score > 2000, late.role.rankData.score]).toEqual([true, score]);
});

test("each of last season's best is liked once a day", () => {
  const client = player(1, 100);
  const gold = client.player.role.gold;
  // Index 0 works once and fails the second time, 2 works, and 3 and -1 name nobody in a list of
  // three. Two likes of 100 gold make the 200 below.
  const results = [0, 0, 2, 3, -1].map((idx) => {
    client.send(Ptl.PvpRankListLikesReq, { idx });
    return client.received(Ptl.PvpRankListLikesRsp).result;
  });
  expect(results).toEqual([Succeed, Failed, Succeed, Failed, Failed]);
  expect(client.player.role.gold).toBe(gold + 200);
  client.send(Ptl.GetPvpRankListLikesInfoReq);
  const { preTop3LikesRecord } = client.received(Ptl.GetPvpRankListLikesInfoRsp);
  expect(preTop3LikesRecord.map(({ like }) => like)).toEqual([true, false, true]);
});
