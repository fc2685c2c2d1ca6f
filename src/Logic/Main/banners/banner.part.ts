import { addClips, Clip, type ClipPlayer, type Node } from "@/engine";
import { iconButton } from "@/kit/button";
import { picture } from "@/kit/picture";
import type { Banner } from "./Banner";

const HEIGHT = 130;

/** Comes down, stays until its fourth second, and leaves. */
const visit = new Clip(4.4, {
  banner: [
    { at: 0, y: HEIGHT },
    { at: 0.3, y: -HEIGHT / 2 - 16 },
    { at: 4, y: -HEIGHT / 2 - 16 },
    { at: 4.4, y: HEIGHT },
  ],
});

/** Of every banner's root: the upper edge of its parent, above which it waits for news. */
export const bannerPlace = { edges: { left: 0, right: 0, top: 0 }, z: 1 } as const;

/**
 * What all banners have in common; the news goes on the `face`. Taps go through it, and its button
 * lies over the player's picture, where there is no other on any page.
 */
export function bannerFrame(it: Banner, root: Node): { face: Node; node_animation: ClipPlayer } {
  const size = { width: 600, height: HEIGHT, fit: "sliced" } as const;
  const face = picture(root, "UI/panel", { name: "banner", y: HEIGHT, ...size }).node;
  const corner = { x: -284, y: 44, z: 1, scale: 0.7 };
  iconButton(face, "UI/close", { name: "btn_closed", ...corner, click: () => it.onClose() });
  return { face, node_animation: addClips(root, { pushtasktips: visit }) };
}
