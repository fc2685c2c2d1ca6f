/*
 * Puts a rich text into a stretched bubble, 44 narrower than the bubble itself.
 */
import { prefab } from "@/engine";
import { HelpHint } from "@/Logic/Common/HelpHint";
import { everywhere, picture, richText } from "./kit";

export default prefab(HelpHint, { edges: everywhere }, (_, root) => {
  const rootNode = picture(root, "UI/bubble", { fit: "sliced", width: 380 }).node;
  return { rootNode, lblHint: richText(rootNode, { width: 336 }) };
});
