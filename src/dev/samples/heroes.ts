/*
 * Lays out all heroes small, as cards with their board figures below, and then large in pages of
 * nine portraits.
 */
import { looks } from "@/art/heroes";
import { addNode, Skeleton } from "@/engine";
import { picture } from "@/prefab/kit";
import type { Samples } from "../samples";

const ids = Object.keys(looks);

/**
 * Returns the sample for one page. A page past the last hero stays empty, and the five pages reach
 * 45 heroes; more would need another.
 */
const rows = (from: number) => (scene: import("@/engine").Node) => {
  for (const [i, id] of ids.slice(from, from + 9).entries()) {
    const figure = addNode(scene, { x: 110 + (i % 3) * 210, y: 780 - Math.floor(i / 3) * 370 }).add(
      Skeleton,
    );
    figure.setData(`spine/portrait/${id}`);
    figure.play("idle", true);
  }
};

export default {
  small(scene) {
    for (const [i, id] of ids.entries()) {
      // Eight to a row: index 10 lands at x 204, y 1002, its figure 560 lower.
      const place = { x: 48 + (i % 8) * 78, y: 1080 - Math.floor(i / 8) * 78 };
      const cell = addNode(scene, { ...place, scale: 0.6 });
      picture(cell, "quality/blue/ground");
      picture(cell, `card/${id}`);
      picture(cell, "quality/blue/frame");
      const figure = addNode(scene, { x: place.x, y: place.y - 560, scale: 0.6 }).add(Skeleton);
      figure.setData(`spine/hero/${id}`);
    }
  },
  "large 1": rows(0),
  "large 2": rows(9),
  "large 3": rows(18),
  "large 4": rows(27),
  "large 5": rows(36),
} satisfies Samples;
