/*
 * Holds the size and the content that the three card pickers share. The buttons call the methods
 * of `CardPicker`, and the returned parts fill its fields.
 */
import type { Node } from "@/engine";
import { button, row, scrollArea } from "@/kit";
import { rebateCardRow } from "@/Logic/SummonCard/UnpackRebateCard.part";
import type { CardPicker } from "./CardPicker";

export const pickerSize = [600, 690] as const;

/** The cards, and below them the buttons. */
export function cardsToPick(it: CardPicker, body: Node) {
  const area = { y: 34, width: 570, height: 460, spacing: 10, padding: 16 };
  const buttons = row(body, { y: -270, spacing: 40 });
  // Hidden from the start: a picker that allows putting off the choice has to turn it on itself,
  // as `UnpackRebateSelectCardLayer` does.
  const cancel = { color: "blue", active: false, click: () => it.onClickClosed() } as const;
  const { node } = button(buttons, "取 消", cancel);
  button(buttons, "确 定", { click: () => it.onClickConfirm() });
  return {
    layout_content: scrollArea(body, area).content,
    pfb_card_group: rebateCardRow(),
    btn_cancel: node,
  };
}
