/*
 * Sets the member's name between two fixed halves of the question, in one row above the choice of
 * cancelling or a red confirm button.
 */
import { cancelOr, heading, label, popup, row } from "@/kit";
import { AllianceExpelConfirmPfb } from "./AllianceExpelConfirmPfb";

export default popup(AllianceExpelConfirmPfb, { title: "驱逐", size: [560, 340] }, (it, body) => {
  const text = row(body, { y: 36, spacing: 8 });
  label(text, { text: "确定要将" });
  const lbl_name = label(text, heading);
  label(text, { text: "移出公会吗？" });
  cancelOr(it, body, -88, "确 定", { color: "red", click: () => it.onClickConfirm() });
  return { lbl_name };
});
