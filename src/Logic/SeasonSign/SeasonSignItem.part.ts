import { addNode, addPart, Button, type Node, type NodeOptions, prefab, Sprite } from "@/engine";
import { everywhere, inset, picture, simpleItem } from "@/kit";
import { SeasonSignItem } from "./SeasonSignItem";

/** The same for a day and for the stage but for the room above, where a day has its number. */
const layout = (size: number, y: number) => (it: SeasonSignItem, root: Node) => {
  const button = root.add(Button);
  button.greysOut = false;
  button.onClick = () => it.onSign();
  inset(root, { edges: everywhere });
  return {
    button,
    light: picture(root, "rankBoxes/ready", { fit: "sliced", edges: everywhere }).node,
    day: addNode(root, { y: 50 }).add(Sprite),
    item: simpleItem(root, { size, y, touchable: false }),
  };
};

export const seasonSignCell = prefab(SeasonSignItem, { width: 102, height: 140 }, layout(84, -18));

export const seasonSignStage = (parent: Node, place: NodeOptions): SeasonSignItem =>
  addPart(parent, SeasonSignItem, { ...place, width: 132, height: 132 }, layout(110, 2));
