/*
 * Builds the deck page's tab of cores, a bar of buttons above a list. The list's rows come from
 * two prefabs, with and without room for a title, and all parts go to `RecommendDeckLayer`, whose
 * methods the buttons call.
 */
import { Align, addNode, addPart, type Node, type Prefab, prefab } from "@/engine";
import {
  button,
  everywhere,
  heading,
  inset,
  label,
  list,
  picture,
  row,
  smallPortrait,
  strong,
} from "@/kit";
import { TAB_WIDTH, tabSheet } from "@/Logic/DeckLayer/tabSheet.part";
import { CoreUpgradeListItem } from "./CoreUpgradeListItem";
import { coreSlot } from "./coreSlot.part";
import { RecommendDeckLayer } from "./RecommendDeckLayer";

const [ROW, TITLE] = [190, 57];
const HEAD = 76;

/** A group's first row has room for its title. */
function line(titled: boolean): Prefab<CoreUpgradeListItem> {
  const height = titled ? ROW + TITLE : ROW;
  return prefab(CoreUpgradeListItem, { width: TAB_WIDTH, height }, (_, root) => {
    const sheet = addNode(root, { edges: { centerX: 0, centerY: 0 } });
    // At y 97 and 48 high the title spans 73 to 121: above the body's panel, which ends at 62.5,
    // and below the top of a titled row at 123.5.
    const title = inset(sheet, { y: ROW / 2 + 2, width: TAB_WIDTH, height: 48 });
    const texts = row(title, { x: 20 - TAB_WIDTH / 2, anchor: [0, 0.5], spacing: 14 });
    // Half a title down, the body fills the lower 190 of the 247: its middle lies 123.5 - 28.5 =
    // 95 above the row's edge.
    const body = addNode(sheet, { y: titled ? -TITLE / 2 : 0 });
    inset(body, { width: TAB_WIDTH, height: ROW - 8 });
    const slots = row(body, { x: 78, spacing: 18 });
    return {
      node_title: title,
      lbl_title: label(texts, strong),
      lbl_count: label(texts, strong),
      body,
      portrait: smallPortrait(body, { x: -226, size: 108 }),
      slots: Array.from({ length: 3 }, () => coreSlot(slots)),
    };
  });
}

/** The cores of all cards, on the deck page. */
export function coreTab(parent: Node): RecommendDeckLayer {
  return addPart(parent, RecommendDeckLayer, { edges: everywhere }, (it, root) => {
    const sheet = tabSheet(root);
    const bar = addNode(sheet, { height: HEAD, edges: { left: 0, right: 0, top: 6 } });
    const place = { width: 150, height: 56, color: "blue" } as const;
    const filter = button(bar, "", {
      ...place,
      name: "btn_filter",
      x: -216,
      click: () => it.onBtn(),
    });
    const order = button(bar, "", {
      ...place,
      name: "btn_level",
      x: -54,
      click: () => it.onBtnLevel(),
    });
    label(order.node, { ...strong, text: "等级", x: -14, y: 4 });
    button(bar, "收集核心", { x: 190, width: 200, height: 62, click: () => it.toCollectCore() });
    const arrow = addNode(order.node, { x: 42, y: 4 });
    // The half turn sits on the picture inside, which leaves the angle of `arrow` itself free for
    // the layer.
    picture(arrow, "deck/ascending", { angle: 180 });
    const list_view = list(sheet, { width: TAB_WIDTH, height: 100, spacing: 6, bDelay: true });
    // The bar ends 6 + 76 = 82 below the top, so the list begins just under it, at 84.
    list_view.node.add(Align).edges = { left: 14, right: 14, top: HEAD + 8, bottom: 14 };
    return {
      list_view,
      itemPrefab: line(false),
      titledPrefab: line(true),
      buttonLabel: label(filter.node, { ...heading, y: 4, fontSize: 26 }),
      kz_anniu_djsj: arrow,
    };
  });
}
