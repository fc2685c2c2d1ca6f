/*
 * Puts up a tall frame in which a finger slides upwards over and over, driven by one looping clip.
 */
import { addClips, addNode, Clip, prefab } from "@/engine";
import { picture } from "@/kit";
import { GuideExchangeTip } from "./hints";

/** Up to the next cell. */
const WAY = 80;

/**
 * From y -70 to 10, then a rest; it fades out by 1.6, so the jump back to -70 goes unseen.
 */
const drag = new Clip(
  1.6,
  {
    finger: [
      { at: 0, y: -70, opacity: 255 },
      { at: 0.3, y: -70 },
      { at: 1.1, y: -70 + WAY },
      { at: 1.4, y: -70 + WAY, opacity: 255 },
      { at: 1.6, y: -70 + WAY, opacity: 0 },
    ],
  },
  { loop: true },
);

export default prefab(GuideExchangeTip, {}, (_, root) => {
  picture(root, "Guide/frame", { width: 94, height: 94 + WAY, fit: "sliced" });
  picture(root, "fight/way", { angle: 90, width: 54, height: 54 });
  const finger = addNode(root, { name: "finger", x: 30 });
  picture(finger, "fight/finger");
  addClips(root, { drag }).play();
  return {};
});
