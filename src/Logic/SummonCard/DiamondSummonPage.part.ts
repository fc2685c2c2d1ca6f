/*
 * Lays out the page that summons heroes for stones: the scene, the stone counter, the day's limit,
 * three summon buttons, and a progress bar with two boxes on it. Presses are passed to
 * DiamondSummonPage, which writes the prices, places the boxes and switches the dots and marks.
 */
import { addNode, addPart, Button, type Label, type Node, type NodeOptions } from "@/engine";
import {
  caption,
  figure,
  heading,
  inset,
  label,
  picture,
  progressBar,
  redDot,
  row,
  strong,
} from "@/kit";
import { proto } from "@/Protocol/client_protocol";
import { DiamondSummonPage } from "./DiamondSummonPage";
import { ratesButton, stoneCounter, summonButton, summonDesk } from "./summonCosts.part";

const { SummonOne, SummonTen, SummonHundred } = proto.SummonCardType;

export function diamondSummonPage(parent: Node, place: NodeOptions): DiamondSummonPage {
  return addPart(parent, DiamondSummonPage, place, (it, root) => {
    addPlace(root);
    stoneCounter(root, { edges: { left: 16, top: 104 } });

    const today = inset(root, { width: 290, height: 56, edges: { right: 16, top: 104 } });

    const desk = summonDesk(root, 260);
    const buttons = row(desk, { y: -60, spacing: 12 });
    // The order matters: the page looks up these labels with the summon type as index, and the
    // dots below take 1 for ten and 2 for a hundred.
    const costs = [
      stonesOn(summonButton(buttons, "单次召唤", () => it.summon(SummonOne))),
      stonesOn(summonButton(buttons, "十次召唤", () => it.summon(SummonTen))),
      stonesOn(summonButton(buttons, "百次召唤", () => it.summon(SummonHundred))),
    ];
    // Climbs from the price label over the cost node to that node's parent. Another node between
    // label and cost would put the dot in the wrong place.
    const dotOn = ({ node }: Label) =>
      redDot(node.parent!.parent!, { x: 84, y: 50, z: 1, active: false }).node;
    const bar = progressBar(desk, { y: 64, width: 440, height: 30, color: "yellow" });
    ratesButton(desk, { y: -42 }, () => it.clickSummonCardDesc());
    // The index sent to openBox is a row of the box table, so the pictures must stand in the
    // table's order. No x is given, as the page sets it from the thresholds.
    const boxes = ["magic", "gold"].map((name, i) => {
      const box = picture(bar.node, `ItemIcon/box_${name}`, { width: 84, height: 84, y: 20 });
      box.node.add(Button).onClick = () => it.openBox(i);
      return box.node;
    });
    // Tips and marks are children of their boxes and so move along when the page shifts a box on
    // the bar.
    return {
      lblLimit: label(today, { ...strong, width: 266, height: 30 }),
      costs,
      reddotten: dotOn(costs[1]!),
      hundredReddotten: dotOn(costs[2]!),
      bar,
      boxes,
      boxTips: boxes.map((box) => label(box, { ...caption, y: -50, z: 1 })),
      boxMarks: boxes.map((box) => picture(box, "UI/tag_claim", { y: 44, z: 1 }).node),
    };
  });
}

/** Where heroes step out of the light. */
function addPlace(root: Node): void {
  const place = addNode(root, { edges: { centerX: 0, centerY: 90 } });
  picture(place, "summon/place", { y: -150 });
  // Mirrored about the middle, at x -218 and 218.
  for (const side of [-1, 1])
    figure(place, "spine/summon/crystal", { x: 218 * side, y: -60 }).play("idle", true);
  figure(place, "spine/summon/ball", { y: 20 }).play("idle1", true);
}

function stonesOn(cost: Node): Label {
  picture(cost, "ItemIcon/summon_stone", { width: 40, height: 40 });
  return label(cost, heading);
}
