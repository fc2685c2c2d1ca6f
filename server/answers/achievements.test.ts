/*
 * Sets up a player with known counts, claims steps on both sides of each limit, and checks the
 * answers in order, then the titles and the list of claimed steps.
 */
import { expect, test } from "vitest";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { fightsOf } from "../matches/result";
import { noteRank } from "../players/lastStanding";
import { TestPlayer } from "../TestPlayer";

const { Succeed, Failed } = proto.Msg_GetAchievementAwardRsp.ErrorCode;

test("each step that was reached is claimed once", () => {
  const client = new TestPlayer({ level: 10 });
  fightsOf(client.player).fights.won = 100;
  // The second place must not count as a first one: the claim for one first place succeeds, and
  // the claim for the next step fails.
  for (const place of [1, 2]) noteRank(client.player, place);
  const [tenWins, hundredWins, moreWins, levelTen, levelEleven] = [1, 10, 11, 1006, 1007];
  const [firstPlace, secondOne] = [3001, 3002];
  // The first step is claimed twice in a row, and the last id here has no row.
  const claims = [tenWins, tenWins, hundredWins, moreWins, levelTen, levelEleven, 99_999];
  claims.push(firstPlace, secondOne);
  const results = claims.map((achievementId) => {
    client.send(Ptl.GetAchievementAwardReq, { achievementId });
    return client.received(Ptl.GetAchievementAwardRsp).result;
  });
  expect(results).toEqual([
    Succeed,
    Failed,
    Succeed,
    Failed,
    Succeed,
    Failed,
    Failed,
    Succeed,
    Failed,
  ]);
  client.send(Ptl.GetRoleTitleReq);
  expect(client.received(Ptl.GetRoleTitleRsp).titles).toEqual([101, 201]);

  client.send(Ptl.GetAchievementInfoReq, { isWithRankInfo: true });
  const info = client.received(Ptl.GetAchievementInfoRsp);
  // Refused claims leave no trace in the list.
  expect(info.haveAwardAchievements).toEqual([tenWins, hundredWins, levelTen, firstPlace]);
  expect(info.fightAchievement.ranklist).toHaveLength(100);
});
