/*
 * Lays out the form for a player's real name and identity number. The two edit boxes become fields
 * of the form, and the button calls its `onClickConfirm`.
 */
import { fontSizes, palette } from "@/art/style";
import { button, editBox, label, popup } from "@/kit";
import { RealNameAuthentication } from "./RealNameAuthentication";

const duty = "根据国家新闻出版署关于防止未成年人沉迷网络游戏的要求，所有用户必须完成实名注册。";
const promise = "您的身份信息仅用于本次认证，不会泄露，也不会用于其他用途。";

export default popup(
  RealNameAuthentication,
  { title: "实名认证", size: [580, 560] },
  (form, body) => {
    form.notCloseWhenClickEmpty = 1;
    // `as const` keeps `align` the literal "left"; as a plain string it would not fit a type that
    // lists the allowed values.
    const notice = { width: 500, height: 70, fontSize: fontSizes.small, align: "left" } as const;
    label(body, { ...notice, text: duty, x: -250, y: 165, color: palette.bad });
    label(body, { ...notice, text: promise, x: -250, y: 90, color: palette.softText });
    label(body, { text: "姓名：", x: -250, y: 10, align: "left" });
    label(body, { text: "身份证：", x: -250, y: -75, align: "left" });
    button(body, "提交认证", {
      name: "btn_confirm",
      y: -185,
      width: 240,
      click: () => form.onClickConfirm(),
    });
    // Centred at 55 and 390 wide, the boxes end at 250, level with the right edge of the notices.
    const field = { x: 55, width: 390 };
    return {
      edit_name: editBox(body, { ...field, y: 10, placeholder: "请输入姓名" }),
      edit_id: editBox(body, { ...field, y: -75, placeholder: "请输入身份证号码" }),
    };
  },
);
