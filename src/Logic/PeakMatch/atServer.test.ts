/*
 * Plays the tournament through the client's own screens against a server that runs inside the
 * test. The first test goes from the selection through six knockout rounds to the title; the
 * second places a bet, moves it to the other side and finds it in the record. Both move the time
 * with `waitFor`, press buttons by name and read what the popups say. They share the server and
 * the player from `beforeAll`, so the second test starts a tournament of its own instead of going
 * on with the finished one.
 */
import { afterAll, beforeAll, expect, test, vi } from "vitest";
import { loadScene, runningScene } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { openedPopup, type ScreenPath } from "@/Logic/Utils/GameUtils/popups";
import { proto } from "@/Protocol/client_protocol";
import { prepareClient } from "@/start";
import { pass } from "@/testing/clock";
import { leaveFight } from "@/testing/leaveFight";
import { closeNews } from "@/testing/news";
import { ServerInside } from "@/testing/ServerInside";
import { run, tap, textOf } from "@/testing/stage";
import type { Player } from "../../../server/players/Player";
import { LADDER } from "../../../server/robots";
import { now } from "../../../server/time";
import { NOBODY, replace } from "../../../server/tournament/bracket";
import { hurry, roundsOf, runningSince, takeTime } from "../../../server/tournament/calendar";
import { isLazy } from "../../../server/tournament/Meetings";
import { Tournament } from "../../../server/tournament/Tournament";
import { PeakMatchBetHistoryItem } from "./bets/PeakMatchBetHistoryItem";
import { peakMatchManager } from "./peakMatchManager";

const { Already } = proto.PeakMatchPlayerStatus;
const { Top64, Top32, Top16, Top8, Top4, Top2 } = proto.PeakMatchTopType;

let server: ServerInside;
let player: Player;

beforeAll(async () => {
  server = new ServerInside();
  await prepareClient();
  player = await server.logIn("finalist");
  // The score is set on the server's role and on the client's alike, so that both sides agree on
  // it.
  for (const { rankData } of [player.role, Role.Instance.RoleData])
    Object.assign(rankData, { score: 5000, historyMaxScore: 5000 });
  hurry();
  server.world.tournament = new Tournament(server.world);
});
afterAll(takeTime);

/** To so many seconds after the start of a round. */
async function waitFor(round: number, seconds: number): Promise<void> {
  // Negative `seconds` aim before the start: with the round 1000 seconds away, -300 gives 700
  // left, so `pass` gets 698 and `run` plays the last stretch. If the moment is already over,
  // `pass` gets 0 and the clock isn't turned back.
  const left = (roundsOf(runningSince())[round] ?? 0) + seconds - now();
  pass(Math.max(0, left - 2));
  await run(3);
}

/**
 * The short `run` lets what the tap has started go on before the next check.
 */
async function press(button: string): Promise<void> {
  tap(button);
  await run(1);
}

/**
 * Throws if the popup isn't open, so each use also checks that it is.
 */
const shown = (path: ScreenPath) => textOf(openedPopup(path)!.node);

/**
 * The status is read from the server, not from the screen, so the request must have arrived there.
 */
async function getReady(): Promise<void> {
  await press("btnReady");
  expect(server.world.tournament.statusOf(player.role.id)).toBe(Already);
}

/** `NOBODY` leaves the player without an opponent. */
function meet(rival: string): void {
  // Needs a pairing that is already drawn: whoever stands in it beside the player is replaced by
  // `rival`.
  const { pkInfo } = server.world.tournament.infoFor(player);
  const drawn = pkInfo!.players.find(({ roleId }) => roleId !== player.role.id)!;
  replace(server.world.tournament.bracket!, drawn.roleId, rival);
}

/** Not every robot comes to its fight. */
function meetWhoComes(round: number): void {
  // Twenty robots numbered from just above `LADDER`; if that were 100, they would be r101 to r120.
  // Whether one stays away depends on its id and on the round, so the choice is made anew for each
  // fight.
  const strangers = Array.from({ length: 20 }, (_, i) => `r${LADDER + 1 + i}`);
  meet(strangers.find((id) => !isLazy(id, round))!);
}

async function winFight(): Promise<void> {
  await press("btnChallenge");
  await run(10);
  // The win is declared on the server, which needs a running match; the wait above gives it time
  // to begin.
  server.world.matches.of(player)!.win();
  await leaveFight();
  await run(5);
}

