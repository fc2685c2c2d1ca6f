import type { PictureLook, Sector } from "../Look";
import type { Picture } from "../resource/Picture";

/** A rectangle in the renderer's space, where y grows downwards. */
export interface Box {
  readonly minX: number;
  readonly minY: number;
  readonly maxX: number;
  readonly maxY: number;
}

/** Triangles that a texture is laid over. */
export interface Net {
  /** x, y of each corner. */
  readonly positions: Float32Array;
  /** The same corners on the texture, from 0 to 1; beyond that it repeats. */
  readonly uvs: Float32Array;
  /** Three corners a triangle. */
  readonly indices: Uint16Array;
}

/** How a picture covers its box, other than by being stretched. */
export function netOf(picture: Picture, fit: PictureLook["fit"], box: Box, shift: number): Net {
  if (fit === "sliced") return slicedNet(picture, box);
  if (typeof fit === "object") return sectorNet(fit, box);
  const columns = fit === "tiled" ? (box.maxX - box.minX) / picture.width : 1;
  const rows = fit === "tiled" ? (box.maxY - box.minY) / picture.height : 1;
  return grid(
    [box.minX, box.maxX],
    [box.minY, box.maxY],
    [shift, columns + shift],
    [shift, rows + shift],
  );
}

/** Separate rectangles, each with its part of the texture. */
export function quads(patches: readonly { readonly box: Box; readonly part: Box }[]): Net {
  const corners = ({ minX, minY, maxX, maxY }: Box) => [
    minX,
    minY,
    maxX,
    minY,
    maxX,
    maxY,
    minX,
    maxY,
  ];
  return {
    positions: new Float32Array(patches.flatMap(({ box }) => corners(box))),
    uvs: new Float32Array(patches.flatMap(({ part }) => corners(part))),
    indices: new Uint16Array(
      patches.flatMap((_, i) => [0, 1, 2, 0, 2, 3].map((corner) => 4 * i + corner)),
    ),
  };
}

/** Corners at every crossing of some columns and rows. */
function grid(xs: number[], ys: number[], us: number[], vs: number[]): Net {
  const columns = xs.length;
  const indices: number[] = [];
  for (let row = 0; row + 1 < ys.length; row++) {
    for (let column = 0; column + 1 < columns; column++) {
      const corner = row * columns + column;
      indices.push(corner, corner + 1, corner + columns);
      indices.push(corner + 1, corner + columns + 1, corner + columns);
    }
  }
  return {
    positions: new Float32Array(ys.flatMap((y) => xs.flatMap((x) => [x, y]))),
    uvs: new Float32Array(vs.flatMap((v) => us.flatMap((u) => [u, v]))),
    indices: new Uint16Array(indices),
  };
}

/** The borders keep their size, unless the box is too small for both of them. */
function slicedNet({ width, height, borders: [left, top, right, bottom] }: Picture, box: Box): Net {
  const { minX, minY, maxX, maxY } = box;
  const across = Math.min(1, (maxX - minX) / (left + right));
  const down = Math.min(1, (maxY - minY) / (top + bottom));
  return grid(
    [minX, minX + left * across, maxX - right * across, maxX],
    [minY, minY + top * down, maxY - bottom * down, maxY],
    [0, left / width, 1 - right / width, 1],
    [0, top / height, 1 - bottom / height, 1],
  );
}

function sectorNet(sector: Sector, box: Box): Net {
  if (sector.shape === "radial") return radialNet(sector, box);
  const from = clamp(Math.min(sector.start, sector.start + sector.range));
  const to = clamp(Math.max(sector.start, sector.start + sector.range));
  const { minX, minY, maxX, maxY } = box;
  const width = maxX - minX;
  const height = maxY - minY;
  return sector.shape === "horizontal"
    ? grid([minX + from * width, minX + to * width], [minY, maxY], [from, to], [0, 1])
    : grid([minX, maxX], [maxY - to * height, maxY - from * height], [0, 1], [1 - to, 1 - from]);
}

const clamp = (share: number): number => Math.min(1, Math.max(0, share));

/** A fan around the center, from hand to hand by way of the corners between them. */
function radialNet({ start, range, center }: Sector, { minX, minY, maxX, maxY }: Box): Net {
  const width = maxX - minX;
  const height = maxY - minY;
  const x = minX + center[0] * width;
  const y = maxY - center[1] * height;
  const first = Math.min(start, start + range) * TURN;
  const last = first + Math.min(Math.abs(range), 1) * TURN;

  const hand = (angle: number): Point => {
    const dx = Math.cos(angle);
    const dy = -Math.sin(angle);
    const reach = Math.min(
      distance(dx, dx > 0 ? maxX - x : x - minX),
      distance(dy, dy > 0 ? maxY - y : y - minY),
    );
    return { angle, x: x + dx * reach, y: y + dy * reach };
  };
  const rim = [hand(first), hand(last)];
  for (const cornerX of [minX, maxX]) {
    for (const cornerY of [minY, maxY]) {
      if (cornerX === x && cornerY === y) continue;
      const angle = Math.atan2(y - cornerY, cornerX - x);
      const next = angle + Math.ceil((first - angle) / TURN) * TURN;
      if (next < last) rim.push({ angle: next, x: cornerX, y: cornerY });
    }
  }
  rim.sort((a, b) => a.angle - b.angle);
  const points = [{ x, y }, ...rim];
  return {
    positions: new Float32Array(points.flatMap((point) => [point.x, point.y])),
    uvs: new Float32Array(
      points.flatMap((point) => [(point.x - minX) / width, (point.y - minY) / height]),
    ),
    indices: new Uint16Array(rim.slice(1).flatMap((_, i) => [0, i + 1, i + 2])),
  };
}

const TURN = 2 * Math.PI;

interface Point {
  readonly angle: number;
  readonly x: number;
  readonly y: number;
}

/** How far one can go in a direction until a side is reached; beside it, for ever. */
function distance(direction: number, room: number): number {
  return Math.abs(direction) < 1e-9 ? Number.POSITIVE_INFINITY : room / Math.abs(direction);
}
