import { fontSizes, palette } from "@/art/style";
import { addPart, Slider } from "@/engine";
import {
  amount,
  button,
  headline,
  inset,
  label,
  picture,
  popup,
  scrollArea,
  simpleItemPrefab,
  strong,
} from "@/kit";
import { BossboxOpenNow } from "./BossboxOpenNow";

export default popup(BossboxOpenNow, { title: "解锁等级", size: [580, 690] }, (it, body) => {
  const owned = inset(body, { x: 170, y: 262, width: 180, height: 46 });
  picture(owned, "ItemIcon/diamond", { x: -70, width: 40, height: 40 });
  inset(body, { y: 50, width: 530, height: 270 });
  const rewards = scrollArea(body, {
    y: 50,
    width: 510,
    height: 258,
    kind: "grid",
    columns: 4,
    spacing: 14,
    padding: 12,
  });

  const y = -142;
  picture(body, "UI/bar", { y, width: 348, height: 36, fit: "sliced" });
  const fill = picture(body, "UI/bar_yellow", {
    x: -170,
    y,
    height: 28,
    anchor: [0, 0.5],
    fit: "sliced",
  });
  const slider = addPart(body, Slider, { y, width: 340, height: 64 }, (part, root) => {
    part.onSlide = (position) => it.onSlide(position);
    return { handle: picture(root, "ItemIcon/energy", { width: 64, height: 64 }).node };
  });
  const step = { y, width: 68, height: 68, color: "blue" } as const;
  button(body, "-", { ...step, name: "descBtn", x: -224, click: () => it.onClickDesc() });
  button(body, "+", { ...step, name: "addBtn", x: 224, click: () => it.onClickAdd() });

  const buy = button(body, "", { name: "buy", y: -262, width: 300, click: () => it.onClickBuy() });
  label(buy.node, { ...strong, text: "总价:", x: -100, y: 5, align: "left" });
  picture(buy.node, "ItemIcon/diamond", { x: -8, y: 5, width: 44, height: 44 });
  return {
    curTotal: label(owned, { ...amount, x: 10 }),
    curUsedCnt: label(body, { ...headline, y: 222, color: palette.highlight }),
    awardNode: rewards.content,
    itemaward: simpleItemPrefab({ size: 100, named: false }),
    slider,
    progressNode: fill.node,
    totalPrice: label(buy.node, {
      ...strong,
      x: 22,
      y: 5,
      align: "left",
      fontSize: fontSizes.heading,
    }),
  };
});
