import { addNode, addPart, type Label, type Node, type NodeOptions } from "@/engine";
import {
  button,
  caption,
  heading,
  iconButton,
  inset,
  label,
  panel,
  picture,
  redDot,
  row,
} from "@/kit";
import { proto } from "@/Protocol/client_protocol";
import { SummonCardLayer_ButtonIcon } from "./SummonCardLayer_ButtonIcon";
import { SummonCardLayer_SourceIcon } from "./SummonCardLayer_SourceIcon";

/** Holds a page's buttons. The lobby's tabs lie over the lower edge, the marked one a little higher. */
export const summonDesk = (root: Node, height: number): Node =>
  panel(root, { height, edges: { left: 4, right: 4, bottom: 142 } });

/** Tells how likely each hero is; `text`: where its caption stands. */
export function ratesButton(desk: Node, text: NodeOptions, click: () => void): void {
  const { node } = iconButton(desk, "UI/help", { x: -268, y: 72, width: 56, height: 56, click });
  label(node, { ...caption, ...text, text: "概率" });
}

/** How many the player has of what the page takes. */
export function ownedOf(root: Node, icon: string): Label {
  const field = inset(root, { width: 190, height: 56, edges: { left: 16, top: 104 } });
  picture(field, icon, { x: -70, width: 56, height: 56 });
  return label(field, { ...heading, x: 24 });
}

/** The stones that the player has. */
export const stoneCounter = (parent: Node, place: NodeOptions = {}): SummonCardLayer_SourceIcon =>
  addPart(parent, SummonCardLayer_SourceIcon, { width: 190, height: 56, ...place }, (_, root) => {
    inset(root, { width: root.width, height: root.height });
    picture(root, "ItemIcon/summon_stone", { x: -70, width: 56, height: 56 });
    return { lbl_tip: label(root, { ...heading, x: 24 }) };
  });

/** Answers the row for the cost. */
export function summonButton(parent: Node, text: string, click: () => void): Node {
  const { node } = button(parent, "", { width: 192, height: 112, click });
  label(node, { ...heading, text, y: 24, width: 170, height: 36 });
  return row(node, { y: -18, spacing: 4 });
}

const icon = { width: 40, height: 40 };

const titles = ["单次召唤", "十次召唤", "百次召唤"];

/** A button that takes stones or diamonds, whichever the player has. */
export function costlyButton(parent: Node, type: proto.SummonCardType, click: () => void): void {
  const cost = summonButton(parent, titles[type] ?? "", click);
  const face = cost.parent!;
  addPart(face, SummonCardLayer_ButtonIcon, {}, (it, root) => {
    it.summonType = type;
    const parts = {
      stoneicon: picture(cost, "ItemIcon/summon_stone", icon).node,
      demondicon: picture(cost, "ItemIcon/diamond", icon).node,
      lbcnt: label(cost, heading),
    };
    if (type === proto.SummonCardType.SummonOne) return parts;
    const badge = addNode(root, { x: -46, y: 56, angle: 8 });
    picture(badge, "UI/ribbon", { width: 84, height: 40, fit: "sliced" });
    label(badge, { ...caption, text: "九折" });
    return {
      ...parts,
      zh_jiuzhe: badge,
      redNode: redDot(root, { x: 84, y: 50 }).node,
    };
  });
}
