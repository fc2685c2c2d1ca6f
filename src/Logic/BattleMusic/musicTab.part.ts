/*
 * Lays out the battle music sheet of the deck page: a head with help and the total bonus, then one
 * section for owned music and one for the rest. It only builds nodes and hands them, with the cell
 * prefab, to Decklayer_MusicList.
 */
import { palette } from "@/art/style";
import { addPart, type Node, prefab } from "@/engine";
import { amount, caption, everywhere, iconButton, inset, label, row, simpleItem } from "@/kit";
import { collectionSection, collectionSheet } from "@/Logic/DeckLayer/tabSheet.part";
import { Decklayer_MusicItem } from "./Decklayer_MusicItem";
import { Decklayer_MusicList } from "./Decklayer_MusicList";

const CELL = { width: 143, height: 196 };

const musicItem = prefab(Decklayer_MusicItem, CELL, (_, root) => {
  inset(root, CELL);
  // The three state labels share one place and start hidden, so no more than one may be active at
  // a time or the texts overlap.
  const state = (text: string, color: string) =>
    label(root, { ...caption, text, color, y: -78, active: false }).node;
  return {
    icon: simpleItem(root, { y: 34, size: 112 }),
    zcpf_zasy: state("使用中", palette.good),
    zcpf_yyy: state("已拥有", palette.text),
    zcyy_weiyongyou: state("未拥有", palette.softText),
  };
});

/** The battle music, on the deck page. */
export function musicTab(parent: Node): Decklayer_MusicList {
  return addPart(parent, Decklayer_MusicList, { edges: everywhere }, (it, root) => {
    const { head, content } = collectionSheet(root, "战斗音乐", { spacing: 12 });
    iconButton(head, "UI/help", { x: -120, scale: 0.7, click: () => it.onBtnHelp() });
    // The row starts hidden, and the total is its child, so caption and number appear together.
    const expNode = row(head, { x: 284, anchor: [1, 0.5], spacing: 8, active: false });
    label(expNode, { text: "全体暴击伤害" });
    return {
      Owncontent: collectionSection(content, "我的音乐"),
      Unowncontent: collectionSection(content, "未获得的音乐"),
      itemPrefab: musicItem,
      expNode,
      lbl_map_total_value: label(expNode, amount),
    };
  });
}
