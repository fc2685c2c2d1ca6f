import { fontSizes, palette } from "@/art/style";
import { addNode, LayoutBox, type Node } from "@/engine";
import { button, inset, label, picture, popup } from "@/kit";
import { qualityRows } from "@/kit/qualityRows";
import { shopboxtipsLayer } from "./shopboxtipsLayer";

export default popup(shopboxtipsLayer, { title: "宝箱奖励", size: [580, 740] }, (tips, body) => {
  picture(body, "quality/golden/rays", { y: 215, width: 260, height: 260, opacity: 150 });
  const box = picture(body, "ItemIcon/box_wood", { y: 210, width: 180, height: 180 });
  const contents = addNode(body, { y: -102 });
  contents.add(LayoutBox).setStyle({ kind: "column", spacing: 16 });
  const money = addNode(contents);
  money.add(LayoutBox).setStyle({ kind: "row", spacing: 12 });
  const gold = amount(money, "ItemIcon/gold");
  const diamonds = amount(money, "ItemIcon/diamond");
  button(body, "确 定", { y: -290, click: () => tips.hide() });
  return {
    box,
    boxname: label(body, { y: 100, fontSize: fontSizes.heading, bold: true }),
    fromname: label(body, { y: 66, fontSize: fontSizes.small, color: palette.softText }),
    goldNode: gold.node,
    goldnumber: gold.number,
    demondNode: diamonds.node,
    demondnumber: diamonds.number,
    ...qualityRows(contents),
  };
});

function amount(parent: Node, icon: string) {
  const node = inset(parent, { width: 220, height: 60 });
  picture(node, icon, { x: -76, width: 46, height: 46 });
  const style = { bold: true, color: palette.highlight };
  return { node, number: label(node, { ...style, x: 24, width: 140, height: 44 }) };
}
