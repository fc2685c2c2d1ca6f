/*
 * Lays out the egg's details as captioned lines beside the nest, with the help button below. The
 * lines are built first, and the labels for the values are then added to them and returned as the
 * popup's fields.
 */
import type { Node } from "@/engine";
import { amount, button, column, heading, inset, label, popup, row } from "@/kit";
import { eggInNest } from "./eggInNest.part";
import { FarmProduceDetailNode } from "./FarmProduceDetailNode";

export default popup(FarmProduceDetailNode, { title: "精灵蛋", size: [560] }, (it, body) => {
  const field = inset(body, { width: 512, height: 260 });
  const lines = column(field, { x: -14, anchor: [0, 0.5], align: "left", spacing: 16 });
  // Answers the row itself, so that one line can take several values: the amount and its bonus, or
  // the flips and their limit.
  const line = (text: string): Node => {
    const node = row(lines);
    label(node, { text });
    return node;
  };
  const nest = line("巢穴：");
  const most = line("最大产量：");
  const time = line("剩余时间：");
  const saved = line("已减少：");
  const flips = line("翻一翻：");
  // Has no text of its own: lbHelp and lbCoolDown share its place, and the popup shows one of them
  // at a time.
  const btnHelp = button(body, "", { width: 220, click: () => it.onHelp() });
  return {
    egg: eggInNest(field, { x: -136, y: 14 }),
    lbSlotID: label(nest, amount),
    lbAmount: label(most, amount),
    lbBonus: label(most, amount),
    lbTime: label(time, amount),
    lbSaved: label(saved, amount),
    lbFlips: label(flips, { bold: true }),
    lbMostFlips: label(flips, { bold: true }),
    btnHelp,
    lbHelp: label(btnHelp.node, { ...heading, text: "求助", y: 5 }),
    lbCoolDown: label(btnHelp.node, { ...heading, y: 5 }),
  };
});
