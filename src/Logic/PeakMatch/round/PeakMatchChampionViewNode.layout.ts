/*
 * Lays out the champion's view: the portrait, the name, the season and one button to leave.
 */
import { palette } from "@/art/style";
import { amount, button, headline, label, picture, playerCard, reveal, ribbon, row } from "@/kit";
import { PeakMatchChampionViewNode } from "./PeakMatchChampionViewNode";

export default reveal(PeakMatchChampionViewNode, (it, root) => {
  picture(root, "quality/golden/rays", { y: 130, scale: 3.6 });
  picture(root, "PeakMatch/champion", { y: 130 });
  // One sentence in three labels, so that only the number is highlighted and filled in: term 3
  // reads "第3届巅峰赛冠军".
  const season = row(root, { y: -86 });
  const text = { ...headline, fontSize: 34 } as const;
  label(season, { ...text, text: "第" });
  const lbseason = label(season, { ...text, color: palette.highlight });
  label(season, { ...text, text: "届巅峰赛冠军" });
  ribbon(root, "恭喜夺冠", 390);
  button(root, "确 定", { name: "btnClose", y: -240, click: () => it.onClickButton() });
  // The portrait shares its centre with the two pictures and is added after them.
  return {
    lbseason,
    head: playerCard(root, { y: 130, size: 150 }),
    lbname: label(root, { ...headline, ...amount, y: -136, width: 420, height: 50 }),
  };
});
