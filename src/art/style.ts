import type { Color, TextStyle } from "@/engine";

/* The one look of the game: every picture and every screen takes its colors and sizes from here. */

/** Colors by what they are for. Panels are dark, so that texts on them are light. */
export const palette = {
  /** Outlines, shadows and the veil behind a pop-up. */
  ink: "#1f1a4a",
  panel: "#3c43a8",
  /** Rows and fields on a panel. */
  inset: "#282d73",
  /** The bright rim around a panel. */
  rim: "#93a4ff",

  text: "#ffffff",
  /** Remarks and what matters less. */
  softText: "#c3cbff",
  /** Numbers and words that count. */
  highlight: "#ffe14d",
  good: "#4dff6e",
  bad: "#ff6b6b",

  /** What the player is meant to press. */
  yellow: "#ffc629",
  /** Agreeing and claiming. */
  green: "#4fcf4a",
  /** Everything else that can be pressed. */
  blue: "#3f9dff",
  /** Leaving, refusing, spending for good. */
  red: "#ff5d5d",
  grey: "#9aa0bd",

  /** Only in pictures: nothing of these can be pressed. */
  violet: "#9b6bf2",
  orange: "#ff8f3a",
  teal: "#2ec4b6",
  pink: "#f06fb8",
} as const satisfies Record<string, Color>;

/** What comes in many kinds takes one of them by its number. */
export const toyColors: readonly Color[] = [
  palette.blue,
  palette.red,
  palette.green,
  palette.yellow,
  palette.violet,
  palette.orange,
  palette.teal,
];

/** From common to rare. */
export const qualityColors = {
  white: "#ffffff",
  blue: "#4cbef4",
  violet: "#ea7ee7",
  golden: "#f4d646",
} as const satisfies Record<string, Color>;

export const fontSizes = { title: 40, heading: 30, text: 24, small: 20 } as const;

/** Of every corner. */
export const RADIUS = 20;

/** The line around everything that stands out, and around texts on bright grounds. */
export const LINE = 4;
export const textOutline: TextStyle["outline"] = { color: palette.ink, width: 3 };

/** Things stand this far above the ground, and throw a hard shadow below them. */
export const SHADOW = { height: 6, alpha: 0.3 } as const;
