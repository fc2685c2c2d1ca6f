/*
 * Checks that rewards nobody claimed reach the player by mail, once, and that repeated ones are
 * gathered instead of piling up as letters. Time is moved by the clock or by the season setting,
 * and the mails are compared with those the player had before.
 */
import { expect, test } from "vitest";
import { Ptl } from "@/Protocol/client_protocol";
import { pass } from "@/testing/clock";
import { rankedFight } from "../occasions";
import { settleCooperation } from "../players/cooperation";
import { noteRank } from "../players/lastStanding";
import { mailsOf, rewardsIn } from "../players/mails";
import type { Player } from "../players/Player";
import { settings } from "../settings";
import { testWorld } from "../TestClient";
import { TestPlayer } from "../TestPlayer";

const nextDay = () => pass(24 * 3600);
const nextSeason = () => {
  settings.season = 30;
};

function winInARow(player: Player): void {
  player.role.rankData.continuousWin = 3;
  rankedFight.happen(player);
}

test.each<[string, (player: Player) => void, () => void, number]>([
  ["a season's waves of two", (player) => settleCooperation(player, 31), nextSeason, 3],
  ["a day's victories in a row", winInARow, nextDay, 3],
  ["a day's best place of many", (player) => noteRank(player, 1), nextDay, 3],
])("what %s brought and nobody claimed in time comes by mail, once", (_what, earn, end, kinds) => {
  const client = new TestPlayer();
  const rewards = () => mailsOf(client.player).flatMap(rewardsIn).length;
  const before = rewards();
  earn(client.player);
  end();
  // The requests are made twice, so that a second mail for the same rewards would show in the
  // count.
  for (let i = 0; i < 2; i++) {
    client.send(Ptl.GetPveStatusReq);
    client.send(Ptl.GetContinuousWinBoxRewardStatusReq);
    client.send(Ptl.GetDTSBoxRewardStatusReq);
  }
  // The setting is shared, so it is put back before the check, which may throw.
  settings.season = 0;
  expect(rewards() - before).toBe(kinds);
});

test("what nobody claims day after day waits in one letter of a kind", () => {
  const client = new TestPlayer();
  const { player } = client;
  const before = mailsOf(player).length;
  for (let day = 0; day < 5; day++) {
    winInARow(player);
    noteRank(player, 20);
    nextDay();
    testWorld.tick();
  }
  const letters = mailsOf(player).slice(before);
  // Five days have added up in two letters: 50 and 1250 are five times 10 and 250, and 500, 250
  // and 5 are five times 100, 50 and 1.
  expect(letters.map((mail) => rewardsIn(mail).map(({ rewardCount }) => rewardCount))).toEqual([
    [50, 1250],
    [500, 250, 5],
  ]);
  const { gold } = player.role;
  client.takeMail();
  // The 1750 are the 1250 of the first letter and the 500 of the second.
  expect(player.role.gold).toBeGreaterThanOrEqual(gold + 1750);
});
