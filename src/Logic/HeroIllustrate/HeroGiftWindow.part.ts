/*
 * Supplies what the gift windows look like in common: picture, totals, time left, purchase button
 * and help, plus a title for the picture. giftFrame returns ground apart from shared because each
 * window keeps the picture under a field name of its own, while shared holds fields that
 * HeroGiftWindow declares.
 */
import { fontSizes, qualityColors } from "@/art/style";
import type { Node } from "@/engine";
import {
  button,
  caption,
  heading,
  headline,
  iconButton,
  label,
  picture,
  richText,
  row,
  strong,
} from "@/kit";
import type { HeroGiftWindow } from "./HeroGiftWindow";

export const GIFT_WIDTH = 550;
export const GIFT_SIZE = [610, 1040] as const;

/** Everything but what the gift brings, which goes between the totals and the time left. */
export function giftFrame(it: HeroGiftWindow, body: Node) {
  const ground = picture(body, "", { y: 382, width: GIFT_WIDTH, height: 190 });
  // Returns only the second label, which the window fills with the number. The row is anchored at
  // its left end, so a longer number grows to the right. Golden starts at 20 - 550 / 2 = -255,
  // which is 20 inside the picture's left edge.
  const count = (text: string, x: number, color: string) => {
    const line = row(body, { x, y: 322, anchor: [0, 0.5], spacing: 4 });
    label(line, { ...strong, text, color });
    return label(line, { ...strong, color });
  };
  // Used for the button and for the label of a bought gift, as setButton shows just one of the
  // two.
  const place = { y: -452, width: 240 } as const;
  const buy = button(body, "", { ...place, click: () => it.toCharge() });
  label(buy.node, { ...caption, y: 22, text: "解 锁" });
  iconButton(body, "UI/help", { x: 240, y: -452, click: () => it.onBtnHelp() });
  return {
    ground,
    shared: {
      goldnumber: count("传说 x", 20 - GIFT_WIDTH / 2, qualityColors.golden),
      violetnumber: count("史诗 x", 150 - GIFT_WIDTH / 2, qualityColors.violet),
      lb0: label(body, { active: false }),
      lbcd: richText(body, { y: -372, width: GIFT_WIDTH, fontSize: fontSizes.small }),
      btnCharge: buy.node,
      price: label(buy.node, { ...heading, y: -8 }),
      czjj_yijiesuo: label(body, { ...headline, ...place, text: "已解锁", active: false }).node,
    },
  };
}

/** Name and promise of a gift, on its picture. */
export function giftTitle(body: Node, title: string, promise: string): void {
  const left = { x: 20 - GIFT_WIDTH / 2, align: "left" } as const;
  label(body, { ...heading, ...left, y: 438, text: title });
  label(body, { ...caption, ...left, y: 390, width: 290, height: 56, text: promise });
}
