import { amount, button, label, picture, popup, row } from "@/kit";
import { CreateAllianceConfirmPopLayer } from "./CreateAllianceConfirmPopLayer";

const options = { title: "创建公会", size: [560, 340] } as const;

export default popup(CreateAllianceConfirmPopLayer, options, (it, body) => {
  const price = row(body, { y: 40, spacing: 8 });
  label(price, { text: "创建公会需要花费" });
  picture(price, "ItemIcon/diamond", { width: 44, height: 44 });
  const buttons = row(body, { y: -88, spacing: 40 });
  button(buttons, "取 消", { color: "blue", click: () => it.onClickClosed() });
  button(buttons, "创 建", { name: "btn_confirm", click: () => it.onClickCreate() });
  return { lbl_cost: label(price, amount) };
});
