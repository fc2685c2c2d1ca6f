/*
 * Builds the button to the recommended decks at a given place, with the red dot at its upper right
 * that `RecommendButton` turns on and off.
 */
import { fontSizes } from "@/art/style";
import { addPart, type Node, type NodeOptions } from "@/engine";
import { button } from "@/kit/button";
import { picture } from "@/kit/picture";
import { RecommendButton } from "./RecommendButton";

const SIZE = { width: 132, height: 54 } as const;

export function recommendButton(parent: Node, place: NodeOptions): RecommendButton {
  // `SIZE` comes last, so a size in `place` has no effect.
  return addPart(parent, RecommendButton, { ...place, ...SIZE }, (it, root) => {
    const click = () => it.onBtnRecommend();
    button(root, "推荐卡组", { ...SIZE, name: "btn_recommend", fontSize: fontSizes.text, click });
    return { node_recommend_reddot: picture(root, "UI/red_dot", { x: 58, y: 20 }).node };
  });
}
