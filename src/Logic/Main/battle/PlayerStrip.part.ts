/*
 * Lays out the strip with the player's picture, name and alliance in the page's upper left corner.
 * PlayerStrip fills the parts in, and a touch area over the whole strip opens the profile.
 */
import { fontSizes, palette } from "@/art/style";
import { addNode, addPart, Button, type Node } from "@/engine";
import { inset, label, picture, strong } from "@/kit";
import { PlayerStrip } from "./PlayerStrip";

const text = { ...strong, x: -52, width: 176, align: "left" } as const;

export function addPlayerStrip(page: Node): PlayerStrip {
  const place = { name: "player_info", width: 270, height: 84, edges: { left: 10, top: 92 } };
  return addPart(page, PlayerStrip, place, (it, root) => {
    inset(root, { width: 270, height: 84 });
    // Picture and frame share a centre; the frame is 84 wide against 70 and so stands out by 7 on
    // each side.
    const head = { x: -94, width: 70, height: 70 };
    const parts = {
      spr_player_head: picture(root, "", head),
      spr_player_head_frame: picture(root, "", { ...head, width: 84, height: 84 }),
      l_name: label(root, { ...text, y: 17, height: 32 }),
      lbl_alliance_name: label(root, {
        ...text,
        y: -17,
        height: 28,
        fontSize: fontSizes.small,
        color: palette.softText,
      }),
    };
    // Added last, so that it lies above the pictures and labels.
    const touch = addNode(root, { width: 270, height: 84 }).add(Button);
    touch.onClick = () => it.openProfile();
    return parts;
  });
}
