/*
 * Checks nets by what they show instead of by their corners, so a net may be cut into other
 * triangles without breaking a test. Each row of the table names a fit and some points of the box;
 * `netOf` builds the net, and `textureAt` looks up the texture coordinates there or finds the
 * point uncovered.
 */
import { expect, test } from "vitest";
import type { PictureLook } from "../Look";
import { Picture } from "../resource/Picture";
import { type Net, netOf } from "./nets";

/**
 * The borders take a quarter of the texture on each side. Drawn 10 units wide, the left one shows
 * 5 / 40 = 0.125 at x = 5.
 */
const picture = new Picture({ width: 40, height: 20, borders: [10, 5, 10, 5], source: "" });
const box = { minX: 0, minY: 0, maxX: 100, maxY: 100 };

/** The part of the texture that shows at a point of the box; null where nothing does. */
function textureAt(
  { positions, uvs, indices }: Net,
  x: number,
  y: number,
): [number, number] | null {
  for (let i = 0; i < indices.length; i += 3) {
    // Indices count corners, but positions and uvs hold two numbers for each, hence the doubling.
    const [a, b, c] = [...indices.slice(i, i + 3)].map((corner) => corner * 2) as [
      number,
      number,
      number,
    ];
    const [ax, ay] = [positions[a]!, positions[a + 1]!];
    const [bx, by] = [positions[b]! - ax, positions[b + 1]! - ay];
    const [cx, cy] = [positions[c]! - ax, positions[c + 1]! - ay];
    const area = bx * cy - by * cx;
    // `p` and `q` are the weights of the second and third corner. Dividing by the signed area
    // makes them independent of the triangle's winding.
    const p = ((x - ax) * cy - (y - ay) * cx) / area;
    const q = ((y - ay) * bx - (x - ax) * by) / area;
    // Points on an edge count as inside, and the first triangle that has the point answers.
    if (p < 0 || q < 0 || p + q > 1) continue;
    const along = (axis: number) =>
      uvs[a + axis]! +
      p * (uvs[b + axis]! - uvs[a + axis]!) +
      q * (uvs[c + axis]! - uvs[a + axis]!);
    return [along(0), along(1)];
  }
  return null;
}

const middle = [0.5, 0.5] as const;
type Shown = readonly [x: number, y: number, texture: readonly [u: number, v: number] | null];

/* The box is 100 units wide and high, and y grows downwards. */
test.each<[string, PictureLook["fit"], Shown[]]>([
  [
    "borders keep their size",
    "sliced",
    [
      [5, 50, [0.125, 0.5]],
      [95, 98, [0.875, 0.9]],
    ],
  ],
  ["tiles repeat from the corner", "tiled", [[50, 30, [1.25, 1.5]]]],
  [
    "a bar fills from the left",
    { shape: "horizontal", start: 0, range: 0.6, center: middle },
    [
      [30, 50, [0.3, 0.5]],
      [70, 50, null],
    ],
  ],
  [
    "or from the right",
    { shape: "horizontal", start: 1, range: -0.6, center: middle },
    [
      [30, 50, null],
      [70, 50, [0.7, 0.5]],
    ],
  ],
  [
    "or from below",
    { shape: "vertical", start: 0, range: 0.25, center: middle },
    [
      [50, 90, [0.5, 0.9]],
      [50, 50, null],
    ],
  ],
  [
    "a clock hand runs from noon to three",
    { shape: "radial", start: 0.25, range: -0.25, center: middle },
    [
      [75, 25, [0.75, 0.25]],
      [25, 25, null],
      [75, 75, null],
    ],
  ],
  [
    "or almost all the way round",
    { shape: "radial", start: 0, range: 0.75, center: middle },
    [
      [75, 25, [0.75, 0.25]],
      [25, 75, [0.25, 0.75]],
      [75, 75, null],
    ],
  ],
  [
    "or around a corner",
    { shape: "radial", start: 0, range: 0.125, center: [0, 0] },
    [
      [90, 50, [0.9, 0.5]],
      [10, 50, null],
    ],
  ],
  [
    "or around the middle of an edge",
    { shape: "radial", start: 0, range: 0.25, center: [0.5, 0] },
    [
      [75, 50, [0.75, 0.5]],
      [25, 50, null],
    ],
  ],
])("%s", (_, fit, points) => {
  const net = netOf(picture, fit, box, 0);
  for (const [x, y, expected] of points) {
    // Nets store 32-bit floats, so 0.3 comes back slightly off and has to be rounded before an
    // exact comparison.
    const shown = textureAt(net, x, y)?.map((share) => Math.round(share * 1000) / 1000) ?? null;
    // The point is compared along with its texture so that a failure tells which one it was.
    expect([x, y, shown]).toEqual([x, y, expected]);
  }
});

test("borders shrink when the box has no room for them", () => {
  // Borders of 10 + 10 in a width of 10 are halved to 5 each, so x = 2.5 is still the middle of
  // the left one.
  const net = netOf(picture, "sliced", { ...box, maxX: 10 }, 0);
  expect(textureAt(net, 2.5, 50)?.[0]).toBeCloseTo(0.125);
});
