/*
 * Plays through the deck page in a full lobby with a simulated server. Gestures go in through
 * `tap`, `hold` and `carry`, time passes only with `run`, `sent` gives the request that went out,
 * and `receive` delivers an answer. Many tests look twice, before and after the answer, because
 * the player's data may change only when the server agrees. Each test starts with a new lobby on
 * the deck page, with three heroes and a lord that aren't in the deck.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import { isStrayTap } from "@/engine/touch/doubleTap";
import { ManagerLocalChatMsg } from "@/Logic/Chat/ManagerLocalChatMsg";
import { collectCoreManager } from "@/Logic/CollectCore/collectCoreManager";
import { chooseDeck } from "@/Logic/Common/account/chosenDeck";
import { Role } from "@/Logic/Common/account/Role";
import { CardDetail } from "@/Logic/Main/CardDetail";
import { MainScene } from "@/Logic/Main/MainScene";
import { GetPopLayer } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { connect, prepareClient, receive, sent, unread } from "@/testing/client";
import { openLobby } from "@/testing/lobby";
import { carry, find, hold, middleOf, run, tap, textOf } from "@/testing/stage";
import { DeckLayer } from "./DeckLayer";
import { ToggleType } from "./DeckTabs";

/** Beside the deck, in the order in which they show. */
const [GOLDEN, VIOLET, BLUE] = [14010, 13010, 12010];
/**
 * The first is the lord of the decks at the start; the second is only owned.
 */
const [LORD, OTHER_LORD] = [20001, 20002];

/** The first cards of the lists. */
const HERO = "ChangeTeamGuideSrc";
/**
 * `CardLists` gives these names to cards as it draws, so they move to another card when the order
 * changes.
 */
const DEVIL = "ChangeTeamGuideSrcDevil";

const idOf = (staticId: number) => `item-${staticId}`;
const nameOf = (staticId: number) => tab.Data.ItemTableByID.getValue(staticId)!.Name;
/**
 * Looked up at each call, because an answer may put other data in its place.
 */
const deck = (index = 0) => Role.Instance.RoleData.decks[index]!;
/**
 * Each test opens a new page, so it mustn't be kept between them.
 */
const page = () => DeckLayer.decklayerInstance!;
const place = (index: number) => page().team.node_card[index]!.node;
const lordPlace = () => page().team.mowang_node.node;
const detail = () => GetPopLayer("prefab/CardDetail")?.get(CardDetail);

beforeAll(prepareClient);
beforeEach(async () => {
  connect();
  await openLobby({
    rankData: { score: 100, historyMaxScore: 100 },
    items: [
      { staticId: BLUE, level: 9 },
      { staticId: VIOLET, level: 1 },
      { staticId: GOLDEN, level: 1 },
      { staticId: OTHER_LORD },
    ],
  });
  // The lobby opens on another page. The wait after the tap lets the deck page come in.
  await run();
  tap("toggleDeck");
  await run(0.5);
});

// --- Other cards for the deck ---

test("a hero that is held comes loose, and goes where it is dropped", async () => {
  await carry(HERO, place(2));
  const request = { deckIndex: 0, cardIndex: 2, cardUuid: idOf(GOLDEN) };
  expect(sent(Ptl.ChangeDecksReq)).toMatchObject(request);
  // The drag has taken the finger from the card, so letting go isn't a click that would open its
  // detail.
  expect(detail()).toBeUndefined();

  // The deck changes once the server agrees.
  expect(textOf(place(2))).not.toContain(nameOf(GOLDEN));
  // `with` makes a copy, so the deck itself stays unchanged until the answer arrives.
  const deckItems = deck().deckItems.with(2, idOf(GOLDEN));
  receive(Ptl.ChangeDecksRsp, { deckIndex: 0, deckItems });
  await run(0.5);
  expect(textOf(place(2))).toContain(nameOf(GOLDEN));
  // Golden is in the deck now, so violet is the first of those beside it.
  expect(textOf(HERO)).toContain(nameOf(VIOLET));
});

test("a lord takes over the deck; what the lists show changes with it", async () => {
  await carry(DEVIL, lordPlace());
  const request = { deckIndex: 0, cardUUID: idOf(OTHER_LORD) };
  expect(sent(Ptl.SetLordReq)).toMatchObject(request);
  receive(Ptl.SetLordRsp, { lord: idOf(OTHER_LORD) });
  await run(0.1);
  expect(deck().lord).toBe(idOf(OTHER_LORD));
  expect(page().team.mowang_node.getUUID()).toBe(idOf(OTHER_LORD));
  // The new lord swells for a moment and is back at its size 0.4 seconds after the answer.
  expect(lordPlace().scaleX).toBeGreaterThan(1);
  await run(0.3);
  expect(lordPlace().scaleX).toBe(1);
  // The lord that was replaced goes back to the list.
  expect(page().lists.cards?.lords[0]).toBe(LORD);
});

