/*
 * Builds the column of notices, a little above the middle of the screen, and the toast it
 * instantiates for each text.
 */
import { fontSizes, palette } from "@/art/style";
import { addClips, Clip, prefab, screen } from "@/engine";
import { label, picture } from "@/kit";
import { BlackTips } from "./BlackTips";
import { BlackTipsItem } from "./BlackTipsItem";

/**
 * A notice is destroyed when this clip finishes, so its length of 2 seconds is also how long a
 * notice stays and holds its place in the column.
 */
const life = new Clip(2, {
  ".": [
    { at: 0, scale: 0.6, opacity: 0 },
    { at: 0.12, scale: 1.08, opacity: 255 },
    { at: 0.2, scale: 1 },
    { at: 1.7, opacity: 255 },
    { at: 2, opacity: 0 },
  ],
});

const toast = prefab(BlackTipsItem, { width: 560, height: 64 }, (_, root) => {
  picture(root, "UI/toast", { fit: "sliced", width: 560, height: 64 });
  return {
    animation: addClips(root, { life }),
    lblTips: label(root, {
      width: 510,
      height: 52,
      color: palette.text,
      fontSize: fontSizes.text,
    }),
  };
});

export default prefab(BlackTips, { x: screen.width / 2, y: screen.height * 0.52 }, () => ({
  prefabItem: toast,
}));
