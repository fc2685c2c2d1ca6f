/*
 * Builds the wheel page: a banner with the draws left and the countdown, the wheel with its
 * rewards around the draw button, and a line with the stones held and a way to the cores. The
 * returned object fills the fields that DiamondLotteryNode declares without a value, so a name
 * changed on one side has to change on the other. Taps go back to the page through `it`, which
 * also sets what the returned labels say.
 */
import { fontSizes } from "@/art/style";
import { Button, prefab } from "@/engine";
import {
  amount,
  button,
  caption,
  headline,
  label,
  picture,
  remark,
  row,
  simpleItem,
  strong,
} from "@/kit";
import { banner, PAGE } from "@/Logic/Activity/window/activityPage.part";
import { DiamondLotteryNode, SLOTS } from "./DiamondLotteryNode";

/** From the wheel's middle to its rewards. */
const RADIUS = 207;

export default prefab(DiamondLotteryNode, PAGE, (it, root) => {
  const top = banner(root, "Activity/diamondLottery");
  label(top, { ...headline, text: "钻石转盘", x: 70, y: 40 });
  const reset = row(top, { x: 70, y: -46, spacing: 4 });
  label(reset, { ...remark, text: "购买重置倒计时：" });

  const wheel = picture(root, "Activity/DiamondLottery/wheel", { y: -40 }).node;
  const slots = Array.from({ length: SLOTS }, (_, i) => {
    const angle = (2 * Math.PI * i) / SLOTS;
    // Slot 0 lies at the top and the others follow clockwise: with 12 slots, slot 3 has an angle
    // of π/2 and lands at (207, 0). The index is also what the page looks rewards up by and where
    // the wheel stops, so the order can't be changed here alone.
    const place = { x: RADIUS * Math.sin(angle), y: RADIUS * Math.cos(angle) };
    return simpleItem(wheel, { ...place, size: 80, named: false });
  });
  label(wheel, { ...caption, text: "本次抽奖额外赠送", y: 88 });
  const extra = row(wheel, { y: 52, spacing: 4 });
  const icon = { width: 44, height: 44 } as const;
  picture(extra, "ItemIcon/origin_stone", icon);
  const btnLottery = button(wheel, "", { y: -32, width: 196, height: 108 });
  btnLottery.onClick = () => it.onBtnLottery();
  label(btnLottery.node, { ...strong, text: "抽 奖", y: 24, fontSize: fontSizes.heading });
  const price = row(btnLottery.node, { y: -16, spacing: 4 });
  picture(price, "ItemIcon/diamond", { width: 36, height: 36 });

  const stones = row(root, { x: -270, y: -374, anchor: [0, 0.5], spacing: 6 });
  picture(stones, "ItemIcon/origin_stone", icon);
  const words = { ...strong, text: "前往源力室", underline: true, x: 268, y: -374 } as const;
  const toCores = label(root, { ...words, align: "right", color: "#8fe3ff" }).node;
  toCores.add(Button).onClick = () => it.toCollectCore();
  // The words for a free draw and the row with the price share one spot on the button, so the page
  // shows one of them at a time.
  return {
    slots,
    btnLottery,
    free: label(btnLottery.node, { ...strong, text: "（免 费）", y: -16 }).node,
    price: price,
    lbPrice: label(price, strong),
    lbExtra: label(extra, strong),
    lbCount: label(top, { ...strong, x: 70, y: -10 }),
    lbStones: label(stones, amount),
    lbReset: label(reset, { ...amount, fontSize: fontSizes.small }),
    toCores,
  };
});