test.each<[string, () => Promise<void>]>([
  ["a hero dropped on the lord", () => carry(HERO, lordPlace())],
  ["a lord dropped on a hero", () => carry(DEVIL, place(0))],
  ["a card dropped beside the deck", () => carry(HERO, find("btn_sort"))],
  ["a finger that moves at once: it scrolls", () => carry(HERO, place(0), 0)],
  [
    "a short tap",
    async () => {
      // The finger leaves before the card comes loose. The second that follows is longer than that
      // delay, so a timer left running would show itself.
      tap(HERO);
      await run(1);
    },
  ],
])("%s changes nothing", async (_, touch) => {
  await touch();
  // Neither request may have gone out: one is for heroes, the other for lords.
  expect(unread()).not.toContain("ChangeDecksReq");
  expect(unread()).not.toContain("SetLordReq");
  expect(page().placement.pfb_select_card.node.active).toBe(false);
});

test("a card under the finger stops the pages and the choice of decks until it is let go", async () => {
  const letGo = hold(HERO);
  // Long enough for the card to come loose while the finger stays where it is.
  await run(0.4);
  const { pageView } = MainScene.Instance!;
  const isFree = () => [pageView.draggable, page().team.decks!.toggle_team[1]!.interactable];
  expect(isFree()).toEqual([false, false]);
  letGo();
  await run();
  expect(isFree()).toEqual([true, true]);
  expect(detail()).toBeUndefined();
});

test("a hero chosen in its detail goes where the player taps next", async () => {
  tap(HERO);
  await run(0.5);
  tap("btn_use");
  await run(0.5);
  expect(textOf("node_use")).toContain("点击要替换的位置");
  const there = middleOf(place(4));
  // Asked before the tap, since the tap is what makes the next one at this spot stray.
  const isFirstStray = isStrayTap(there);
  tap(there);
  // The other half of a double tap.
  expect([isFirstStray, isStrayTap(there)]).toEqual([false, true]);
  await run(0.5);
  expect(sent(Ptl.ChangeDecksReq)).toMatchObject({ cardIndex: 4, cardUuid: idOf(GOLDEN) });
  // The tap on the deck only places the card and doesn't open the detail of the hero that was
  // there.
  expect(detail()).toBeUndefined();
  expect(page().lists.node.active).toBe(true);
});

// --- Decks ---

test("another deck shows at once, and is the player's once the server agrees", async () => {
  // The decks start alike, so one hero is changed to tell them apart. "toggle_team_3" counts from
  // 1 and is index 2 here.
  deck(2).deckItems = deck().deckItems.with(0, idOf(BLUE));
  tap("toggle_team_3");
  await run(0.6);
  expect(textOf(place(0))).toContain(nameOf(BLUE));
  expect(sent(Ptl.ChangeTeamIndexReq).deckIndex).toBe(2);
  // What shows has changed already, but the player's own index waits for the answer.
  expect(Role.Instance.DeckIndex).toBe(0);
  receive(Ptl.ChangeTeamIndexRsp);
  expect(Role.Instance.DeckIndex).toBe(2);
});

test("a deck that another screen has chosen shows when the player comes back", async () => {
  deck(1).deckItems = deck().deckItems.with(0, idOf(BLUE));
  tap("toggleBattle");
  await run(0.5);
  // Chosen while the deck page is out of sight, so it has to catch up when it is opened again.
  chooseDeck(1);
  receive(Ptl.ChangeTeamIndexRsp);
  expect(Role.Instance.DeckIndex).toBe(1);
  tap("toggleDeck");
  await run(0.5);
  expect(textOf(place(0))).toContain(nameOf(BLUE));
});

test.each([
  ["its lord", idOf(LORD), { staticId: LORD, level: 1 }],
  ["no lord: the other keeps its own", "", null],
])("a deck is copied with %s", async (_, lord, lordData) => {
  // The target gets another lord than the source, which tells a lord that was copied from one that
  // was kept.
  deck().lord = lord;
  deck(3).lord = idOf(OTHER_LORD);
  tap("btn_menu");
  tap("btn_copy_card");
  await run();
  tap("bt_team04");
  const request = sent(Ptl.CopyDeckReq);
  expect(request).toMatchObject({ deckIndex: 3, lordData });
  // The cards go out in the order of the deck, as their places count.
  expect(request.DeckData.map(({ staticId }) => idOf(staticId))).toEqual(deck().deckItems);

  const { DeckData } = request;
  // The answer differs from the request on purpose: golden replaces the first hero, while the
  // player has no card 999, so the second place keeps its hero.
  DeckData[0] = new proto.FightCardData({ staticId: GOLDEN });
  DeckData[1] = new proto.FightCardData({ staticId: 999 });
  receive(Ptl.CopyDeckRsp, { ...request, DeckData });
  await run(0.5);
  expect(deck(3)).toMatchObject({
    deckItems: deck().deckItems.with(0, idOf(GOLDEN)),
    lord: lord || idOf(OTHER_LORD),
  });
  // The page moves to the deck that was copied to.
  expect(page().getTeamIdx()).toBe(3);
  expect(textOf("BlackTips")).toBe("卡组复制成功");
});

