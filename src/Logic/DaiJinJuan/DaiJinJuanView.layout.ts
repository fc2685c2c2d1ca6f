/*
 * Lays out the voucher shop: two balances at the top and below them a scrolling grid, which the
 * view fills with one copy of `copyprefab` for each pack.
 */
import type { Node } from "@/engine";
import { amount, inset, label, picture, popup, scrollArea } from "@/kit";
import { daiJinJuan } from "./DaiJinJuan.part";
import { DaiJinJuanView } from "./DaiJinJuanView";

/**
 * Returns just the label, since the view changes the number but not the frame or icon.
 */
const balance = (body: Node, icon: string, x: number) => {
  const field = inset(body, { x, y: 365, width: 180, height: 46 });
  picture(field, icon, { x: -70, width: 44, height: 44 });
  return label(field, { ...amount, x: 12 });
};

export default popup(DaiJinJuanView, { title: "代金券商店", size: [580, 880] }, (_, body) => {
  const list = scrollArea(body, {
    y: -40,
    width: 540,
    height: 730,
    kind: "grid",
    columns: 2,
    spacing: 14,
    padding: 8,
  });
  return {
    list: list.content,
    vocherCnt: balance(body, "ItemIcon/voucher", -100),
    diamondCnt: balance(body, "ItemIcon/diamond", 100),
    copyprefab: daiJinJuan,
  };
});
