/*
 * Builds the map of a chapter: background, title, close button, footsteps, and one pass node for
 * each entry of `passSpots`. The pictures of chapter 1 are the initial ones, and the nodes go to
 * `Chapter_x_Map` by field name.
 */
import { addNode, angleTo, distance, type Node, prefab } from "@/engine";
import { everywhere, iconButton, picture } from "@/kit";
import { keepBelowMenu } from "@/Logic/Utils/WechatGameUIAdapter";
import { Chapter_x_Map } from "./Chapter_x_Map";
import { chapterPass } from "./ChapterPassNode.part";
import { passSpots } from "./mapSpots";

/** Footsteps from each pass to the next. */
function addPaths(parent: Node) {
  // Dropping the first spot makes `i` the index of the spot before `to`, so n spots give n - 1
  // paths.
  return passSpots.slice(1).map((to, i) => {
    const from = passSpots[i] ?? to;
    // Each path is centred halfway between two passes and turned along the line between them. Its
    // width leaves 84 free, half at each end: a distance of 200 leaves 116, which holds 3 steps
    // and gives a width of 90.
    const place = { x: (from.x + to.x) / 2, y: (from.y + to.y) / 2, angle: angleTo(from, to) };
    // Whole steps only.
    const width = 30 * Math.floor((distance(from, to) - 84) / 30);
    return picture(parent, "chapter/steps", { ...place, width, height: 20, fit: "tiled" });
  });
}

export default prefab(Chapter_x_Map, { edges: everywhere }, (it, root) => {
  const Icon_Map = picture(root, "chapter/1/map");
  const head = addNode(root, { edges: { top: 0 } });
  // Added before the passes, so that the footsteps lie beneath them.
  const pathNodes = addPaths(root);
  const corner = addNode(root, { edges: { top: 0 } });
  keepBelowMenu(corner);
  iconButton(corner, "UI/close", { name: "close", x: 276, y: -52, click: () => it.oncloseClick() });
  return {
    Icon_Map,
    Icon_title: picture(head, "chapter/1/title", { y: -52, scale: 0.8 }),
    pathNodes,
    passnodes: passSpots.map((spot) => chapterPass(root, spot)),
  };
});
