/*
 * Builds the popup with the rates of a box: a scroll area with a section for each quality, made of
 * a bar with its rate and a grid for its cards. `quality` makes a section and returns the parts
 * that change, which the popup gets as three lists in the same order. `cardLine` is the prefab for
 * a single card in the grid.
 */
import { qualityColors } from "@/art/style";
import { addNode, LayoutBox, type Node, prefab } from "@/engine";
import { column, heading, inset, label, popup, remark, scrollArea, strong } from "@/kit";
import { BoxRateCardInfo } from "./BoxRateCardInfo";
import { BoxRateDetailPopLayer } from "./BoxRateDetailPopLayer";

const WIDTH = 520;

const cardLine = prefab(BoxRateCardInfo, { width: 248, height: 30 }, (_, root) => ({
  lbl_card_name: label(root, { x: -112, align: "left", width: 130, height: 28 }),
  lbl_card_rate: label(root, { ...remark, x: 116, align: "right" }),
}));

export default popup(BoxRateDetailPopLayer, { title: "宝箱概率", size: [580, 820] }, (_, body) => {
  const { content } = scrollArea(body, { y: -46, width: WIDTH, height: 660, spacing: 20 });
  const golden = quality(content, "出现传说级概率", qualityColors.golden);
  const violet = quality(content, "出现史诗级概率", qualityColors.violet);
  const blue = quality(content, "出现稀有级概率", qualityColors.blue);
  const white = quality(content, "出现普通级概率", qualityColors.white);
  // The sections are made from golden down to white, but the popup uses the quality as the index,
  // so white has to be first here.
  const qualities = [white, blue, violet, golden];
  return {
    lbl_title: label(body, { ...heading, y: 328 }),
    qualities: qualities.map(({ node }) => node),
    rates: qualities.map(({ rate }) => rate),
    areas: qualities.map(({ area }) => area),
    pfb_card_rate_bar: cardLine,
  };
});

function quality(parent: Node, text: string, color: string) {
  const node = column(parent, { spacing: 8 });
  const bar = inset(node, { width: WIDTH, height: 52 });
  label(bar, { ...strong, text, color, x: -240, align: "left" });
  const area = addNode(node, { width: WIDTH });
  // Two lines of 248 and a gap of 16 take 512, which fits into the width of 520.
  area.add(LayoutBox).setStyle({ kind: "grid", columns: 2, spacing: [16, 4], align: "left" });
  return { node, area, rate: label(bar, { ...strong, color, x: 240, align: "right" }) };
}
