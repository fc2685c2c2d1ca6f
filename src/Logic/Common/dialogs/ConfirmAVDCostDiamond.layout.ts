/*
 * Lays out the question about diamonds with a refusal and a confirmation side by side. The label
 * stays empty here, since the whole sentence with its price comes from `describe`.
 */
import { button, label, popup, row } from "@/kit";
import { ConfirmAVDCostDiamond } from "./ConfirmAVDCostDiamond";

export default popup(
  ConfirmAVDCostDiamond,
  { title: "跳过广告", size: [560, 360] },
  (question, body) => {
    const buttons = row(body, { y: -95, spacing: 40 });
    button(buttons, "取消", {
      name: "btnCancel",
      color: "blue",
      click: () => question.onCancle(),
    });
    button(buttons, "确 定", { name: "btnOk", click: () => question.onOK() });
    return { label: label(body, { y: 45, width: 460 }) };
  },
);
