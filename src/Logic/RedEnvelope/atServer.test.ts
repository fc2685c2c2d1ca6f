/*
 * Plays the weekend's envelopes through a client and a server that runs inside the test, from the
 * purchase to the sum shown at the end. The tests share one server and one player, and the clock
 * is only moved forward. Those that use the envelope window therefore go on to a new Saturday
 * first, while the one with two answers feeds the pop-up by hand.
 */
import { beforeAll, expect, test } from "vitest";
import { Role } from "@/Logic/Common/account/Role";
import { FunctionDataManager } from "@/Logic/Main/FunctionDataManager";
import { openedPopup, openPopup } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { prepareClient } from "@/start";
import { enterLobby } from "@/testing/enterLobby";
import { closePopups } from "@/testing/lobby";
import { ServerInside } from "@/testing/ServerInside";
import { find, run, tap, textOf } from "@/testing/stage";
import { mailsOf } from "../../../server/players/mails";
import type { Player } from "../../../server/players/Player";
import { isWeekend, today } from "../../../server/time";

const DAY = 24 * 60 * 60;
const WINDOW = "prefab/RedEnvelope";

let server: ServerInside;
let player: Player;

beforeAll(async () => {
  server = new ServerInside();
  await prepareClient();
  player = await enterLobby(server, "giver", 400);
});

/**
 * Pop-ups may come one after another, so it waits and closes four times. The last run gives the
 * last closing time to end.
 */
const settle = async () => {
  for (let i = 0; i < 4; i++) {
    await run(2);
    closePopups();
  }
  await run(1);
};

/** Goes on to a Saturday. */
async function passToWeekend(): Promise<void> {
  // Moves at least one day, and stops at a weekend day that follows a working day. From a
  // Saturday, Sunday doesn't count because the day before it is weekend too, so the clock goes
  // seven days on, to fresh envelopes.
  do server.world.moveClock(DAY);
  while (isWeekend(today() - 1) || !isWeekend(today()));
  await settle();
}

async function open() {
  const window = await openPopup(WINDOW);
  await run(1);
  return window!;
}

const diamonds = () => Role.Instance.Diamond;

test("an envelope is bought, opened ten times, and its sum is what the player got", async () => {
  await passToWeekend();
  expect(find("btnRedEnvelope").activeInTree).toBe(true);
  const window = await open();
  const [first] = window.items;
  tap(first!.node);
  await run(2);
  expect([first!.btnOpen.active, first!.tipBuy.text]).toEqual([true, "已购买"]);

  const before = diamonds();
  tap(first!.btnOpen);
  await run(1);
  // The whole sum is credited when the envelope is opened, before the first of the ten taps. It is
  // measured here and compared with what the taps add up to.
  const won = diamonds() - before;
  const envelope = openedPopup("prefab/RedEnvelopeOpen")!;
  // The price is split over the ten openings: 0.6 comes from a price of 6.
  expect([envelope.price.text, envelope.tip1.text]).toEqual(["0.6", "x10"]);
  let sum = 0;
  for (let i = 0; i < 10; i++) {
    tap(envelope.bg);
    await run(0.6);
    sum += Number(envelope.money.text);
    // This envelope pays six for each multiple, so "x3倍" has to stand beside 18.
    expect(envelope.money.text).toBe(String(6 * Number(/\d+/.exec(envelope.times.text)![0])));
    tap(envelope.bgGet);
    await run(0.6);
  }
  expect(sum).toBe(won);
  await run(1);
  expect(textOf(openedPopup("prefab/GetOneItem")!.node)).toContain(String(won));
  openedPopup("prefab/GetOneItem")!.hide();
  await run(1);
  expect(first!.tipBuy.text).toBe("已领取");
  expect(textOf(window.content1)).toContain(`${player.role.name} 获得`);
  window.hide();
  await run(1);
});

