import { button, label, popup, row } from "@/kit";
import { ExitAllianceConfirmPopLayer } from "./ExitAllianceConfirmPopLayer";

const options = { title: "退出公会", size: [560, 320] } as const;

export default popup(ExitAllianceConfirmPopLayer, options, (it, body) => {
  label(body, { text: "确定要离开现在的公会吗？", y: 36 });
  const buttons = row(body, { y: -80, spacing: 40 });
  button(buttons, "取 消", { color: "blue", click: () => it.onClickClosed() });
  button(buttons, "离 开", { name: "btn_confirm", color: "red", click: () => it.onClickConfirm() });
  return {};
});
