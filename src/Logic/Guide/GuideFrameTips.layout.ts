/*
 * Puts up a stretchable frame that shrinks and swells without end around its own middle.
 */
import { addClips, Clip, prefab, Sprite } from "@/engine";
import { GuideFrameTips } from "./hints";

/**
 * It ends at 1.12 as it began, so the loop shows no jump.
 */
const pulse = new Clip(
  0.8,
  {
    ".": [
      { at: 0, scale: 1.12 },
      { at: 0.4, scale: 1.02 },
      { at: 0.8, scale: 1.12 },
    ],
  },
  { loop: true },
);

export default prefab(GuideFrameTips, {}, (_, root) => {
  const frame = root.add(Sprite);
  frame.fit = "sliced";
  frame.setTexture("Guide/frame");
  addClips(root, { pulse }).play();
  return {};
});
