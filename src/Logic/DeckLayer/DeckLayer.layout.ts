/*
 * Lays out the deck page: the deck with its card lists, four further tabs, and the bar that
 * switches between them. Each tab's content sits in a node with a `TabContent`, whose `onOpen`
 * fills it when it is chosen, so that building the page loads none of those lists. The deck, the
 * lists and the card on its way belong to `CardPlacement`, which moves cards between them. The
 * parts are handed to `DeckLayer` together at the end.
 */
import { Align, addNode, addPart, type Node, prefab } from "@/engine";
import { everywhere, panel, redDot, smallPortrait, tab, tabBar } from "@/kit";
import { aiGuideButton } from "@/Logic/AiGuide/aiGuideButton.part";
import { battleMapTab } from "@/Logic/BattleMapStore/battleMapTab.part";
import { coreTab } from "@/Logic/CollectCore/coreTab.part";
import { recommendButton } from "@/Logic/RecommendDeck/recommendButton.part";
import { petTab } from "@/Logic/shop/pet/petTab.part";
import { technologyTab } from "@/Logic/Technology/technologyTab.part";
import { CardLists } from "./CardLists";
import { CardPlacement } from "./CardPlacement";
import { ValueType } from "./CriticalAtkNode";
import { criticalAtkNode } from "./criticalAtkNode.part";
import { DeckLayer } from "./DeckLayer";
import { DeckTabs, TabContent } from "./DeckTabs";
import { deckActions, deckBar } from "./deckBar.part";
import { cardAreas, deckPlaces, placeHint } from "./deckParts.part";
import { ShownDeck } from "./ShownDeck";

/** The lobby's own bars, above and below. */
const [TOP, BOTTOM] = [84, 108];
/** Of the deck, above the lists. */
const DECK_HEIGHT = 250;
/**
 * The deck starts 4 from the top and is 250 high, so it ends at 254. The lists begin at 258, which
 * leaves a gap of 4.
 */
const LISTS = { edges: { left: 4, right: 4, top: DECK_HEIGHT + 8, bottom: BOTTOM - 10 } };

/**
 * A generator, so that the page can be built in pieces, with a pause at each `yield`. The page's
 * fields come from the final `return`, so nothing may use them while it is being built.
 */
export default prefab(DeckLayer, { edges: everywhere }, function* (page, root) {
  const body = addNode(root);
  const place = { edges: everywhere };
  const placement = addPart(body, CardPlacement, place, (_, content) => {
    const lists = addLists(content);
    const hint = placeHint(content, LISTS);
    // The card on its way starts hidden, and its z of 1 keeps it above the lists and the deck that
    // it is dragged across.
    return {
      lists,
      team: addDeck(content, (index) => page.onTeam(index)),
      ...hint,
      pfb_select_card: smallPortrait(content, { active: false, z: 1 }),
    };
  });
  yield;
  // A tab without any content is hidden.
  const tabContent = (name: string) => addNode(body, { ...place, name }).add(TabContent);
  const cores = tabContent("node_recommend_layer");
  const coreList = coreTab(cores.node);
  cores.onOpen = () => coreList.initData();
  // The only tab here that also has something to do when the player leaves it.
  cores.onLeave = () => coreList.destroyPage();
  yield;
  const pets = tabContent("node_pet_layer");
  const petList = petTab(pets.node);
  pets.onOpen = () => petList.initView();
  yield;
  const looks = tabContent("node_battle_map_layer");
  const battleMaps = battleMapTab(looks.node);
  looks.onOpen = () => battleMaps.open();
  yield;
  const technology = tabContent("node_tech");
  const technologies = technologyTab(technology.node);
  technology.onOpen = () => technologies.show();
  yield;
  // The order must match the labels in `addTabs` and the values of `ToggleType`: a tab finds its
  // content by its index. The hero tab has no hook, since its lists are drawn along with the deck.
  const contents = [placement.node.add(TabContent), cores, pets, looks, technology];
  return {
    placement,
    team: placement.team,
    lists: placement.lists,
    battleMaps,
    actions: deckActions(placement.team.node, { x: 240, y: 84 }),
    tabs: addTabs(root, body, contents),
  };
});

// --- The deck ---

function addDeck(parent: Node, choose: (index: number) => void): ShownDeck {
  // The choice of a deck isn't handled here but passed up through `choose`, which ends in the
  // page's `onTeam`.
  const place = { height: DECK_HEIGHT, edges: { left: 4, right: 4, top: 4 } };
  return addPart(parent, ShownDeck, place, (_, root) => {
    panel(root, { edges: everywhere });
    return { decks: deckBar(root, { x: -300, y: 84 }, choose), ...deckPlaces(root) };
  });
}

// --- The cards below it ---

function addLists(parent: Node): CardLists {
  return addPart(parent, CardLists, LISTS, (it, root) => {
    panel(root, { edges: everywhere });
    criticalAtkNode(root, ValueType.CriticalAtk, { edges: { left: 9, top: 9 } });
    recommendButton(root, { edges: { right: 10, top: 6 } });
    aiGuideButton(root, { edges: { right: 148, top: 6 } });
    return cardAreas(it, root, {
      titles: ["我的英雄", "领主", "未获得的英雄"],
      top: 60,
      bottom: 15,
    });
  });
}

// --- Tabs ---

function addTabs(root: Node, body: Node, contents: readonly TabContent[]): DeckTabs {
  const place = { height: 64, edges: { left: 0, right: 0, top: TOP + 4 } };
  return addPart(root, DeckTabs, place, (tabs, bar) => {
    const types = tabBar(bar);
    // A label's index is its tab's type: "核心" is 1 and opens `contents[1]`, the cores. A new tab
    // needs its entry at the same index in both lists.
    const toggles = ["英雄", "核心", "宠物", "外观", "科技"].map((text, type) =>
      tab(types, text, { width: 118, click: () => tabs.choose(type) }),
    );
    // The body was added without edges. Its `Align` goes to the tabs along with the contents, so
    // that they can set its bounds.
    return {
      body: body.add(Align),
      contents,
      toggles,
      dots: toggles.map(({ node }) => redDot(node, { x: 48, y: 20, z: 1 })),
    };
  });
}
