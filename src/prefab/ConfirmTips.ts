/*
 * Lays out a question with a text and two buttons, which pass the answer to `onClickConfirm` or
 * `onClickCancel`.
 */
import { ConfirmTips } from "@/Logic/Common/ConfirmTips";
import { button, label, popup } from "./kit";

export default popup(ConfirmTips, { title: "提示", size: [560, 420] }, (tips, body) => {
  // Shared by both buttons: at x 130 and -130 they are 60 apart.
  const place = { y: -120, width: 200 };
  button(body, "确 定", { ...place, x: 130, click: () => tips.onClickConfirm() });
  return {
    lblTips: label(body, { y: 50, width: 480, height: 200 }),
    btnCancel: button(body, "取 消", {
      ...place,
      x: -130,
      color: "blue",
      click: () => tips.onClickCancel(),
    }),
  };
});
