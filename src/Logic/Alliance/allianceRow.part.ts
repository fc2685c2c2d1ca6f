/*
 * Describes one row of an alliance list, with badge, name, level, members and score. A tap
 * anywhere on the row opens the details through `AllianceInfoBarPfb`, which also fills the
 * returned parts.
 */
import { addNode, Button, prefab, Sprite } from "@/engine";
import { amount, heading, inset, label, picture, remark, row } from "@/kit";
import { AllianceInfoBarPfb } from "./AllianceInfoBarPfb";

export const ROW_WIDTH = 572;
const HEIGHT = 108;

export const allianceRow = prefab(
  AllianceInfoBarPfb,
  { width: ROW_WIDTH, height: HEIGHT },
  (it, root) => {
    inset(root, { width: ROW_WIDTH, height: HEIGHT });
    root.add(Button).onClick = () => it.onClickAllianceDetail();
    const members = row(root, { x: -160, y: -24, anchor: [0, 0.5], spacing: 8 });
    label(members, { ...remark, text: "成员" });
    // Anchored at its right end, 20 from the row's edge, so that a longer score grows to the left.
    const cups = row(root, { x: ROW_WIDTH / 2 - 20, y: -24, anchor: [1, 0.5], spacing: 6 });
    picture(cups, "ItemIcon/season_score", { width: 34, height: 34 });
    return {
      spr_badge: addNode(root, { x: -226, width: 76, height: 76 }).add(Sprite),
      lbl_name: label(root, { ...heading, x: -160, y: 24, align: "left" }),
      lbl_level: label(root, { ...remark, x: ROW_WIDTH / 2 - 20, y: 24, align: "right" }),
      lbl_member_count: label(members, remark),
      lbl_score: label(cups, amount),
    };
  },
);
