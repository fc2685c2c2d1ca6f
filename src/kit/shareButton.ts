/*
 * Builds a share button with a line below it that tells the reward. The press goes to the
 * component, which also gets the label for the count.
 */
import { addPart, type Node, type NodeOptions } from "@/engine";
import { ShareBtnModel } from "@/Logic/Common/sharing/ShareBtnModel";
import { button } from "./button";
import { label } from "./label";
import { picture } from "./picture";
import { caption } from "./texts";

/** Shares with friends, for diamonds. `initData` says what. */
export function shareButton(parent: Node, place: NodeOptions = {}): ShareBtnModel {
  return addPart(parent, ShareBtnModel, { width: 230, height: 120, ...place }, (it, root) => {
    button(root, "炫耀一下", {
      name: "btn_share",
      color: "green",
      width: 230,
      y: 18,
      click: () => it.onClickShare(),
    });
    label(root, { ...caption, text: "可获得", x: -20, y: -42, align: "right" });
    picture(root, "ItemIcon/diamond", { x: 2, y: -42, width: 36, height: 36 });
    // Aligned left at 22, just right of the diamond, which ends at 2 + 18 = 20, so a longer number
    // grows away from it.
    return { lbl_diamond_count: label(root, { ...caption, x: 22, y: -42, align: "left" }) };
  });
}
