/*
 * Builds the bar across the top of the lobby and binds its pieces to the roleInfo part. The
 * builder creates pictures, labels and the progress bar, then returns them under the field names
 * that roleInfo uses; the caller gets just the bar's node.
 */
import { fontSizes, textOutline } from "@/art/style";
import { addPart, type Node } from "@/engine";
import { roleInfo } from "@/Logic/Common/roleInfo";
import { label, picture, progressBar } from "@/prefab/kit";

const text = { fontSize: fontSizes.text, bold: true, outline: textOutline } as const;

/** What the player has, above the lobby's pages. */
export function addTopBar(root: Node): Node {
  const place = { height: 84, edges: { left: 0, right: 0, top: 0 } };
  const bar = addPart(root, roleInfo, place, (_, node) => {
    picture(node, "Lobby/top", { edges: { left: 0, right: 0, top: 0 } });
    const level = picture(node, "Lobby/level", { x: -276, y: 4 });
    const exp = progressBar(node, { x: -178, y: 4, width: 156, height: 34, color: "blue", z: -0 });
    // The two counters are 184 apart and each is 164 wide, which leaves a gap of 20.
    const gold = counter(node, "gold", 30);
    const diamonds = counter(node, "diamond", 214);
    return {
      spr_role_exp: level,
      lbl_role_level: label(level.node, { ...text, y: 2 }),
      progress_bar_role_exp: exp,
      lbl_lv_exp: label(exp.node, { ...text, fontSize: 17, x: 8 }),
      gold_node: gold.node,
      gold_coin: gold.icon,
      jinbi: gold.count,
      demond_node: diamonds.node,
      demond_coin: diamonds.icon,
      zuanshi: diamonds.count,
    };
  });
  return bar.node;
}

/**
 * Icon and count hang under the counter's own picture, so a change of `x` moves all three
 * together.
 */
function counter(bar: Node, what: string, x: number) {
  const { node } = picture(bar, "UI/bar", { x, y: 4, width: 164, height: 42, fit: "sliced" });
  return {
    node,
    icon: picture(node, `ItemIcon/${what}`, { x: -74, width: 58, height: 58 }),
    count: label(node, { ...text, x: 14, width: 110, height: 34 }),
  };
}
