/** One character of some keywords: its path from the root is the start of each of them. */
export class Node {
  /** Whether a keyword ends here. */
  word = false;
  readonly children = new Map<string, Node>();
  /** Where matching goes on when no child matches: the longest end of this path in the tree. */
  failure?: Node;

  /** Nodes right below the root have no parent. */
  constructor(
    readonly key: string,
    readonly parent?: Node,
  ) {}
}

/** Finds any number of keywords in one walk along a text. */
export class Tree {
  readonly root = new Node("root");
  replacement = "*";
  /** Characters that don't part a keyword, */
  neglectwords: readonly string[] = [];
  /** as long as no more of them stand in a row. */
  step = 3;

  insert(word: string): boolean {
    if (!word) return false;
    this.insertNode(this.root, word.split(""));
    return true;
  }

  /** Adds the rest of a keyword below a node. */
  insertNode(node: Node, units: readonly string[]): void {
    let last = node;
    for (const unit of units) {
      let child = last.children.get(unit);
      if (!child) {
        child = new Node(unit, last === this.root ? undefined : last);
        last.children.set(unit, child);
      }
      last = child;
    }
    last.word = true;
  }

  search(unit: string, children = this.root.children): Node | undefined {
    return children.get(unit);
  }

  /** Level by level, since each node's link follows those of the nodes above it. */
  _createFailureTable(): void {
    let level = [...this.root.children.values()];
    while (level.length > 0) {
      for (const node of level) node.failure = this.follow(node.parent?.failure, node.key);
      level = level.flatMap((node) => [...node.children.values()]);
    }
  }

  /** Where a character leads from a node; the root when no keyword goes on like this. */
  protected follow(from: Node | undefined, unit: string): Node {
    for (let node = from; node; node = node.failure) {
      const child = this.search(unit, node.children);
      if (child) return child;
    }
    return this.root;
  }
}
