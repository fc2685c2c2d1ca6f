/*
 * Builds the switch for automatic play and the cover that keeps touches off the player's controls
 * meanwhile. Both start hidden, and the caller gets the nodes to show them.
 */
import { palette } from "@/art/style";
import { addNode, InputBlocker, type Node } from "@/engine";
import { caption, iconButton, label, picture, strong } from "@/kit";
import type { Lift } from "./board.part";
import type { FightScene } from "./FightScene";

/** On the water, beside the white flag: has the server play, or takes the fight back. */
export function addAutoPlay(it: FightScene, middle: Node) {
  const tuoGuanNode = addNode(middle, { name: "tuoGuanNode", x: 54, active: false });
  // Both faces lie on the same spot and call the same handler, so only one of them should be
  // active at a time.
  const face = (path: string, text: string, active: boolean) => {
    const click = () => it.onClickTuoguan();
    const { node } = iconButton(tuoGuanNode, path, { width: 60, height: 62, active, click });
    label(node, { ...caption, text, y: -20 });
    return node;
  };
  return {
    tuoGuanNode,
    tuoGuanOK: face("fight/robot", "托管", true),
    tuoGuanCancle: face("fight/robot_on", "停止", false),
  };
}

/** Over all that the player could command. */
export function addAutoPlayCover(uiNode: Node, lift: Lift): Node {
  // The cover reaches from the lower edge to 70 below the middle of the water: with a middle of
  // 600 it is 530 high and centred at 265.
  const height = lift.middle - 70;
  const cover = addNode(uiNode, { x: 320, y: height / 2, width: 640, height, active: false });
  cover.add(InputBlocker);
  const { node } = picture(cover, "UI/inset", {
    x: -68,
    y: 186 - height / 2,
    width: 348,
    height: 112,
    fit: "sliced",
  });
  label(node, { ...strong, text: "托管中，点击“停止”收回", color: palette.highlight });
  return cover;
}
