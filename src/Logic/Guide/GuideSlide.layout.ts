/*
 * The track is anchored at the middle of its left edge, so stretching and turning it leave its
 * start in place.
 */
import { addNode, prefab } from "@/engine";
import { finger, picture } from "@/kit";
import { GuideSlide } from "./GuideSlide";

export default prefab(GuideSlide, {}, (_, root) => {
  const slide = addNode(root, { name: "guide_slide" });
  const way = picture(slide, "Guide/track", { anchor: [0, 0.5], fit: "sliced", opacity: 150 });
  const hand = addNode(root);
  finger(hand);
  return { finger: hand, spr_mask: way.node };
});
