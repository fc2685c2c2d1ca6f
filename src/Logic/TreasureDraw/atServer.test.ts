/*
 * Plays the treasure draw from end to end: a real client in the lobby, a server in the same
 * process, and taps on the actual buttons. Time passes only through run and the server's clock, so
 * each test first moves on to a week with the machine it needs and then waits long enough for
 * answers and animations. Server and player are shared by all tests, so whatever a test changes,
 * such as the delay or the skip setting, it has to put back.
 */
import { beforeAll, beforeEach, expect, test, vi } from "vitest";
import { FunctionDataManager } from "@/Logic/Main/FunctionDataManager";
import { openedPopup, openPopup } from "@/Logic/Utils/GameUtils";
import { Ptl } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { prepareClient } from "@/start";
import { enterLobby } from "@/testing/enterLobby";
import { closePopups } from "@/testing/lobby";
import { ServerInside } from "@/testing/ServerInside";
import { find, run, tap, textOf } from "@/testing/stage";
import { countDeed } from "../../../server/players/deeds";
import type { Player } from "../../../server/players/Player";
import { isTreasureOn, periodOf } from "../../../server/players/treasureDraw";
import { TreasureDrawGiftCell } from "./TreasureDrawGiftCell";
import { TreasureDrawLottery } from "./TreasureDrawLottery";
import type { TreasureDrawMain } from "./TreasureDrawMain";
import { TreasureDrawShopItem } from "./TreasureDrawShopItem";
import { TreasureDrawTaskCell } from "./TreasureDrawTaskCell";

const WEEK = 7 * 24 * 60 * 60;
const { TreasureDrawId: TICKET, TreasureDrawCoinId: COIN } = FunctionDataManager;
const WINDOW = "prefab/TreasureDrawMain";

let server: ServerInside;
let player: Player;

beforeAll(async () => {
  server = new ServerInside();
  await prepareClient();
  player = await enterLobby(server, "digger", 600);
});
// The last prize is gold; boxes would go on to show new heroes.
beforeEach(() => {
  vi.spyOn(Math, "random").mockReturnValue(0.999);
});

/** Goes on to the next week in which there is a machine of that kind, from 0. */
async function passTo(kind: number): Promise<void> {
  // Moves at least one week even if the right machine is on already, so each test starts in a
  // fresh period. Kind 1 is the ring.
  do server.world.moveClock(WEEK);
  while (!isTreasureOn(player) || periodOf() !== kind);
  // A new day opens with news.
  for (let i = 0; i < 4; i++) {
    // Several rounds, as closing one popup may make room for the next.
    await run(2);
    closePopups();
  }
  await run(1);
}

async function open(): Promise<TreasureDrawMain> {
  // The way there scrolls with its column.
  expect(find("btnTreasureDraw").activeInTree).toBe(true);
  const window = await openPopup(WINDOW);
  await run(1);
  return window!;
}

/**
 * What was drawn may show in either popup; null means that neither is open.
 */
const rewards = () => openedPopup("prefab/PullCardResult") ?? openedPopup("prefab/GetOneItem");
const tickets = () => player.item(TICKET)?.count ?? 0;

test.each([0, 1])("machine %i draws once at a time and then shows what came", async (kind) => {
  await passTo(kind);
  player.add({ [TICKET]: 25 });
  const window = await open();
  tap(window.btnOne.node);
  // Tapped before the first answer is there, this must not cost anything: 25 tickets become 24 and
  // not 14.
  tap(window.btnTen.node);
  await run(0.5);
  // The machine moves, and keeps all touches to itself.
  expect(() => tap(window.btnTen.node)).toThrow("lies on top");
  expect([tickets(), window.lbOne.text, rewards()]).toEqual([24, "24/1", null]);
  // Long enough for either machine to come to its end.
  await run(12);
  expect(rewards()).not.toBeNull();
  rewards()!.hide();
  await run(1);

  // Whoever leaves sees them at once, also if the answer comes only then.
  tap(window.btnTen.node);
  // The answer has come but the machine still moves, so hiding the window ends the draw through
  // onDisable. Ten more tickets are gone: 24 - 10 = 14.
  await run(0.5);
  window.hide();
  await run(1);
  expect([tickets(), rewards()?.isClosing]).toEqual([14, false]);
  rewards()!.hide();
  await run(1);
  // Now the window is hidden before the answer arrives, so onDrawGet finds its node inactive and
  // shows the rewards without moving.
  server.delay = 1;
  const next = await open();
  tap(next.btnOne.node);
  next.hide();
  await run(3);
  server.delay = 0;
  expect([tickets(), rewards()?.isClosing]).toEqual([13, false]);
  rewards()!.hide();
  await run(1);
});

