/*
 * Lays out the speech bubble and starts its 3.2 second clip as soon as it is built.
 */
import { addClips, Clip, prefab } from "@/engine";
import { label, picture } from "@/kit";
import { BubbleTip } from "./BubbleTip";

/** Pops up, is read, and shrinks. */
const clip = new Clip(3.2, {
  ".": [
    { at: 0, scale: 0 },
    { at: 0.2, scale: 1.1 },
    { at: 0.3, scale: 1 },
    { at: 3, scale: 1 },
    { at: 3.2, scale: 0 },
  ],
});

export default prefab(BubbleTip, { anchor: [0.5, 0] }, (_, root) => {
  // Raised by half its height, the picture stands on the root's origin, from which the clip scales
  // it.
  const ground = picture(root, "UI/bubble", { width: 190, height: 92, fit: "sliced", y: 46 });
  const anim = addClips(root, { idle: clip });
  anim.play();
  return { anim, tip: label(ground.node, { width: 160, height: 66, fontSize: 18 }) };
});
