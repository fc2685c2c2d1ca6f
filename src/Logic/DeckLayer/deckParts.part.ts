import { palette } from "@/art/style";
import { Align, addNode, type Label, type Node, type NodeOptions } from "@/engine";
import {
  button,
  caption,
  column,
  heading,
  inset,
  label,
  panel,
  picture,
  row,
  scrollArea,
  smallPortrait,
  strong,
} from "@/kit";
import { cardRowPrefab } from "@/Logic/Common/portraits/cardRow.part";
import { lordPanel } from "@/Logic/Common/portraits/lordPanel.part";
import type { CardLists } from "./CardLists";

/* What the pages have in common on which the player puts a deck together. */

const CARD = 97;
const ROW = 603;

/** The places of a deck, below a line for what else belongs to it. */
export function deckPlaces(root: Node) {
  const y = -32;
  inset(root, { x: -252, y, width: CARD + 10, height: 164 });
  const heroes = row(root, { x: 304, y, anchor: [1, 0.5], spacing: 3 });
  return {
    mowang_node: smallPortrait(root, { x: -252, y, size: CARD }),
    // Only its button for the talents shows, at the end of that line.
    node_devil_info_panel: lordPanel(root, { x: 60, y: -18, size: 190 }),
    node_card: [1, 2, 3, 4, 5].map((i) =>
      smallPortrait(heroes, { name: `node_card_${i}`, size: CARD }),
    ),
  };
}

interface Areas {
  /** Of the heroes that can be chosen, the lords, and the other heroes. */
  titles: readonly [string, string, string];
  /** What the page keeps of the sheet for itself. */
  top: number;
  bottom: number;
}

/** The cards to choose from. */
export function cardAreas(it: CardLists, root: Node, { titles, top, bottom }: Areas) {
  const scroll_view = scrollArea(root, {
    width: ROW,
    height: 100,
    spacing: 10,
    padding: { top: 10, bottom: 40 },
  });
  scroll_view.node.add(Align).edges = { left: 9, right: 9, top, bottom };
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
  const [first, lbl_own_card_num, layout_own_area] = section(titles[0]);
  const [, lbl_devil_card_num, layout_devil_area] = section(titles[1]);
  const [, lbl_unown_card_num, layout_unown_area] = section(titles[2]);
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

/** In place of the lists, while a card waits for its place. */
export function placeHint(parent: Node, place: NodeOptions, text = "点击要替换的位置") {
  const node_use = panel(parent, { ...place, active: false });
  label(node_use, { ...heading, text, y: 120 });
  label(node_use, { text: "点击其他地方取消", y: 80, color: palette.softText });
  return { node_use, node_temp: addNode(node_use, { y: -40 }) };
}
