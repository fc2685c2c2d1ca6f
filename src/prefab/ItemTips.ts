/*
 * Shows the description of an item in a bubble.
 */
import { prefab } from "@/engine";
import { ItemTips } from "@/Logic/Common/ItemTips";
import { bubble, richText } from "./kit";

export default prefab(ItemTips, {}, (_, root) => {
  const uiNode = bubble(root, { width: 340 });
  // The bubble's origin is its top edge, so the text lies 20 below that.
  return { uiNode, lbl_item_desc: richText(uiNode, { y: -20, width: 300, valign: "top" }) };
});
