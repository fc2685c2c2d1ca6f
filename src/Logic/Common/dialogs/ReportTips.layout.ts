/*
 * Builds the notice with two labels that `ReportTips` fills: the length of the ban in hours, and
 * the time that is left.
 */
import { fontSizes, palette } from "@/art/style";
import { amount, button, label, popup, row } from "@/kit";
import { ReportTips } from "./ReportTips";

export default popup(ReportTips, { title: "提示", size: [560, 400] }, (tips, body) => {
  // Rows put the words next to the number, however many digits it has.
  const sentence = row(body, { y: 100 });
  label(sentence, { text: "您已被举报多次，将在" });
  const cfgtime = label(sentence, amount);
  label(sentence, { text: "小时内" });
  label(body, { text: "无法匹配合作模式。", y: 62 });
  const remaining = row(body);
  label(remaining, { text: "剩余时间：", color: palette.softText });
  const timecount = label(remaining, { fontSize: fontSizes.heading, bold: true });
  button(body, "确 定", { y: -110, click: () => tips.onClickClosed() });
  return { cfgtime, timecount };
});
