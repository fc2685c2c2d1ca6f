/*
 * Lays out the popup for gift codes: an input box above two buttons, which call clean and receive
 * on ExchangeCode. The box is handed back as the field both of them use.
 */
import { button, editBox, popup, row } from "@/kit";
import { ExchangeCode } from "./ExchangeCode";

export default popup(ExchangeCode, { title: "兑换码", size: [560, 360] }, (it, body) => {
  const buttons = row(body, { y: -95, spacing: 40 });
  button(buttons, "清 除", {
    name: "btn_clean",
    color: "blue",
    click: () => it.clean(),
  });
  button(buttons, "领 取", { name: "btn_receive", click: () => it.receive() });
  return {
    edit_exchange_code: editBox(body, {
      y: 35,
      width: 460,
      height: 76,
      placeholder: "请输入兑换码",
      maxLength: 32,
    }),
  };
});
