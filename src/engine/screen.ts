import { events } from "./Dispatcher";
import type { Size } from "./geometry";

/** Layouts are made for this size. */
export const DESIGN_SIZE: Readonly<Size> = { width: 640, height: 1136 };

/** Raised when `screen` has changed. */
export const SCREEN_RESIZED = "screen-resized";

/** The stage in its own units. It is as wide as the design, and taller on tall screens. */
export const screen: Readonly<Size> = { ...DESIGN_SIZE };

/** Fits the stage to a window of any unit: wide windows leave room at the sides. */
export function fitScreen(windowWidth: number, windowHeight: number): void {
  const height = Math.max(DESIGN_SIZE.height, (DESIGN_SIZE.width * windowHeight) / windowWidth);
  if (height === screen.height) return;
  (screen as Size).height = height;
  events.emit(SCREEN_RESIZED);
}
