import { palette } from "@/art/style";
import { addClips, addNode, addPart, Clip, type Node, type NodeOptions } from "@/engine";
import { label } from "@/kit/label";
import { headline } from "@/kit/texts";
import { StarAndValueTip } from "./StarAndValueTip";

/** The number jumps out of the stars, rises and is gone. */
const rise = new Clip(1.2, {
  lbl_reward_value_ret: [
    { at: 0, y: 0, scale: 0.4, opacity: 255 },
    { at: 0.18, scale: 1.25 },
    { at: 0.3, scale: 1 },
    { at: 0.8, y: 50, opacity: 255 },
    { at: 1.2, y: 80, opacity: 0 },
  ],
});

/** Shows how much has been gained, above all else there, when its `playWaveLabelTip` is called. */
export function valueTip(parent: Node, place: NodeOptions = {}): StarAndValueTip {
  return addPart(parent, StarAndValueTip, { z: 10, ...place }, (_, root) => {
    addClips(root, { uplv_reward_ret: rise });
    return {
      node_reward_ret: root,
      node_spine_reward_star: addNode(root),
      lbl_reward_value_ret: label(root, { ...headline, active: false, color: palette.highlight }),
    };
  });
}
