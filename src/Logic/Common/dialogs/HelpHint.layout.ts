/*
 * Covers the whole screen, so that a touch anywhere ends the hint. The text is 336 wide in a
 * bubble of 380, which leaves 22 on each side, as much as `PADDING` adds above and below.
 */
import { prefab } from "@/engine";
import { everywhere, picture, richText } from "@/kit";
import { HelpHint } from "./HelpHint";

export default prefab(HelpHint, { edges: everywhere }, (_, root) => {
  const rootNode = picture(root, "UI/bubble", { fit: "sliced", width: 380 }).node;
  return { rootNode, lblHint: richText(rootNode, { width: 336 }) };
});
