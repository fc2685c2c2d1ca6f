/*
 * Builds the window for hurrying an egg: the egg with its time, bar and price above, and the list
 * of items below. The item's prefab is made first and handed to the view, which gives it to the
 * list. Buttons call the component's methods, and the returned parts become its fields.
 */
import { fontSizes } from "@/art/style";
import { prefab } from "@/engine";
import {
  amount,
  button,
  heading,
  inset,
  label,
  list,
  picture,
  popup,
  progressBar,
  remark,
  row,
  simpleItem,
} from "@/kit";
import { eggInNest } from "./eggInNest.part";
import { FarmOwnerSpeedUpItem } from "./FarmOwnerSpeedUpItem";
import { FarmOwnerSpeedUpViewNode } from "./FarmOwnerSpeedUpViewNode";

const ROW = { width: 540, height: 128 } as const;

const itemPrefab = prefab(FarmOwnerSpeedUpItem, ROW, (it, root) => {
  inset(root, ROW);
  // Shared by the description and the count, so that both start at the same left edge.
  const text = { x: -142, anchor: [0, 0.5], align: "left" } as const;
  const count = row(root, { ...text, y: -24 });
  label(count, { ...remark, text: "拥有数量：" });
  const use = { x: 188, width: 136, height: 72 } as const;
  button(root, "使 用", { ...use, click: () => it.onUse() });
  // Has no caption of its own: the item writes the number into the label inside. As bubble is this
  // button's node, hiding it takes the label along.
  const many = button(root, "", {
    x: 66,
    y: -24,
    width: 88,
    height: 56,
    color: "green",
    click: () => it.onUseMany(),
  });
  return {
    item: simpleItem(root, { x: -204, size: 96, named: false }),
    lbDesc: label(root, { ...text, y: 22 }),
    lbAmount: label(count, { bold: true, fontSize: fontSizes.text }),
    bubble: many.node,
    lbUseAmount: label(many.node, { ...heading, y: 5 }),
  };
});

const options = { title: "孵化加速", size: [590, 760] } as const;

export default popup(FarmOwnerSpeedUpViewNode, options, (it, body) => {
  const left = row(body, { x: 110, y: 270 });
  label(left, { text: "剩余时间：" });
  // The caption stays empty because the row inside holds the words, the diamond and the price.
  const finish = button(body, "", { x: 110, y: 150, width: 250, click: () => it.onFinish() });
  const price = row(finish.node, { y: 5, spacing: 6 });
  label(price, { ...heading, text: "立即完成" });
  picture(price, "ItemIcon/diamond", { width: 40, height: 40 });
  return {
    egg: eggInNest(body, { x: -160, y: 210 }),
    lbTime: label(left, amount),
    bar: progressBar(body, { x: 110, y: 226, width: 280 }),
    lbCost: label(price, heading),
    list: list(body, { y: -150, width: ROW.width, height: 420 }),
    itemPrefab,
  };
});
