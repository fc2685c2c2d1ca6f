import { button, heading, label, popup, row } from "@/kit";
import { JoinAllianceTipPfb } from "./JoinAllianceTipPfb";

export default popup(JoinAllianceTipPfb, { title: "加入公会", size: [560, 380] }, (it, body) => {
  label(body, { text: "你已经申请了别的公会，要改为加入它吗？", y: 84 });
  const buttons = row(body, { y: -104, spacing: 40 });
  button(buttons, "取 消", { color: "blue", click: () => it.onClickClosed() });
  button(buttons, "加 入", { name: "btn_join", click: () => it.onClickJoin() });
  return { lbl_name: label(body, { ...heading, y: 20 }) };
});
