/*
 * Draws the card parts in their various states, one scene per entry, for looking at them outside
 * the game. A scene first logs in a player with chosen items, then places the parts and fills them
 * through their usual methods. The order matters, because parts look up items, marks and challenge
 * settings while they are being filled. Some of that state is shared beyond the scene, so it is
 * set just before it is needed.
 */
import type { Samples } from "@/dev/samples";
import { addNode, type Node } from "@/engine";
import { cardProgress, inset, label, playerCard, smallPortrait } from "@/kit";
import { ChallengeMain } from "@/Logic/Challenge/ChallengeMain";
import { CardNodeState } from "@/Logic/Common/CommonInterface";
import { ManagerNewCardRedDot } from "@/Logic/Common/redDots/ManagerNewCardRedDot";
import { tab } from "@/Table/table_gen";
import { logIn } from "@/testing/player";
import { cardRow } from "./cardRow.part";
import { lordPanel } from "./lordPanel.part";
import type { PlayerCard } from "./PlayerCard";
import { card, mediumPortrait } from "./plainCards.part";
import type { SmallPortrait } from "./SmallPortrait";

const {
  CARD_NODE_STATE_NONE,
  CARD_NODE_STATE_IN_TEAM,
  CARD_NODE_STATE_OWN,
  CARD_NODE_STATE_UNOWN,
  CARD_NODE_STATE_LOCKED,
  CARD_NODE_STATE_CHANGECARD,
} = CardNodeState;

/**
 * Items are addressed below as "item-" plus the staticId, so 11010 becomes "item-11010". A card
 * that is absent here has to be shown by its own id, as SmallPortrait.initData returns without
 * drawing when it finds no item.
 */
const owned = [
  { staticId: 11010, level: 3, count: 4 },
  { staticId: 13040, level: 2, count: 9 },
  { staticId: 14170, level: 1, count: 1 },
  { staticId: 12041, level: 13, count: 900 },
  { staticId: 20002, level: 3, count: 12 },
  { staticId: 20004, level: 2, count: 2 },
];

/**
 * Counts from the top left, row by row, within 600 units of width. With four columns the step is
 * 150, so i = 5 lands in the second column of the second row: x = 20 + 150 * 1.5 = 245, y = 1000 -
 * 232 = 768.
 */
function place(i: number, columns = 4) {
  const step = 600 / columns;
  return { x: 20 + step * (0.5 + (i % columns)), y: 1000 - 232 * Math.floor(i / columns) };
}

function named<T>(
  scene: Node,
  states: Readonly<Record<string, (at: { x: number; y: number }) => T>>,
): void {
  // Object.entries keeps the order in which names were written, except that names which are whole
  // numbers would move to the front and shift the places.
  for (const [i, [name, show]] of Object.entries(states).entries()) {
    const at = place(i);
    show(at);
    label(scene, { text: name, x: at.x, y: at.y - 112, width: 150, height: 26, fontSize: 18 });
  }
}

