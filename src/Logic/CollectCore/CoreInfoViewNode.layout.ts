/*
 * Builds the popup about one core: its face, the description under it, and a button whose tap is
 * left to the view's onJump.
 */
import { button, label, popup } from "@/kit";
import { CoreInfoViewNode } from "./CoreInfoViewNode";
import { coreFace } from "./coreFace.part";

const options = { title: "核心", size: [520, 560] } as const;

export default popup(CoreInfoViewNode, options, (it, body) => {
  const core = coreFace(body, { y: 90, scale: 1.5 });
  button(body, "前往培养", { y: -200, width: 240, click: () => it.onJump() });
  return { core, lbl_desc: label(body, { y: -95, width: 430, height: 90 }) };
});
