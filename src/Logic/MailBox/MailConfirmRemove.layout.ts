/*
 * Lays out the question before read and claimed mails go, and ties the red button to
 * onClickConfirm.
 */
import { cancelOr, label, popup } from "@/kit";
import { MailConfirmRemove } from "./MailConfirmRemove";

export default popup(MailConfirmRemove, { title: "删除邮件", size: [560, 340] }, (it, body) => {
  label(body, { text: "确定要删除所有已读和已领取的邮件吗？", y: 40 });
  cancelOr(it, body, -88, "删 除", { color: "red", click: () => it.onClickConfirm() });
  return {};
});
