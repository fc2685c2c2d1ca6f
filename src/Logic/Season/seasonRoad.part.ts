/*
 * Builds a vertical road out of bars that stand end to end, one for each step and a tail up to the
 * top, with a numbered plate at each step and a marker for the player's own score. The results are
 * lists in the order of `steps`, so one index finds the bar, the strip for the best score and the
 * label of the same step. Nothing is filled in here: the owner sets progress, texts and the
 * marker's height.
 */
import { fontSizes, palette } from "@/art/style";
import { addNode, addPart, type Node, type NodeOptions, ProgressBar } from "@/engine";
import { label } from "@/kit/label";
import { picture } from "@/kit/picture";
import { strong } from "@/kit/texts";
import type { SeasonQulifierRewardInfo } from "./SeasonQulifierRewardInfo";

/**
 * Picked from the class, so a field renamed or retyped there fails to compile here.
 */
type Road = Pick<
  SeasonQulifierRewardInfo,
  | "progress_steps"
  | "lbl_progress_values"
  | "spr_max_bars"
  | "progress_buffer"
  | "spr_max_buffer"
  | "node_current_own_score"
  | "lbl_score"
>;

const X = -262;
const WIDTH = 20;
const white = (parent: Node, place: NodeOptions) => picture(parent, "UI/popImg", place).node;

/**
 * The way through a grade, up along the left side of its cell: to each of the steps, whose heights
 * are given, and on to the cell's `top`.
 */
export function seasonRoad(cell: Node, steps: readonly number[], top: number): Road {
  // The place is anchored at its bottom edge, so a stretch grows upwards from `from`. Steps must
  // ascend, or the height would be negative.
  const stretch = (from: number, to: number) => {
    const height = to - from;
    const place = { x: X, y: from, width: WIDTH, height, anchor: [0.5, 0] } as const;
    // Carries the strip out of the callback, which can return only the bar's own fields. The cell
    // is a mere initial value, replaced while `addPart` runs.
    let best = cell;
    const bar = addPart(cell, ProgressBar, place, (_, root) => {
      const upright = { height, anchor: [0.5, 0] } as const;
      white(root, { ...upright, width: WIDTH + 12, color: palette.ink });
      white(root, { ...upright, width: WIDTH, color: palette.inset });
      best = white(root, { ...upright, width: WIDTH, color: palette.softText, opacity: 150 });
      // The picture is turned upright, so its width is the length of the road and its height the
      // thickness.
      const lying = { anchor: [0, 0.5], angle: 90, width: height, height: WIDTH } as const;
      return { bar: picture(root, "season/road", lying) };
    });
    return { bar, best };
  };
  // Steps 100 and 220 with a top of 330 give stretches 0 to 100 and 100 to 220, then a tail from
  // 220 to 330. Without steps the tail is the whole road.
  const ways = steps.map((step, i) => stretch(steps[i - 1] ?? 0, step));
  const tail = stretch(steps.at(-1) ?? 0, top);
  const values = steps.map((y) => {
    const plate = picture(cell, "season/step", { x: X, y }).node;
    return label(plate, { width: 62, height: 30, fontSize: fontSizes.small, bold: true });
  });
  const marker = addNode(cell, { x: X + 14, z: 1 });
  picture(marker, "season/marker");
  picture(marker, "ItemIcon/season_score", { x: -42, width: 36, height: 36 });
  return {
    progress_steps: ways.map(({ bar }) => bar),
    spr_max_bars: ways.map(({ best }) => best),
    lbl_progress_values: values,
    progress_buffer: tail.bar,
    spr_max_buffer: tail.best,
    node_current_own_score: marker,
    lbl_score: label(marker, { ...strong, x: 10, width: 66, height: 34, fontSize: fontSizes.text }),
  };
}
