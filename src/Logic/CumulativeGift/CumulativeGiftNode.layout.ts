/*
 * Lays out the popup for the rebate: a banner with the sum needed and the time left, a shelf for
 * the rewards, the progress and one place for the action at the bottom. The numbers and rewards
 * are left empty for CumulativeGiftNode to fill.
 */
import { repeatForever, runAction, scaleTo, sequence } from "@/engine";
import {
  amount,
  button,
  headline,
  inset,
  label,
  picture,
  popup,
  row,
  simpleItemPrefab,
  strong,
} from "@/kit";
import { CumulativeGiftNode } from "./CumulativeGiftNode";

export default popup(CumulativeGiftNode, { title: "累充礼包", size: [590, 690] }, (it, body) => {
  picture(body, "Activity/cumulativeGift", { y: 186, width: 546, height: 168, fit: "sliced" });
  const need = row(body, { x: 70, y: 212, spacing: 8 });
  label(need, { ...headline, text: "累充满" });
  const lbNeed = label(need, { ...headline, color: amount.color });
  label(need, { ...headline, text: "元" });
  const time = row(body, { x: 70, y: 150, spacing: 8 });
  label(time, { ...strong, text: "活动剩余时间" });
  const lbTimeLeft = label(time, { ...strong, color: amount.color });

  inset(body, { y: 8, width: 546, height: 156 });
  const shelf = row(body, { y: 8, spacing: 30 });
  // Shared by btnCharge, btnReceive and received, of which setStep shows one at a time.
  const place = { y: -204, width: 260, height: 92 } as const;
  const receive = { ...place, color: "green", click: () => it.onBtnReceive() } as const;
  const btnReceive = button(body, "领 取", receive).node;
  // Grows to 1.08 and shrinks back to 1 within a second, so each round ends at the size where the
  // next begins.
  runAction(btnReceive, repeatForever(sequence(scaleTo(0.5, 1.08), scaleTo(0.5, 1))));
  // The size after the spread replaces 260 by 92, so just the position is taken from place.
  const received = picture(body, "UI/item_tick", { ...place, width: 72, height: 72 }).node;
  label(received, { ...strong, text: "已领取", x: 100 });
  return {
    lbTimeLeft,
    lbNeed,
    shelf,
    itemCell: simpleItemPrefab({ size: 112, named: false }),
    lbProgress: label(body, { ...strong, y: -108 }),
    btnCharge: button(body, "充 值", { ...place, click: () => it.onBtnCharge() }).node,
    btnReceive,
    received,
  };
});
