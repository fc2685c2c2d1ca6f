/*
 * Lays out the entry of an exchange code. Both buttons call the component, which reads the code
 * from the returned edit box, limited to 32 characters.
 */
import { button, editBox, popup } from "@/kit";
import { ExchangeCode } from "./ExchangeCode";

export default popup(ExchangeCode, { title: "兑换码", size: [560, 360] }, (it, body) => {
  button(body, "清 除", {
    name: "btn_clean",
    x: -120,
    y: -95,
    color: "blue",
    click: () => it.clean(),
  });
  button(body, "领 取", { name: "btn_receive", x: 120, y: -95, click: () => it.receive() });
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
