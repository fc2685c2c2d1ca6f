/*
 * Builds the notice of leadership: one line of text over a button that closes it.
 */
import { button, label, popup } from "@/kit";
import { AlliancePositionChange } from "./AlliancePositionChange";

export default popup(AlliancePositionChange, { title: "公会", size: [560, 320] }, (it, body) => {
  label(body, { text: "您已被委任为所在公会的首领！", y: 36 });
  button(body, "确定", { y: -80, click: () => it.onClickClosed() });
  return {};
});
