/*
 * Lays out the popup that tells what may be in a box: its figure and names, gold and diamonds,
 * rows by quality, and the buttons below. The returned object gives the nodes to the fields of
 * `shopboxtipsLayer` under the same names, and that class later fills in texts and decides what is
 * visible.
 */
import { fontSizes } from "@/art/style";
import type { Node } from "@/engine";
import {
  amount,
  button,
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
import { qualityRows } from "@/kit/qualityRows";
import { shopboxtipsLayer } from "./shopboxtipsLayer";

export default popup(shopboxtipsLayer, { title: "宝箱奖励", size: [580, 740] }, (tips, body) => {
  picture(body, "quality/golden/rays", { y: 215, width: 260, height: 260, opacity: 150 });
  const contents = column(body, { y: -102, spacing: 16 });
  // Both purses sit in a row of their own, so the class can hide one or, for a box without gold
  // and diamonds, the whole row.
  const money = row(contents, { spacing: 12 });
  const gold = purse(money, "ItemIcon/gold");
  const diamonds = purse(money, "ItemIcon/diamond");
  return {
    boxspinenode: figure(body, "spine/box/all", { y: 210, scale: 0.64 }),
    boxname: label(body, { y: 100, fontSize: fontSizes.heading, bold: true }),
    fromname: label(body, { ...remark, y: 66 }),
    goldanddemondNode: money,
    goldNode: gold.node,
    goldnumber: gold.number,
    demondNode: diamonds.node,
    demondnumber: diamonds.number,
    ...qualityRows(contents),
    ...addButtons(body, tips),
  };
});

/**
 * Gives back the frame as well as the number, because the frame is what is hidden when there is
 * none of it.
 */
function purse(parent: Node, icon: string) {
  const node = inset(parent, { width: 220, height: 60 });
  picture(node, icon, { x: -76, width: 46, height: 46 });
  return { node, number: label(node, { ...amount, x: 24, width: 140, height: 44 }) };
}

/** All at the same place. */
function addButtons(body: Node, tips: shopboxtipsLayer) {
  // The buttons overlap and share one handler, so `setCost` has to leave a single one active. No
  // cost shows `ensurenode`, a cost of 20 shows `costnode`, and a cost of 0 shows `avdfreenode` in
  // mode 0 or `freetxtnode` in mode 1.
  const place = { y: -290, width: 220, click: () => tips.UnlockBox() };
  const line = { y: 5, spacing: 8 };
  // The button's own text stays empty, since icon and price are put on it as a row.
  const paid = button(body, "", place).node;
  const price = row(paid, line);
  const icon = picture(price, "ItemIcon/diamond", { width: 46, height: 46 });
  const advert = button(body, "", { ...place, color: "green" }).node;
  const offer = row(advert, line);
  picture(offer, "UI/advert", { width: 42, height: 42 });
  label(offer, { ...heading, text: "免 费" });
  return {
    costnode: paid,
    costIcon: icon,
    opennowcost: label(price, heading),
    avdfreenode: advert,
    freetxtnode: button(body, "免费", { ...place, color: "green" }).node,
    ensurenode: button(body, "确 定", place).node,
  };
}
