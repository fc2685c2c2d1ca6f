/*
 * Builds the popup for two who fell too early to get a reward. Closing it and pressing its button
 * both call onCloseClick, so either way leads to the main scene.
 */
import { button, label, popup } from "@/kit";
import { PvEFightEndFail } from "./PvEFightEndFail";

const options = {
  title: "战斗结束",
  size: [560, 400],
  close: (it: PvEFightEndFail) => it.onCloseClick(),
} as const;

export default popup(PvEFightEndFail, options, (it, body) => {
  const text = "坚守的波数太少，这次没有奖励。\n下次先多召唤几名英雄，再慢慢合成吧！";
  label(body, { text, y: 46, width: 460, height: 150 });
  button(body, "返回大厅", {
    name: "btn_closed",
    y: -116,
    width: 260,
    click: () => it.onCloseClick(),
  });
  return {};
});
