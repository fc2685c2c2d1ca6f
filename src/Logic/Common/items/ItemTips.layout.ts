/*
 * Builds the bubble and its text, which hangs from the top while `ItemTips` sets the height.
 */
import { prefab } from "@/engine";
import { bubble, richText } from "@/kit";
import { ItemTips } from "./ItemTips";

export default prefab(ItemTips, {}, (_, root) => {
  const uiNode = bubble(root, { width: 340 });
  return { uiNode, lbl_item_desc: richText(uiNode, { y: -20, width: 300, valign: "top" }) };
});
