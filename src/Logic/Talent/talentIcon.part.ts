/*
 * Builds a talent's icon at any size by scaling one fixed drawing.
 */
import { addNode, addPart, type Node, type NodeOptions, Sprite } from "@/engine";
import { picture } from "@/kit/picture";
import { TalentIcon } from "./TalentIcon";

const SIZE = 100;

export function talentIcon(
  parent: Node,
  { size = SIZE, ...place }: Omit<NodeOptions, "width" | "height"> & { size?: number } = {},
): TalentIcon {
  return addPart(parent, TalentIcon, { ...place, width: size, height: size }, (_, root) => {
    // Frame and picture scale together: at size 84 the scale is 0.84, and the picture of 74 comes
    // to about 62.
    const sheet = addNode(root, { scale: size / SIZE });
    return {
      frame: picture(sheet, "talent/status"),
      icon: addNode(sheet, { width: 74, height: 74 }).add(Sprite),
    };
  });
}
