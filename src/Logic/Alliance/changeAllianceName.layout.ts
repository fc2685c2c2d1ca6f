/*
 * Lays out the renaming pop-up: a name field limited to LONGEST_NAME and a button that shows the
 * price. changeAllianceName fills in both texts when it loads.
 */
import { fontSizes } from "@/art/style";
import { button, editBox, label, picture, popup } from "@/kit";
import { LONGEST_NAME } from "./alliance.rules";
import { changeAllianceName } from "./changeAllianceName";

export default popup(changeAllianceName, { title: "公会改名", size: [560, 360] }, (it, body) => {
  // The button has no text of its own; the diamond and the price are placed on its node instead.
  const { node } = button(body, "", {
    name: "btn_cost",
    y: -96,
    width: 240,
    click: () => it.onClickOk(),
  });
  picture(node, "ItemIcon/diamond", { x: -44, y: 5, width: 48, height: 48 });
  return {
    r_name: editBox(body, {
      name: "r_name",
      y: 44,
      width: 420,
      height: 80,
      placeholder: "请输入公会名称",
      maxLength: LONGEST_NAME,
    }),
    lbl_cost_diamond: label(node, { x: 24, y: 5, fontSize: fontSizes.heading, bold: true }),
  };
});
