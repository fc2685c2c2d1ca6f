/*
 * Lays out the box reward popup: a button that hides it, and quality rows returned to `popup`.
 */
import { button, popup } from "@/kit";
import { qualityRows } from "@/kit/qualityRows";
import { SimpleBoxTipsLayer } from "./SimpleBoxTipsLayer";

export default popup(SimpleBoxTipsLayer, { title: "宝箱奖励", size: [560, 400] }, (tips, body) => {
  button(body, "确 定", { y: -125, click: () => tips.hide() });
  return qualityRows(body, { y: 45 });
});