export default {
  "own cards": (scene) => {
    logIn({ rankData: { score: 100 }, items: owned });
    const marks = ManagerNewCardRedDot.getInstance();
    // Clears the marks first, so that a badge for a new card comes from the sample that sets the
    // mark again.
    for (const { staticId } of owned) marks.signCardState(staticId, false);
    // Takes the filling now and the place later: the portrait is created when named calls the
    // returned function.
    const show = (fill: (card: SmallPortrait) => void) => (at: { x: number; y: number }) =>
      fill(smallPortrait(scene, at));
    named(scene, {
      "in the deck": show((it) => it.initData("item-11010", CARD_NODE_STATE_IN_TEAM)),
      "can level up": show((it) => it.initData("item-13040", CARD_NODE_STATE_OWN)),
      new: show((it) => {
        // Has to come before initData, which reads the mark while it draws the badge.
        marks.signCardState(14170, true);
        it.initData("item-14170", CARD_NODE_STATE_OWN);
      }),
      "at its top": show((it) => it.initData("item-12041", CARD_NODE_STATE_OWN)),
      "to be won": show((it) => it.initWithStaticId(14090, CARD_NODE_STATE_UNOWN)),
      "can be won": show((it) => it.initWithStaticId(11002, CARD_NODE_STATE_UNOWN)),
      locked: show((it) => it.initData("item-13040", CARD_NODE_STATE_LOCKED)),
      empty: show((it) => it.setEmptyInfo()),
      lord: show((it) => it.initData("item-20002", CARD_NODE_STATE_OWN)),
      "to be changed": show((it) => it.initData("item-13040", CARD_NODE_STATE_CHANGECARD)),
      shaking: show((it) => {
        it.initData("item-11010", CARD_NODE_STATE_IN_TEAM);
        it.playExchangeAni();
      }),
      "without copies": show((it) => {
        // Has to come before initData too, since hiding the copies takes effect with the next
        // refresh.
        it.hideProgressNode();
        it.initData("item-11010", CARD_NODE_STATE_NONE);
      }),
    });
  },
  rows: (scene) => {
    const heroes = tab.Data.CardTable.filter(({ Type }) => Type === tab.CardType.CardType_Hero);
    const ids = heroes.map(({ ID }) => ID);
    // Levels run 1, 2, 3, 4 and start over. Counts go 1, 8, 3, 10 and so on; as 7 and 12 share no
    // factor, twelve cards in a row get twelve different counts between 1 and 12.
    logIn({
      items: ids.map((staticId, i) => ({
        staticId,
        level: 1 + (i % 4),
        count: 1 + ((i * 7) % 12),
      })),
    });
    // Shows at most the first 25 heroes. A slice that reaches past the end is shorter, and the row
    // hides the slots left over.
    for (let i = 0; i < 5; i++) {
      const cards = ids.slice(5 * i, 5 * i + 5).map((id) => `item-${id}`);
      cardRow(scene, { x: 320, y: 1030 - 200 * i }).initData(cards, CARD_NODE_STATE_OWN);
    }
    // Lords go in by their own ids; one that the player lacks is drawn as not owned. Three ids
    // leave the last two slots hidden.
    cardRow(scene, { x: 320, y: 60 }).initDevilData([20001, 20003, 20005]);
  },
  "any player's cards": (scene) => {
    logIn({ items: owned });
    const show = (fill: (card: PlayerCard) => void) => (at: { x: number; y: number }) =>
      fill(playerCard(scene, at));
    named(scene, {
      card: show((it) => it.initData(13040, 4, false)),
      "with its job": show((it) => {
        it.initData(14170, 2, false);
        it.setJOb();
      }),
      "best of the fight": show((it) => it.initData(11020, 9, false, false, 11020)),
      "in a skin": show((it) => it.initSkinCardData(11010, 30001, 7, false)),
      head: show((it) => it.initData(11010, 1, false, true)),
      "head in its frame": show((it) => it.initData(13040, 1, false, true, 0, 301)),
      "not owned": show((it) => {
        it.initData(14090, 1, false);
        it.setRecommendDeckState(false);
      }),
      blank: show((it) => it.reset(tab.ItemQuality.ItemQuality_Golden)),
      lord: show((it) => it.initData(20005, 4, false)),
    });
    for (const [i, size] of [56, 72, 88, 104].entries()) {
      playerCard(scene, { x: 80 + 130 * i, y: 270, size }).initData(12041, 4, false);
    }
  },
  lords: (scene) => {
    Object.assign(tab.Data.GetKeyValue_ConfigTable(), { NormalTalentMaxPoint: 50 });
    logIn({ level: 12, rankData: { score: 100 }, items: owned });
    // Two columns, 330 units between rows: i = 4 gives x = 170 and y = 960 - 660 = 300.
    const at = (i: number) => ({ x: 170 + 300 * (i % 2), y: 960 - 330 * Math.floor(i / 2) });
    lordPanel(scene, at(0)).initDevilDataOfUUID("item-20002", 2);
    lordPanel(scene, { ...at(1), numbered: true }).initDevilDataOfUUID("item-20004", 2);
    lordPanel(scene, at(2)).initDevilDataOfStaticID(20005, 3, [], false);
    lordPanel(scene, at(3)).initDevilDataOfStaticID(0, 0, [], false);
    // This flag is static and so outlives the scene. It is raised for the last panel alone and
    // lowered again below, or lords in scenes drawn later would find it set.
    ChallengeMain.lockLordID = true;
    const locked = lordPanel(scene, { ...at(4), size: 160 });
    locked.setChallengeFlag(true);
    locked.initDevilDataOfUUID("item-20001");
    ChallengeMain.lockLordID = false;
  },
  "copies that come in": (scene) => {
    logIn({ items: owned });
    const ground = inset(scene, { x: 320, y: 800, width: 560, height: 360 });
    const cells = addNode(ground);
    const rewards = [
      [11010, 2],
      [13040, 3],
      [14090, 1],
    ] as const;
    for (const [i, [id, count]] of rewards.entries()) {
      // Relative to the middle of the inset: -180, 0 and 180 for the three rewards.
      const x = 180 * (i - 1);
      card(cells, { x, y: 60 }).initWithInfo({ id, count, isNew: i === 2 });
      cardProgress(cells, { x, y: -70 }).setData(id, count);
    }
    card(scene, { x: 200, y: 480 }).initWithInfo({ id: 1, count: 500, isNew: false });
    mediumPortrait(scene, { x: 400, y: 480 }).setData(20001);
  },
} satisfies Samples;
