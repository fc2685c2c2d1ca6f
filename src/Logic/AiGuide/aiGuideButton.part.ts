/*
 * Builds the button that leads to the lessons, with its red dot, and ties both to the component
 * that handles the tap.
 */
import { fontSizes } from "@/art/style";
import { addPart, type Node, type NodeOptions } from "@/engine";
import { button } from "@/kit/button";
import { picture } from "@/kit/picture";
import { AiGuideButton } from "./AiGuideButton";

const SIZE = { width: 132, height: 54 } as const;

export function aiGuideButton(parent: Node, place: NodeOptions): AiGuideButton {
  return addPart(parent, AiGuideButton, { ...place, ...SIZE }, (it, root) => {
    const click = () => it.onBtnAiGuide();
    // Tests find the button by this name.
    button(root, "游戏教程", { ...SIZE, name: "btn_aiguide", fontSize: fontSizes.text, click });
    // Near the upper right corner, which is at 66, 27.
    return { node_aiguide_reddot: picture(root, "UI/red_dot", { x: 58, y: 20 }).node };
  });
}
