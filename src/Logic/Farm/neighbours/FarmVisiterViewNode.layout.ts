/*
 * Lays out the visitors' pop-up and its row, which has a face and a time but no button of its own
 * here. The text for an empty list is fixed.
 */
import { prefab } from "@/engine";
import { caption, label, popup } from "@/kit";
import { FarmVisiterItem } from "./FarmVisiterItem";
import { FarmVisiterViewNode } from "./FarmVisiterViewNode";
import { neighbourFace, neighbourList, ROW, street } from "./neighbours.part";

const visitor = prefab(FarmVisiterItem, ROW, (_, root) => ({
  face: neighbourFace(root),
  lbtime: label(root, { ...caption, x: 192, width: 170, height: 30 }),
}));

export default popup(FarmVisiterViewNode, { title: "访客", size: [620, 1000] }, (_, body) => {
  street(body, 372);
  return { ...neighbourList(body, { y: -106, height: 756 }, "还没有访客"), itemPrefab: visitor };
});
