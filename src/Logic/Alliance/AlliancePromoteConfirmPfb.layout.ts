/*
 * Lays out the question as one row of text, with the member's name and the new position as labels
 * that initData fills, over cancel and confirm.
 */
import { amount, cancelOr, heading, label, popup, row } from "@/kit";
import { AlliancePromoteConfirmPfb } from "./AlliancePromoteConfirmPfb";

const options = { title: "任命", size: [560, 340] } as const;

export default popup(AlliancePromoteConfirmPfb, options, (it, body) => {
  const text = row(body, { y: 36, spacing: 8 });
  label(text, { text: "任命" });
  const lbl_name = label(text, heading);
  label(text, { text: "为" });
  cancelOr(it, body, -88, "确 定", { click: () => it.onClickConfirm() });
  return { lbl_name, lbl_position: label(text, amount) };
});
