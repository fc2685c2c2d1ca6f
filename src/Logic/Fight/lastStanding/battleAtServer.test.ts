/*
 * Plays whole battles of 36 between the real client and a server that runs inside the test. Both
 * tests share one server and one logged-in player, and both cut the line to see what the client
 * recovers by itself. Time passes only through `run`, whose argument is in seconds.
 */
import { beforeAll, expect, test, vi } from "vitest";
import { runningScene } from "@/engine";
import { RedDotType, ReddotManager } from "@/Logic/Common/redDots/ReddotManager";
import { openedPopup } from "@/Logic/Utils/GameUtils";
import { prepareClient } from "@/start";
import { ServerInside } from "@/testing/ServerInside";
import { run, tap, textOf } from "@/testing/stage";
import type { Player } from "../../../../server/players/Player";
import { FightLoader } from "../FightLoader";
import { FightMsgManager } from "../FightMsgManager";
import { FightInstance, FightStatus } from "../FightScene";

/** Seconds in which somebody without a plan is out. */
const LONGEST = 600;

let server: ServerInside;
let player: Player;

beforeAll(async () => {
  server = new ServerInside();
  await prepareClient();
  player = await server.logIn("u1");
  player.role.rankData.historyMaxScore = 1500;
});

// The line breaks once during the fight, then the client reconnects a second time through
// `ReconnectPvP`. All 36 must still be in after that, before the long wait for the player's defeat
// begins.
test("a battle goes from the waiting room to the ranking, and waits for who comes back", async () => {
  const errors = vi.spyOn(console, "error");
  FightLoader.Instance.MatchPVPDST();
  await run(4);
  expect(textOf(runningScene()!)).toMatch(/当前人数: \d+\/36/);
  await run(20);
  expect(FightInstance?.isReady).toBe(true);

  server.cut();
  await run(1);
  tap("btnReconnect");
  await run(5);
  expect(FightInstance?.status).toBe(FightStatus.Running);
  // As after a new start of the client, which remembers nothing.
  FightLoader.Instance.ReconnectPvP();
  await run(8);
  expect(textOf(FightInstance!.DSTLeftPeople!.node)).toBe("36");
  // Building is the only thing done, once a second, without merging or skills. The loop gives up
  // after 600 rounds, and the popup expected below would then be missing.
  for (let time = 0; time < LONGEST && FightInstance?.status !== FightStatus.End; time++) {
    tap(FightInstance!.btnBuild.node);
    await run(1);
  }
  await run(1);
  const own = FightMsgManager.Instance.playersOut.find(({ num }) => num === 1);
  expect(textOf(openedPopup("prefab/DSTAfterDead")!.node)).toContain(own?.baseInfo.roleName);

  tap("btnLeave");
  await run(3);
  expect(runningScene()?.name).toBe("MainScene");
  // The day's first place brings something.
  const { PvpDTS_Reward_Red } = RedDotType;
  expect(ReddotManager.getInstance().GetRedDotVisible(PvpDTS_Reward_Red)).toBe(true);
  expect(errors).not.toHaveBeenCalled();
});

// The battle ends while the line is cut, so the client hears of it only after reconnecting. A
// winner finds all places from 36 down to 1, in the order of defeat; whoever gives up first finds
// just their own, the 36th.
test.each(["win", "giveUp"] as const)(
  "whose line breaks as they %s finds the whole ranking",
  async (end) => {
    FightLoader.Instance.MatchPVPDST();
    await run(25);
    const seat = server.world.matches.of(player)!;
    server.cut();
    // Has to come between the cut and the tap on `btnReconnect`, or the client would learn of the
    // end as it happens.
    seat[end]();
    await run(5);
    tap("btnReconnect");
    await run(2);
    const ranks = FightMsgManager.Instance.playersOut.map(({ rank }) => rank);
    const all = Array.from({ length: 36 }, (_, i) => 36 - i);
    expect(ranks).toEqual(end === "win" ? all : [36]);
    expect(openedPopup("prefab/DSTAfterDead")).not.toBeNull();
    tap("btnLeave");
    await run(3);
  },
);
