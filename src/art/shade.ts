import type { Color, Gradient } from "@/engine";

/**
 * The color, lighter (up to 1) or darker (down to -1). It grows richer as it darkens,
 * as lacquered wood does: yellow turns to amber, not to brown.
 */
export function shade(color: Color, amount: number): Color {
  const channels = [1, 3, 5].map((at) => {
    const channel = Number.parseInt(color.slice(at, at + 2), 16) / 255;
    const mixed =
      amount > 0
        ? channel + (1 - channel) * amount
        : channel ** (1 - 2 * amount) * (1 + amount / 2);
    return Math.round(mixed * 255)
      .toString(16)
      .padStart(2, "0");
  });
  return `#${channels.join("")}`;
}

/** From top to bottom over some height, a little lighter to a little darker: round to the eye. */
export function rounded(color: Color, top: number, bottom: number, depth = 0.12): Gradient {
  return { from: [0, top], to: [0, bottom], colors: [shade(color, depth), shade(color, -depth)] };
}
