/*
 * Builds the pop-up that names newly opened features and hands its parts to FunctionOpenTipNode.
 * The name sits in a textNode of its own, which start() keeps hidden while bg unfolds; each press
 * goes to onClick for the next name.
 */
import { palette } from "@/art/style";
import { addNode } from "@/engine";
import { button, label, panel, picture, reveal, ribbon, strong } from "@/kit";
import { FunctionOpenTipNode } from "./FunctionOpenTipNode";

const NAME = { ...strong, width: 420, height: 80, fontSize: 60, color: palette.highlight };

export default reveal(FunctionOpenTipNode, (it, root) => {
  picture(root, "quality/golden/rays", { scale: 3.6, opacity: 150 });
  const bg = panel(root, { width: 480, height: 300 });
  ribbon(bg, "新功能开放", 146);
  const textNode = addNode(bg);
  return {
    bg,
    textNode,
    lbName: label(textNode, { ...NAME, y: 42 }),
    button: button(bg, "知道了", { y: -74, width: 220, click: () => it.onClick() }),
  };
});
