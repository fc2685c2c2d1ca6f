/*
 * Builds the node tree of a player's card and hands its parts to the PlayerCard component under
 * the names of its fields. The parts are placed for one fixed size, on a sheet that is scaled to
 * the size asked for. Level, job and best mark start hidden.
 */
import { addNode, addPart, type Node, Sprite } from "@/engine";
import { PlayerCard } from "@/Logic/Common/portraits/PlayerCard";
import { type ItemPlace, placeOfItem } from "./itemFace";
import { label } from "./label";
import { row } from "./lines";
import { picture } from "./picture";
import { strong } from "./texts";

const SIZE = 120;

/** Any player's card, or a player's head. */
export function playerCard(parent: Node, place: ItemPlace = {}): PlayerCard {
  return addPart(parent, PlayerCard, placeOfItem(place), (_, root) => {
    // The root itself is not scaled: at size 60 it is 60 wide, and the sheet inside has scale 0.5.
    const sheet = addNode(root, { name: "sheet", scale: root.width / SIZE });
    const spr_bg = picture(sheet, "quality/white/ground");
    // It has no texture until one is set on the returned part.
    const spr_portrait = addNode(sheet).add(Sprite);
    const spr_frame = picture(sheet, "quality/white/frame", { width: SIZE, height: SIZE });
    const node_card_level = row(sheet, { y: -42, z: 1, active: false, spacing: 2 });
    const node_job = addNode(sheet, { z: 1, active: false });
    return {
      spr_bg,
      spr_portrait,
      spr_frame,
      node_card_level,
      lbl_lv_fixed_tip: label(node_card_level, { ...strong, text: "等级", fontSize: 26 }),
      lbl_lv: label(node_card_level, { ...strong, fontSize: 30 }),
      node_mvp_flag: picture(sheet, "UI/tag_best", { y: 58, z: 2, active: false }).node,
      node_job,
      spr_job: addNode(node_job, { x: -46, y: 46, width: 36, height: 36 }).add(Sprite),
      lbl_cardName: label(node_job, { ...strong, y: -78, width: 136, height: 34, fontSize: 28 }),
    };
  });
}
