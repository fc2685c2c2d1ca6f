/*
 * Lays out the question whether to skip an advert: two buttons pass their clicks on to the
 * component, and the label is returned empty for its text.
 */
import { button, label, popup } from "@/kit";
import { ConfirmAVDCostDiamond } from "./ConfirmAVDCostDiamond";

export default popup(
  ConfirmAVDCostDiamond,
  { title: "跳过广告", size: [560, 360] },
  (question, body) => {
    button(body, "取消", {
      name: "btnCancel",
      x: -120,
      y: -95,
      color: "blue",
      click: () => question.onCancle(),
    });
    button(body, "确 定", { name: "btnOk", x: 120, y: -95, click: () => question.onOK() });
    return { label: label(body, { y: 45, width: 460 }) };
  },
);
