import { addNode, type Node, type NodeOptions, Skeleton } from "@/engine";

/** A figure by its path, which moves once it is told to play. */
export function figure(parent: Node, path: string, place: NodeOptions = {}): Skeleton {
  const skeleton = addNode(parent, place).add(Skeleton);
  skeleton.setData(path);
  return skeleton;
}
