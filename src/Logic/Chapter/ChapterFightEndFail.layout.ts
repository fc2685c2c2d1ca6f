/*
 * Lays out the popup for a lost pass: the defeat banner, a few words of comfort, and a button that
 * goes through `onClickOk`.
 */
import { button, label, panel, reveal } from "@/kit";
import { outcome } from "@/Logic/FightEnd/results.part";
import { ChapterFightEndFail } from "./ChapterFightEndFail";

export default reveal(ChapterFightEndFail, (it, root) => {
  outcome(root, "lose", { y: 220 }).active = true;
  const box = panel(root, { y: -20, width: 540, height: 150 });
  const text = "别灰心！换一套阵容，或者升级英雄再来。";
  label(box, { text, width: 460, height: 90 });
  button(root, "返回大厅", { name: "btnOk", y: -180, width: 260, click: () => it.onClickOk() });
  // The class has no nodes of its own to fill in, so nothing is handed over.
  return {};
});
