/*
 * Builds the popup of `UnpackRebateSelectCardLayer` from the shared picker parts, under a title of
 * its own.
 */
import { popup } from "@/kit";
import { cardsToPick, pickerSize } from "./cardPicker.part";
import { UnpackRebateSelectCardLayer } from "./UnpackRebateSelectCardLayer";

export default popup(
  UnpackRebateSelectCardLayer,
  { title: "选择卡牌", size: pickerSize },
  cardsToPick,
);
