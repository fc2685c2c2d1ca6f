import { addNode, type Node, type NodeOptions, Sprite } from "@/engine";

/** Shows a core once `setCore` of the toolkit has filled it. */
export function corePanel(parent: Node, place: NodeOptions = {}): Node {
  const panel = addNode(parent, { width: 120, height: 120, ...place });
  addNode(panel, { name: "icon" }).add(Sprite);
  addNode(panel, { name: "spr_portrait", scale: 0.7 }).add(Sprite);
  addNode(panel, { name: "iconCoreIdx", y: 46 }).add(Sprite);
  return panel;
}
