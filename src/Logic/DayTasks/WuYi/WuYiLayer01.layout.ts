/*
 * Lays out the May Day window from the shared day task parts, with a line about the end of the
 * event as its time node.
 */
import { prefab } from "@/engine";
import { label, popup, strong } from "@/kit";
import { mayDay } from "../dayTaskEvents.rules";
import { dayTaskRow, dayTaskWindow, ROW, TIME, WINDOW } from "../dayTasks.part";
import { WuYiLayer } from "./WuYiLayer";
import { WuYiTaskCell } from "./WuYiTaskCell";

const m_cell_prefab = prefab(WuYiTaskCell, ROW, (it, root) => dayTaskRow(it, root, "未完成"));

/**
 * A fixed text: if the timestamps in the settings move, this has to be changed by hand.
 */
const END = "活动结束时间：5月5日23:59:59";

export default popup(WuYiLayer, { title: "五一活动", size: WINDOW }, (it, body) => {
  const { ground, ...parts } = dayTaskWindow(it, body, {
    ground: "dayTasks/mayDay",
    days: mayDay.days,
  });
  const timeNode = label(ground, { ...strong, text: END, ...TIME, align: "left" }).node;
  return { ...parts, m_cell_prefab, timeNode };
});
