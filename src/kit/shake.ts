import { Clip } from "@/engine";

/** What waits for another card to take its place. */
export const shake = new Clip(
  0.5,
  {
    ".": [
      { at: 0, angle: 0 },
      { at: 0.125, angle: 4 },
      { at: 0.375, angle: -4 },
      { at: 0.5, angle: 0 },
    ],
  },
  { loop: true },
);
