import { fontSizes } from "@/art/style";
import type { Node } from "@/engine";
import { amount, button, column, inset, label, picture, popup, remark, row } from "@/kit";
import { qualityRows } from "@/kit/qualityRows";
import { shopboxtipsLayer } from "./shopboxtipsLayer";

export default popup(shopboxtipsLayer, { title: "宝箱奖励", size: [580, 740] }, (tips, body) => {
  picture(body, "quality/golden/rays", { y: 215, width: 260, height: 260, opacity: 150 });
  const box = picture(body, "ItemIcon/box_wood", { y: 210, width: 180, height: 180 });
  const contents = column(body, { y: -102, spacing: 16 });
  const money = row(contents, { spacing: 12 });
  const gold = purse(money, "ItemIcon/gold");
  const diamonds = purse(money, "ItemIcon/diamond");
  button(body, "确 定", { y: -290, click: () => tips.onClickClosed() });
  return {
    box,
    boxname: label(body, { y: 100, fontSize: fontSizes.heading, bold: true }),
    fromname: label(body, { ...remark, y: 66 }),
    goldNode: gold.node,
    goldnumber: gold.number,
    demondNode: diamonds.node,
    demondnumber: diamonds.number,
    ...qualityRows(contents),
  };
});

function purse(parent: Node, icon: string) {
  const node = inset(parent, { width: 220, height: 60 });
  picture(node, icon, { x: -76, width: 46, height: 46 });
  return { node, number: label(node, { ...amount, x: 24, width: 140, height: 44 }) };
}
