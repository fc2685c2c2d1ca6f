/*
 * Lays out the popup for a won pass and hands its labels, reward row and item prefab to
 * `ChapterFightEndWin`, which fills them in.
 */
import {
  amount,
  button,
  headline,
  label,
  panel,
  remark,
  reveal,
  ribbon,
  row,
  simpleItemPrefab,
  strong,
} from "@/kit";
import { outcome } from "@/Logic/FightEnd/results.part";
import { ChapterFightEndWin } from "./ChapterFightEndWin";

export default reveal(ChapterFightEndWin, (it, root) => {
  outcome(root, "win", { y: 300 }).active = true;
  const box = panel(root, { y: -60, width: 580, height: 330 });
  ribbon(box, "通关奖励", 164);
  // A row places the caption and the time side by side, however long the time gets.
  const time = row(box, { y: 44, spacing: 10 });
  label(time, { ...strong, text: "用时" });
  button(root, "返回大厅", { name: "btnOk", y: -300, width: 260, click: () => it.onClickOk() });
  // `awardNode` and `noneLeft` share the same height, since only one of them has something to show
  // at a time.
  return {
    passinfo: label(box, { ...headline, y: 92 }),
    costTime: label(time, amount),
    awardNode: row(box, { y: -64, spacing: 16 }),
    noneLeft: label(box, { ...remark, text: "首次通关奖励已经领取", y: -64 }).node,
    awardprefab: simpleItemPrefab({ size: 104, named: false }),
  };
});
