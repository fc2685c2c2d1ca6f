/*
 * Shows the chosen card above two buttons, one to choose again and one to receive it. The item is
 * empty until `setViewData` fills it, which also decides whether receiving is possible.
 */
import { button, popup, row, simpleItem } from "@/kit";
import { ConfirmPassBossBoxTips } from "./ConfirmPassBossBoxTips";

export default popup(
  ConfirmPassBossBoxTips,
  { title: "确认选择", size: [540, 440] },
  (it, body) => {
    const buttons = row(body, { y: -140, spacing: 40 });
    button(buttons, "重新选择", {
      name: "btnCancel",
      color: "blue",
      click: () => it.onClickReset(),
    });
    button(buttons, "领 取", {
      name: "btnOk",
      color: "green",
      click: () => it.onClickReceive(),
    });
    return { nodeSimpleItem: simpleItem(body, { y: 55, size: 170 }) };
  },
);
