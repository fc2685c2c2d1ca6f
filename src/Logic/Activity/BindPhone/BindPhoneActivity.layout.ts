/*
 * Lays out the page on which a player binds a phone number: a row for rewards, boxes for the
 * number and the code, a box to tick and two buttons. The returned object carries the parts that
 * BindPhoneActivity works with, under the names of its fields; the clicks go back to onSendSms and
 * onBoundPhone.
 */
import { prefab } from "@/engine";
import {
  button,
  checkBox,
  editBox,
  heading,
  headline,
  inset,
  label,
  remark,
  row,
  simpleItemPrefab,
  strong,
} from "@/kit";
import { banner, PAGE } from "@/Logic/Activity/window/activityPage.part";
import { operator } from "@/Update/operator";
import { BindPhoneActivity } from "./BindPhoneActivity";

const AGREEMENT = `成功绑定后手机号将用于接收《${operator.gameName}》活动、更新、客服等消息通知，如您填写手机号并点击“发送验证码”按钮，我们会向您发送验证短信，填写正确的验证码并点击“绑定手机号”按钮，视为您同意授权我们为前述目的向您的绑定手机发送短信、拨打电话，感谢您的支持。`;

export default prefab(BindPhoneActivity, PAGE, (it, root) => {
  const top = banner(root, "Activity/phone");
  label(top, { ...headline, text: "绑定手机有礼", x: 60 });
  const items = row(root, { y: 174, spacing: 16 });

  inset(root, { y: -176, width: 572, height: 200 });
  const caption = { ...strong, x: -260, anchor: [0, 0.5] } as const;
  label(root, { ...caption, text: "手机号:", y: 62 });
  label(root, { ...caption, text: "验证码:", y: -26 });
  // The button gets an empty text, because lbSend is laid on its node further down; the countdown
  // rewrites that label.
  const btnSend = button(root, "", {
    x: 172,
    y: -26,
    width: 190,
    height: 70,
    color: "blue",
    click: () => it.onSendSms(),
  });
  // lbBind, on this button, gets no text here: refreshView picks it from the state of the record.
  const btnBind = button(root, "", { y: -346, width: 280, click: () => it.onBoundPhone() });
  return {
    items,
    item: simpleItemPrefab({ size: 100 }),
    phoneBox: editBox(root, {
      x: 56,
      y: 62,
      width: 424,
      height: 68,
      placeholder: "请填写手机号",
      maxLength: 11,
    }),
    codeBox: editBox(root, {
      x: -46,
      y: -26,
      width: 220,
      height: 68,
      placeholder: "请填写验证码",
      maxLength: 8,
    }),
    agreement: checkBox(root, {
      x: -3,
      y: -176,
      text: { ...remark, text: AGREEMENT, width: 470, align: "left" },
    }),
    btnSend,
    lbSend: label(btnSend.node, { ...strong, y: 4, text: "发送验证码" }),
    btnBind,
    lbBind: label(btnBind.node, { ...heading, y: 5 }),
  };
});
