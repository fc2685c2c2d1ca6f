/*
 * Lays out the popup that compares damage: headings on top, five rows below and a button to close
 * it. Fights against each other and side by side have different headings in the same place, each
 * kind under nodes of its own, so `FightDataStatistics` can switch between them. The returned
 * names are the fields which that class fills.
 */
import { fontSizes, palette, textOutline } from "@/art/style";
import { addNode, addPart, type Node } from "@/engine";
import { button, inset, label, picture, popup, progressBar } from "@/kit";
import { playerCard } from "@/kit/playerCard";
import { FightDamageData } from "./FightDamageData";
import { FightDataStatistics } from "./FightDataStatistics";

const ROWS = 5;
const ROW_HEIGHT = 116;

const bold = { bold: true, outline: textOutline } as const;

/** Two cards at the sides, their bars between them. */
function row(body: Node, i: number): FightDamageData {
  // Rows follow each other every 124 units: 238, 114, -10, -134, -258.
  const place = { y: 238 - i * (ROW_HEIGHT + 8), width: 560, height: ROW_HEIGHT };
  return addPart(body, FightDamageData, place, (_, root) => {
    inset(root, { width: 560, height: ROW_HEIGHT });
    const half = { width: 164, height: 28, y: -18 } as const;
    // Both grow from the middle.
    const own = addNode(root, { scale: [-1, 1] });
    return {
      node_self_card: playerCard(root, { x: -224, size: 96 }),
      node_other_card: playerCard(root, { x: 224, size: 96 }),
      self_prog_val: progressBar(own, { ...half, x: 88, color: "blue" }),
      other_prog_val: progressBar(root, { ...half, x: 88, color: "red" }),
      lbl_self_damage_val: label(root, { ...bold, x: -88, y: 20, fontSize: fontSizes.heading }),
      lbl_other_damage_val: label(root, { ...bold, x: 88, y: 20, fontSize: fontSizes.heading }),
    };
  });
}

/**
 * The two flags of a side lie on the same spot, so only one of them may be active.
 */
function flag(parent: Node, text: string, x: number, color: "yellow" | "grey"): Node {
  const place = { x, width: 84, height: 52 };
  const { node } = picture(parent, `UI/button_${color}`, { ...place, fit: "sliced" });
  label(node, { text, y: 3, fontSize: fontSizes.small, ...bold });
  return node;
}

export default popup(FightDataStatistics, { title: "伤害统计", size: [608, 900] }, (it, body) => {
  const side = { ...bold, fontSize: fontSizes.heading } as const;
  const other = { ...side, x: 236, color: "#ff9a9a" };
  // Lies on the body itself, as this heading fits both kinds of fight.
  label(body, { ...side, text: "我方", x: -236, y: 334, color: "#8fc6ff" });
  // The flags hang below this node as well, and hide together with it.
  const node_pvp = addNode(body, { y: 334 });
  label(node_pvp, { ...side, text: "VS", color: palette.highlight });
  label(node_pvp, { ...other, text: "对方" });
  const node_cooperation = addNode(body, { y: 384 });
  label(node_cooperation, { text: "坚守回合", x: -10, align: "right" });
  // Shares its height with `node_pvp`, and "队友" stands where "对方" does, so the two nodes must not
  // show at once.
  const node_total_damage = addNode(body, { y: 334 });
  label(node_total_damage, { ...other, text: "队友" });
  const total = { ...bold, color: palette.highlight } as const;
  button(body, "确 定", { name: "btn_confirm", y: -386, click: () => it.hide() });
  return {
    node_pvp,
    node_cooperation,
    node_total_damage,
    rows: Array.from({ length: ROWS }, (_, i) => row(body, i)),
    lbl_round_count: label(node_cooperation, { ...total, x: 6, align: "left" }),
    lbl_self_total_damage: label(node_total_damage, { ...total, x: -48 }),
    lbl_other_total_damage: label(node_total_damage, { ...total, x: 48 }),
    spr_self_win_flag: flag(node_pvp, "胜利", -150, "yellow"),
    spr_self_failed_flag: flag(node_pvp, "失败", -150, "grey"),
    spr_other_win_flag: flag(node_pvp, "胜利", 150, "yellow"),
    spr_other_failed_flag: flag(node_pvp, "失败", 150, "grey"),
  };
});