test("a menu left open isn't in the way on the next page", async () => {
  tap("btn_menu");
  tap("toggleBattle");
  await run(0.5);
  tap("toggleDeck");
  await run(0.5);
  // The button toggles the menu. Had it stayed open, this tap would close it, and "btn_share"
  // couldn't be tapped.
  tap("btn_menu");
  tap("btn_share");
  await run(0.5);
  expect(GetPopLayer("prefab/ConfirmShareCards")).not.toBeNull();
});

test("the deck that shows is shared, and only the world's channel rests then", async () => {
  Role.Instance.RoleCup = 1000;
  page().selectTeam(1);
  receive(Ptl.ChangeTeamIndexRsp);
  deck(1).lord = idOf(OTHER_LORD);
  // Writing to the data directly tells nobody, so the page has to be asked to draw.
  page().refreshTeam();
  tap("btn_menu");
  tap("btn_share");
  await run(0.5);
  tap("btn_world");
  const { message } = sent(Ptl.ChatSendShareCardsReq);
  // The lord comes last, behind the heroes.
  expect(JSON.parse(message).CardIDList.at(-1)).toBe(OTHER_LORD);

  const { WorldChannel, AllianceChannel } = proto.ChatChannelType;
  const chat = ManagerLocalChatMsg.getInstance();
  receive(Ptl.ChatSendShareCardsRsp, { channel: AllianceChannel, cd: 7 });
  // The alliance's answer brings a wait of 7, too, but the one that is kept for the world's
  // channel stays at 0.
  expect(chat.ChatCD).toBe(0);
  receive(Ptl.ChatSendShareCardsRsp, { channel: WorldChannel, cd: 7 });
  await run();
  // Several tips may show by now, so only the last line counts.
  expect([chat.ChatCD, textOf("BlackTips").split("\n").at(-1)]).toEqual([7, "卡组分享成功"]);
});

test("a sixth deck that was bought can be chosen as soon as the player comes back", async () => {
  const { toggle_team, btnLockSix } = page().team.decks!;
  const shown = () => [toggle_team[5]!.node.active, btnLockSix.active];
  tap("toggleBattle");
  await run(0.5);
  expect(shown()).toEqual([false, true]);
  // The answer brings the whole list of decks, now with a sixth, which is a copy of the first.
  receive(Ptl.BuyStarSeniorVipRsp, {
    decks: [...Role.Instance.RoleData.decks, new proto.DeckData(deck())],
  });
  tap("toggleDeck");
  await run(0.5);
  expect(shown()).toEqual([true, false]);
});

test("a late answer is for the deck that was asked about", async () => {
  await carry(DEVIL, lordPlace());
  tap("toggle_team_2");
  // This answer doesn't name its deck, and another one shows already. The lord must still go to
  // deck 0, for which it was requested.
  receive(Ptl.SetLordRsp, { lord: idOf(OTHER_LORD) });
  receive(Ptl.ChangeTeamIndexRsp);
  expect([deck(0).lord, deck(1).lord]).toEqual([idOf(OTHER_LORD), idOf(LORD)]);
});

// --- The lists ---

