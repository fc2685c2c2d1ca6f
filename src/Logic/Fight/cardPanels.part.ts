/*
 * Builds the nodes of three displays about cards and hands them to the components that fill them:
 * a tower's card, an own card, and a bubble for an opponent's card. The first two share one place
 * and one face, made by addFace, and differ in what is added to the face or held back from it.
 * Each callback returns its labels, sprites and nodes under the field names of the component. All
 * three start inactive.
 */
import { fontSizes, palette } from "@/art/style";
import { addNode, addPart, InputBlocker, type Node, Sprite, screen } from "@/engine";
import {
  caption,
  everywhere,
  heading,
  inset,
  label,
  picture,
  remark,
  richText,
  row,
  strong,
} from "@/kit";
import type { Lift } from "./board.part";
import { EnemyCardTips } from "./EnemyCardTips";
import { FightCardAttrItem } from "./FightCardAttrItem";
import { CARD_HEIGHT, FightCardInfo, ROW_HEIGHT } from "./FightCardInfo";
import { FightSelfCardInfo } from "./FightSelfCardInfo";

const WIDTH = 600;
const CELL = { width: 278, height: 42 };

/** They lie over the opponent's half: the player goes on meanwhile. */
export function addCardPanels(uiNode: Node, lift: Lift) {
  // The anchor is the middle of the upper edge, so the panel hangs down from y, and what lies in
  // it has negative y values counted from that edge.
  const place = {
    x: 320,
    y: lift.middle + lift.toTray + 165,
    anchor: [0.5, 1],
    width: WIDTH,
    height: CARD_HEIGHT,
    active: false,
  } as const;
  return {
    common_card_info: addPart(uiNode, FightCardInfo, place, (_, root) => {
      const { lbl_card_type, ...face } = addFace(root);
      // Two columns and three rows under the face: item 0 gets x = -142, item 1 gets x = 142 in
      // the same row, and item 5 gets x = 142, two ROW_HEIGHTs lower.
      const attrItems = Array.from({ length: 6 }, (_, i) =>
        attribute(root, {
          x: (i % 2) * 284 - 142,
          y: -CARD_HEIGHT - ROW_HEIGHT * Math.floor(i / 2) - 10,
        }),
      );
      const change = { ...caption, x: 284, y: -42, align: "right", active: false } as const;
      return { ...face, lbl_card_type, lbl_attack_change: label(root, change), attrItems };
    }),
    node_self_card_info: addPart(uiNode, FightSelfCardInfo, place, (_, root) => {
      const { lbl_card_type, ...face } = addFace(root);
      // Both panels get the same face, so the label exists here too; it is hidden and kept out of
      // the returned fields.
      lbl_card_type.node.active = false;
      return face;
    }),
    node_card_info: addTips(uiNode).node,
  };
}

/** The card, and beside it what it does. */
function addFace(root: Node) {
  picture(root, "UI/panel", { fit: "sliced", edges: everywhere });
  root.add(InputBlocker);
  const portrait = addNode(root, { x: -228, y: -82 });
  const size = { width: 112, height: 112 };
  const spr_item_bg = addNode(portrait, size).add(Sprite);
  const spr_item_icon = addNode(portrait, size).add(Sprite);
  const spr_frame = addNode(portrait, size).add(Sprite);
  // Anchored at its left end, so a longer name moves the marks behind it to the right instead of
  // running into them.
  const words = row(root, { x: -156, y: -42, anchor: [0, 0.5], spacing: 16 });
  const lbl_card_name = label(words, heading);
  const node_fixed_desc = row(words, { spacing: 12 });
  return {
    spr_item_bg,
    spr_item_icon,
    spr_frame,
    lbl_card_name,
    node_fixed_desc,
    lbl_card_lv: label(portrait, { ...strong, x: -38, y: -36 }),
    lbl_attr_title: label(node_fixed_desc, { ...caption, color: palette.highlight }),
    lbl_card_type: label(node_fixed_desc, remark),
    rich_txt_description: richText(root, {
      x: -156,
      y: -68,
      width: 430,
      align: "left",
      valign: "top",
      fontSize: fontSizes.small,
    }),
  };
}

function attribute(parent: Node, place: { x: number; y: number }): FightCardAttrItem {
  return addPart(parent, FightCardAttrItem, { ...place, ...CELL, active: false }, (_, root) => {
    const basic = inset(root, CELL);
    // Anchored at its right end, 278 / 2 - 10 = 129 from the middle of the cell, so longer values
    // grow to the left, towards the name.
    const values = row(basic, { spacing: 4, x: CELL.width / 2 - 10, anchor: [1, 0.5] });
    return {
      node_basic_attr: basic,
      spr_attr_icon: addNode(basic, { x: -118, width: 30, height: 30 }).add(Sprite),
      lbl_attr_name: label(basic, { ...remark, text: "--", x: -98, align: "left" }),
      lbl_cur_attr_val: label(values, { ...caption, text: "-" }),
      lbl_suffix_mark: label(values, remark),
    };
  });
}

/** Below the opponent's cards. */
function addTips(uiNode: Node): EnemyCardTips {
  const place = { x: 320, y: screen.height - 128, width: 480, height: 108, active: false };
  return addPart(uiNode, EnemyCardTips, place, (_, root) => ({
    node_card_info: picture(root, "UI/bubble", { width: 480, height: 108, fit: "sliced" }).node,
    lbl_card_name: label(root, { ...strong, y: 28 }),
    lbl_card_desc: richText(root, { y: 8, width: 440, valign: "top", fontSize: fontSizes.small }),
  }));
}
