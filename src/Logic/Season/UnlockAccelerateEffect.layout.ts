/*
 * Builds the pop-up that UnlockAccelerateEffect drives: a burst of light behind the box, the large
 * gained time, and two rows for gained and remaining time. The keys of the returned object are the
 * fields through which the class reaches these parts.
 */
import { palette } from "@/art/style";
import { addNode, type Label, type Node, Skeleton } from "@/engine";
import { amount, button, inset, label, picture, popup, strong } from "@/kit";
import { UnlockAccelerateEffect } from "./UnlockAccelerateEffect";

export default popup(
  UnlockAccelerateEffect,
  { title: "解锁加速", size: [560, 620] },
  (effect, body) => {
    const burst = addNode(body, { y: 120 }).add(Skeleton);
    burst.setData("spine/box/light");
    picture(body, "ItemIcon/box_speed_up", { y: 120, width: 170, height: 170 });
    const large = { ...strong, fontSize: 56, color: palette.good };
    const addtime = label(body, { ...large, y: 62 });
    label(body, { text: "宝箱解锁时间减少一半", y: 0 });
    return {
      node_spine: burst,
      lbl_addtime: addtime,
      lbl_accelerate_time: duration(body, "获得", -62),
      lbl_cutdown_time: duration(body, "剩余", -134),
      btn_closed: button(body, "确 定", { y: -228, click: () => effect.onClickClosed() }),
    };
  },
);

/**
 * Returns only the label on the right, which the class fills; the caption stays as it is. With a
 * half width of 210, an x of 185 leaves 25 free at either edge.
 */
function duration(body: Node, caption: string, y: number): Label {
  const field = inset(body, { y, width: 420, height: 64 });
  label(field, { text: caption, x: -185, align: "left", color: palette.softText });
  return label(field, { ...amount, x: 185, align: "right" });
}
