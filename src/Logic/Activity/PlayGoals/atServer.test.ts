/*
 * Takes a player through all three pages that share the goal cell, against a server inside the
 * test. The deeds are done before the window opens, so each page starts with something to claim.
 * One boss reward is claimed, and then the test checks that the goals of the other tab and pages
 * are still open.
 */
import { expect, test } from "vitest";
import type { Node } from "@/engine";
import { openedPopup } from "@/Logic/Utils/GameUtils";
import { prepareClient } from "@/start";
import { tab } from "@/Table/table_gen";
import { showActivity } from "@/testing/activityWindow";
import { enterLobby } from "@/testing/enterLobby";
import { ServerInside } from "@/testing/ServerInside";
import { run, tap, textOf } from "@/testing/stage";
import { heldOut } from "../../../../server/occasions";
import { countDeed, OtherDeed } from "../../../../server/players/deeds";
import { robot } from "../../../../server/robots";
import { ActivityInvitefriendcell } from "./ActivityInvitefriendcell";
import { ActivityInvitefriendNode } from "./ActivityInvitefriendNode";
import { ActivityRaidPveBoss } from "./ActivityRaidPveBoss";
import { ActivityWorldBoss } from "./ActivityWorldBoss";

const { LimitActivityID_InvitePve, LimitActivityID_WorldBoss, LimitActivityID_RaidPveBoss } =
  tab.LimitActivityID;

test("partners, bosses and raids: each claim shows one reward and settles one row", async () => {
  const server = new ServerInside();
  await prepareClient();
  const player = await enterLobby(server, "hunter", 1000);
  const { fighter: partner } = robot(5);
  // 100 is the number of waves that the note on the invitation page asks for.
  heldOut.happen(player, 100, partner);
  for (const deed of [
    OtherDeed.FightWorldBoss,
    OtherDeed.SummonWorldBoss,
    tab.TaskFinishType.TaskFinishType_ChallengeBossCount,
  ])
    countDeed(player, deed);
  await showActivity(LimitActivityID_InvitePve);
  const window = openedPopup("prefab/ActivityLayer")!;
  const invites = window.node.getBelow(ActivityInvitefriendNode)!;
  expect(textOf(invites.names.node)).toBe(partner.name);
  // Each page gets time to load. The world boss comes last, so it is the page in front when the
  // taps begin.
  for (const id of [LimitActivityID_RaidPveBoss, LimitActivityID_WorldBoss]) {
    window.select(id);
    await run(1);
  }
  const boss = window.node.getBelow(ActivityWorldBoss)!;
  const rowsOf = (page: { node: Node }) => page.node.getAllBelow(ActivityInvitefriendcell);
  const { diamond } = player.role;
  tap(rowsOf(boss)[0]!.btnClaim);
  // A second tap before the answer can arrive: the diamonds must still rise by 3 in total, and
  // only one reward popup may appear.
  tap(rowsOf(boss)[0]!.btnClaim);
  await run(1);
  expect(player.role.diamond - diamond).toBe(3);
  openedPopup("prefab/PullCardResult")!.hide();
  await run(1);
  expect(openedPopup("prefab/PullCardResult")).toBeNull();
  // The claimed row keeps its place at the top and is marked as done.
  expect(rowsOf(boss)[0]!.done.active).toBe(true);
  boss.togSummon.checked = true;
  boss.onClickTab();
  await run(0.1);
  // As many summons as fights, but not the same row.
  expect(rowsOf(boss)[0]!.btnClaim.active).toBe(true);

  window.select(LimitActivityID_InvitePve);
  await run(0.1);
  // The claim for the boss must not have settled a goal of another activity.
  expect(rowsOf(invites)[0]!.btnClaim.active).toBe(true);

  window.select(LimitActivityID_RaidPveBoss);
  const raids = window.node.getBelow(ActivityRaidPveBoss)!;
  expect(rowsOf(raids)[0]!.btnClaim.active).toBe(true);
  tap(raids.togRanking.node);
  await run(0.5);
  // One raid was counted, yet the player has no place in the ranking, while the list itself has
  // entries.
  expect(textOf(raids.ranking.own.node)).toContain("未上榜");
  expect(textOf(raids.ranking.list.node)).toContain("陪练");
  tap(raids.btnRewards);
  await run(1);
  expect(textOf("prefab_ArenaContestRewardViewNode")).toContain("21-50");
});
