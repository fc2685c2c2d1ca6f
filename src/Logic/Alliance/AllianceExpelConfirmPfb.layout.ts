import { button, heading, label, popup, row } from "@/kit";
import { AllianceExpelConfirmPfb } from "./AllianceExpelConfirmPfb";

export default popup(AllianceExpelConfirmPfb, { title: "驱逐", size: [560, 340] }, (it, body) => {
  const text = row(body, { y: 36, spacing: 8 });
  label(text, { text: "确定要将" });
  const lbl_name = label(text, heading);
  label(text, { text: "移出公会吗？" });
  const buttons = row(body, { y: -88, spacing: 40 });
  button(buttons, "取 消", { color: "blue", click: () => it.onClickClosed() });
  button(buttons, "确 定", { name: "btn_confirm", color: "red", click: () => it.onClickConfirm() });
  return { lbl_name };
});
