/*
 * Builds a reward cell as a part of the parent: the pieces that itemFace draws become the
 * component's fields, and a tap goes to its onClick.
 */
import { addPart, Button, type Node } from "@/engine";
import { type ItemPlace, itemFace, placeOfItem } from "@/kit/itemFace";
import { RewardPfb } from "./RewardPfb";

/** A reward of a list, as `simpleItem` but without marks. */
export function rewardPfb(parent: Node, place: ItemPlace & { boxScale?: number } = {}): RewardPfb {
  // boxScale goes to the component; the rest just places the cell.
  const { boxScale = 0, ...rest } = place;
  return addPart(parent, RewardPfb, placeOfItem(rest), (reward, root) => {
    reward.box_icon_scale = boxScale;
    root.add(Button).onClick = () => reward.onClick();
    const { ground, icon, frame, count, name } = itemFace(root);
    return {
      spr_reward_bg: ground,
      spr_reward_icon: icon,
      spr_reward_frame: frame,
      lbl_reward_count: count,
      lbl_reward_name: name,
    };
  });
}
