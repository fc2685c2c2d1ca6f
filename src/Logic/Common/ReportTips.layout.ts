/*
 * Builds the popup that tells an often reported player how long cooperative mode stays closed. The
 * fixed words are written here; the number of hours and the remaining time start blank and are
 * returned as cfgtime and timecount.
 */
import { fontSizes, palette } from "@/art/style";
import { addNode, LayoutBox, type Node } from "@/engine";
import { button, label, popup } from "@/kit";
import { ReportTips } from "./ReportTips";

export default popup(ReportTips, { title: "提示", size: [560, 400] }, (tips, body) => {
  const sentence = line(body, 100);
  label(sentence, { text: "您已被举报多次，将在" });
  const cfgtime = label(sentence, { color: palette.highlight, bold: true });
  label(sentence, { text: "小时内" });
  label(body, { text: "无法匹配合作模式。", y: 62 });
  const remaining = line(body, 0);
  label(remaining, { text: "剩余时间：", color: palette.softText });
  const timecount = label(remaining, { fontSize: fontSizes.heading, bold: true });
  button(body, "确 定", { y: -110, click: () => tips.hide() });
  return { cfgtime, timecount };
});

/** Texts that go on where the one before them ends. */
function line(body: Node, y: number): Node {
  // The labels are given no x of their own; the layout box puts them side by side, so the words
  // after a blank label make room once it is filled.
  const node = addNode(body, { y });
  node.add(LayoutBox);
  return node;
}
