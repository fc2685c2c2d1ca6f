/*
 * Lays out the calendar's pop-up: a background with the progress and the stage on top, and an
 * empty grid that `SeasonSignView` fills with copies of `dayCell`.
 */
import { addNode, LayoutBox, Sprite } from "@/engine";
import { heading, headline, label, popup, progressBar, strong } from "@/kit";
import { seasonSignCell, seasonSignStage } from "./SeasonSignItem.part";
import { SeasonSignView } from "./SeasonSignView";

export default popup(SeasonSignView, { title: "赛季签到", size: [586, 800] }, (_, body) => {
  const background = addNode(body, { y: 238, width: 542, height: 220 }).add(Sprite);
  const days = addNode(body, { y: -126 });
  days.add(LayoutBox).setStyle({ kind: "grid", columns: 5, spacing: [8, 12] });
  const bar = progressBar(body, { x: -86, y: 218, width: 300, height: 36 });
  // Spread after `headline`, so its values win where both set one; the countdown then moves `x` to
  // the right of its caption.
  const line = { ...strong, x: -236, align: "left" } as const;
  label(body, { ...headline, ...line, y: 282, text: "累计签到" });
  label(body, { ...line, y: 168, text: "剩余" });
  return {
    background,
    dayCell: seasonSignCell,
    days,
    stage: seasonSignStage(body, { x: 182, y: 238 }),
    bar,
    progress: label(bar.node, heading),
    countdown: label(body, { ...line, x: -180, y: 168 }),
  };
});
