/*
 * Builds the fields that NamePopLayer works with: the edit box, a free and a paid button, the
 * price and a tip. Both buttons lead to onClickOk.
 */
import { fontSizes } from "@/art/style";
import type { Node } from "@/engine";
import { button, editBox, label, picture, remark } from "@/kit";
import type { NamePopLayer } from "./NamePopLayer";
import { LONGEST_NAME } from "./name.rules";

/** For a window of 560 by 380. */
export function nameForm(it: NamePopLayer, body: Node) {
  // Shared by both buttons, which therefore lie on top of each other; only one should be visible
  // at a time.
  const place = { y: -105, width: 240, click: () => it.onClickOk() };
  const btn_cost = button(body, "", place);
  picture(btn_cost.node, "ItemIcon/diamond", { x: -44, y: 5, width: 48, height: 48 });
  return {
    r_name: editBox(body, {
      y: 50,
      width: 420,
      height: 80,
      placeholder: "请输入名字",
      maxLength: LONGEST_NAME,
      replaces: true,
    }),
    btn_free: button(body, "确 定", place),
    btn_cost,
    lbl_cost_diamond: label(btn_cost.node, {
      x: 24,
      y: 5,
      fontSize: fontSizes.heading,
      bold: true,
    }),
    lbl_change_name_tip: label(body, { ...remark, text: "首次改名免费", y: -22 }),
  };
}
