/*
 * Builds the bar along the lobby's top edge: face, name, level and experience, the two currencies,
 * their tips and a field for commands. Touches go to the roleInfo component on the bar, which also
 * receives the parts as a record and fills them. The helpers below each make one kind of part, and
 * the caller gets only the bar's node.
 */
import { fontSizes } from "@/art/style";
import { addPart, Button, type Label, type Node, type Sprite } from "@/engine";
import {
  bubble,
  caption,
  editBox,
  iconButton,
  label,
  panel,
  picture,
  progressBar,
  strong,
} from "@/kit";
import { roleInfo } from "./roleInfo";

/** What the player has, above the lobby's pages. */
export function addTopBar(root: Node): Node {
  const place = { height: 84, edges: { left: 0, right: 0, top: 0 } };
  const bar = addPart(root, roleInfo, place, (it, node) => {
    picture(node, "Lobby/top", { edges: { left: 0, right: 0, top: 0 } });
    // Portrait and frame share this centre. The frame is made second and is 72 wide against 62, so
    // it shows 5 on each side of the portrait.
    const face = { x: -284, y: 4 };
    const exp = progressBar(node, { x: -154, y: -14, width: 146, height: 30, color: "blue" });
    const level = picture(exp.node, "Lobby/level", { x: -74, width: 44, height: 44 });
    const expCount = label(exp.node, { ...strong, x: 10, fontSize: 16 });
    // The two counters nearly touch: the add button of this one ends at 22 + 70 + 20 = 112, and
    // the diamond's icon begins at 218 - 76 - 28 = 114. Widening either means moving them.
    const gold = counter(node, "gold", 22, () => it.buy("node_jinbi"));
    const diamonds = counter(node, "diamond", 218, () => it.buy("node_zhuanshi"));
    whenTouched(level, () => it.tellExp());
    whenTouched(gold.icon, () => it.tellGold());
    whenTouched(diamonds.icon, () => it.tellDiamonds());
    return {
      head: picture(node, "", { ...face, width: 62, height: 62 }),
      headKuang: picture(node, "", { ...face, width: 72, height: 72 }),
      roleName: label(node, { ...strong, x: -238, y: 21, width: 158, height: 28, align: "left" }),
      spr_role_exp: level,
      lbl_role_level: label(level.node, { ...caption, y: 1 }),
      progress_bar_role_exp: exp,
      lbl_lv_exp: expCount,
      gold_node: gold.node,
      gold_coin: gold.icon,
      jinbi: gold.count,
      node_btn_gold_coin: gold.add,
      demond_node: diamonds.node,
      demond_coin: diamonds.icon,
      zuanshi: diamonds.count,
      node_btn_diamond: diamonds.add,
      expTipsNode: tip(node, -160, "升级英雄获得经验，升级后有奖励"),
      goldTipsNode: tip(node, 0, "金币：升级英雄和领主"),
      demondTipsNode: tip(node, 170, "钻石：购买商品和召唤英雄"),
      ...commands(it, node, expCount),
    };
  });
  return bar.node;
}

/**
 * The amount and the add button both run `buy`. The icon is handed back without a handler, so that
 * the caller can give it its own.
 */
function counter(bar: Node, what: string, x: number, buy: () => void) {
  const { node } = picture(bar, "UI/bar", { x, y: 4, width: 170, height: 42, fit: "sliced" });
  const count = label(node, { ...strong, x: 2, width: 100, height: 42 });
  // Not the icon, which tells what it stands for.
  count.node.add(Button).onClick = buy;
  return {
    node,
    count,
    icon: picture(node, `ItemIcon/${what}`, { x: -76, width: 56, height: 56 }),
    add: iconButton(node, "Lobby/add", { x: 70, width: 40, height: 40, click: buy }).node,
  };
}

function whenTouched({ node }: Sprite, tell: () => void): void {
  // Reacts to the press itself and does not wait for the release.
  node.on("touch-start", tell);
}

function tip(bar: Node, x: number, text: string): Node {
  // Raised by z above the bar's other parts but below the command panel, which has z 2. The tip is
  // 280 wide and its text 250, which leaves 15 at either side.
  const node = bubble(bar, { x, y: -44, width: 280, height: 96, z: 1 });
  label(node, { text, y: -52, width: 250, height: 70, fontSize: fontSizes.text });
  return node;
}

/** The count of experience leads developers to a field for commands. */
function commands(it: roleInfo, bar: Node, { node: count }: Label) {
  count.on("touch-end", () => it.toggleCommands());
  const gmnode = panel(bar, { y: -110, width: 560, height: 120, z: 2 });
  const editbox = editBox(gmnode, { width: 500, placeholder: "1 5000" });
  // The command goes out whenever editing ends; there is no separate button to send it.
  editbox.node.on("editing-ended", () => it.sendCommand());
  return { gmnode, editbox };
}
