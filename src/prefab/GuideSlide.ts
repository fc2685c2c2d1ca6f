/*
 * Lays out a finger and the half-transparent track that it belongs to.
 */
import { addNode, prefab } from "@/engine";
import { GuideSlide } from "@/Logic/Guide/GuideSlide";
import { picture } from "./kit";

export default prefab(GuideSlide, {}, (_, root) => {
  const slide = addNode(root, { name: "guide_slide" });
  // Anchored at its left end, so a change of width moves only the right one.
  const way = picture(slide, "Guide/track", { anchor: [0, 0.5], fit: "sliced", opacity: 150 });
  const finger = addNode(root);
  picture(finger, "fight/finger", { x: 30, y: -44 });
  return { finger, spr_mask: way.node };
});
