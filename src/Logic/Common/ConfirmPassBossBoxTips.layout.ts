/*
 * Lays out the choice between taking a reward and choosing again. The clicks go to the component,
 * and the item's view is returned for it to fill.
 */
import { button, popup, simpleItem } from "@/kit";
import { ConfirmPassBossBoxTips } from "./ConfirmPassBossBoxTips";

export default popup(
  ConfirmPassBossBoxTips,
  { title: "确认选择", size: [540, 440] },
  (it, body) => {
    button(body, "重新选择", {
      name: "btnCancel",
      x: -120,
      y: -140,
      color: "blue",
      click: () => it.onClickReset(),
    });
    button(body, "领 取", {
      name: "btnOk",
      x: 120,
      y: -140,
      color: "green",
      click: () => it.onClickReceive(),
    });
    return { nodeSimpleItem: simpleItem(body, { y: 55, size: 170 }) };
  },
);
