/*
 * Sends a slanted band of light across a goal box, for a single path; other paths give null.
 */
import type { SkeletonParts } from "@/engine";
import type { SkeletonKind } from "../skeletons";
import { drawn } from "./fight";

/**
 * The light has crossed by 0.9, which leaves a pause of 1.5 seconds in each round.
 */
const ROUND = 2.4;

/** A band of light, from left to right over something of a goal box's size. */
const sweep = (): SkeletonParts => ({
  bones: { light: { x: -400 } },
  pieces: {
    light: {
      bone: "light",
      picture: drawn(200, 260, (pen) => {
        // Takes the two ends of the lower edge; the upper edge is shifted 80 to the right.
        const band = (from: number, to: number) =>
          `M${from} 130L${from + 80} -130H${to + 80}L${to} 130Z`;
        pen.path(band(-90, -10), { fill: "#ffffff", alpha: 0.35 });
        // Starts 10 to the right of the broad band, which leaves a narrow gap between them.
        pen.path(band(0, 14), { fill: "#ffffff", alpha: 0.35 });
      }),
    },
  },
  animations: {
    idle2: {
      duration: ROUND,
      bones: {
        light: [
          { at: 0, x: -400, toNext: "linear" },
          { at: 0.9, x: 400 },
        ],
      },
    },
  },
});

const tasks: SkeletonKind = (path) => (path === "spine/task/sweep" ? sweep() : null);

export default tasks;
