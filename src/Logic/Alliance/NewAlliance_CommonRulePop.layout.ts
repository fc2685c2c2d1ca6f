/*
 * Builds the window for rules: a ribbon with the title and a close button over a scrolling field.
 * Each line of text is made from the returned template.
 */
import { addNode, prefab } from "@/engine";
import { everywhere, iconButton, inset, panel, richText, scrollArea, template } from "@/kit";
import { ribbon } from "@/kit/ribbon";
import { NewAlliance_CommonRulePop } from "./NewAlliance_CommonRulePop";

const WIDTH = 500;

export default prefab(NewAlliance_CommonRulePop, { edges: everywhere }, (it, root) => {
  const frame = panel(root, { name: "window", width: 580, height: 720 });
  // Drawn above the field, which is added to the frame later.
  const head = addNode(frame, { edges: { top: 0 }, z: 1 });
  iconButton(head, "UI/close", {
    name: "close",
    x: 274,
    y: -16,
    z: 2,
    click: () => it.onClickClosed(),
  });
  // Leaves 20 at each side of the 500 wide text and 15 above and below the 600 high scroll area.
  const field = inset(frame, { y: -14, width: 540, height: 630 });
  return {
    // As wide as titles become.
    lbtitle: ribbon(head, "一二三四五六七", -4),
    textPrefab: template((to) => richText(to, { width: WIDTH, align: "left" })),
    content: scrollArea(field, { width: WIDTH, height: 600 }).content,
  };
});