test("the lists count what there is, and the button sorts what the player has", async () => {
  const { lists } = page();
  const all = (type: tab.CardType) => tab.Data.CardTable.filter(({ Type }) => Type === type).length;
  const { CardType_Hero, CardType_Lord } = tab.CardType;
  const heroes = all(CardType_Hero);
  // 5 heroes in the deck and 3 beside it make 8, and the rest are still to be won. The deck's lord
  // counts among the 2.
  expect([
    lists.lbl_own_card_num.text,
    lists.lbl_unown_card_num.text,
    lists.lbl_devil_card_num.text,
  ]).toEqual([`8/${heroes}`, `${heroes - 8}/${heroes}`, `2/${all(CardType_Lord)}`]);

  const { unowned, lords } = lists.cards!;
  const orders = [];
  // Five rounds for four orders: the last must equal the first. Each round notes what shows before
  // it taps.
  for (let i = 0; i < 5; i++) {
    orders.push([lists.lbl_sort_title.text, ...lists.cards!.owned]);
    tap("btn_sort");
  }
  const [golden, violet, blue] = [GOLDEN, VIOLET, BLUE].map(idOf);
  // Golden cards begin with more levels than others.
  expect(orders).toEqual([
    ["品质降序", golden, violet, blue],
    ["等级升序", violet, golden, blue],
    ["等级降序", blue, golden, violet],
    ["品质升序", blue, violet, golden],
    ["品质降序", golden, violet, blue],
  ]);
  // Sorting touches only the heroes the player has; the other two lists stay as they were.
  expect(lists.cards).toMatchObject({ unowned, lords });
  // The fifth tap has led on to the rising levels again.
  expect(lists.spr_select_arrow_up.active).toBe(true);

  // Without a lord none counts, and all are listed.
  deck().lord = "";
  page().refreshTeam();
  expect(lists.lbl_devil_card_num.text).toBe(`0/${all(CardType_Lord)}`);
  expect(lists.cards?.lords).toEqual([LORD, ...lords]);
});

test("a season's end puts heroes out of reach again", () => {
  // Counts the cards that name an arena as what they wait for. `match` gives null if there are
  // none, hence the 0.
  const waiting = () => textOf(page().lists.layout_unown_area).match(/竞技场/g)?.length ?? 0;
  Role.Instance.RoleCup = 1000;
  const before = waiting();
  Role.Instance.RoleCup = 10;
  // Setting the cups is enough to have the lists drawn again; nothing else is called in between.
  expect(waiting()).toBeGreaterThan(before);
});

test("the detail goes from card to card, and acts on the one that it shows", async () => {
  const step = async (way: 1 | -1) => {
    Net.pushLoaclMessage(LOCAL_MESSAGE.Localmsg_NextRightHeroID, way);
    await run();
  };
  const shown = () => textOf(detail()!.info.node);
  tap(lordPlace());
  await run(0.5);
  // From the deck's lord the way leads through the lords of the list, first the one that the
  // player has.
  await step(1);
  expect(shown()).toContain(nameOf(OTHER_LORD));
  await step(1);
  // A lord that the player lacks.
  expect(() => find("btn_use_devil")).toThrow();
  await step(-1);
  tap("btn_use_devil");
  expect(sent(Ptl.SetLordReq).cardUUID).toBe(idOf(OTHER_LORD));
  await run(0.5);

  tap(place(0));
  await run(0.5);
  const first = shown();
  await step(-1);
  // The deck's first hero is the start of the row, so a step back stays on it.
  expect(shown()).toBe(first);
  // The row goes through 5 heroes of the deck, its lord, the listed lords and then the heroes
  // beside it. From the first hero, golden is therefore 6 steps away plus one for each listed
  // lord.
  for (const _ of page().lists.cards!.lords) await step(1);
  for (let i = 0; i < 6; i++) await step(1);
  expect(shown()).toContain(nameOf(GOLDEN));
  expect(find("btn_use").active).toBe(true);
});

// --- Tabs ---

test("the cores have a tab, which opens later in the game", async () => {
  const { ToggleType_Card, ToggleType_Recommend } = ToggleType;
  const { toggles, contents } = page().tabs;
  const cores = contents[ToggleType_Recommend]!.node;
  // A tab without content would lead nowhere.
  for (const [i, { node }] of contents.entries())
    expect(toggles[i]!.node.active).toBe(node.children.length > 0);

  const { OpenFunctionName_CoreUpgrade: feature } = tab.OpenFunctionName;
  // The limit comes from the table, so the test holds if the number there changes.
  const cups = tab.Data.OpenFunctionLimitTableByFunctionName.getValue(feature)!.OpenCondition;
  tap(toggles[ToggleType_Recommend]!.node);
  await run(0.2);
  expect(textOf("BlackTips")).toBe(`奖杯数达到${cups}后开放核心升级`);
  // The tap is refused: the content stays hidden and the mark remains on the hero tab.
  expect([cores.activeInTree, toggles[ToggleType_Card]!.checked]).toEqual([false, true]);
  // Nor does the way from a single core lead around the gate.
  collectCoreManager.showCoreUpgrade = true;
  Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_ResetDeckLayer);
  expect(cores.activeInTree).toBe(false);

  Role.Instance.RoleCup = cups;
  tap(toggles[ToggleType_Recommend]!.node);
  // With exactly the number of cups needed the tab opens, and the heroes make way for it.
  expect([cores.activeInTree, page().placement.node.activeInTree]).toEqual([true, false]);
});
