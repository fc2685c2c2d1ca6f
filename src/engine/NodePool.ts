import type { Node } from "./Node";

/** Keeps nodes that are out of use, with all that they carry, to be shown again. */
export class NodePool {
  private nodes: Node[] = [];

  get size(): number {
    return this.nodes.length;
  }

  /** Takes the node off its parent. One that is pooled already, or destroyed, is ignored. */
  put(node: Node): void {
    if (!node.valid || this.nodes.includes(node)) return;
    node.detach();
    this.nodes.push(node);
  }

  get(): Node | null {
    let node = this.nodes.pop();
    while (node && !node.valid) node = this.nodes.pop();
    return node ?? null;
  }

  clear(): void {
    for (const node of this.nodes) node.destroy();
    this.nodes = [];
  }
}
