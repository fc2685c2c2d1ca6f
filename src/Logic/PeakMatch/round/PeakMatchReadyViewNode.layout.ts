/*
 * Lays out the call to get ready for a round, with the player's line-up between the warning and
 * the button. The view fills in the three labels that are returned.
 */
import { palette } from "@/art/style";
import { amount, button, heading, label, popup, row } from "@/kit";
import { fightCardGroup } from "@/Logic/FightLaunch/fightCardGroup.part";
import { PeakMatchReadyViewNode } from "./PeakMatchReadyViewNode";

const options = {
  title: "巅峰赛",
  size: [600, 740],
  // Closing the frame is handled as a cancel, apart from the button's `onBtnReady`.
  close: (it: PeakMatchReadyViewNode) => it.onCancle(),
} as const;

export default popup(PeakMatchReadyViewNode, options, (it, body) => {
  const lbtitle = label(body, { ...heading, y: 280, color: palette.highlight });
  // The two returned labels fill the gaps in one sentence about which match starts and when.
  const line = row(body, { y: 226 });
  const lbdes0 = label(line, amount);
  label(line, { text: "的比赛将在" });
  const lbdes1 = label(line, amount);
  label(line, { text: "正式开始" });
  label(body, { text: "请您调整阵容，做好战斗准备！", y: 188 });
  const warning = '如果没有选择"准备好了"按钮，战斗正式开始后会判定您战负哦！';
  label(body, { text: warning, y: 132, width: 500, color: palette.bad });
  fightCardGroup(body, { y: -74 });
  button(body, "准备好了", { name: "btnReady", y: -298, width: 260, click: () => it.onBtnReady() });
  return { lbtitle, lbdes0, lbdes1 };
});
