import { prefab } from "@/engine";
import { HelpHint } from "@/Logic/Common/HelpHint";
import { picture, richText } from "./kit";

const everywhere = { left: 0, right: 0, top: 0, bottom: 0 };

export default prefab(HelpHint, { edges: everywhere }, (_, root) => {
  const rootNode = picture(root, "UI/bubble", { fit: "sliced", width: 380 }).node;
  return { rootNode, lblHint: richText(rootNode, { width: 336 }) };
});
