import { palette } from "@/art/style";
import { Align, addNode, addPart, LayoutBox, type Node, prefab } from "@/engine";
import {
  amount,
  caption,
  column,
  everywhere,
  heading,
  iconButton,
  inset,
  label,
  panel,
  row,
  scrollArea,
  simpleItem,
  strong,
} from "@/kit";
import { Decklayer_MusicItem } from "./Decklayer_MusicItem";
import { Decklayer_MusicList } from "./Decklayer_MusicList";

const WIDTH = 603;
const HEAD = 66;
/** The lobby's bar below the page. */
const BOTTOM = 98;

const CELL = { width: 143, height: 196 };

const musicItem = prefab(Decklayer_MusicItem, CELL, (_, root) => {
  inset(root, CELL);
  const state = (text: string, color: string) =>
    label(root, { ...caption, text, color, y: -78, active: false }).node;
  return {
    icon: simpleItem(root, { y: 34, size: 112 }),
    zcpf_zasy: state("使用中", palette.good),
    zcpf_yyy: state("已拥有", palette.text),
    zcyy_weiyongyou: state("未拥有", palette.softText),
  };
});

function section(parent: Node, title: string): Node {
  const head = inset(parent, { width: WIDTH, height: 48 });
  label(head, { ...strong, text: title, x: 20 - WIDTH / 2, align: "left" });
  const grid = column(parent, { width: WIDTH });
  grid.get(LayoutBox)?.setStyle({ kind: "grid", columns: 4, spacing: 10, align: "left" });
  return grid;
}

/** The battle music, on the deck page. */
export function musicTab(parent: Node): Decklayer_MusicList {
  return addPart(parent, Decklayer_MusicList, { edges: everywhere }, (it, root) => {
    const sheet = panel(root, { edges: { left: 4, right: 4, top: 4, bottom: BOTTOM } });
    const head = addNode(sheet, { height: HEAD, edges: { left: 0, right: 0, top: 6 } });
    label(head, { ...heading, text: "战斗音乐", x: -284, align: "left" });
    iconButton(head, "UI/help", { x: -120, scale: 0.7, click: () => it.onBtnHelp() });
    const expNode = row(head, { x: 284, anchor: [1, 0.5], spacing: 8, active: false });
    label(expNode, { text: "全体暴击伤害" });

    const view = scrollArea(sheet, { width: WIDTH, height: 100, spacing: 12 });
    view.node.add(Align).edges = { left: 14, right: 14, top: HEAD + 6, bottom: 14 };
    return {
      Owncontent: section(view.content, "我的音乐"),
      Unowncontent: section(view.content, "未获得的音乐"),
      itemPrefab: musicItem,
      expNode,
      lbl_map_total_value: label(expNode, amount),
    };
  });
}