test.each([0, 1])("machine %i, left for another tab, shows what came and lets go", async (kind) => {
  await passTo(kind);
  player.add({ [TICKET]: 2 });
  const window = await open();
  // The answer comes after the tab was changed, or the tab changes while the machine moves.
  for (const [delay, wait] of [
    [1, 0],
    [0, 0.5],
  ] as const) {
    // With a delay of 1 the answer meets a hidden page; with 0 and half a second's wait, the page
    // is left in the middle of the movement.
    server.delay = delay;
    tap(window.btnOne.node);
    await run(wait);
    window.onGiftClick();
    await run(3);
    server.delay = 0;
    // The mask must be off in both cases, or it would go on blocking the window.
    expect([window.mask.active, rewards()?.isClosing]).toEqual([false, false]);
    rewards()!.hide();
    // Back to the draw page, whose button the next round taps.
    window.onDrawClick();
    await run(1);
  }
  window.hide();
  await run(1);
});

test("the ring stops at the grand prize or else at the rarest, and skipped it doesn't move", async () => {
  const [PANDA, SUMMON_STONE] = [1005, 14];
  await passTo(1);
  const window = await open();
  // Added on the server behind the client's back, hence the new request for the data below.
  player.add({ [PANDA]: 1 });
  // As after a lost connection.
  Net.request(Ptl.GetTreasureDrawDataReq);
  await run(0.5);
  const ring = window.node.getBelow(TreasureDrawLottery)!;
  // The player has the pet, and would get what takes its place.
  const [grand] = ring.slots;
  expect([grand!.item.getItemId(), grand!.limit.text]).toEqual([SUMMON_STONE, "限量：0/1"]);
  const lit = () => ring.slots.findIndex(({ item }) => item.canGet.active);
  // The ID in the first slot, so an ID's slot is the ID minus 11: the draw of 20, 18 and 19 has to
  // stop at slot 7, and that of 12 and 11 at slot 0 with the grand prize.
  const first = 11;
  for (const [ids, slot] of [
    [[first + 9, first + 7, first + 8], 7],
    [[first + 1, first], 0],
  ] as const) {
    ring.onDrawGet({ awards: [], ids });
    await run(12);
    expect(lit()).toBe(slot);
  }
  tap(ring.tog.node);
  ring.onDrawGet({ awards: [], ids: [first + 5] });
  // Slot 5 was drawn, but the light stays at 0, where the last run ended.
  expect([window.mask.active, lit()]).toEqual([false, 0]);
  // Tapped again because the setting is stored and would outlive this window.
  tap(ring.tog.node);
  window.hide();
  await run(1);
});

test("without tickets the way leads to the gifts; a gift bought shows in the list", async () => {
  await passTo(0);
  const window = await open();
  tap(window.btnOne.node);
  await run(1);
  expect(textOf("prefab_ConfirmTips")).toContain("抽奖券不足,前往获取？");
  tap("btnOk");
  await run(1);
  expect(window.pages.map(({ active }) => active)).toEqual([false, false, true, false]);
  tap(window.node.getBelow(TreasureDrawGiftCell)!.btnBuy);
  await run(2);
  // Exact only because the player had no tickets before; the gift brings all 6.
  expect(tickets()).toBe(6);
  rewards()!.hide();
  await run(1);
  expect(textOf(window.giftList.node)).toContain("1/5");
  window.hide();
  await run(1);
});

test("tasks bring coins, coins buy tickets, and the window closes with the event", async () => {
  await passTo(0);
  const window = await open();
  countDeed(player, 0, 5);
  await run(0.5);
  tap(window.tabs[1]!.node);
  await run(0.5);
  // The first cell is the right one, since tasks that can be claimed are sorted to the top.
  tap(window.node.getBelow(TreasureDrawTaskCell)!.btnClaim);
  await run(1);
  rewards()!.hide();
  await run(1);
  // Read before the 50 coins are added: the ticket costs 25 of them, which leaves 25 more than
  // before.
  const before = player.item(COIN)!.count;
  player.add({ [COIN]: 50 });
  tap(window.tabs[3]!.node);
  await run(0.5);
  const [free, , ticket] = window.node.getAllBelow(TreasureDrawShopItem);
  const had = tickets();
  tap(free!.btnBuy);
  await run(1);
  rewards()!.hide();
  await run(1);
  expect([tickets() - had, free!.freeNode.active]).toEqual([3, false]);
  tap(ticket!.btnBuy);
  await run(1);
  openedPopup("prefab/GiftBatBay")!.onClickBuy();
  await run(1);
  rewards()!.hide();
  await run(1);
  // Three tickets came from the free good and one from the paid one.
  expect([tickets() - had, player.item(COIN)!.count]).toEqual([4, before + 25]);
  expect(ticket!.lblimit.text).toBe("今日限购：1/10");

  // A week later the event and the day are both over, so the window has to go by itself.
  server.world.moveClock(WEEK);
  await run(1);
  expect(openedPopup(WINDOW)).toBeNull();
});
