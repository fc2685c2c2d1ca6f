/*
 * Shows a fixed notice with the hours open to minors; the component gets no fields, as nothing in
 * it changes.
 */
import { label, popup } from "@/kit";
import { PreventIndulgeNode } from "./PreventIndulgeNode";

export default popup(PreventIndulgeNode, { title: "防沉迷提示", size: [560, 320] }, (_, body) => {
  const text = "您的未成年账号已进入游戏限制时段。\n周五、周六、周日20:00-21:00可进行游戏。";
  label(body, { text, width: 480, lineHeight: 38 });
  return {};
});
