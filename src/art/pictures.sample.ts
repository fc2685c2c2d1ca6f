/*
 * Lays out the pictures listed by path in a grid, one scene for each page of 60, with each path
 * written below its picture.
 */
import type { Samples } from "@/dev/samples";
import type { Node } from "@/engine";
import { label, picture } from "@/kit";
import { listedPictures } from "./pictures";

/* All pictures that stand in records: look here before drawing one. */

const COLUMNS = 6;
const ROWS = 10;

function showPage(scene: Node, paths: readonly string[]): void {
  for (const [i, path] of paths.entries()) {
    const x = 54 + (i % COLUMNS) * 106;
    const y = 1080 - Math.floor(i / COLUMNS) * 112;
    const { node } = picture(scene, path, { x, y });
    // Shrinks the longer side to 80 but never enlarges: 160 by 80 gets a scale of 0.5, 40 by 40
    // keeps 1.
    node.setScale(Math.min(1, 80 / Math.max(node.width, node.height)));
    label(scene, { text: path, x, y: y - 52, width: 104, height: 16, fontSize: 13 });
  }
}

const pages = Array.from(
  { length: Math.ceil(listedPictures.length / (COLUMNS * ROWS)) },
  (_, page) => listedPictures.slice(page * COLUMNS * ROWS, (page + 1) * COLUMNS * ROWS),
);

/**
 * Rounding up the number of pages leaves no page empty, so `paths[0]` exists.
 */
export default Object.fromEntries(
  pages.map((paths, page) => [
    `page ${page + 1}, from ${paths[0]}`,
    (scene: Node) => showPage(scene, paths),
  ]),
) satisfies Samples;