test("a whole tournament, from the selection to the title", async () => {
  // The spy has to be in place before the scene loads, so that the last line of the test covers
  // errors from the whole run.
  const errors = vi.spyOn(console, "error");
  await loadScene("MainScene");
  await closeNews();
  expect(textOf("peakMatch")).toContain("选拔赛\n结束");
  await press("peakMatch");
  expect(shown("prefab/PeakMatchViewNode")).toContain("陪练");
  openedPopup("prefab/PeakMatchViewNode")!.hide();

  await waitFor(Top64, -300);
  expect(shown("prefab/PeakMatchReadyViewNode")).toContain("恭喜您成功晋级64强！");
  await getReady();
  // The rival is set after the player is ready and before the round starts, since a robot that
  // stayed away would leave no fight to win.
  meetWhoComes(Top64);
  await waitFor(Top64, 1);
  await winFight();
  await closeNews();

  // Whoever looks at the bracket in time is called once more.
  await press("peakMatch");
  // The four middle rounds are won without a fight, as nobody stands on the other side. Only the
  // first round and the last one are played.
  for (const round of [Top32, Top16, Top8, Top4]) {
    await waitFor(round, -100);
    await getReady();
    meet(NOBODY);
    await waitFor(round, 1);
    const won = shown("prefab/PeakMatchNoticeWinViewNode");
    expect(won).toContain(`恭喜您获得\n${peakMatchManager.getPosString2(round)}`);
    // The call to the next round may lie over it.
    openedPopup("prefab/PeakMatchNoticeWinViewNode")!.hide();
    await run(1);
  }

  await waitFor(Top2, -100);
  await getReady();
  meetWhoComes(Top2);
  await waitFor(Top2, 1);
  await winFight();
  expect(shown("prefab/PeakMatchChampionViewNode")).toContain("届巅峰赛冠军");
  await press("btnClose");
  await run(5);
  expect(runningScene()?.name).toBe("MainScene");
  expect(errors).not.toHaveBeenCalled();
});

test("a bet on others changes sides, and stands in the player's record", async () => {
  hurry();
  server.world.tournament = new Tournament(server.world);
  player.add({ [proto.ConstItemID.CTI_PeakMatchCoin]: 10 });
  const coins = () => player.item(proto.ConstItemID.CTI_PeakMatchCoin)?.count;
  // Read after the ten coins are added, so `before - 10` below is the balance after one bet.
  const before = coins()!;
  await loadScene("MainScene");
  await waitFor(Top64, -500);
  await closeNews();
  await press("peakMatch");
  await run(1);
  // The player stands in the bracket too, so the call to get ready opens here and is put away
  // before the bet.
  openedPopup("prefab/PeakMatchReadyViewNode")!.hide();
  await run(1);

  await press("bet");
  const view = openedPopup("prefab/PeakMatchBetViewNode")!;
  await press("btnBet0");
  // One bet takes 10 coins and leaves 9 of the 10 bets for the round.
  expect([coins(), view.lbBetCount.text]).toEqual([before - 10, "9/10"]);
  expect([view.betIcon0.active, view.betIcon1.active]).toEqual([true, false]);
  await press("btnChange");
  expect(textOf("BlackTips")).toContain("操作太频繁了");
  // Outlasts the two seconds after a bet in which the view refuses a change.
  await run(2);
  await press("btnChange");
  expect([view.betIcon0.active, view.betIcon1.active]).toEqual([false, true]);
  // The name on side 1, to which the bet has moved, is kept before the popup closes and looked for
  // in the record.
  const backed = view.lbnames[1]!.text;
  view.hide();
  await run(1);

  openedPopup("prefab/PeakMatchViewNode")!.onBtnBets();
  await run(1);
  const [bet] = openedPopup("prefab/PeakMatchBetHistoryViewNode")!.node.getAllBelow(
    PeakMatchBetHistoryItem,
  );
  expect(textOf(bet!.node)).toContain(`64进32强\n${backed}\n未结束`);

  openedPopup("prefab/PeakMatchBetHistoryViewNode")!.hide();
  await run(1);
  await press("store");
  expect(textOf("ShopLayer")).toContain("巅峰商店");
});
