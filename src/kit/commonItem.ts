/*
 * Builds the nodes of an item and hands them to `CommonItem` under the field names it expects.
 * `itemFace` supplies the basic parts; glow, boss box, badge and marks are then added to its
 * sheet. Nothing here depends on which item it is: that comes later, through `initWithStaticId`.
 */
import { addClips, addNode, addPart, Clip, type Node, Sprite } from "@/engine";
import { CommonItem } from "@/Logic/Common/items/CommonItem";
import { type ItemPlace, itemCall, itemFace, itemLock, itemMark, placeOfItem } from "./itemFace";
import { picture } from "./picture";
import { speedUpBadge } from "./speedUpBadge";

/** Once around, for ever. */
const turn = new Clip(
  8,
  {
    spr_quality_lighting: [
      { at: 0, angle: 0, toNext: "linear" },
      { at: 8, angle: -360 },
    ],
  },
  { loop: true },
);

/** A reward that can be earned, taken or just won. `initWithStaticId` says which. */
export function commonItem(parent: Node, place: ItemPlace = {}): CommonItem {
  return addPart(parent, CommonItem, placeOfItem(place), (_, root) => {
    // `ground` is handed over twice below, as `spr_bg` and as `bossbox_specialbulebg`: what is
    // changed through one field shows in the other.
    const { sheet, ground, icon, frame, count, name } = itemFace(root);
    // A full turn in 8 seconds is 45 degrees a second. It ends at the angle it began with, so the
    // loop shows no jump.
    addClips(root, { rotation_light: turn });
    // Both start hidden and lie behind the rest of the sheet by their negative `z`, the effect
    // behind the boss box.
    const effect = addNode(sheet, { active: false, z: -2 });
    const bossBox = addNode(sheet, { active: false, z: -1 });
    picture(bossBox, "quality/golden/ground");
    const bossLight = picture(bossBox, "quality/golden/rays", { width: 110, height: 110 });
    const { badge, hours } = speedUpBadge(sheet, { y: 38, scale: 0.62 });
    return {
      spr_bg: ground,
      spr_frame: frame,
      spr_item_icon: icon,
      lbl_item_count: count,
      lbl_item_name: name,
      node_quality_spine: effect,
      spr_quality_bg: addNode(effect).add(Sprite),
      spr_quality_lighting: addNode(effect, { scale: 0.9 }).add(Sprite),
      bossboxnode: bossBox,
      bossboxLightNode: bossLight.node,
      goldframe: picture(sheet, "quality/golden/frame", { active: false }),
      bossbox_specialbulebg: ground,
      buffnode: badge,
      bufftime: hours,
      tip_zixuan: itemMark(sheet, "ItemIcon/tip_zixuan_3", { x: 36, y: 50 }).node,
      spr_can_receive: itemCall(sheet, "UI/item_claimable"),
      node_can_receive_ex: itemCall(sheet, "UI/tag_claim", { y: 54 }).node,
      spr_already_received: itemMark(sheet, "UI/item_received"),
      spr_lock: itemLock(sheet),
      spr_new_flag: itemMark(sheet, "UI/tag_new", { x: -38, y: 50 }),
    };
  });
}
