import { button, label, popup, row } from "@/kit";
import { MailConfirmRemove } from "./MailConfirmRemove";

export default popup(MailConfirmRemove, { title: "删除邮件", size: [560, 340] }, (it, body) => {
  label(body, { text: "确定要删除所有已读和已领取的邮件吗？", y: 40 });
  const buttons = row(body, { y: -88, spacing: 40 });
  button(buttons, "取 消", { color: "blue", click: () => it.onClickClosed() });
  button(buttons, "删 除", { name: "btn_confirm", color: "red", click: () => it.onClickConfirm() });
  return {};
});
