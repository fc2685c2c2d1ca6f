/*
 * Lays out the lucky cat's popup: the cat in its room, the facts about what it holds, and the
 * buttons to pay and to receive. FarmStoreViewNode gets the labels it fills, the nodes it shows or
 * hides, and the points between which sprites fly.
 */
import { palette } from "@/art/style";
import { addNode, prefab, Skeleton } from "@/engine";
import {
  amount,
  button,
  caption,
  column,
  figure,
  heading,
  inset,
  label,
  picture,
  popup,
  remark,
  row,
} from "@/kit";
import { FarmStoreViewNode } from "./FarmStoreViewNode";

/** Where sprites leave the cat, around its belly. */
const DOORS = [
  [-84, -10],
  [-42, 20],
  [0, -16],
  [42, 20],
  [84, -10],
] as const;

const BUTTON = { width: 250, height: 96 } as const;

export default popup(FarmStoreViewNode, { title: "招财猫", size: [620, 810] }, (it, body) => {
  const room = addNode(body, { y: 149 });
  picture(room, "farm/farmStore/zcm_bg1");
  picture(room, "farm/farmStore/zcm_bg2");
  picture(room, "farm/farmStore/zcm_dianzi", { y: -154 });
  const zcmSpine = figure(room, "spine/farm/zhaocaimao/zhaocaimao", { y: -40, scale: 1.9 });
  const btnsNode = addNode(room, { y: -120 });
  // Empty nodes that mark places: the view reads their world positions as the starts of the
  // flights.
  for (const [x, y] of DOORS) addNode(btnsNode, { x, y });

  const facts = inset(body, { y: -159, width: 580, height: 150 });
  const lines = column(facts, { spacing: 6 });
  const held = row(lines, { spacing: 8 });
  picture(held, "ItemIcon/sprite", { width: 48, height: 48 });
  const lbAmount = label(held, { ...heading, color: palette.highlight });
  label(held, { ...heading, text: "/" });
  const lbLimit = label(held, heading);
  label(lines, { ...remark, text: "每次一键收获，招财猫都会另外攒下一半精灵" });
  // Caption and time share this row, so hiding it removes both.
  const cdNode = row(lines);
  label(cdNode, { text: "剩余时间：" });

  // Has no text of its own: the offer's row and the duration below it are put on top.
  const charge = button(body, "", {
    name: "charge",
    ...BUTTON,
    x: -142,
    y: -315,
    click: () => it.onCharge(),
  });
  // Mirrors the other button at -142. With a width of 250 each, 34 stays free between them.
  const receive = { ...BUTTON, x: 142, y: -315, click: () => it.onLingqu() };
  const offer = row(charge.node, { y: 19, spacing: 10 });
  label(offer, { ...heading, text: "激活" });
  // Some nodes are made only here, and their order counts: the time joins its row after the
  // caption, the price after its word. The inner figure hangs on the cat, so its scale comes to
  // 1.9 * 0.27, about 0.51.
  return {
    zcmSpine,
    btnsNode,
    lbAmount,
    lbLimit,
    cdNode,
    innerNode: addNode(zcmSpine.node, { y: -42, scale: 0.27 }).add(Skeleton),
    lbcd: label(cdNode, amount),
    price: label(offer, heading),
    lbtime: label(charge.node, { ...caption, y: -14 }),
    btnConfirm: button(body, "领 取", { ...receive, color: "green" }).node,
    flights: addNode(body, { z: 1 }),
    sprPrefab: prefab(Skeleton, { scale: 1.4 }, () => ({})),
  };
});
