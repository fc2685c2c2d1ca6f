/*
 * Lays out the pop-up for a box's contents; the quality rows become the fields that the class
 * fills.
 */
import { button, popup } from "@/kit";
import { qualityRows } from "@/kit/qualityRows";
import { SimpleBoxTipsLayer } from "./SimpleBoxTipsLayer";

export default popup(SimpleBoxTipsLayer, { title: "宝箱奖励", size: [560] }, (tips, body) => {
  const rows = qualityRows(body);
  button(body, "确 定", { click: () => tips.hide() });
  return rows;
});
