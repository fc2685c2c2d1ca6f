/*
 * Builds the cell for one voucher pack and hands its labels and pictures to `DaiJinJuan`, which
 * fills them in.
 */
import { palette } from "@/art/style";
import { addNode, prefab, Sprite } from "@/engine";
import { button, caption, heading, inset, label, picture, row, strong } from "@/kit";
import { DaiJinJuan } from "./DaiJinJuan";

/**
 * Two cells fit a row of the shop's list: 2 × 252 + 14 spacing + 2 × 8 padding = 534 of 540.
 */
const WIDTH = 252;
const HEIGHT = 340;

export const daiJinJuan = prefab(DaiJinJuan, { width: WIDTH, height: HEIGHT }, (it, root) => {
  inset(root, { width: WIDTH, height: HEIGHT });
  picture(root, "shop/glow", { y: 46, width: 170, height: 170 });
  const icon = addNode(root, { y: 46 }).add(Sprite);
  // Has no caption of its own, because the price label is put on it below.
  const buy = button(root, "", {
    name: "buy",
    y: -118,
    width: 200,
    height: 72,
    click: () => it.onClickBuy(),
  });

  // Both rows of text hang below this node, so hiding it hides the bonus and the days together.
  const badge = picture(root, "shop/bonus", { y: -43, z: 1 }).node;
  const words = row(badge, { y: 11, spacing: 2 });
  label(words, { ...caption, text: "首次充值送" });
  const bonus = label(words, { ...caption, color: palette.highlight });
  label(words, { ...caption, text: "代金券" });
  const days = row(badge, { y: -12, spacing: 4 });
  label(days, { ...caption, text: "剩余" });
  return {
    icon,
    itemname: label(root, { ...heading, y: 138, width: WIDTH - 20, height: 40 }),
    count: label(root, { ...strong, x: 112, y: 6, align: "right" }),
    price: label(buy.node, { ...heading, y: 4 }),
    zhekouNode: badge,
    freeDaijinjuanCnt: bonus,
    leftTime: label(days, caption),
  };
});
