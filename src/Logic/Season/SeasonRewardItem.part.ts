import { fontSizes } from "@/art/style";
import { addNode, addPart, type Node, repeatForever, rotateBy, runAction } from "@/engine";
import { commonItem } from "@/kit/commonItem";
import { type ItemPlace, placeOfItem } from "@/kit/itemFace";
import { label } from "@/kit/label";
import { picture } from "@/kit/picture";
import { strong } from "@/kit/texts";
import { SeasonRewardItem } from "./SeasonRewardItem";

/** Between the middles of two to choose from, against their size. */
const SPREAD = 0.62;

/** What a step of the season ladder gives. Two to choose from go beside the place, at either side. */
export function seasonRewardItem(parent: Node, place: ItemPlace = {}): SeasonRewardItem {
  return addPart(parent, SeasonRewardItem, placeOfItem(place), (_, root) => {
    const size = root.width;
    const glow = picture(root, "quality/golden/rays", { scale: size / 110 }).node;
    runAction(glow, repeatForever(rotateBy(12, 360)));
    const single = addNode(root);
    const double = addNode(root);
    const left = commonItem(double, { size, x: -SPREAD * size });
    const right = commonItem(double, { size, x: SPREAD * size });
    label(double, { ...strong, text: "或", z: 3, fontSize: fontSizes.text });
    return {
      node_glow: glow,
      node_single: single,
      node_item_center: commonItem(single, { size }),
      node_double: double,
      node_item_left: left,
      node_item_right: right,
    };
  });
}
