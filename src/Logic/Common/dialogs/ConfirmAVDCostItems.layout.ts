/*
 * Offers to spend one ticket, and shows how many are left. That line is made of two labels that
 * meet at about x 40: the fixed text ends there, the returned one begins there.
 */
import { palette } from "@/art/style";
import { button, label, popup, row } from "@/kit";
import { canPlayVideo } from "@/Logic/Common/CommonInterface";
import { ConfirmAVDCostItems } from "./ConfirmAVDCostItems";

export default popup(
  ConfirmAVDCostItems,
  { title: "跳过广告", size: [560, 380] },
  (question, body) => {
    label(body, { text: "是否消耗 广告劵X1 跳过此次广告观看？", y: 75 });
    label(body, { text: "（广告劵剩余:", x: 40, y: 15, align: "right", color: palette.softText });
    const buttons = row(body, { y: -105, spacing: 40 });
    // The text depends on whether a video can be played when the window is built, but both
    // variants call `onCancle`.
    button(buttons, canPlayVideo() ? "观看广告" : "取消", {
      name: "btnCancel",
      color: "blue",
      click: () => question.onCancle(),
    });
    button(buttons, "确 定", { name: "btnOk", click: () => question.onOK() });
    return { label: label(body, { x: 42, y: 15, align: "left", color: palette.softText }) };
  },
);
