import { fontSizes, palette, textOutline } from "@/art/style";
import { addNode, addPart, LayoutBox } from "@/engine";
import { button, inset, label, popup, scrollArea } from "@/kit";
import { fightCardGroup } from "./fightCardGroup.part";
import { PvpLaunch } from "./PvpLaunch";
import { PvpLauncherNew_rewardNode } from "./PvpLauncherNew_rewardNode";
import { rewardStep } from "./rewardStep.part";

const bold = { bold: true, outline: textOutline } as const;

export default popup(PvpLaunch, { title: "对战模式", size: [600, 880] }, (it, body) => {
  fightCardGroup(body, { y: 205 });
  const streak = addNode(body, { y: 30 });
  label(streak, { text: "当前连胜次数：", x: 30, align: "right", ...bold });
  label(body, { text: "每日连胜奖励", y: -24, color: palette.softText, ...bold });
  addPart(body, PvpLauncherNew_rewardNode, { y: -144 }, (_, root) => {
    inset(root, { width: 550, height: 184 });
    const scroll = scrollArea(root, { kind: "row", width: 530, height: 174, spacing: 16 });
    return { scroll, rows: scroll.content.get(LayoutBox)!, template: rewardStep };
  });
  button(body, "快速配对", {
    name: "btnMatch",
    y: -330,
    width: 320,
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
