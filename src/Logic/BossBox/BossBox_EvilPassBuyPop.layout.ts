/*
 * Lays out the popup that sells the season pass: a picture with its worth, a grid of rewards, and
 * the purchase below. The purchase has two forms, an ordinary one that is visible from the start
 * and another that starts hidden, each with its own texts, price and handler.
 * BossBox_EvilPassBuyPop gets the nodes of both.
 */
import { addNode } from "@/engine";
import {
  button,
  commonItem,
  headline,
  inset,
  label,
  picture,
  popup,
  richText,
  scrollArea,
  strong,
  template,
} from "@/kit";
import { BossBox_EvilPassBuyPop } from "./BossBox_EvilPassBuyPop";
import { seasonCountdown } from "./seasonCountdown.part";

const DES = "* 购买通行证立即<color=#46eb46>解锁</color>所有豪华奖励";

export default popup(
  BossBox_EvilPassBuyPop,
  { title: "购买通行证", size: [590, 790] },
  (it, body) => {
    picture(body, "quality/golden/rays", { y: 206, width: 330, height: 330 });
    picture(body, "seasonPass/ticket", { x: -40, y: 212, width: 270, height: 171 });
    const worth = picture(body, "seasonPass/worth", { x: 150, y: 252 }).node;
    inset(body, { y: -64, width: 546, height: 234 });
    // Five cells of 90 with four gaps of 12 and a padding of 14 on both sides take 526, which just
    // fits the width of 530.
    const rewards = scrollArea(body, {
      y: -64,
      width: 530,
      height: 222,
      kind: "grid",
      columns: 5,
      spacing: 12,
      padding: 14,
    });

    const common = addNode(body);
    richText(common, { text: DES, y: -206, width: 520 });
    const place = { y: -328, width: 300, height: 96 };
    const buy = button(common, "", { ...place, name: "buy", click: () => it.buyEvilPass() });
    const late = addNode(body, { active: false });
    // This button hangs on the body and not on the late node, so it has to be shown and hidden
    // separately. It covers the same place as the ordinary one.
    const lateBuy = button(body, "", { ...place, active: false, click: () => it.onBuy_88() });
    // The price is aligned right at x 4 and its unit left at x 14, so a longer number grows to the
    // left and never runs into the unit.
    const price = { ...headline, y: 5, x: 4, align: "right" } as const;
    for (const { node } of [buy, lateBuy])
      label(node, { ...strong, text: "元", x: 14, y: 2, align: "left" });
    return {
      worth: label(worth, { ...headline, angle: 8 }),
      lbtitle: label(body, { ...headline, y: 90, width: 520, height: 48 }),
      seasontimeleft: seasonCountdown(body, { x: 10, y: 326 }),
      itemsNode: rewards.content,
      itemCellPrefab: template((to) => commonItem(to, { size: 90 })),
      commonNode: common,
      lbl_rmb: label(buy.node, price),
      lb_des_88_0: richText(common, { y: -246, width: 520 }),
      less_3_desNode: late,
      lb_des_88_1: richText(late, { y: -226, width: 520 }),
      bt_buy_88: lateBuy,
      lbl_rmb_88: label(lateBuy.node, price),
    };
  },
);
