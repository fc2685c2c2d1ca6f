/*
 * Builds the popup of `SelfSelectCardLayer` from the card area and buttons that the pickers share.
 */
import { popup } from "@/kit";
import { cardsToPick, pickerSize } from "./cardPicker.part";
import { SelfSelectCardLayer } from "./SelfSelectCardLayer";

export default popup(SelfSelectCardLayer, { title: "选择奖励", size: pickerSize }, cardsToPick);
