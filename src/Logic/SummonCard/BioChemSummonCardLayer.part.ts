/*
 * Builds the nodes of the technology summon page and hands them to BioChemSummonCardLayer as its
 * fields. The buttons only call back into that component, which also fills in the icons, the total
 * and the state of the red dots.
 */
import { addNode, addPart, type Node, type NodeOptions, Sprite } from "@/engine";
import { figure, heading, inset, label, picture, redDot, remark, row } from "@/kit";
import { BioChemSummonCardLayer } from "./BioChemSummonCardLayer";
import { summonButton, summonDesk } from "./summonCosts.part";

export const bioChemSummonPage = (parent: Node, place: NodeOptions): BioChemSummonCardLayer =>
  addPart(parent, BioChemSummonCardLayer, place, (it, root) => {
    const stage = addNode(root, { edges: { centerX: 0, centerY: 60 } });
    picture(stage, "summon/place", { y: -170 });
    const summonSpine = figure(stage, "spine/summon/reactor");

    const owned = inset(root, { width: 190, height: 56, edges: { left: 16, top: 104 } });
    const costTotalIcon = addNode(owned, { x: -70, width: 56, height: 56 }).add(Sprite);
    const desk = summonDesk(root, 210);
    label(desk, { ...remark, text: "召唤获得随机科技，也可能获得生化试剂", y: 70 });
    const buttons = row(desk, { y: -16, spacing: 24 });
    // The sprite gets no picture here, as the page sets the crystal's icon on all three sprites
    // when it loads. The dot hangs on the parent of the cost node, so it is placed relative to
    // that and not to the price.
    const costOn = (cost: Node, text: string) => {
      const icon = addNode(cost, { width: 40, height: 40 }).add(Sprite);
      label(cost, { ...heading, text });
      return { icon, red: redDot(cost.parent!, { x: 84, y: 50, z: 1 }).node };
    };
    const one = costOn(
      summonButton(buttons, "单次召唤", () => it.onSummonOne()),
      "1",
    );
    const ten = costOn(
      summonButton(buttons, "十次召唤", () => it.onSummonTen()),
      "10",
    );
    return {
      summonSpine,
      costOneIcon: one.icon,
      costTenIcon: ten.icon,
      costTotalIcon,
      lblTotal: label(owned, { ...heading, x: 24 }),
      red_one: one.red,
      red_ten: ten.red,
    };
  });
