/*
 * Builds what passes over the middle of the screen during a fight: the forecast of a wave, the
 * boss's warning and countdown, a name, a pointing finger and the banner of a lord's skill. The
 * forecast, the warning and the countdown start their clip while they are built, so creating one
 * is enough to run it. A clip finds the nodes it moves by name, so its keys must match the names
 * given to the nodes.
 */
import { fontSizes, palette, textOutline } from "@/art/style";
import {
  addClips,
  addNode,
  addPart,
  Clip,
  ClipPlayer,
  type Node,
  type NodeOptions,
  prefab,
  Skeleton,
  Sprite,
} from "@/engine";
import { label, picture, tappingFinger } from "@/kit";
import { BossForecast } from "./BossForecast";
import { LordSkillTip } from "./LordSkillTip";

/* What comes over the board for a moment, around the middle of the screen. */

const headline = { fontSize: 64, bold: true, outline: { color: palette.ink, width: 8 } };

/** Who comes with this wave. */
export const bossForecast = prefab(BossForecast, {}, (_, root) => {
  const ribbon = picture(root, "UI/panel", {
    name: "ribbon",
    width: 560,
    height: 190,
    fit: "sliced",
  });
  const { node } = ribbon;
  // The number goes to the middle of this node, between the two words at -56 and 56.
  const wave = addNode(node, { y: 100 });
  picture(wave, "UI/ribbon", { width: 260, height: 76, fit: "sliced" });
  label(wave, {
    text: "第",
    x: -56,
    fontSize: fontSizes.heading,
    bold: true,
    outline: textOutline,
  });
  label(wave, { text: "波", x: 56, fontSize: fontSizes.heading, bold: true, outline: textOutline });
  // Comes in from the right within 0.3 seconds, rests until 1.9 and is out on the left at 2.2.
  // Only the ribbon moves; all the rest hangs on it and goes along.
  const slide = new Clip(2.2, {
    ribbon: [
      { at: 0, x: 640 },
      { at: 0.3, x: 0 },
      { at: 1.9, x: 0 },
      { at: 2.2, x: -640 },
    ],
  });
  addClips(root, { idle: slide }).play();
  return {
    lblWave: label(wave, { fontSize: 44, bold: true, outline: textOutline }),
    spBoss: addNode(node, { x: -180, y: -8, scale: 1.3 }).add(Sprite),
    lblName: label(node, {
      x: -90,
      y: 26,
      align: "left",
      fontSize: fontSizes.title,
      bold: true,
      color: palette.highlight,
    }),
    lblDesc: label(node, { x: -90, y: -32, width: 330, height: 70, align: "left" }),
  };
});

/** The boss is at the gate. */
export const bossWarning = prefab(ClipPlayer, {}, (player, root) => {
  // Picture and words share this node, so they open, blink and close as one.
  const stripe = addNode(root, { name: "stripe" });
  picture(stripe, "UI/button_red", { width: 700, height: 130, fit: "sliced" });
  label(stripe, { text: "首领来袭！", y: 4, ...headline });
  player.clips = {
    idle: new Clip(1.5, {
      stripe: [
        { at: 0, scaleY: 0, opacity: 255 },
        { at: 0.15, scaleY: 1 },
        { at: 0.45, opacity: 130 },
        { at: 0.7, opacity: 255 },
        { at: 0.95, opacity: 130 },
        { at: 1.2, opacity: 255, scaleY: 1 },
        { at: 1.5, scaleY: 0 },
      ],
    }),
  };
  player.play();
  return {};
});

/** Five, four, three, two, one. */
export const bossCountdown = prefab(ClipPlayer, {}, (player, root) => {
  // The order sets the time: a digit's place in the list is the second at which its beat begins,
  // so 5 starts at 0 and 1 at 4.
  const digits = [5, 4, 3, 2, 1];
  for (const digit of digits) {
    // Invisible until its beat, or all five would lie on each other at the start. The font size
    // must follow the spread to replace the headline's 64.
    label(root, { name: `n${digit}`, text: digit, opacity: 0, ...headline, fontSize: 130 });
  }
  // Each digit is gone 0.05 seconds before the next begins; the last ends at 4.95, just inside the
  // clip's 5 seconds.
  const beat = (at: number) => [
    { at, scale: 2, opacity: 0 },
    { at: at + 0.2, scale: 1, opacity: 200 },
    { at: at + 0.7, opacity: 200 },
    { at: at + 0.95, scale: 0.7, opacity: 0 },
  ];
  player.clips = {
    idle: new Clip(5, Object.fromEntries(digits.map((digit, i) => [`n${digit}`, beat(i)]))),
  };
  player.play();
  return {};
});

/** Where a player's name goes in the opening. */
export const playerInfo = prefab(Sprite, {}, (_, root) => {
  label(root, { name: "lblName", width: 520, height: 70, ...headline, fontSize: 48 });
  return {};
});

/** Points at what a newcomer should do. */
export const finger = prefab(Sprite, {}, (_, root) => {
  tappingFinger(root);
  return {};
});

/** The banner of a lord's skill. Where it comes, nothing may stand that its skill changes. */
export function lordSkillTip(root: Node, place: NodeOptions): LordSkillTip {
  return addPart(root, LordSkillTip, place, (_, tip) => {
    const spineBg = addNode(tip).add(Skeleton);
    spineBg.setData("spine/fight/lord_banner");
    // Both attachments are empty nodes; whatever is hung on them appears at 0.62 of its size.
    const attachBottom = addNode(tip, { x: -230, y: -60, scale: 0.62 });
    const attachTop = addNode(tip, { x: 262, y: -60, scale: 0.62 });
    const spineText = addNode(tip).add(Skeleton);
    spineText.setData("spine/fight/lord_text");
    return { spineBg, spineText, attachBottom, attachTop };
  });
}
