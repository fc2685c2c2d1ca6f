/*
 * Builds the node tree of one of the player's cards and hands its parts to the SmallPortrait
 * component. The parts are placed for a fixed width and height on a scaled sheet, while the root
 * has the real size and carries the shaking clip. Parts without a `z` lie in the order they are
 * added, so the portrait comes between ground and frame.
 */
import { addClips, addNode, addPart, type Node, type NodeOptions, Sprite } from "@/engine";
import { SmallPortrait } from "@/Logic/Common/portraits/SmallPortrait";
import { cardCopies } from "./cardCopies";
import type { ItemPlace } from "./itemFace";
import { label } from "./label";
import { row } from "./lines";
import { lockedFace } from "./lockedFace";
import { picture } from "./picture";
import { shake } from "./shake";
import { caption, strong } from "./texts";

/** Across, as its parts are placed; it is higher than that. */
const WIDTH = 120;
const HEIGHT = 184;

/** One of the player's cards, or one that they may win. */
export function smallPortrait(
  parent: Node,
  { size = WIDTH, ...place }: ItemPlace = {},
): SmallPortrait {
  const scale = size / WIDTH;
  // Only the width is asked for, and the height keeps the proportion: size 60 gives scale 0.5 and
  // a height of 92.
  const box: NodeOptions = { ...place, width: size, height: HEIGHT * scale };
  return addPart(parent, SmallPortrait, box, (_, root) => {
    // The clip turns the root, so the whole card shakes with it.
    addClips(root, { changecardhuangdong: shake });
    const sheet = addNode(root, { name: "sheet", scale });
    // Ground, frame and lock share this shape. It reaches from -72 to 92, the card's upper edge,
    // and leaves 20 free at the bottom, where the copies are shown.
    const face = { y: 10, width: WIDTH, height: 164, fit: "sliced" } as const;
    const spr_bg = picture(sheet, "quality/white/ground", face);
    // Hidden at first, unlike the level and job nodes below, which start visible.
    const node_empty = picture(sheet, "cards/empty", { y: 10, active: false }).node;
    const spr_portrait = addNode(sheet, { y: 30 }).add(Sprite);
    picture(sheet, "cards/shadow", { y: -31, width: 100, height: 66 });
    const spr_frame = picture(sheet, "quality/white/frame", face);
    const node_level = row(sheet, { y: -23, z: 1, spacing: 2 });
    const node_job = addNode(sheet, { z: 1 });
    return {
      spr_bg,
      node_empty,
      spr_portrait,
      spr_frame,
      node_level,
      lbl_lv_fixed_tip: label(node_level, { ...caption, text: "等级" }),
      lbl_lv: label(node_level, { ...strong, fontSize: 22 }),
      copies: cardCopies(sheet, { y: -76, width: 116 }),
      spr_new_card: picture(sheet, "UI/tag_new", { x: 36, y: 82, z: 2, scale: 0.85 }).node,
      spr_lock: lockedFace(sheet, { ...face, z: 3 }),
      node_job,
      spr_job: addNode(node_job, { x: -44, y: 78, width: 36, height: 36 }).add(Sprite),
      lbl_cardName: label(node_job, { ...strong, y: -46, width: 98, height: 26, fontSize: 22 }),
    };
  });
}
