import { amount, button, heading, label, popup, row } from "@/kit";
import { AlliancePromoteConfirmPfb } from "./AlliancePromoteConfirmPfb";

const options = { title: "任命", size: [560, 340] } as const;

export default popup(AlliancePromoteConfirmPfb, options, (it, body) => {
  const text = row(body, { y: 36, spacing: 8 });
  label(text, { text: "任命" });
  const lbl_name = label(text, heading);
  label(text, { text: "为" });
  const buttons = row(body, { y: -88, spacing: 40 });
  button(buttons, "取 消", { color: "blue", click: () => it.onClickClosed() });
  button(buttons, "确 定", { name: "btn_confirm", click: () => it.onClickConfirm() });
  return { lbl_name, lbl_position: label(text, amount) };
});
