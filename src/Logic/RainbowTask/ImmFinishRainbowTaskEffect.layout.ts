/*
 * Builds the celebration from an animation, a ribbon and the level. The level stays hidden until
 * the animation has loaded, then hangs on its star node and moves with it.
 */
import { addNode, Skeleton } from "@/engine";
import { headline, label, reveal, ribbon } from "@/kit";
import { ImmFinishRainbowTaskEffect } from "./ImmFinishRainbowTaskEffect";

export default reveal(ImmFinishRainbowTaskEffect, (_, root) => {
  const node_spine = addNode(root, { y: 60 }).add(Skeleton);
  const lbl_star_lv = label(root, { ...headline, fontSize: 72, active: false });
  // The level comes along with its star.
  node_spine.setData("spine/rainbow/finish").then(() => {
    node_spine.nodeAt("star")?.addChild(lbl_star_lv.node);
    lbl_star_lv.node.active = true;
  });
  ribbon(root, "完成任务", -150);
  return { node_spine, lbl_star_lv };
});
