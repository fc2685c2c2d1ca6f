/*
 * Lays out the box pop-up: a scrolling area for the cards, a toggle for ten openings at once, and
 * a row with cancel and confirm. Taps go to methods of the pop-up, and the parts are returned by
 * name.
 */
import { button, checkBox, popup, row, scrollArea, strong } from "@/kit";
import { SummonCardTimesBox } from "./SummonCardTimesBox";
import { rebateCardRow } from "./UnpackRebateCard.part";

export default popup(SummonCardTimesBox, { title: "自选宝箱", size: [600, 860] }, (it, body) => {
  const area = { y: 60, width: 570, height: 584, spacing: 10, padding: 22 };
  const text = { ...strong, text: "十倍兑换" };
  const tentoggle = checkBox(body, { y: -286, text, change: () => it.onTenToggle() });
  const buttons = row(body, { y: -364, spacing: 40 });
  const cancel = button(buttons, "取 消", { color: "blue", click: () => it.onClickClosed() });
  button(buttons, "确 定", { click: () => it.onClickConfirm() });
  // ten is the node that carries tentoggle, so switching ten off hides the box and its text
  // together.
  return {
    layout_content: scrollArea(body, area).content,
    pfb_card_group: rebateCardRow(),
    btn_cancel: cancel.node,
    ten: tentoggle.node,
    tentoggle,
  };
});
