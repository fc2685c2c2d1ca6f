/*
 * Lays out the ranked launch from top to bottom: the deck chooser, the streak, the reward track
 * and the two buttons. The chooser and the track bring their own components, so `PvpLaunch` itself
 * handles just the two buttons and the one label that is returned here to fill its field.
 */
import { fontSizes, palette, textOutline } from "@/art/style";
import { addNode } from "@/engine";
import { button, label, popup } from "@/kit";
import { fightCardGroup } from "./fightCardGroup.part";
import { PvpLaunch } from "./PvpLaunch";
import { PvpLauncherNew_rewardNode } from "./PvpLauncherNew_rewardNode";
import { rewardTrack } from "./rewardTrack.part";

const bold = { bold: true, outline: textOutline } as const;

export default popup(PvpLaunch, { title: "对战模式", size: [600, 880] }, (it, body) => {
  fightCardGroup(body, { y: 205 });
  const streak = addNode(body, { y: 30 });
  // Ends at 30 while the number begins at 34, so a longer number grows away from the caption.
  label(streak, { text: "当前连胜次数：", x: 30, align: "right", ...bold });
  label(body, { text: "每日连胜奖励", y: -24, color: palette.softText, ...bold });
  rewardTrack(body, PvpLauncherNew_rewardNode, { y: -144 });
  button(body, "战斗托管", {
    name: "btnTuoguan",
    x: -160,
    y: -330,
    width: 200,
    color: "blue",
    // Called through `it`, so that the method keeps its `this`.
    click: () => it.onClickTuoguan(),
  });
  button(body, "快速配对", {
    name: "btnMatch",
    x: 110,
    y: -330,
    width: 300,
    height: 104,
    fontSize: fontSizes.title,
    click: () => it.onClickMatch(),
  });
  return {
    lbl_win_count: label(streak, {
      ...bold,
      x: 34,
      align: "left",
      fontSize: fontSizes.title,
      color: palette.highlight,
    }),
  };
});
