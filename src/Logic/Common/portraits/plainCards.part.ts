/*
 * Builds two card views in code, one with frame, count and name and one with the picture alone.
 * Each hands addPart a component class, a place and a callback, which adds the child nodes under
 * the root and returns the component's parts by name.
 */
import { addNode, addPart, type Node, Sprite } from "@/engine";
import { type ItemPlace, placeOfItem } from "@/kit/itemFace";
import { label } from "@/kit/label";
import { picture } from "@/kit/picture";
import { strong } from "@/kit/texts";
import { Card } from "./Card";
import { MediumPortrait } from "./MediumPortrait";

const SIZE = 120;

/** A card that was drawn, with its count and name. */
export function card(parent: Node, place: ItemPlace = {}): Card {
  return addPart(parent, Card, placeOfItem(place), (_, root) => {
    // Positions below are in units of a card 120 wide. A root 180 wide gives a scale of 1.5, so y:
    // -46 ends up 69 below the centre.
    const sheet = addNode(root, { scale: root.width / SIZE });
    picture(sheet, "quality/white/ground");
    return {
      spr_portrait: addNode(sheet).add(Sprite),
      spr_bg: picture(sheet, "quality/white/frame"),
      spr_card_bottom_rect: picture(sheet, "quality/white/level", { y: -46, fit: "sliced" }),
      lbl_count: label(sheet, { ...strong, y: -46, z: 1 }),
      lbl_name: label(sheet, { ...strong, y: -80, width: 134, height: 30 }),
      spr_new: picture(sheet, "UI/tag_new", { x: -38, y: 50, active: false }).node,
    };
  });
}

/** The bare picture of a card. */
export function mediumPortrait(parent: Node, place: ItemPlace = {}): MediumPortrait {
  return addPart(parent, MediumPortrait, placeOfItem(place), (_, root) => ({
    spPortrait: addNode(root, { width: root.width, height: root.height }).add(Sprite),
  }));
}
