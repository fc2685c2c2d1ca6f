/*
 * Plays the activity against a server inside the test, from the open tasks through a claim and the
 * ranking to a gift that sells out. The page stays open throughout, so the checks also prove that
 * it refreshes by itself when heroes arrive, a task is claimed or a gift is bought.
 */
import { expect, test } from "vitest";
import { openedPopup } from "@/Logic/Utils/GameUtils";
import { prepareClient } from "@/start";
import { tab } from "@/Table/table_gen";
import { showActivity } from "@/testing/activityWindow";
import { enterLobby } from "@/testing/enterLobby";
import { ServerInside } from "@/testing/ServerInside";
import { run, tap, textOf } from "@/testing/stage";
import { ActivityLegendGame } from "./ActivityLegendGame";
import { ActivityLegendGameCell } from "./ActivityLegendGameCell";
import { ActivityLegendGiftItem } from "./ActivityLegendGiftItem";

const WHITE = 11010;

async function closeRewards(): Promise<void> {
  await run(1);
  openedPopup("prefab/PullCardResult")!.hide();
  await run(0.5);
}

test("new heroes count on the open page; a claimed task goes last, and a gift sells out", async () => {
  const server = new ServerInside();
  await prepareClient();
  const player = await enterLobby(server, "collector", 320);
  await showActivity(tab.LimitActivityID.LimitActivityID_LegendGame);
  const page = openedPopup("prefab/ActivityLayer")!.node.getBelow(ActivityLegendGame)!;
  // Looked up anew each time, as the order of the rows changes with their status.
  const tasks = () => page.node.getAllBelow(ActivityLegendGameCell);
  expect(textOf(tasks()[0]!.lbTitle.node)).toBe("总计收集200个英雄(0/200)");

  player.add({ [WHITE]: 200 });
  await run(0.5);
  // The same 200 heroes fulfil two tasks at once, the one for the total and the one for normal
  // quality, and both stand in front now.
  expect([page.lbCount.text, tasks()[1]!.btnClaim.active]).toEqual(["200", true]);
  expect(textOf(tasks()[1]!.lbTitle.node)).toBe("活动期间获得200个普通英雄(200/200)");
  const { diamond } = player.role;
  tap(tasks()[0]!.btnClaim);
  // The second tap follows with no time for a reply in between, and a single popup is closed
  // afterwards.
  tap(tasks()[0]!.btnClaim);
  await closeRewards();
  expect(player.role.diamond).toBeGreaterThan(diamond);
  // The claimed task has left the front, so the other claimable one moves up, followed by one that
  // is still open.
  expect(textOf(tasks()[0]!.lbTitle.node)).toContain("普通英雄");
  expect(tasks()[1]!.todo.active).toBe(true);

  tap(page.togRanking.node);
  await run(0.5);
  expect(textOf(page.ranking.own.node)).toContain("未上榜");

  tap(page.togGifts.node);
  await run(0.5);
  const gift = () => page.node.getAllBelow(ActivityLegendGiftItem)[3]!;
  // This gift can be bought twice: after the first purchase the button stays, and after the second
  // the mark for sold out takes its place.
  for (const left of [true, false]) {
    tap(gift().btnBuy);
    await run(1);
    await closeRewards();
    expect([gift().btnBuy.active, gift().soldOut.active]).toEqual([left, !left]);
  }
  expect(gift().lbCount.text).toBe("2/2");
});
