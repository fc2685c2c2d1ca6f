/*
 * Plays season events against a server that runs inside the test, so that both the server's player
 * and the client's Role can be set and compared. Each test gets a new account, and stand puts both
 * ends at the same score. A delay on the server lets windows close before their answer arrives,
 * and a shifted clock brings the end of a season within reach.
 */
import { afterEach, beforeAll, beforeEach, expect, test } from "vitest";
import { loadScene } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { LastResult, NewFightEndAfterGuide } from "@/Logic/FightEnd/NewFightEndAfterGuide";
import { BattleLayer } from "@/Logic/Main/BattleLayer";
import { GetPopLayer, openPopup } from "@/Logic/Utils/GameUtils";
import { tab } from "@/Table/table_gen";
import { prepareClient } from "@/testing/client";
import { Duel } from "@/testing/Duel";
import { closePopups } from "@/testing/lobby";
import { closeNews } from "@/testing/news";
import { ServerInside } from "@/testing/ServerInside";
import { clock, emptyScene, run, tap } from "@/testing/stage";
import type { Player } from "../../../server/players/Player";
import { currentSeason } from "../../../server/players/season";
import { FailNotDownScore } from "./FailNotDownScore";
import { SeasonRewardItem } from "./SeasonRewardItem";

let server: ServerInside;
let player: Player;
/**
 * Counts on through all tests of the file, so that no two of them log in under the same climber
 * name.
 */
let accounts = 0;

beforeAll(prepareClient);
beforeEach(async () => {
  server = new ServerInside();
  player = await server.logIn(`climber${++accounts}`);
});
afterEach(() => emptyScene());

/** At both ends. */
function stand(score: number, oldScore = score): void {
  // Both ends need the same numbers, or the next season answer would overwrite what the test set
  // on the client. The highest scores take oldScore: stand(85, 100) is a player who fell from 100
  // to 85.
  for (const { rankData } of [player.role, Role.Instance.RoleData])
    Object.assign(rankData, { score, oldScore, maxScore: oldScore, historyMaxScore: oldScore });
  Role.Instance.RoleCup = score;
  Role.Instance.setOldRankLevel(Role.Instance.RoleGrade);
}

test("a reward of the road is shown and counts as taken, though the road closed before the answer", async () => {
  stand(60);
  await loadScene("MainScene");
  await closeNews();
  const road = (await openPopup("prefab/PointsReward", { showAction: false }))!;
  await run(2);
  // Set only now, so that the scene and the road load without delay and just the claim is slow.
  server.delay = 0.5;
  const isDue = (it: SeasonRewardItem) =>
    it.node.activeInTree && it.node_glow.active && it.node_single.active;
  const item = road.node.getAllBelow(SeasonRewardItem).find(isDue)!;
  tap(item.node_item_center.spr_item_icon.node);
  // Half a second before the answer, so only listeners that outlive the road can take it in.
  road.hide();
  await run(3);
  const taken = player.role.rankData.gotSocreRewardId;
  expect(taken).toHaveLength(1);
  // The client's list must match the server's, not just have the right length.
  expect(Role.Instance.RoleData.rankData.gotSocreRewardId).toEqual(taken);
  expect(GetPopLayer("prefab/GetOneItem") ?? GetPopLayer("prefab/PullCardResult")).not.toBeNull();
});

test("cups that were paid for come back, though their window closed before the answer", async () => {
  NewFightEndAfterGuide.fightResultWin = LastResult.Lost;
  // The 15 cups between the two scores of the next line, which the offer is to give back.
  FailNotDownScore.changeCup = 15;
  stand(85, 100);
  await loadScene("MainScene");
  await run(1);
  const offer = (await openPopup("prefab/FailNotDownScore"))!;
  server.delay = 0.5;
  offer.sendResumeScoreReq();
  offer.hide();
  await run(3);
  expect(player.role.rankData.score).toBe(100);
  expect(BattleLayer.instance?.season.roleLvLb.text).toBe("100");
});

test("a victory after the midnight that ends a season counts for the next one", async () => {
  const end = tab.Data.RankFightTableById.getValue(2)!.EndTime;
  // EndTime is in seconds and the clock in milliseconds. The shift leaves 300 seconds of season 2,
  // so the run of 330 below ends in season 3.
  clock.startOfWallClock += (end - 300) * 1000 - clock.wall();
  player = await server.logIn("late");
  stand(700);
  await loadScene("MainScene");
  await closeNews();
  await run(330);
  expect(currentSeason()).toBe(3);
  await closeNews();
  const { match } = await Duel.begin(server, player, 3);
  // Read after the change of season, so that whatever the new season does to the score doesn't
  // enter the difference of 25.
  const { score } = player.role.rankData;
  // Takes the opponent's hearts away at the server; the loop then gives the match up to 20 seconds
  // to notice and end.
  match.fight.side(1).hearts = 0;
  for (let seconds = 0; seconds < 20 && !match.end; seconds++) await run(1);
  expect(match.end).toMatchObject({ isWin: true, changeCup: 25 });
  expect(player.role.rankData.score).toBe(score + 25);
}, 60_000);

test.each(["prefab/PointsReward", "prefab/BossBox_EvilPassBuyPop"] as const)(
  "%s goes with the season that it tells of",
  async (screen) => {
    const end = tab.Data.RankFightTableById.getValue(2)!.EndTime;
    // A minute is left: enough for the page to be open at the first check, while the 80 seconds
    // after it run past the end.
    clock.startOfWallClock += (end - 60) * 1000 - clock.wall();
    // The screen is part of the name, so both runs of this test start with an account of their
    // own.
    player = await server.logIn(`guest at ${screen}`);
    stand(700);
    await loadScene("MainScene");
    await closeNews();
    await openPopup(screen);
    await run(2);
    expect(GetPopLayer(screen) !== null).toBe(true);
    await run(80);
    expect(GetPopLayer(screen) !== null).toBe(false);
    // The new season's calendar comes first.
    closePopups();
    await run(2);
    expect(GetPopLayer("prefab/SeasonOver") !== null).toBe(true);
  },
);
