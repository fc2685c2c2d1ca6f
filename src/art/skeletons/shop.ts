import type { BoneFrame, Movement, SkeletonParts } from "@/engine";
import type { SkeletonKind } from "../skeletons";

/** Where the copies of a card lie, like a hand of cards: the first lies on top, in the middle. */
const places = [
  { x: 0, y: 0, angle: 0 },
  { x: -34, y: 4, angle: 8 },
  { x: -66, y: -6, angle: 16 },
  { x: -94, y: -24, angle: 24 },
  { x: 0, y: 12, angle: 0 },
  { x: 34, y: 4, angle: -8 },
  { x: 66, y: -6, angle: -16 },
  { x: 94, y: -24, angle: -24 },
  { x: 0, y: 24, angle: 0 },
];

/** The bar that counts the player's copies. */
const BAR = { x: 0, y: -138, angle: 0 };

const FLIGHT = 0.45;

/** Copy after copy jumps up and falls into the bar. */
function flight(interval: number): Movement {
  const frames = places.map((place, i): BoneFrame[] => [
    { at: i * interval, ...place, scale: 1 },
    { at: i * interval + 0.15, y: place.y + 40, scale: 1.1 },
    { at: i * interval + FLIGHT, ...BAR, scale: 0 },
  ]);
  return {
    duration: FLIGHT + (places.length - 1) * interval,
    bones: Object.fromEntries(frames.map((list, i) => [`K${i + 1}`, list])),
  };
}

/** Nodes are hung on it: it has no pictures of its own. */
const pile = (): SkeletonParts => ({
  bones: Object.fromEntries(places.map((_, i) => [`K${i + 1}`, {}])),
  pieces: {},
  animations: {
    idle1: { ...flight(0.06), duration: FLIGHT },
    idle2: flight(0.06),
    idle3: flight(0.06),
    idle4: flight(0.06),
    idle5: flight(0.06),
    idle6: flight(0.08),
    idle7: flight(0.1),
  },
});

const shop: SkeletonKind = (path) => (path === "spine/shop/pile" ? pile() : null);

export default shop;
