/*
 * Lays out the details of a pass: its name, the opponents, the rewards for a first victory, the
 * player's line-up, and buttons for the records and the fight. `ChapterPassDetail` fills the two
 * rows from one item prefab.
 */
import { button, heading, inset, label, popup, row, simpleItemPrefab, strong } from "@/kit";
import { fightCardGroup } from "@/Logic/FightLaunch/fightCardGroup.part";
import { ChapterPassDetail } from "./ChapterPassDetail";

const options = { title: "关卡详情", size: [600, 920] } as const;

export default popup(ChapterPassDetail, options, (it, body) => {
  // Returns only the inner row. `setView` destroys that row's children, and the caption survives
  // because it lies outside.
  const group = (text: string, y: number) => {
    const ground = inset(body, { y, width: 550, height: 150 });
    label(ground, { ...strong, text, x: -262, y: 50, align: "left" });
    return row(ground, { y: -12, spacing: 8 });
  };
  const enemyNode = group("对手", 260);
  const awardNode = group("首次通关奖励", 94);
  fightCardGroup(body, { y: -146 });
  // At 230 wide and 130 off the centre, the two buttons leave a gap of 30 between them.
  const place = { y: -376, width: 230 };
  button(body, "通关记录", {
    ...place,
    name: "btnRecords",
    x: -130,
    color: "blue",
    click: () => it.onClikRankTime(),
  });
  button(body, "开始挑战", { ...place, name: "btnPass", x: 130, click: () => it.onClickPass() });
  return {
    passName: label(body, { ...heading, y: 372 }),
    enemyNode,
    awardNode,
    awardPrefab: simpleItemPrefab({ size: 82, named: false }),
  };
});
