/*
 * Lays out the popup that buys levels: diamonds owned, target level, a grid of rewards, the count
 * slider and the buy button. The returned object hands the parts to BossboxOpenNow under the names
 * of its fields, with those of the slider spread in. Clicks on the buy button and moves of the
 * slider go back to that class.
 */
import { fontSizes, palette } from "@/art/style";
import {
  amount,
  button,
  countSlider,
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
  // Four cells of 100, three gaps of 14 and two paddings of 12 take 466 of the 510 in width.
  const rewards = scrollArea(body, {
    y: 50,
    width: 510,
    height: 258,
    kind: "grid",
    columns: 4,
    spacing: 14,
    padding: 12,
  });

  const buy = button(body, "", { name: "buy", y: -262, width: 300, click: () => it.onClickBuy() });
  label(buy.node, { ...strong, text: "总价:", x: -100, y: 5, align: "left" });
  picture(buy.node, "ItemIcon/diamond", { x: -8, y: 5, width: 44, height: 44 });
  return {
    curTotal: label(owned, { ...amount, x: 10 }),
    curUsedCnt: label(body, { ...headline, y: 222, color: palette.highlight }),
    awardNode: rewards.content,
    itemaward: simpleItemPrefab({ size: 100, named: false }),
    ...countSlider(body, it, { icon: "ItemIcon/energy", y: -142 }),
    totalPrice: label(buy.node, {
      ...strong,
      x: 22,
      y: 5,
      align: "left",
      fontSize: fontSizes.heading,
    }),
  };
});
