import { palette } from "@/art/style";
import { Align, addNode, addPart, type Label, type Node, prefab } from "@/engine";
import {
  button,
  caption,
  column,
  everywhere,
  heading,
  inset,
  label,
  panel,
  picture,
  redDot,
  row,
  scrollArea,
  smallPortrait,
  strong,
  tab,
  tabBar,
} from "@/kit";
import { battleMapTab } from "@/Logic/BattleMapStore/battleMapTab.part";
import { coreTab } from "@/Logic/CollectCore/coreTab.part";
import { cardRowPrefab } from "@/Logic/Common/cardRow.part";
import { lordPanel } from "@/Logic/Common/lordPanel.part";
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
import { ShownDeck } from "./ShownDeck";

/** The lobby's own bars, above and below. */
const [TOP, BOTTOM] = [84, 108];
/** Of the deck, above the lists. */
const DECK_HEIGHT = 250;
const CARD = 97;
const ROW = 603;
export default prefab(DeckLayer, { edges: everywhere }, (page, root) => {
  const body = addNode(root);
  const place = { edges: everywhere };
  const placement = addPart(body, CardPlacement, place, (_, content) => {
    const lists = addLists(content);
    const node_use = addHint(content);
    return {
      lists,
      team: addDeck(content, (index) => page.onTeam(index)),
      node_use,
      node_temp: addNode(node_use, { y: -40 }),
      pfb_select_card: smallPortrait(content, { active: false, z: 1 }),
    };
  });
  // A tab without any content is hidden.
  const tabContent = (name: string) => addNode(body, { ...place, name }).add(TabContent);
  const cores = tabContent("node_recommend_layer");
  const coreList = coreTab(cores.node);
  cores.onOpen = () => coreList.initData();
  cores.onLeave = () => coreList.destroyPage();
  const pets = tabContent("node_pet_layer");
  const petList = petTab(pets.node);
  pets.onOpen = () => petList.initView();
  const looks = tabContent("node_battle_map_layer");
  const battleMaps = battleMapTab(looks.node);
  looks.onOpen = () => page.requestBattleMapInfo();
  const technology = tabContent("node_tech");
  const technologies = technologyTab(technology.node);
  technology.onOpen = () => technologies.show();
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
  const place = { height: DECK_HEIGHT, edges: { left: 4, right: 4, top: 4 } };
  return addPart(parent, ShownDeck, place, (_, root) => {
    panel(root, { edges: everywhere });
    const y = -32;
    inset(root, { x: -252, y, width: CARD + 10, height: 164 });
    const heroes = row(root, { x: 304, y, anchor: [1, 0.5], spacing: 3 });
    return {
      decks: deckBar(root, { x: -300, y: 84 }, choose),
      mowang_node: smallPortrait(root, { x: -252, y, size: CARD }),
      // Only its button for the talents shows, beside the numbers of the decks.
      node_devil_info_panel: lordPanel(root, { x: 60, y: -18, size: 190 }),
      node_card: [1, 2, 3, 4, 5].map((i) =>
        smallPortrait(heroes, { name: `node_card_${i}`, size: CARD }),
      ),
    };
  });
}

// --- The cards below it ---

function addLists(parent: Node): CardLists {
  const place = { edges: { left: 4, right: 4, top: DECK_HEIGHT + 8, bottom: BOTTOM - 10 } };
  return addPart(parent, CardLists, place, (it, root) => {
    panel(root, { edges: everywhere });
    criticalAtkNode(root, ValueType.CriticalAtk, { edges: { left: 9, top: 9 } });
    recommendButton(root, { edges: { right: 14, top: 6 } });
    const scroll_view = scrollArea(root, {
      width: ROW,
      height: 100,
      spacing: 10,
      padding: { top: 10, bottom: 40 },
    });
    scroll_view.node.add(Align).edges = { left: 9, right: 9, top: 60, bottom: 15 };
    const { content } = scroll_view;
    const section = (title: string): readonly [bar: Node, count: Label, rows: Node] => {
      const bar = inset(content, { width: ROW, height: 48 });
      const text = label(bar, { ...strong, text: title, x: -ROW / 2 + 20, align: "left" });
      const count = label(bar, {
        ...strong,
        x: text.node.x + text.node.width + 14,
        align: "left",
        color: palette.highlight,
      });
      const rows = column(content, { width: ROW, spacing: 8 });
      return [bar, count, rows];
    };
    const [first, lbl_own_card_num, layout_own_area] = section("我的英雄");
    const [, lbl_devil_card_num, layout_devil_area] = section("领主");
    const [, lbl_unown_card_num, layout_unown_area] = section("未获得的英雄");
    return {
      scroll_view,
      pfb_card_group: cardRowPrefab(),
      lbl_own_card_num,
      lbl_devil_card_num,
      lbl_unown_card_num,
      layout_own_area,
      layout_devil_area,
      layout_unown_area,
      ...addSorting(first, () => it.onSortClick()),
    };
  });
}

function addSorting(bar: Node, click: () => void) {
  const sort = button(bar, "", {
    name: "btn_sort",
    x: 220,
    width: 150,
    height: 46,
    color: "blue",
    click,
  });
  const arrow = { x: 54, y: 4 };
  return {
    lbl_sort_title: label(sort.node, { ...caption, x: -12, y: 4 }),
    spr_select_arrow_up: picture(sort.node, "deck/ascending", arrow).node,
    spr_select_arrow_down: picture(sort.node, "deck/ascending", { ...arrow, angle: 180 }).node,
  };
}

/** While a card waits for its place. */
function addHint(parent: Node): Node {
  const place = { edges: { left: 4, right: 4, top: DECK_HEIGHT + 8, bottom: BOTTOM - 10 } };
  const hint = panel(parent, { ...place, active: false });
  label(hint, { ...heading, text: "点击要替换的位置", y: 120 });
  label(hint, { text: "点击其他地方取消", y: 80, color: palette.softText });
  return hint;
}

// --- Tabs ---

function addTabs(root: Node, body: Node, contents: readonly TabContent[]): DeckTabs {
  const place = { height: 64, edges: { left: 0, right: 0, top: TOP + 4 } };
  return addPart(root, DeckTabs, place, (tabs, bar) => {
    const types = tabBar(bar);
    const toggles = ["英雄", "核心", "宠物", "外观", "科技"].map((text, type) =>
      tab(types, text, { width: 118, click: () => tabs.choose(type) }),
    );
    return {
      body: body.add(Align),
      contents,
      toggles,
      dots: toggles.map(({ node }) => redDot(node, { x: 48, y: 20, z: 1 })),
    };
  });
}
