import { palette } from "@/art/style";
import { addNode, addPart, type Node, type NodeOptions, Sprite } from "@/engine";
import { type ItemPlace, itemFace, placeOfItem } from "@/kit/itemFace";
import { label } from "@/kit/label";
import { picture } from "@/kit/picture";
import { strong } from "@/kit/texts";
import { BoxShowNode } from "./BoxShowNode";
import { CardQualityCount } from "./CardQualityCount";
import { QualityItem } from "./QualityItem";

/** A box with the number of its cards; a touch shows what is in it. */
export function boxShowNode(parent: Node, place: ItemPlace = {}): BoxShowNode {
  return addPart(parent, BoxShowNode, placeOfItem(place), (_, root) => {
    const { ground, icon, count } = itemFace(root);
    return { spr_bg: ground, spr_box_icon: icon, lbl_count: count };
  });
}

/** Cards of one quality in a box, as a framed mark. */
export function qualityItem(parent: Node, place: NodeOptions = {}): QualityItem {
  return addPart(parent, QualityItem, { width: 120, height: 120, ...place }, (_, root) => ({
    s_quality_frame: addNode(root).add(Sprite),
    s_quality: addNode(root, { y: 18, scale: 0.85 }).add(Sprite),
    lab_count: label(root, { ...strong, y: -24 }),
  }));
}

/** The same as a line. */
export function cardQualityCount(parent: Node, place: NodeOptions = {}): CardQualityCount {
  return addPart(parent, CardQualityCount, { width: 190, height: 56, ...place }, (_, root) => ({
    count_frame: picture(root, "UI/inset", { fit: "sliced", width: 190, height: 56 }),
    quality_icon: addNode(root, { x: -42 }).add(Sprite),
    lab_count: label(root, { ...strong, x: 44, color: palette.highlight }),
  }));
}
