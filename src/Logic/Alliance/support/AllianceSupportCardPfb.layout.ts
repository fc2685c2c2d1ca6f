/*
 * Builds the popup for choosing a card to ask for: a strip of facts on top and a scrolling list
 * below. The labels and the two card areas are returned empty, and the component fills them.
 */
import { amount, column, inset, label, popup, remark, row, scrollArea, strong } from "@/kit";
import { cardRowPrefab } from "@/Logic/Common/portraits/cardRow.part";
import { AllianceSupportCardPfb } from "./AllianceSupportCardPfb";

const WIDTH = 560;
const CARD = 104;

const options = { title: "选择卡牌", size: [600, 960] } as const;

export default popup(AllianceSupportCardPfb, options, (_, body) => {
  const head = inset(body, { y: 356, width: WIDTH, height: 84 });
  const facts = row(head, { spacing: 32 });
  // Returns only the number's label, as caption and unit never change; the unit is added last to
  // follow the number.
  const fact = (text: string, unit = "") => {
    const line = row(facts, { spacing: 8 });
    label(line, { ...remark, text });
    const number = label(line, amount);
    if (unit) label(line, { ...remark, text: unit });
    return number;
  };
  const { content } = scrollArea(body, { y: -74, width: WIDTH, height: 744, spacing: 10 });
  // The heading goes into the scrolled content before its column, so it scrolls with its cards.
  const area = (text: string) => {
    label(content, { ...strong, text });
    return column(content, { width: WIDTH, spacing: 8 });
  };
  return {
    lbl_grade: fact("当前段位"),
    lbl_normal_count: fact("普通卡牌", "张"),
    lbl_uncommon_count: fact("稀有卡牌", "张"),
    pfb_card_group: cardRowPrefab({ size: CARD }),
    layout_own_area: area("我的英雄"),
    layout_devil_area: area("我的领主"),
  };
});
