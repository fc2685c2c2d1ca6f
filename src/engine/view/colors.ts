import type { Color } from "../Pen";

/** Red, green, blue and opacity, each from 0 to 255. */
type Channels = readonly [red: number, green: number, blue: number, opacity: number];

const known = new Map<Color, Channels>();

export function channelsOf(color: Color): Channels {
  let channels = known.get(color);
  if (!channels) {
    const at = (start: number) => Number.parseInt(color.slice(start, start + 2), 16);
    channels = [at(1) || 0, at(3) || 0, at(5) || 0, color.length > 7 ? at(7) || 0 : 255];
    known.set(color, channels);
  }
  return channels;
}

/** How bright a color looks, from 0 to 255. */
export function brightness(red: number, green: number, blue: number): number {
  return Math.round(0.299 * red + 0.587 * green + 0.114 * blue);
}

/** The same color without its color. */
export function greyOf(color: Color): Color {
  const [red, green, blue, opacity] = channelsOf(color);
  const hex = (value: number) => value.toString(16).padStart(2, "0");
  const grey = hex(brightness(red, green, blue));
  return `#${grey}${grey}${grey}${hex(opacity)}`;
}
