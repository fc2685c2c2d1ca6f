/*
 * Builds the blind box page: four heroes on a stage above, four boxes on the desk below, and a
 * button with a tick box for opening ten. MangHeSummonPage decides which heroes stand there, what
 * is said and which box the arrow points at.
 */
import { addNode, addPart, Button, type Node, type NodeOptions } from "@/engine";
import { caption, checkBox, figure, heading, label, picture, remark, strong } from "@/kit";
import { HeroStand } from "./HeroStand";
import { MangHeSummonPage } from "./MangHeSummonPage";
import { ownedOf, summonButton, summonDesk } from "./summonCosts.part";

const COIN = "ItemIcon/blind_box_voucher";

/** The first, who is the rarest, stands in front. */
const stands = [
  { x: -78, y: -64, z: 1 },
  { x: 78, y: -64, z: 1 },
  { x: -204, y: 24 },
  { x: 204, y: 24 },
];

export const mangHeSummonPage = (parent: Node, place: NodeOptions): MangHeSummonPage =>
  addPart(parent, MangHeSummonPage, place, (it, root) => {
    const stage = addNode(root, { edges: { centerX: 0, centerY: 130 } });
    picture(stage, "summon/place", { y: -90 });
    const desk = summonDesk(root, 430);
    label(desk, { ...remark, text: "每个盲盒开出上方展示的一位英雄", y: -58 });
    // Boxes and stands are equally many, but a stand belongs to a hero of the chosen box, not to a
    // box. The boxes are centred: their x runs -225, -75, 75, 225. Pictures count from 1, while
    // choose counts from 0.
    const boxes = stands.map((_, i) => {
      const box = figure(desk, `spine/summon/blindBox${i + 1}`, {
        x: 150 * (i - 1.5),
        y: 74,
        width: 140,
        height: 170,
      });
      box.node.add(Button).onClick = () => it.choose(i);
      return box;
    });
    const cost = summonButton(addNode(desk, { x: 130, y: -126 }), "打开盲盒", () => it.onclick());
    picture(cost, COIN, { width: 40, height: 40 });
    // The names take their x from the boxes, and stands keep the order in which the page hands out
    // the heroes of a box.
    return {
      mangheNode: boxes,
      mangheNodename: boxes.map(({ node }) => label(desk, { ...caption, x: node.x, y: 4 })),
      spineNode: stands.map((place) => addNode(stage, { ...place, scale: 2.2 }).add(HeroStand)),
      jiantouNode: picture(desk, "UI/arrow", { y: 180, z: 1, angle: -90, scale: 0.65 }).node,
      cost: label(cost, heading),
      totalCnt: ownedOf(root, COIN),
      tog: checkBox(desk, {
        x: -130,
        y: -126,
        text: { ...strong, text: "连开十个" },
        change: (checked) => it.onTen(checked),
      }),
    };
  });
