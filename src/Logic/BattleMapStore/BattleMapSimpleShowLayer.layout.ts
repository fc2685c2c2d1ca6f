/*
 * Lays out the popup for one battle map: picture, name, and a panel with the effect on the left
 * and its value on the right.
 */
import { fontSizes, palette } from "@/art/style";
import { addNode, Sprite } from "@/engine";
import { button, inset, label, popup } from "@/kit";
import { BattleMapSimpleShowLayer } from "./BattleMapSimpleShowLayer";

export default popup(BattleMapSimpleShowLayer, { title: "战场", size: [540, 640] }, (it, body) => {
  // The two texts are placed relative to this panel: 440 wide, it leaves 20 beyond each at x -200
  // and 200.
  const effect = inset(body, { y: -140, width: 440, height: 70 });
  button(body, "确 定", { name: "btnOk", y: -235, click: () => it.onClickClosed() });
  return {
    icon: addNode(body, { y: 95, width: 352, height: 256 }).add(Sprite),
    title: label(body, { y: -72, fontSize: fontSizes.heading, bold: true }),
    lbl_attrDesc: label(effect, { x: -200, align: "left" }),
    lbl_attrValue: label(effect, { x: 200, align: "right", bold: true, color: palette.good }),
  };
});
