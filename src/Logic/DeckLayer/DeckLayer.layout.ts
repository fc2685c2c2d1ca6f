import { fontSizes, palette } from "@/art/style";
import { Align, addNode, addPart, type Label, LayoutBox, type Node, prefab } from "@/engine";
import {
  bubble,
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
import { cardRowPrefab } from "@/Logic/Common/cardRow.part";
import { lordPanel } from "@/Logic/Common/lordPanel.part";
import { lockedDeck } from "@/Logic/SummonCard/lockedDeck.part";
import { summonCardManager } from "@/Logic/SummonCard/SummonCardManager";
import { CardLists } from "./CardLists";
import { CardPlacement } from "./CardPlacement";
import { DeckActions } from "./DeckActions";
import { DeckLayer } from "./DeckLayer";
import { DeckTabs } from "./DeckTabs";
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
  const others = ["node_recommend_layer", "node_pet_layer", "node_battle_map_layer", "node_tech"];
  const contents = [placement.node, ...others.map((name) => addNode(body, { ...place, name }))];
  return {
    placement,
    team: placement.team,
    lists: placement.lists,
    actions: addActions(placement.team.node),
    tabs: addTabs(root, body, contents),
  };
});

// --- The deck ---

function addDeck(parent: Node, choose: (index: number) => void): ShownDeck {
  const place = { height: DECK_HEIGHT, edges: { left: 4, right: 4, top: 4 } };
  return addPart(parent, ShownDeck, place, (_, root) => {
    panel(root, { edges: everywhere });
    const bar = tabBar(root, { x: -300, y: 84, anchor: [0, 0.5] });
    const toggle_team = [0, 1, 2, 3, 4, 5].map((i) => {
      const toggle = tab(bar, String(i + 1), { width: 68, height: 56, click: () => choose(i) });
      toggle.node.name = `toggle_team_${i + 1}`;
      toggle.greysOut = true;
      return toggle;
    });
    const btnLockSix = lockedDeck(bar, 68, 56, () => summonCardManager.onReleaseSixCardGroup());

    const y = -32;
    inset(root, { x: -252, y, width: CARD + 10, height: 164 });
    const heroes = row(root, { x: 304, y, anchor: [1, 0.5], spacing: 3 });
    return {
      toggle_team,
      btnLockSix,
      mowang_node: smallPortrait(root, { x: -252, y, size: CARD }),
      node_devil_info_panel: lordPanel(root, { x: -252, y, size: 130 }),
      node_card: [1, 2, 3, 4, 5].map((i) =>
        smallPortrait(heroes, { name: `node_card_${i}`, size: CARD }),
      ),
    };
  });
}

function addActions(deck: Node): DeckActions {
  return addPart(deck, DeckActions, { x: 240, y: 84, width: 120, height: 56, z: 1 }, (it, root) => {
    const style = { fontSize: fontSizes.text, height: 56 } as const;
    const toggle = () => it.onMenu();
    button(root, "操作", { ...style, name: "btn_menu", width: 120, color: "blue", click: toggle });
    const buttonsTip = addNode(root);
    // A touch beside the menu closes it.
    addNode(buttonsTip, { width: 2000, height: 4000 }).on("touch-start", toggle);
    const menu = bubble(buttonsTip, { x: -36, y: -36, width: 192 });
    menu.add(LayoutBox).setStyle({ kind: "column", spacing: 10, padding: 16 });
    const action = (text: string, click: () => void) =>
      button(menu, text, { ...style, width: 160, height: 68, click });
    return {
      buttonsTip,
      btn_copy_card: action("复制卡组", () => it.onCopy()),
      trainingBtn: action("训练", () => it.onTraining()),
    };
  });
}

// --- The cards below it ---

function addLists(parent: Node): CardLists {
  const place = { edges: { left: 4, right: 4, top: DECK_HEIGHT + 8, bottom: BOTTOM - 10 } };
  return addPart(parent, CardLists, place, (it, root) => {
    panel(root, { edges: everywhere });
    const scroll_view = scrollArea(root, {
      width: ROW,
      height: 100,
      spacing: 10,
      padding: { top: 10, bottom: 40 },
    });
    scroll_view.node.add(Align).edges = { left: 9, right: 9, top: 9, bottom: 15 };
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

function addTabs(root: Node, body: Node, contents: readonly Node[]): DeckTabs {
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
