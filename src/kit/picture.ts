import { addNode, type Node, type NodeOptions, Sprite } from "@/engine";

/** A picture by its path. Without a size it has its own. */
export function picture(
  parent: Node,
  path: string,
  { fit = "stretched", ...place }: NodeOptions & { fit?: Sprite["fit"] } = {},
): Sprite {
  const sprite = addNode(parent, place).add(Sprite);
  sprite.fit = fit;
  sprite.setTexture(path);
  return sprite;
}