test("whoever leaves an envelope early, or closed the window, still sees its sum", async () => {
  await passToWeekend();
  const window = await open();
  tap(window.items[0]!.node);
  await run(2);
  // Holds the answer back, so that the window is already hidden when it comes. The pop-up must
  // open all the same, since the listener doesn't depend on the window.
  server.delay = 1;
  tap(window.items[0]!.btnOpen);
  window.hide();
  await run(3);
  server.delay = 0;
  const envelope = openedPopup("prefab/RedEnvelopeOpen")!;
  tap(envelope.bg);
  await run(0.5);
  // Only one of ten openings was looked at; hiding still has to show the sum of all.
  envelope.hide();
  await run(1);
  expect(openedPopup("prefab/GetOneItem")).not.toBeNull();
  closePopups();
  await run(1);
});

test("of two envelopes opened at once, the first one's sum shows before the second opens", async () => {
  const answer = (redId: number) =>
    new proto.Msg_RedEnvelopeOpenRsp({ redId, bonusId: Array<number>(10).fill(1) });
  const popup = (await openPopup("prefab/RedEnvelopeOpen"))!;
  popup.setView(answer(1));
  // The second answer replaces the first before anything was opened, so setView shows the first
  // sum at once: ten times row 1 makes 60. The price is then that of envelope 3, 68 / 10.
  popup.setView(answer(3));
  await run(1);
  expect(textOf(openedPopup("prefab/GetOneItem")!.node)).toContain("60");
  expect(popup.price.text).toBe("6.8");
  closePopups();
  await run(1);
  // Hiding the envelope brings up the second answer's sum, which is one more pop-up to close.
  closePopups();
  await run(1);
});

test("on Sunday there are new ones; what wasn't opened comes by mail; Monday closes the window", async () => {
  await passToWeekend();
  let window = await open();
  tap(window.items[1]!.node);
  await run(2);
  const letters = mailsOf(player).length;
  server.world.moveClock(DAY);
  await settle();
  expect(mailsOf(player).length).toBe(letters + 1);
  window = await open();
  expect(window.items.map(({ priceGroup }) => priceGroup.active)).toEqual([true, true, true, true]);
  server.world.moveClock(DAY);
  // No settle here: it would close the pop-ups itself, and the check below couldn't tell whether
  // the window closed on its own.
  await run(2);
  expect(openedPopup(WINDOW)).toBeNull();
  expect(FunctionDataManager.Instance.redEnvelopeData).toBeNull();
});

test("more wins than there is room for scroll, and come back at the top", async () => {
  await passToWeekend();
  const window = await open();
  const show = async (count: number) => {
    FunctionDataManager.Instance.redEnvelopeData!.logList = Array.from(
      { length: count },
      (_, i) => new proto.RedEnvelopeLog({ name: `n${i}`, bonus: 1 }),
    );
    FunctionDataManager.Instance.showRedEnvelope();
    await run(0.05);
  };
  await show(0);
  expect(window.noWins.node.active).toBe(true);
  await show(7);
  // Seven lines fit and stand in `content1`. Eight already go to `content`, and of 25 wins just 20
  // get a line.
  expect([window.content.children.length, window.content1.children.length]).toEqual([0, 7]);
  expect(window.noWins.node.active).toBe(false);
  await show(25);
  expect([window.content.children.length, window.content1.children.length]).toEqual([20, 0]);
  await show(8);
  const heights = () => window.content.children.map(({ y }) => y);
  // Lines are 22 high and placed by their middle: the first at 11, the eighth at 11 + 7 * 22 =
  // 165.
  expect(heights()).toEqual([11, 33, 55, 77, 99, 121, 143, 165]);
  await run(2.35);
  expect(heights()[0]).toBeGreaterThan(160);
  // Never less than a line apart.
  await run(20);
  // Sorted by height, because a line that has come round no longer stands in its old order.
  const sorted = heights().sort((one, other) => one - other);
  expect(Math.min(...sorted.slice(1).map((y, i) => y - sorted[i]!))).toBeGreaterThanOrEqual(22);
});
