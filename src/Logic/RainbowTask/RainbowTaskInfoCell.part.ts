/*
 * Builds one rung of the ladder: two ropes with a reward on each, and the task between them. The
 * closed and the open rung lie in the same place, and the cell shows one of them. What hangs on a
 * rung comes and goes with it, while the star, the rewards and the buttons hang on the root and
 * have to be switched by the cell itself.
 */
import { fontSizes, palette } from "@/art/style";
import { addNode, prefab, Skeleton } from "@/engine";
import {
  button,
  caption,
  commonItem,
  iconButton,
  label,
  picture,
  progressBar,
  richText,
  strong,
} from "@/kit";
import { RainbowTaskInfoCell } from "./RainbowTaskInfoCell";

/** From the middle of the ladder to its ropes, on which the rewards hang. */
export const ROPE = 248;

/**
 * Shared by cell and ropes, so that the ropes of cells stacked without a gap join into one.
 */
const HEIGHT = 176;

/** A rung of the ladder. */
export const rainbowTaskCell = prefab(
  RainbowTaskInfoCell,
  { width: 640, height: HEIGHT },
  (it, root) => {
    for (const x of [-ROPE, ROPE]) picture(root, "rainbow/rope", { x, height: HEIGHT });
    // Half a rung is 188 wide and a reward of 108 begins at 248 - 54 = 194, which leaves 6 between
    // them.
    const rung = { fit: "sliced", width: 376, height: 164 } as const;
    const closed = picture(root, "rainbow/rung_closed", rung).node;
    const open = picture(root, "rainbow/rung", rung).node;
    const star = picture(root, "rainbow/star", { x: -142 }).node;
    const bar = progressBar(open, { x: 40, y: 4, width: 272, height: 26 });
    // Inactive until the cell plays it, and raised above the rest by its z.
    const effect = addNode(root, { active: false, z: 1 }).add(Skeleton);
    effect.setData("spine/rainbow/open");
    return {
      spr_bg: open,
      spr_un_open_bg: closed,
      spr_star: star,
      lbl_level: label(star, {
        ...strong,
        y: -2,
        width: 44,
        height: 36,
        fontSize: fontSizes.heading,
      }),
      lbl_unopen_tip: label(closed, {
        text: "完成上一任务后开启",
        x: 40,
        width: 260,
        height: 60,
        color: palette.softText,
      }),
      rich_txt_description: richText(open, {
        x: -96,
        y: 45,
        width: 272,
        height: 52,
        align: "left",
        bold: true,
        fontSize: fontSizes.small,
        lineHeight: 25,
      }),
      prog_task: bar,
      lbl_prog_value: label(bar.node, caption),
      spr_prog_full: picture(open, "rainbow/done", { x: 40, y: -41 }).node,
      node_left_reward: commonItem(root, { x: -ROPE, size: 108 }),
      node_right_reward: commonItem(root, { x: ROPE, size: 108 }),
      btn_imm_finish: button(root, "立即完成", {
        x: 16,
        y: -41,
        width: 160,
        height: 56,
        fontSize: fontSizes.small,
        // Spans -64 to 96, and the refresh button 115 to 169, so the two don't touch. The mark of
        // a finished task lies at the same height, which works as both buttons hide by then.
        click: () => it.onClickImmFinish(),
      }),
      btn_refresh: iconButton(root, "UI/refresh", {
        x: 142,
        y: -41,
        width: 54,
        height: 56,
        click: () => it.onClickRefresh(),
      }),
      node_open_effect: effect,
    };
  },
);
