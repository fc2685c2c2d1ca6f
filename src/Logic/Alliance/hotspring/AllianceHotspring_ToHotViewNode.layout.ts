/*
 * Lays out the choice between the two hot springs as two panels of the same make, the paid one
 * above the free one. The shared builder returns the texts that differ, and
 * AllianceHotspring_ToHotViewNode fills them with the visits left and the experience per hour.
 */
import type { Node } from "@/engine";
import { button, heading, inset, label, picture, popup, remark, richText, strong } from "@/kit";
import { AllianceHotspring_ToHotViewNode } from "./AllianceHotspring_ToHotViewNode";

const WIDTH = 500;
const HEIGHT = 236;

/**
 * Builds a panel with its picture and name; the two rich texts start without content and take the
 * colour tags written in start.
 */
function way(body: Node, y: number, name: string, ground: string) {
  const root = inset(body, { y, width: WIDTH, height: HEIGHT });
  picture(root, ground, { x: -154, width: 168, height: 184, fit: "sliced" });
  label(root, { ...heading, text: name, x: -50, y: 76, align: "left" });
  const count = richText(root, { ...strong, x: 76, y: 76, align: "left" });
  const exp = richText(root, { ...remark, x: -50, y: 26, align: "left" });
  return { root, count, exp };
}

const options = { title: "前往温泉", size: [560, 620] } as const;

export default popup(AllianceHotspring_ToHotViewNode, options, (it, body) => {
  // The centres are 248 apart and a panel is 236 high, which leaves 12 between them.
  const special = way(body, 112, "樱花温泉", "hotspring/pool/1");
  const normal = way(body, -136, "清澈温泉", "hotspring/pool/0");
  const place = { x: 84, y: -50, width: 200, height: 80 } as const;
  // The button has no text of its own because the price is put on it as a label of its own.
  const buy = button(special.root, "", {
    ...place,
    name: "btn_special",
    click: () => it.onToSpecial(),
  });
  button(normal.root, "免费进入", {
    ...place,
    name: "btn_normal",
    color: "green",
    click: () => it.onToNoraml(),
  });
  // btn_cancel is the whole upper panel, so switching it off takes the name, texts and buy button
  // away together.
  return {
    btn_cancel: special.root,
    lbPrice: label(buy.node, { ...strong, y: 4 }),
    lbSpecialCount: special.count,
    lbNormalCount: normal.count,
    lbSpecialExp: special.exp,
    lbNormalExp: normal.exp,
  };
});
