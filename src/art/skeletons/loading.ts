/*
 * Builds the picture shown while loading: four rings that fall onto each other, rest and hop away
 * to both sides. The index of a ring sets its bone, its height in the tower, its turn and its
 * side. Both animation names play the same movement.
 */
import { type BoneFrame, type Movement, Picture } from "@/engine";
import { block, gleam, solid } from "../shapes";
import type { SkeletonKind } from "../skeletons";
import { palette } from "../style";

/* A tower stacks itself, hops apart and begins anew, for as long as something loads. */

const STEP = 0.25;
/**
 * Has to outlast the hop: the lowest ring leaves last, at 2.1, and is gone at 2.55.
 */
const SECONDS = 2.6;

/**
 * The lowest first.
 */
const rings = [
  { color: palette.blue, width: 190 },
  { color: palette.green, width: 160 },
  { color: palette.yellow, width: 130 },
  { color: palette.red, width: 100 },
];

const ring = ({ color, width }: (typeof rings)[number]): Picture =>
  new Picture({
    width: width + 10,
    height: 60,
    source(pen) {
      // Leaves 5 free all round for the outline. Rings are 46 high but stand 44 apart, so they
      // overlap slightly.
      solid(pen, block(5, 5, width, 46, 23), color, [5, 51], 4);
      gleam(pen, `M26 20H${width * 0.45}`, 7);
    },
  });

/** Falls in its turn, and hops off to the side at the end. */
function fall(i: number): readonly BoneFrame[] {
  const lands = STEP * (i + 1);
  // The top ring goes first, at 1.92, and the lowest last, at 2.1, the reverse of how they landed.
  const leaves = SECONDS - 0.5 - 0.06 * i;
  const side = i % 2 === 0 ? -1 : 1;
  // Here y 0 means the ring's own place in the tower, as the bone already stands at 44 * i.
  return [
    { at: lands - STEP, y: 260, x: 0, opacity: 0, scaleX: 1, scaleY: 1, angle: 0 },
    { at: lands - 0.15, opacity: 1 },
    { at: lands, y: 0, scaleX: 1.12, scaleY: 0.82 },
    { at: lands + 0.15, scaleX: 1, scaleY: 1 },
    { at: leaves, y: 0, x: 0, opacity: 1, angle: 0 },
    { at: leaves + 0.25, y: 120, x: 130 * side },
    { at: leaves + 0.45, y: -60, x: 230 * side, opacity: 0, angle: -140 * side },
  ];
}

const stacking: Movement = {
  duration: SECONDS,
  bones: Object.fromEntries(rings.map((_, i) => [`ring${i}`, fall(i)])),
};

const loading: SkeletonKind = (path) =>
  path === "spine/loading"
    ? {
        bones: Object.fromEntries(rings.map((_, i) => [`ring${i}`, { y: 44 * i, opacity: 0 }])),
        pieces: Object.fromEntries(
          rings.map((look, i) => [`ring${i}`, { bone: `ring${i}`, picture: ring(look) }]),
        ),
        animations: { idle1: stacking, idle2: stacking },
      }
    : null;

export default loading;
