/*
 * Makes one step of the reward track: the item with its claim tag, a cover for a reward already
 * taken, and a caption below. The looping `hop` moves the item for 0.6 seconds and lets it rest
 * for the other half. Which of these shows is left to `PveLauncherNew_RewardItem`.
 */
import { fontSizes, palette, textOutline } from "@/art/style";
import { addClips, addNode, Clip, prefab } from "@/engine";
import { label } from "@/kit/label";
import { picture } from "@/kit/picture";
import { simpleItem } from "@/kit/simpleItem";
import { PveLauncherNew_RewardItem } from "./PveLauncherNew_RewardItem";

const SIZE = 100;

/** Calls the player. */
const hop = new Clip(
  1.2,
  {
    prize: [
      { at: 0, y: 8, scale: 1 },
      { at: 0.3, y: 13, scale: 1.04 },
      { at: 0.6, y: 8, scale: 1 },
    ],
  },
  { loop: true },
);

/** A step on the track of rewards in a launch pop-up. */
export const rewardStep = prefab(
  PveLauncherNew_RewardItem,
  { width: SIZE, height: 170 },
  (_, root) => {
    // The name has to match the key in `hop`, which finds its node by it. The height is that of
    // the clip's first key, so the item doesn't jump when the clip starts.
    const prize = addNode(root, { name: "prize", y: 8 });
    // Hangs on the root, not on the prize, so it stays still, and its `z` lays it over the item.
    const hasGot = picture(root, "UI/inset", {
      y: 8,
      z: 2,
      width: SIZE,
      height: SIZE,
      fit: "sliced",
      opacity: 200,
    }).node;
    const text = { bold: true, outline: textOutline } as const;
    // A child of the cover, so the words come and go with it.
    label(hasGot, { ...text, text: "已领取", color: palette.good });
    return {
      hasGot,
      item: simpleItem(prize, { size: SIZE, named: false }),
      canReceiveNode: picture(prize, "UI/tag_claim", { y: 52, z: 3 }).node,
      label: label(root, { ...text, y: -62, fontSize: fontSizes.small }),
      animation: addClips(root, { hop }),
    };
  },
);
