/*
 * Lays out the window of the hero road from the parts that day task windows share. What the
 * builder returns becomes the fields of HeroLoadLayer, including the row with the time left, which
 * is added here.
 */
import { prefab } from "@/engine";
import { amount, label, popup, row, strong } from "@/kit";
import { heroRoad } from "../dayTaskEvents.rules";
import { dayTaskRow, dayTaskWindow, ROW, TIME, WINDOW } from "../dayTasks.part";
import { HeroLoadLayer } from "./HeroLoadLayer";
import { HeroLoadTaskCell } from "./HeroLoadTaskCell";

const m_cell_prefab = prefab(HeroLoadTaskCell, ROW, (it, root) => dayTaskRow(it, root, "前往"));

export default popup(HeroLoadLayer, { title: "英雄之路", size: WINDOW }, (it, body) => {
  const { ground, ...parts } = dayTaskWindow(it, body, {
    ground: "dayTasks/heroRoad",
    days: heroRoad.days,
  });
  // Held at its left edge, so a longer time grows to the right.
  const timeNode = row(ground, { ...TIME, anchor: [0, 0.5], spacing: 6 });
  label(timeNode, { ...strong, text: "剩余时间:" });
  return { ...parts, m_cell_prefab, timeNode, lbTime: label(timeNode, { ...strong, ...amount }) };
});
