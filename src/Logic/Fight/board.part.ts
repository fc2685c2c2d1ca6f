import {
  addNode,
  addPart,
  angleTo,
  Drawing,
  distance,
  fadeTo,
  InputBlocker,
  type Node,
  type NodeOptions,
  repeatForever,
  runAction,
  sequence,
  type Vec2,
} from "@/engine";
import { picture } from "@/kit";
import { GridBg } from "./GridBg";
import {
  CELL,
  COLUMNS,
  MIDDLE_LINE,
  otherCells,
  otherPath,
  ownCells,
  ownPath,
  ROWS,
} from "./paths";

/** Everything on it lies on the world's own coordinates. */
const world: NodeOptions = { anchor: [0, 0] };

/** The two halves, the paths and the layers that all actors move on. */
export function addBoard(root: Node) {
  const shakeNode = addNode(root, { ...world, name: "shakeNode" });
  const topBgNode = addNode(shakeNode, { ...world, name: "topBg" });
  const spr_top_map = picture(topBgNode, "fight/other", {
    x: 320,
    y: MIDDLE_LINE,
    anchor: [0.5, 1],
  });
  spr_top_map.node.scaleY = -1;
  const bottomBg = addNode(shakeNode, { ...world, name: "bottomBg" });
  const spr_bottom_map = picture(bottomBg, "fight/own", {
    x: 320,
    y: MIDDLE_LINE,
    anchor: [0.5, 1],
  });
  const line = { x: 320, y: MIDDLE_LINE, width: 640, height: 10, active: false };
  for (const [x, y] of [
    [76, 262],
    [564, 262],
  ] as const) {
    const isEnd = x > 320;
    const mark = isEnd ? "fight/castle" : "fight/gate";
    picture(bottomBg, mark, { x, y: y - 18, width: 84, height: 84 });
    picture(topBgNode, mark, { x, y: 2 * MIDDLE_LINE - y + 18, width: 84, height: 84 });
  }
  const bottom_buffers = addFrames(bottomBg, ownCells);
  const top_buffers = addFrames(topBgNode, otherCells);
  return {
    shakeNode,
    topBgNode,
    spr_top_map,
    spr_bottom_map,
    spr_line: picture(shakeNode, "fight/hp_ground", { ...line, fit: "sliced" }),
    bottomGridNode: addField(bottomBg, ownCells, "field"),
    topGridNode: addField(topBgNode, otherCells, "field"),
    bottom_buffer_red_color_frames: bottom_buffers.rows,
    bottom_buffer_blue_color_frames: bottom_buffers.columns,
    top_buffer_red_color_frames: top_buffers.rows,
    top_buffer_blue_color_frames: top_buffers.columns,
    bottomPathNode: addCorners(shakeNode, ownPath),
    topPathNode: addCorners(shakeNode, otherPath),
    node_walk_path_tips: addWay(shakeNode),
    undergroundNode: addNode(shakeNode, world),
    groundNode: addNode(shakeNode, { ...world, name: "ground" }),
    topTowerNode: addNode(shakeNode, world),
    bottomTowerNode: addNode(shakeNode, world),
    effectNode: addNode(shakeNode, world),
    bulletNode: addNode(shakeNode, world),
    textNode: addNode(shakeNode, world),
  };
}

function addCorners(parent: Node, corners: readonly Vec2[]): Node {
  const path = addNode(parent, world);
  for (const corner of corners) addNode(path, corner);
  return path;
}

/** Arrows along the way of the enemies, lighting up one after the other. */
function addWay(parent: Node): Node {
  const way = addNode(parent, { ...world, active: false });
  for (const [i, to] of ownPath.entries()) {
    const from = ownPath[i - 1];
    if (!from) continue;
    const length = distance(from, to);
    const angle = angleTo(from, to);
    for (let done = 40; done < length; done += 60) {
      const x = from.x + ((to.x - from.x) * done) / length;
      const y = from.y + ((to.y - from.y) * done) / length;
      const { node } = picture(way, "fight/way", { x, y, angle });
      runAction(node, repeatForever(sequence(fadeTo(0.4, 90), fadeTo(0.4, 255))));
    }
  }
  return way;
}

/** The cells of a half, which take the touches on them. */
function addField(parent: Node, cells: readonly Vec2[], name: string): Node {
  const left = Math.min(...cells.map(({ x }) => x)) - CELL / 2;
  const lower = Math.min(...cells.map(({ y }) => y)) - CELL / 2;
  const size = { width: COLUMNS * CELL, height: ROWS * CELL };
  const field = addNode(parent, { name, x: left, y: lower, anchor: [0, 0], ...size });
  field.add(InputBlocker);
  for (const [i, { x, y }] of cells.entries()) {
    const cell = addNode(field, {
      name: `tiled_${Math.floor(i / COLUMNS)}_${i % COLUMNS}`,
      x: x - left,
      y: y - lower,
      width: CELL,
      height: CELL,
    });
    addPart(cell, GridBg, { width: CELL - 4, height: CELL - 4 }, (_, ground) => ({
      sprite: picture(ground, "UI/inset", { width: 74, height: 74, fit: "sliced", opacity: 130 }),
      graphics: addNode(ground).add(Drawing),
    }));
  }
  return field;
}

/** Lights up a row or a column that a buff lies on. */
function addFrames(parent: Node, cells: readonly Vec2[]): { rows: Node[]; columns: Node[] } {
  const [first, last] = [cells[0], cells.at(-1)];
  if (!first || !last) return { rows: [], columns: [] };
  const middle = { x: (first.x + last.x) / 2, y: (first.y + last.y) / 2 };
  const light = { active: false, opacity: 110, fit: "sliced" } as const;
  const rows = Array.from({ length: ROWS }, (_, row) => {
    const { y = 0 } = cells[row * COLUMNS] ?? {};
    const place = { x: middle.x, y, width: COLUMNS * CELL, height: CELL, ...light };
    return picture(parent, "UI/button_red", place).node;
  });
  const columns = Array.from({ length: COLUMNS }, (_, column) => {
    const { x = 0 } = cells[column] ?? {};
    const place = { x, y: middle.y, width: CELL, height: ROWS * CELL, ...light };
    return picture(parent, "UI/button_blue", place).node;
  });
  return { rows, columns };
}
