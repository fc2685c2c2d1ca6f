/*
 * Builds the popup of applications to join: a count at the top, a list beneath it and a text for
 * when the list is empty. The row is handed over as a prefab for the list to fill, and its two
 * buttons give opposite answers through the same method.
 */
import { fontSizes } from "@/art/style";
import { prefab } from "@/engine";
import { amount, button, heading, inset, label, list, picture, popup, remark, row } from "@/kit";
import { AllianceApplyMsgPfb } from "./AllianceApplyMsgPfb";
import { ManagerAllianceJoinMsgPopLayer } from "./ManagerAllianceJoinMsgPopLayer";

const WIDTH = 556;
const ROW = 104;
const HEIGHT = 820;

const application = prefab(AllianceApplyMsgPfb, { width: WIDTH, height: ROW }, (it, root) => {
  inset(root, { width: WIDTH, height: ROW });
  const size = { width: 104, height: 70, fontSize: fontSizes.text };
  button(root, "拒绝", { ...size, x: 106, color: "red", click: () => it.answer(false) });
  button(root, "同意", {
    ...size,
    name: "btn_agree",
    x: 216,
    color: "green",
    click: () => it.answer(true),
  });
  // Anchored at its left end, 20 inside the row's edge (556 / 2 - 258), so longer scores grow to
  // the right.
  const cups = row(root, { x: -258, y: -22, anchor: [0, 0.5], spacing: 6 });
  picture(cups, "ItemIcon/season_score", { width: 30, height: 30 });
  return {
    lbl_name: label(root, { ...heading, x: -258, y: 22, align: "left" }),
    lbl_score: label(cups, amount),
    lbl_time: label(cups, remark),
  };
});

const options = { title: "入会申请", size: [592, HEIGHT] } as const;

export default popup(ManagerAllianceJoinMsgPopLayer, options, (_, body) => {
  // 820 / 2 - 76 puts the count at 334. The list is 680 high around -46, so it begins at 294, just
  // beneath.
  const count = row(body, { y: HEIGHT / 2 - 76, spacing: 10 });
  label(count, { ...heading, text: "申请人数" });
  return {
    lbl_count: label(count, { ...amount, fontSize: fontSizes.heading }),
    lbl_empty_tip: label(body, { ...remark, fontSize: fontSizes.text, text: "暂无入会申请" }),
    list: list(body, { y: -46, width: WIDTH, height: HEIGHT - 140, spacing: 8 }),
    row: application,
  };
});
