/*
 * Lays out the ban notice with two labels in one and the same box, since ForbidAlert.setView shows
 * just one of them. The endless ban's text is fixed here, and the other label stays without text
 * until setView writes it.
 */
import { palette } from "@/art/style";
import { button, label, popup } from "@/kit";
import { operator } from "@/Update/operator";
import { ForbidAlert, INDENT } from "./ForbidAlert";

const banned =
  `${INDENT}指挥官您好，系统判定您的账号存在严重违规行为，现对账号进行永久封停处罚。\n` +
  `${INDENT}如有疑问，请加入官方客服群申诉。`;

export default popup(ForbidAlert, { title: "封号通知", size: [580, 460] }, (alert, body) => {
  alert.notCloseWhenClickEmpty = 1;
  const text = { y: 65, width: 490, height: 210, align: "left", lineHeight: 36, x: -245 } as const;
  label(body, { text: `客服群：${operator.supportGroup}`, y: -60, color: palette.softText });
  button(body, "确 定", { name: "btnOk", y: -145, click: () => alert.hide() });
  return { lbYongFeng: label(body, { ...text, text: banned }), lbLinShi1: label(body, text) };
});
