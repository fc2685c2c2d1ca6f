/*
 * Builds a popup with one scroll area that holds two headed sections: the cards on offer and,
 * below them, those left out. `UnpackRebateCardTipLayer` fills both with rows made from the same
 * prefab.
 */
import type { Node } from "@/engine";
import { column, label, popup, scrollArea, strong } from "@/kit";
import { rebateCardRow } from "@/Logic/SummonCard/UnpackRebateCard.part";
import { UnpackRebateCardTipLayer } from "./UnpackRebateCardTipLayer";

export default popup(
  UnpackRebateCardTipLayer,
  { title: "自选传说宝箱", size: [600, 860] },
  (_, body) => {
    const { content } = scrollArea(body, { y: -22, width: 570, height: 750, spacing: 24 });
    const included = section(content, "开启后可从以下英雄中任选1个");
    const excluded = section(content, "不包含以下英雄");
    return {
      layout_include_content: included.cards,
      node_exclusive_content: excluded.node,
      layout_exclusive_content: excluded.cards,
      pfb_card_group: rebateCardRow(),
    };
  },
);

/**
 * Gives back the whole section besides its column of cards, so that the heading can be hidden
 * together with the cards.
 */
function section(parent: Node, text: string) {
  const node = column(parent, { spacing: 12 });
  label(node, { ...strong, text });
  return { node, cards: column(node, { spacing: 12 }) };
}
