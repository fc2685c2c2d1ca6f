import { events } from "./Dispatcher";
import type { Size } from "./geometry";

/** Layouts are made for this size. */
export const DESIGN_SIZE: Readonly<Size> = { width: 640, height: 1136 };

/** Raised when `screen` has changed. */
export const SCREEN_RESIZED = "screen-resized";

/** The stage in its own units. It is as wide as the design, and taller on tall screens. */
export const screen: Readonly<Size> = { ...DESIGN_SIZE };

/** What the window has room for. */
let fitting = DESIGN_SIZE.height;
let kept: number | null = null;

/** Fits the stage to a window of any unit: wide windows leave room at the sides. */
export function fitScreen(windowWidth: number, windowHeight: number): void {
  fitting = Math.max(DESIGN_SIZE.height, (DESIGN_SIZE.width * windowHeight) / windowWidth);
  update();
}

/** The stage doesn't follow the window; null: it does so again. */
export function keepHeight(height: number | null): void {
  kept = height;
  update();
}

function update(): void {
  const height = kept ?? fitting;
  if (height === screen.height) return;
  (screen as Size).height = height;
  events.emit(SCREEN_RESIZED);
}
