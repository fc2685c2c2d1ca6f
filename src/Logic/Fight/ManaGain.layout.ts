/*
 * Shows a silver gain that pops up, rises and fades within 0.9 seconds, starting as soon as it is
 * built. Opacity holds until 0.6, so the text stays readable for two thirds of the time.
 */
import { palette, textOutline } from "@/art/style";
import { addClips, Clip, prefab, Sprite } from "@/engine";
import { label, picture } from "@/kit";

const rise = new Clip(0.9, {
  ".": [
    { at: 0, y: 0, scale: 0.4, opacity: 255 },
    { at: 0.15, scale: 1.15 },
    { at: 0.25, scale: 1 },
    { at: 0.6, y: 34, opacity: 255 },
    { at: 0.9, y: 46, opacity: 0 },
  ],
});

export default prefab(Sprite, {}, (_, root) => {
  picture(root, "fight/silver", { x: -18, width: 30, height: 30 });
  label(root, {
    name: "lblMoney",
    x: 0,
    align: "left",
    bold: true,
    color: palette.text,
    outline: textOutline,
  });
  addClips(root, { idle: rise }).play();
  return {};
});
