/*
 * Lays out the popup that calls the player to fight: two lines of text, the time left and the
 * fighters' cards. The three labels it returns stay empty until `start` and `setTime` of the
 * component fill them.
 */
import { amount, button, heading, label, popup, row } from "@/kit";
import { fightCardGroup } from "@/Logic/FightLaunch/fightCardGroup.part";
import { PeakMatchWillStartViewNode } from "./PeakMatchWillStartViewNode";

const options = {
  title: "巅峰赛",
  size: [600, 700],
  // Closing goes through the question about giving up, not straight to `hide`.
  close: (it: PeakMatchWillStartViewNode) => it.onClickBtnClose(),
} as const;

export default popup(PeakMatchWillStartViewNode, options, (it, body) => {
  const round = row(body, { y: 256 });
  const lbdes0 = label(round, amount);
  label(round, { text: "的比赛开始了，快去和对手" });
  const opponent = row(body, { y: 214 });
  const lbdes1 = label(opponent, amount);
  label(opponent, { text: "一较高下吧！" });
  const time = row(body, { y: 158 });
  label(time, { ...heading, text: "结束时间：" });
  fightCardGroup(body, { y: -36 }).parentName = 1;
  const fight = { name: "btnChallenge", y: -272, width: 260, click: () => it.onClickBtnFight() };
  button(body, "前往挑战", fight);
  return { lbdes0, lbdes1, timeleft: label(time, { ...heading, ...amount }) };
});
