/*
 * Lays out the popup with the day's pick-ups: a sprite, the count and three buttons that lead to
 * other players. Clicks go to the popup's own methods, or just hide it.
 */
import { amount, button, cancelOr, figure, headline, label, popup, row } from "@/kit";
import { FarmPickUpPopNode } from "./FarmPickUpPopNode";

export default popup(FarmPickUpPopNode, { title: "捡精灵", size: [580, 520] }, (it, body) => {
  figure(body, "spine/farm/sprite/default_many", { y: 110 }).play("idle", true);
  const count = row(body, { y: 50 });
  label(count, { text: "今日已捡：" });
  const ways = row(body, { y: -50, spacing: 16 });
  const way = (text: string, click: () => void) =>
    button(ways, text, { width: 160, color: "green", click });
  // Their list lies right below.
  way("好 友", () => it.hide());
  way("排行榜", () => it.onRanking());
  way("公 会", () => it.onAlliance());
  cancelOr(it, body, -180, "确 定", { click: () => it.hide() });
  // Built last, so the number follows its caption in the row.
  return { lbCount: label(count, { ...headline, ...amount }) };
});
