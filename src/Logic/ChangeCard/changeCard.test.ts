/*
 * These tests play the card-exchange page through a client wired to an in-process `ServerInside`.
 * Before each test a new player gets a known stock of cards and gold, and the page is opened
 * through the list of machines. The tests then tap nodes, let time pass with `run`, and compare
 * what the page shows with what the server's `player` holds. Taps and messages take effect over
 * time, so an expectation about the server needs a `run` before it.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import { SmallPortrait } from "@/Logic/Common/portraits/SmallPortrait";
import { cardsOfSeason } from "@/Logic/cardpool/cardsOfSeason.rules";
import { openedPopup, openPopup } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { prepareClient } from "@/testing/client";
import { ServerInside } from "@/testing/ServerInside";
import { drag, run, tap, textOf } from "@/testing/stage";
import { markWon } from "../../../server/players/chapters";
import type { Player } from "../../../server/players/Player";
import type { changecardmlayer } from "./changecardmlayer";

const { CTI_Gold } = proto.ConstItemID;
const [WHITE, GOLDEN] = [0, 3];

let server: ServerInside;
let player: Player;
let cards: number[];
let page: changecardmlayer;

beforeAll(prepareClient);

beforeEach(async () => {
  server = new ServerInside();
  player = await server.logIn("changer");
  player.role.rankData.historyMaxScore = 3000;
  const { CardQuality, OpenConditionPvePass } = tab.Data.ChangeCardTableByID.getValue(WHITE)!;
  markWon(player, OpenConditionPvePass);
  cards = cardsOfSeason(1, CardQuality);
  // Copies the player already had are dropped first, so that the amounts added below are the exact
  // totals.
  player.role.items = player.role.items.filter(({ staticId }) => !cards.includes(staticId));
  player.add(Object.fromEntries(cards.map((card) => [card, 2])));
  // The first card ends up with 2 + 2 = 4 copies, the others with 2.
  player.add({ [cards[0]!]: 2, [CTI_Gold]: 1000 });
  await run(0.1);
  const machines = (await openPopup("prefab/ChangeCardMachine"))!;
  await run(0.5);
  // Only the pass that the WHITE machine asks for has been marked as won, so the GOLDEN one must
  // open no page.
  await machines.onChangeCardNode(GOLDEN);
  expect(openedPopup("prefab/ChangeCardMLayer")).toBeNull();
  await machines.onChangeCardNode(WHITE);
  await run(0.5);
  page = openedPopup("prefab/ChangeCardMLayer")!;
});

const portraitOf = (staticId: number) =>
  page.layout_own_area
    .getAllBelow(SmallPortrait)
    .find((portrait) => portrait.getUUID() === player.item(staticId)!.id)!;

/**
 * The text before the slash is the number of spare copies, one less than the player owns: 4 owned
 * reads "3".
 */
const copiesOf = (staticId: number) => textOf(portraitOf(staticId).copies.node).split("/")[0];

test("a spare copy goes in once, and another card comes out, even to a closed machine", async () => {
  const [one = 0, other = 0] = cards;
  // Sums the copies of all cards. An exchange swaps one copy for another, so this total must not
  // change.
  const countCards = () =>
    player.role.items
      .filter(({ staticId }) => tab.Data.CardTableByID.containsKey(staticId))
      .reduce((sum, { count }) => sum + count, 0);
  const [gold, count] = [player.role.gold, countCards()];
  tap(portraitOf(one).node);
  tap(portraitOf(other).node);
  // The first card drops from 3 spare copies to 2. The second tap is refused, and that card gets
  // its copy back and stays at 1.
  expect([copiesOf(one), copiesOf(other)]).toEqual(["2", "1"]);
  expect([page.lbl_count.text, page.node_cost.active]).toEqual(["x1", true]);

  tap("btn_change");
  // The second tap comes before any answer. Only one exchange may follow: one copy gone (4 to 3)
  // and 100 gold paid.
  tap("btn_change");
  await run(0.3);
  expect([player.item(one)!.count, player.role.gold, countCards()]).toEqual([3, gold - 100, count]);
  expect([page.lbl_count.text, page.node_cost.active, copiesOf(one)]).toEqual(["", false, "2"]);
  expect(textOf(openedPopup("prefab/ChangeCardMachine")!.node)).toContain("9/10");
  page.hide();
  // Together with the 0.3 seconds above, this outlasts `WORKING`. The page is hidden by now, so
  // the reward can't depend on it.
  await run(2.5);
  expect(openedPopup("prefab/GetOneItem")).not.toBeNull();
});

test("a machine that closes before the answer has been used all the same", async () => {
  server.delay = 1;
  tap(portraitOf(cards[0]!).node);
  tap("btn_change");
  page.hide();
  await run(3);
  expect(textOf(openedPopup("prefab/ChangeCardMachine")!.node)).toContain("9/10");
});

test("a copy can be taken back, and a touch that scrolls takes none", async () => {
  const [one = 0] = cards;
  const { width } = page.layout_own_area.parent!.parent!;
  // A view only 200 high leaves the list something to scroll, so the drag of 60 counts as
  // scrolling and not as a tap.
  page.layout_own_area.parent!.parent!.setSize(width, 200);
  await drag(portraitOf(one).node, 0, 60);
  expect([page.lbl_count.text, copiesOf(one)]).toEqual(["", "3"]);
  tap(portraitOf(one).node);
  tap(page.left_card.node);
  expect([page.lbl_count.text, page.node_cost.active, copiesOf(one)]).toEqual(["", false, "3"]);
  // With the copy taken back nothing is selected, so the button sends no request and all 4 copies
  // remain.
  tap("btn_change");
  await run(0.3);
  expect(player.item(one)!.count).toBe(4);
});

test("who can't pay is shown to the shop, which nothing covers", async () => {
  const wishes: unknown[] = [];
  Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_JumpShop, (part) => wishes.push(part?.shopItem));
  // Leaves 99 gold, one less than a single exchange costs.
  player.pay({ [CTI_Gold]: player.role.gold - 99 });
  await run(0.1);
  tap(portraitOf(cards[0]!).node);
  tap("btn_change");
  await run(0.5);
  tap("btn_jump");
  await run(0.5);
  expect(wishes).toEqual([1]);
  // The page, the list of machines and the popup that offered the shop must all have closed.
  const popups = [
    "prefab/JumpShop",
    "prefab/ChangeCardMLayer",
    "prefab/ChangeCardMachine",
  ] as const;
  expect(popups.map(openedPopup)).toEqual([null, null, null]);
});
