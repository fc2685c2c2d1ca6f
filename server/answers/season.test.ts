/*
 * Checks what the client hears on opening the rank page, within a season and after one has ended.
 * A season is ended by raising settings.season above the fightId the player was created with; the
 * next ask() then brings the change about.
 */
import { afterEach, expect, test } from "vitest";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { mailsOf } from "../players/mails";
import { settings } from "../settings";
import { TestPlayer } from "../TestPlayer";

// The settings are shared by the tests, so each one must leave them as the next expects them.
afterEach(() => Object.assign(settings, { season: 0, developer: false }));

function ask(client: TestPlayer): proto.Msg_OpenRankRewardRsp {
  client.send(Ptl.OpenRankRewardReq);
  const answer = client.received(Ptl.OpenRankRewardRsp);
  // Nobody asks for the boxes when the lobby opens.
  client.received(Ptl.GetRankPackageInfoRsp);
  return answer;
}

/**
 * The four scores all differ, so a mix-up between them would show in the expectations.
 */
const inSeason1 = () =>
  new TestPlayer({
    gold: 0,
    rankData: new proto.RankData({
      fightId: 1,
      score: 700,
      maxScore: 720,
      historyMaxScore: 900,
      oldScore: 715,
      gotSocreRewardId: [30, 60],
    }),
  });

test("within a season the client gets to know how it stands", () => {
  settings.season = 1;
  const client = inSeason1();
  expect(ask(client)).toMatchObject({
    fightId: 0,
    seasonBoxRewards: [],
    rankData: { score: 700, oldScore: 715, gotSocreRewardId: [30, 60] },
  });
});

test("the end of a season is told once, with its rewards; then all begin anew", () => {
  const client = inSeason1();
  // With each score step marked as taken, none of their rewards is still due, and the gold in the
  // mail can be compared with the season's box alone.
  const steps = tab.Data.RankScoreRewardTable.map(({ Score }) => Score);
  const { rankData } = client.player.role;
  Object.assign(rankData, { gotSocreRewardId: steps, gotSocreExtraRewardId: steps });
  settings.season = 2;
  const ended = ask(client);
  // The final score of 700 and the season's best of 720 become the old values, while the best
  // ever, 900, stays.
  expect(ended).toMatchObject({
    fightId: 1,
    rankData: { fightId: 2, oldScore: 700, oldMaxScore: 720, historyMaxScore: 900 },
  });
  expect(ended.rankData?.score).toBeLessThan(100);
  expect(ended.rankData?.gotSocreRewardId).toEqual([]);
  client.takeMail();
  expect(client.player.role.gold).toBe(ended.seasonBoxRewards[0]?.rewardCount);

  // The cups of the old season can't be won back.
  client.send(Ptl.WatchAdResumeSeasonScoreReq);
  const { Failed } = proto.Msg_WatchAdResumeSeasonScoreRsp.ErrorCode;
  expect(client.received(Ptl.WatchAdResumeSeasonScoreRsp).result).toBe(Failed);

  const { lastSeasonRank } = ended;
  // A second request gets fightId 0 and no rewards, but still the rank of the season before.
  expect(ask(client)).toMatchObject({ fightId: 0, seasonBoxRewards: [], lastSeasonRank });
  expect(lastSeasonRank).toBeGreaterThan(1);
});

test("a summary that may have been lost with the line is told again, until the client asks anew", () => {
  const client = inSeason1();
  settings.season = 2;
  const first = ask(client);
  // Leaving and returning stands for a lost line. After one ask() the summary is told once more;
  // after another ask() on the same line it is settled, and returning no longer brings it back.
  const comeBack = () => {
    client.leave();
    client.comeBack();
  };
  comeBack();
  expect(ask(client)).toMatchObject({
    fightId: 1,
    rankData: { oldScore: 700, oldMaxScore: 720 },
    seasonBoxRewards: first.seasonBoxRewards,
  });
  expect(ask(client).fightId).toBe(0);
  comeBack();
  expect(ask(client).fightId).toBe(0);
  // Though the summary was told twice, its rewards were mailed once.
  const titles = mailsOf(client.player).map(({ letter }) => letter.title);
  expect(titles.filter((title) => title === "赛季奖励")).toHaveLength(1);
});

test("new players begin in the season that runs", () => {
  settings.season = 5;
  expect(ask(new TestPlayer()).fightId).toBe(0);
});

test("only developers change their cups by a command", () => {
  const client = inSeason1();
  const change = (delta: number) => {
    client.send(Ptl.GmAddCupReq, { delta });
    return client.received(Ptl.GmAddCupRsp).cup;
  };
  expect(change(100)).toBe(700);
  settings.developer = true;
  // The values are read from left to right, so maxScore is seen between the two changes. 800 less
  // 900 ends at 0, not at -100.
  expect([change(100), client.player.role.rankData.maxScore, change(-900)]).toEqual([800, 800, 0]);
});
