/*
 * Lays out the price of founding, a diamond beside a label that the popup fills from the config
 * table, over cancel and create.
 */
import { amount, cancelOr, label, picture, popup, row } from "@/kit";
import { CreateAllianceConfirmPopLayer } from "./CreateAllianceConfirmPopLayer";

const options = { title: "创建公会", size: [560, 340] } as const;

export default popup(CreateAllianceConfirmPopLayer, options, (it, body) => {
  const price = row(body, { y: 40, spacing: 8 });
  label(price, { text: "创建公会需要花费" });
  picture(price, "ItemIcon/diamond", { width: 44, height: 44 });
  cancelOr(it, body, -88, "创 建", { click: () => it.onClickCreate() });
  return { lbl_cost: label(price, amount) };
});
