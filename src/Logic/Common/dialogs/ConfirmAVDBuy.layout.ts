/*
 * Asks for gold in place of an advert. The sentence runs over three lines with the price in the
 * middle; that label is handed back empty and filled by `describe` when the dialog starts.
 */
import { fontSizes } from "@/art/style";
import { amount, button, label, picture, popup } from "@/kit";
import { ConfirmAVDBuy } from "./ConfirmAVDBuy";

export default popup(ConfirmAVDBuy, { title: "跳过广告", size: [560, 400] }, (question, body) => {
  label(body, { text: "当前暂无广告，是否使用", y: 90 });
  picture(body, "ItemIcon/gold", { x: -50, y: 35, width: 56, height: 56 });
  label(body, { text: "跳过此次广告观看", y: -20 });
  button(body, "确 定", { name: "btnOk", y: -120, click: () => question.onOK() });
  return {
    label: label(body, { ...amount, x: -15, y: 35, align: "left", fontSize: fontSizes.heading }),
  };
});
