import {
  addNode,
  addPart,
  angleTo,
  DESIGN_SIZE,
  Drawing,
  distance,
  easeInOut,
  fadeTo,
  InputBlocker,
  KeepsHeight,
  moveBy,
  type Node,
  type NodeOptions,
  repeatForever,
  runAction,
  scaleTo,
  screen,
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
  SHORE,
  TRAY,
} from "./paths.rules";

/** Everything on it lies on the world's own coordinates. */
const world: NodeOptions = { anchor: [0, 0] };

/** How far the halves stand above the places that `paths.ts` gives them. */
export interface Lift {
  readonly own: number;
  readonly other: number;
  /** Where on the screen that leaves the middle of the water. */
  readonly middle: number;
  /** From there to the middle of either tray. */
  readonly toTray: number;
}

/**
 * What a screen is taller than the design goes between the halves, and a little around them.
 * `isJoined`: they stay together, since something walks across the water.
 */
export function liftOfHalves(isJoined = false): Lift {
  const spare = screen.height - DESIGN_SIZE.height;
  const own = Math.round(isJoined ? spare / 2 : Math.min(120, 0.36 * spare));
  const other = isJoined ? own : Math.round(0.8 * spare);
  const middle = MIDDLE_LINE + (own + other) / 2;
  return { own, other, middle, toTray: middle - own - TRAY };
}

/** Toys and leaves on the water, where there is much of it. */
export function addPond(root: Node, lift: Lift): void {
  const room = lift.other - lift.own;
  if (room < 80) return;
  const pond = addNode(root, { x: 320, y: lift.middle + 10 });
  const far = 10 + room / 2;
  picture(pond, "fight/leaf", { x: -235, y: -far });
  picture(pond, "fight/leaf", { x: 190, y: far, scale: 0.8 });
  picture(pond, "fight/leaf", { x: 245, y: far - 14, scale: [-1, 1] });
  // Below the wave and its boss.
  const { node } = picture(pond, "fight/duck", { x: -150, y: 4 - far });
  const swim = (x: number) => easeInOut(2, moveBy(14, { x }));
  const turn = (x: number) => scaleTo(0.3, x, 1);
  runAction(node, repeatForever(sequence(swim(240), turn(-1), swim(-240), turn(1))));
}

/** What the halves look like, and where the enemies walk. */
export interface Grounds {
  readonly top: string;
  readonly bottom: string;
  readonly topCastle: string;
  readonly ownPath: readonly Vec2[];
  readonly otherPath: readonly Vec2[];
  /** Where the enemies come in. */
  readonly gate?: string;
}

const ofRivals: Grounds = {
  top: "battleMap/1/top",
  bottom: "battleMap/1/bottom",
  topCastle: "fight/castle_other",
  ownPath,
  otherPath,
  gate: "fight/chest",
};

/** The two halves, the paths and the layers that all actors move on. */
export function addBoard(root: Node, lift: Lift, grounds = ofRivals) {
  root.add(KeepsHeight);
  const shakeNode = addNode(root, { ...world, name: "shakeNode" });
  const topBgNode = addNode(shakeNode, { ...world, name: "topBg", y: lift.other });
  const bottomBg = addNode(shakeNode, { ...world, name: "bottomBg", y: lift.own });
  const spr_top_map = picture(topBgNode, grounds.top, {
    x: 320,
    y: MIDDLE_LINE + SHORE,
    anchor: [0.5, 0],
  });
  const spr_bottom_map = picture(bottomBg, grounds.bottom, {
    x: 320,
    y: MIDDLE_LINE - SHORE,
    anchor: [0.5, 1],
  });
  addEnds(topBgNode, grounds.otherPath, 8, grounds.topCastle, grounds.gate);
  addEnds(bottomBg, grounds.ownPath, -8, "fight/castle_own", grounds.gate);
  const line = { x: 320, y: lift.middle - 22, width: 640, height: 20 };
  const bottom_buffers = addFrames(bottomBg, ownCells);
  const top_buffers = addFrames(topBgNode, otherCells);
  return {
    shakeNode,
    topBgNode,
    spr_top_map,
    spr_bottom_map,
    spr_line: picture(shakeNode, "fight/border", { ...line, fit: "tiled", active: false }),
    bottomGridNode: addField(bottomBg, ownCells, "field"),
    topGridNode: addField(topBgNode, otherCells, "field"),
    bottom_buffer_red_color_frames: bottom_buffers.rows,
    bottom_buffer_blue_color_frames: bottom_buffers.columns,
    top_buffer_red_color_frames: top_buffers.rows,
    top_buffer_blue_color_frames: top_buffers.columns,
    bottomPathNode: addCorners(bottomBg, grounds.ownPath),
    topPathNode: addCorners(topBgNode, grounds.otherPath),
    node_walk_path_tips: addWay(shakeNode, lift.own),
    /** Bosses on the lower shore reach up to what stands here. */
    behindActors: addNode(shakeNode, world),
    undergroundNode: addNode(shakeNode, world),
    groundNode: addNode(shakeNode, { ...world, name: "ground" }),
    topTowerNode: addNode(shakeNode, world),
    bottomTowerNode: addNode(shakeNode, world),
    effectNode: addNode(shakeNode, world),
    bulletNode: addNode(shakeNode, world),
    textNode: addNode(shakeNode, world),
  };
}

/** Where the enemies come in, and where they must not get. */
function addEnds(
  parent: Node,
  path: readonly Vec2[],
  outwards: number,
  castle: string,
  gate?: string,
): void {
  const [start, end] = [path[0], path.at(-1)];
  if (!start || !end) return;
  if (gate) picture(parent, gate, { x: start.x, y: start.y + outwards });
  picture(parent, castle, { x: end.x, y: end.y + outwards });
}

function addCorners(parent: Node, corners: readonly Vec2[]): Node {
  const path = addNode(parent, world);
  for (const corner of corners) addNode(path, corner);
  return path;
}

/** Arrows along the way of the enemies, lighting up one after the other. */
function addWay(parent: Node, y: number): Node {
  const way = addNode(parent, { ...world, y, active: false });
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
