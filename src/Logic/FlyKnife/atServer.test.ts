/*
 * Plays the knife game through its window against a server object held by the test, and checks
 * both the window's texts and the player's record on that server. The setup enters the lobby and
 * closes popups before anything is tapped. A run is started, thrown and ended by a helper, so the
 * test can do it twice: once to earn and claim a reward, once with the connection cut.
 */
import { beforeAll, expect, test } from "vitest";
import { SideButton } from "@/Logic/Main/battle/buttons/SideButton";
import { openedPopup } from "@/Logic/Utils/GameUtils";
import { prepareClient } from "@/start";
import { tab } from "@/Table/table_gen";
import { pass } from "@/testing/clock";
import { enterLobby } from "@/testing/enterLobby";
import { closePopups } from "@/testing/lobby";
import { ServerInside } from "@/testing/ServerInside";
import { find, run, tap, textOf } from "@/testing/stage";
import type { Player } from "../../../server/players/Player";
import { isGameOn } from "../../../server/players/weeklyGames";
import type { FlyKnifeMain } from "./FlyKnifeMain";
import { RunStatus } from "./FlyKnifeStage";

const { OpenFunctionName_FlyKnife } = tab.OpenFunctionName;
const WEEK = 7 * 24 * 60 * 60;

let server: ServerInside;
let player: Player;

beforeAll(async () => {
  server = new ServerInside();
  await prepareClient();
  player = await enterLobby(server, "thrower", 320);
  // If the game is off in the current week, the clock moves on by 604800 seconds, exactly one
  // week.
  if (!isGameOn(player, OpenFunctionName_FlyKnife)) pass(WEEK);
  // The new week has news of its own.
  for (let i = 0; i < 3; i++) {
    await run(2);
    closePopups();
  }
  await run(1);
});

/** Throws whenever there is room, and in the end on top of another knife. */
async function play(window: FlyKnifeMain, knives: number): Promise<void> {
  const { stage } = window;
  tap(window.awards[2]!.btnGo);
  stage.setTargetRotation(0);
  for (let i = 0; i < knives; i++) {
    // Turns the knives already stuck to 15, 30, 45 degrees and so on, which leaves the next
    // throw's place free. The tap after the loop skips this, so that knife meets the last one
    // thrown and the run ends as Bounced.
    for (const [k, knife] of stage.knifeNodeArr.entries()) knife.angle = 15 * (k + 1);
    tap(stage.node);
    await run(0.2);
  }
  tap(stage.node);
  await run(1);
  expect(stage.status).toBe(RunStatus.Bounced);
}

test("a run's stars are earned and claimed, and no score is lost with the line", async () => {
  find("btnFlyKnife").get(SideButton)!.press();
  await run(1);
  const window = openedPopup("prefab/FlyKnifeNode")!;
  await play(window, 5);
  expect(textOf(openedPopup("prefab/ConfirmTips")!.node)).toContain("一共命中5把飞刀");
  openedPopup("prefab/ConfirmTips")!.hide();
  await run(0.5);
  expect(window.main.active).toBe(true);
  expect(textOf(window.awards[0]!.lbTitle.node)).toContain("(5/5)");
  // Taken before the claim, because the check compares the difference and so holds for whatever
  // gold the player began with.
  const { gold } = player.role;
  tap(window.awards[0]!.btnClaim);
  await run(1);
  (openedPopup("prefab/PullCardResult") ?? openedPopup("prefab/GetOneItem"))!.hide();
  await run(0.5);
  expect([player.role.gold - gold, window.awards[0]!.done.active]).toEqual([500, true]);

  await play(window, 9);
  // The line goes after the ninth hit but before the result dialog is closed, so the 9/9 below has
  // to survive the reconnect.
  server.cut();
  openedPopup("prefab/ConfirmTips")!.hide();
  await run(1);
  tap("btnReconnect");
  await run(3);
  expect(textOf(window.awards[1]!.lbTitle.node)).toContain("(9/9)");
});
