import { fontSizes } from "@/art/style";
import { button, editBox, label, picture, popup, remark } from "@/kit";
import { changeName } from "./changeName";

export default popup(changeName, { title: "取个名字", size: [560, 380] }, (it, body) => {
  const place = { y: -105, width: 240, click: () => it.confirm() };
  const btn_cost = button(body, "", place);
  picture(btn_cost.node, "ItemIcon/diamond", { x: -44, y: 5, width: 48, height: 48 });
  return {
    r_name: editBox(body, {
      y: 50,
      width: 420,
      height: 80,
      placeholder: "请输入名字",
      maxLength: 16,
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
});
