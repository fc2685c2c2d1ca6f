/*
 * Builds the layers of the farm's background and the button that changes the chosen picture, and
 * hands them to FarmBGNode, which decides which of them show.
 */
import { addNode, addPart, type Node, type NodeOptions, Skeleton, Sprite } from "@/engine";
import { caption, iconButton, label } from "@/kit";
import { FarmBGNode } from "./FarmBGNode";

const MIDDLE = { edges: { centerX: 0, centerY: 0 } } as const;

/** `rule`: where the button stands that changes the picture behind the snow. */
export const farmBackground = (
  parent: Node,
  { rule, ...place }: NodeOptions & { rule: NodeOptions },
): FarmBGNode =>
  addPart(parent, FarmBGNode, place, (it, root) => {
    // The order is the stacking: the chosen picture has to come before the landscape, since it is
    // seen through it.
    const meadow = addNode(root, MIDDLE).add(Sprite);
    const chosen = addNode(root, MIDDLE).add(Sprite);
    const landscape = addNode(root, MIDDLE).add(Skeleton);
    const ruleGroup = addNode(root, rule);
    iconButton(ruleGroup, "UI/refresh", { click: () => it.onClickChange() });
    label(ruleGroup, { ...caption, text: "换景", y: -34 });
    return { meadow, chosen, landscape, ruleGroup };
  });
