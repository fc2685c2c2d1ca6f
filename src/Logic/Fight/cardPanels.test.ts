/*
 * Tests with taps and drags in an opened fight when the displays about cards show, what they say
 * and what ends them. A tower's panel opens with a delay, so the tests let 0.3 s pass before they
 * look for it, while closing is checked at once. Towers are put on the board directly with
 * buildTower, without an answer from the server. The last test is about canDelegate alone and
 * touches no panel.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import { saveFightCardInfoState } from "@/Logic/Common/CommonInterface/displaySettings";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { connect, prepareClient, unread } from "@/testing/client";
import { fighter, openFight, play } from "@/testing/fight";
import { drag, run, tap, textOf } from "@/testing/stage";
import { canDelegate } from "./delegation.rules";
import type { FightScene } from "./FightScene";

let scene: FightScene;

beforeAll(prepareClient);
beforeEach(async () => {
  connect();
  scene = await openFight();
  // One test below turns this setting off; setting it anew before each test keeps that from
  // reaching the next ones.
  saveFightCardInfoState(true);
  await run();
});

const cell = (index: number) => scene.bottomGridNode.children[index]!;

test("a touch on a tower tells about its card, and the next one beside the panel ends that", async () => {
  scene.buildTower(3, 11010, 1, true);
  scene.buildTower(4, 15001, 1, true);
  const panel = scene.common_card_info!;
  tap(cell(3));
  await run(0.3);
  expect(panel.node.active).toBe(true);
  expect(textOf(panel.node)).toContain("露娜");
  expect(textOf(panel.node)).toContain("攻击间隔");
  // A touch on the panel itself leaves it open; only the one beside it, on the cell, closes it.
  tap(panel.node);
  expect(panel.node.active).toBe(true);
  tap(cell(3));
  expect(panel.node.active).toBe(false);
  tap(cell(4));
  await run(0.3);
  expect(panel.node.active).toBe(false);
});

test.each([0, 0.3])("a finger that drags after %f s doesn't read", async (held) => {
  scene.buildTower(3, 11010, 1, true);
  // They don't merge: the dragged one stays.
  scene.buildTower(4, 11020, 1, true);
  await drag(cell(3), 80, 0, held);
  expect(scene.common_card_info?.node.active).toBe(false);
  // The second look comes after the wait that opens the panel for a plain tap, so an opening that
  // was merely put off would be noticed too.
  await run(0.3);
  expect(scene.common_card_info?.node.active).toBe(false);
});

test("nor where merging is still to be taught", async () => {
  scene.enableCompound = false;
  scene.buildTower(3, 11010, 1, true);
  // Held for 0.1 s, which is less than the wait for the panel: the drag has to cancel an opening
  // that is still to come.
  await drag(cell(3), 80, 0, 0.1);
  await run(0.3);
  expect(scene.common_card_info?.node.active).toBe(false);
});

test("after a short tap the next one closes what it has opened", async () => {
  scene.buildTower(3, 11010, 1, true);
  tap(cell(3));
  await run(0.3);
  expect(scene.common_card_info?.node.active).toBe(true);
  // No time runs between this tap and the check, so the panel must close with the touch itself,
  // even if that lands on a button.
  tap(scene.btnBuild.node);
  expect(scene.common_card_info?.node.active).toBe(false);
});

test("players who don't want to read about towers don't", async () => {
  saveFightCardInfoState(false);
  scene.buildTower(3, 11010, 1, true);
  tap(cell(3));
  await run(0.3);
  expect(scene.common_card_info?.node.active).toBe(false);
});

test("a second shape is told about as the first", () => {
  const panel = scene.common_card_info!;
  panel.setData(14091, 1, 1, 0);
  expect(panel.node.active).toBe(true);
  // Another id, yet it closes the panel as a second call for the same card would: 14090 and 14091
  // count as two shapes of one card.
  panel.setData(14090, 1, 1, 0);
  expect(panel.node.active).toBe(false);
});

test("the mark on an own card tells about it, and strengthens nothing", () => {
  const panel = scene.node_self_card_info!;
  const [portrait] = scene.bottomPortraits;
  tap(portrait!.btn_watch!);
  expect(textOf(panel.node)).toContain("黑桃");
  expect(unread()).not.toContain("FightStrengthReq");
  tap(panel.node);
  expect(panel.node.active).toBe(false);
});

test("while the mark explains nothing, a tap on it strengthens", () => {
  scene.enableWatchCardInfo = false;
  // Plenty of mana, so that the price can't be what keeps the request back.
  scene.setMana(999);
  tap(scene.bottomPortraits[0]!.btn_watch!);
  expect(unread()).toContain("FightStrengthReq");
});

test("a tower and an own card are never told about at once, and any touch ends either", async () => {
  scene.buildTower(3, 11010, 1, true);
  const [first, second] = scene.bottomPortraits.map(({ btn_watch }) => btn_watch!);
  // The tower's panel comes first, the own card's second; the two may never both be true.
  const shown = () => [scene.common_card_info?.node.active, scene.node_self_card_info?.node.active];
  tap(first!);
  expect(shown()).toEqual([false, true]);
  tap(cell(3));
  await run(0.3);
  expect(shown()).toEqual([true, false]);
  tap(first!);
  expect(shown()).toEqual([false, true]);
  // The mark of another card changes what the panel tells about and leaves it open. Only the same
  // mark once more, in the next step, closes it.
  tap(second!);
  expect(shown()).toEqual([false, true]);
  tap(second!);
  expect(shown()).toEqual([false, false]);
  // A finger that was quicker than the tower's panel.
  tap(cell(3));
  // The tower's panel is still waiting to open when this tap comes. It must be called off, or it
  // would appear 0.3 s later together with the own card's.
  tap(first!);
  await run(0.3);
  expect(shown()).toEqual([false, true]);
  tap(scene.btnBuild.node);
  expect(shown()).toEqual([false, false]);
});

test("a tower's panel says what buffs, its own and the ground's, make of its attack", () => {
  scene.buildTower(3, 11010, 1, true, { instanceId: 8 });
  const buffOf = (buffID: number, buffValue: number) => [
    new proto.SingleBuffData({ buffID, buffValue }),
  ];
  const { CardExtraAttrType_CommonLevelDamageDown, CardExtraAttrType_PumpkinCritRateUplAtkUp } =
    tab.CardExtraAttrType;
  // Sets the whole list of the tower's own buffs, found by the instance id 8. An empty list
  // therefore takes the earlier ones away, as the end of this test relies on.
  const weaken = (buff: proto.SingleBuffData[]) =>
    scene.updateTowerBuff([new proto.TowerBuffData({ towerInstanceID: 8, buff })]);
  // Closes the panel and opens it again, so that the text is made from the buffs of this moment.
  // Gives undefined if no change of the attack is mentioned.
  const read = () => {
    scene.common_card_info?.close();
    scene.showCommonCardInfo(scene.bottomTowerGrid[3]!);
    return /攻击力 [-+]\d+%/.exec(textOf(scene.common_card_info!.node))?.[0];
  };
  expect(read()).toBeUndefined();
  weaken(buffOf(CardExtraAttrType_CommonLevelDamageDown, 30));
  expect(read()).toBe("攻击力 -30%");
  const buff = buffOf(CardExtraAttrType_PumpkinCritRateUplAtkUp, 50);
  // The ground's buff goes by player and cell, here the cell 3 in which the tower stands, and not
  // by the id of the tower.
  const buffDatas = [new proto.GridBuffData({ playerTag: 0, gridIdx: 3, buff })];
  play(scene, {
    evt: proto.FightEvtNum.GridBuff,
    gridBuff: new proto.FightEvtGridBuff({ buffDatas }),
  });
  // The two are added and not multiplied: -30 + 50 = +20, whereas 0.7 * 1.5 would have made +5%.
  expect(read()).toBe("攻击力 +20%");
  weaken([]);
  expect(read()).toBe("攻击力 +50%");
});

test("each card of the opponent's is told about until the next touch", () => {
  const tips = scene.node_card_info!;
  const marked = () => scene.topPortraits.map(({ spr_select }) => spr_select?.node.active);
  tap(scene.topPortraits[0]!.spPortrait.node);
  expect(textOf(tips)).toContain("黑桃");
  tap(scene.topPortraits[2]!.spPortrait.node);
  expect(textOf(tips)).toContain("露娜");
  // One tap both ends the tips about the first card and opens those about the third, so the mark
  // has to move along.
  expect(marked()).toEqual([false, false, true, false, false]);
  tap(cell(0));
  expect(tips.active).toBe(false);
});

test("the server plays whole decks that it knows, in duels", () => {
  const card = (staticId: number) => new proto.FightCardData({ staticId });
  const deck = (lord: number, ...heroes: number[]) =>
    fighter({ deckData: heroes.map(card), lordData: card(lord) });
  const known = deck(20001, 11002, 11000, 11001, 11010, 13040);
  const { PvP, RookiePvP, PvE, Training } = proto.FightType;
  // The deck is the same in all three, so the type of the fight alone makes the difference.
  expect([PvP, PvE, Training].map((type) => canDelegate(type, known))).toEqual([
    true,
    false,
    false,
  ]);
  // One thing is wrong at a time: here the lord, 20002 for 20001, and in the next line one hero,
  // 11020 for 13040.
  expect(canDelegate(PvP, deck(20002, 11002, 11000, 11001, 11010, 13040))).toBe(false);
  expect(canDelegate(PvP, deck(20001, 11002, 11000, 11001, 11010, 11020))).toBe(false);
  // RookiePvP is a duel as well, so it is the deck of a plain fighter that is refused here.
  expect(canDelegate(RookiePvP, fighter())).toBe(false);
});
