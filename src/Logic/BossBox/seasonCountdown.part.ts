/*
 * Builds a caption and the remaining time side by side, and puts the SeasonCountdown on the time's
 * node.
 */
import { palette } from "@/art/style";
import type { Node } from "@/engine";
import { label, strong } from "@/kit";
import type { TextOptions } from "@/kit/label";
import { SeasonCountdown } from "./SeasonCountdown";

/** "离赛季结束 3天2小时"; the place is that between both. */
export function seasonCountdown(
  parent: Node,
  { x = 0, text = "离赛季结束", ...place }: TextOptions = {},
): SeasonCountdown {
  const color = palette.highlight;
  const time = label(parent, { ...strong, ...place, x: x + 6, align: "left", color });
  // As a child of the time the caption hides with it. It ends at x - 6 and the time starts at x +
  // 6, so x is the middle of the gap.
  label(time.node, { text, x: -12, align: "right", color: palette.softText });
  return time.node.add(SeasonCountdown);
}
