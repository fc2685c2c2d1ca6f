/*
 * Plays the lucky supply through the lobby against a server inside the test. The tests share one
 * player and run in order, so tries used up in one are missing in the next unless a day passes.
 * What they watch is the event by which the lobby goes on: it has to come once for each victory,
 * neither too early nor twice.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import { Role } from "@/Logic/Common/account/Role";
import { LastResult, NewFightEndAfterGuide } from "@/Logic/FightEnd/NewFightEndAfterGuide";
import { BattleLayer } from "@/Logic/Main/BattleLayer";
import { openedPopup } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { prepareClient } from "@/start";
import { pass } from "@/testing/clock";
import { enterLobby } from "@/testing/enterLobby";
import { noteEvents } from "@/testing/events";
import { closePopups } from "@/testing/lobby";
import { ServerInside } from "@/testing/ServerInside";
import { run, tap } from "@/testing/stage";
import { rankedFight } from "../../../server/occasions";
import type { Player } from "../../../server/players/Player";

const DAY = 24 * 3600;

let server: ServerInside;
let player: Player;

beforeAll(async () => {
  server = new ServerInside();
  await prepareClient();
  player = await enterLobby(server, "winner", 320);
  player.role.rankData.continuousWin = 1;
});

/**
 * Null as long as the pop-up isn't open, which the tests use as a sign that it has closed.
 */
const supply = () => openedPopup("prefab/LuckySupply");

/** So many ranked fights were won; the lobby opens after the last, with other offers before it. */
async function win(times: number): Promise<void> {
  for (let i = 0; i < times; i++) rankedFight.happen(player);
  await comeFromVictory(proto.FightType.PvP);
}

/**
 * No fight is played on the client: its result and type are set by hand, and then the lobby's
 * check is run.
 */
async function comeFromVictory(type: proto.FightType): Promise<void> {
  NewFightEndAfterGuide.fightResultWin = LastResult.Won;
  Role.Instance.FightType = type;
  BattleLayer.instance!.fightReturn.checkLuckySupply();
  // Up to three rounds clear away the offers that come first. The condition is checked before each
  // round, because closing everything would close the supply as well.
  for (let i = 0; i < 3 && !supply(); i++) {
    closePopups();
    await run(1.5);
  }
}

let events: string[];
// A new list for each test, so the counts begin at zero.
beforeEach(() => {
  events = noteEvents(LOCAL_MESSAGE.LocalMsg_Check_AutoPop_EvilPassBuy);
});

test("an advert earns the supply once; only then does the lobby go on", async () => {
  await win(1);
  expect([supply()!.lbTimes.text, events.length]).toEqual(["3/3", 0]);
  // Item 5 is the ticket that pays for an advert.
  player.add({ 5: 5 });
  await run(0.5);
  tap("btnWatch");
  await run(1);
  openedPopup("prefab/ConfirmAVDCostItems")!.onOK();
  await run(1);
  const reward = openedPopup("prefab/GetOneItem");
  // The supply has closed and its reward is open, but the lobby still waits: it goes on only when
  // the reward is closed.
  expect([supply(), reward !== null, events.length]).toEqual([null, true, 0]);
  reward!.onclose();
  await run(1);
  expect(events).toHaveLength(1);
});

test("whoever gives up goes on, and isn't asked again by the supply's own question", async () => {
  await win(1);
  // This victory brings no supply, so the lobby goes on at once.
  expect([supply(), events.length]).toEqual([null, 1]);
  await win(1);
  // The question is sent just before the pop-up closes, and its answer comes afterwards. Two
  // events in all, not three, show that this answer doesn't make the lobby go on again.
  supply()!.ask();
  supply()!.onClose();
  await run(2);
  expect([supply(), events.length]).toEqual([null, 2]);
  // Nor after fights that bring no other.
  await comeFromVictory(proto.FightType.PvE);
  expect([supply(), events.length]).toEqual([null, 3]);
});

// The delay decides which answer the cut swallows. With 1, the ticket's answer is due after 1
// second and the line breaks at 0.5. With 0.4, the ticket is answered at 0.4, the supply would
// come at 0.8, and the line breaks at 0.6.
test.each([
  { lost: "the ticket's answer", delay: 1, wait: 0.5, isThere: true },
  { lost: "the supply's answer", delay: 0.4, wait: 0.6, isThere: false },
])("with $lost, the supply isn't lost", async ({ delay, wait, isThere }) => {
  const watch = async () => {
    tap("btnWatch");
    await run(1);
    openedPopup("prefab/ConfirmAVDCostItems")!.onOK();
  };
  // A new day brings new tries, whatever the tests before have used.
  pass(DAY);
  await win(1);
  player.add({ 5: 5 });
  await run(0.5);
  server.delay = delay;
  await watch();
  await run(wait);
  server.cut();
  server.delay = 0;
  await run(0.5);
  tap("btnReconnect");
  await run(3);
  expect(supply() !== null).toBe(isThere);
  if (!isThere) return;
  // Counted after the first watching, whose ticket is already paid. The second one must not cost
  // another.
  const tickets = player.item(5)!.count;
  await watch();
  await run(1);
  openedPopup("prefab/GetOneItem")!.onclose();
  // A supply may bring some.
  expect(player.item(5)!.count).toBeGreaterThanOrEqual(tickets);
});

test("a supply that comes after its pop-up was closed by a call to a fight is shown", async () => {
  pass(DAY);
  await win(1);
  player.add({ 5: 5 });
  await run(0.5);
  tap("btnWatch");
  await run(1);
  // The advert counts after a second, and the supply comes after another one.
  server.delay = 1;
  openedPopup("prefab/ConfirmAVDCostItems")!.onOK();
  await run(1.3);
  // Comes at 1.3 seconds, between the two answers. The pop-up is gone when the award arrives, so
  // the listener in `messages.ts` has to show it.
  Net.pushLoaclMessage(LOCAL_MESSAGE.Localmsg_Close_Pop);
  await run(0.3);
  expect([supply(), openedPopup("prefab/GetOneItem")]).toEqual([null, null]);
  await run(2);
  server.delay = 0;
  expect(openedPopup("prefab/GetOneItem")).not.toBeNull();
});
