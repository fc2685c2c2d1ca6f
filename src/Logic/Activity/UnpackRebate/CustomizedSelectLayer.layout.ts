/*
 * Builds the popup of `CustomizedSelectLayer` from the card area and buttons that the pickers
 * share.
 */
import { popup } from "@/kit";
import { CustomizedSelectLayer } from "./CustomizedSelectLayer";
import { cardsToPick, pickerSize } from "./cardPicker.part";

export default popup(CustomizedSelectLayer, { title: "选择奖励", size: pickerSize }, cardsToPick);
