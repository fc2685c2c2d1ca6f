/*
 * Builds small prefabs to check how a layout's result reaches the fields of its component, and
 * which fields count as parts at all. The first test looks at trees made at run time; the second
 * is mostly a matter for the type checker.
 */
import { expect, test } from "vitest";
import { Component } from "./Component";
import { addNode, addPart, type Parts, type Prefab, prefab } from "./layout";
import type { Node } from "./Node";

class Cell extends Component {
  icon!: Node;
}

class Panel extends Component {
  title!: Node;
  cell!: Cell;
  template!: Prefab<Cell>;
  stars!: readonly Node[];
  badge?: Node;

  /**
   * From here on come fields that are no parts: one that may be null, a mutable list, a number and
   * a getter without a setter.
   */
  shown: Node | null = null;
  rows: Node[] = [];
  count = 0;
  get first(): Node | undefined {
    return this.rows[0];
  }
}

const cell = prefab(Cell, { width: 80 }, (_, root) => ({ icon: addNode(root) }));

/**
 * `it.node` is `root` itself, as the component is attached before the layout runs, so both stars
 * become children of the same node.
 */
const panel = prefab(Panel, {}, (it, root) => ({
  title: addNode(root, { name: "heading" }),
  cell: addPart(root, Cell, { x: 5 }, (_, node) => ({ icon: addNode(node) })),
  template: cell,
  stars: [addNode(root), addNode(it.node)],
}));

test("a prefab's parts are bound, and named after their fields unless the layout names them", () => {
  const it = panel.instantiate();
  expect(it.title.name).toBe("heading");
  expect(it.cell.node.name).toBe("cell");
  expect(it.cell.icon.parent).toBe(it.cell.node);
  expect(it.stars.map((star) => star.name)).toEqual(["stars0", "stars1"]);
  expect(it.template.instantiate().node.width).toBe(80);
  expect(panel.instantiate().title).not.toBe(it.title);
});

// An expected error that doesn't occur is itself an error to the type checker. At run time these
// calls only store their layouts, which never run.
test("missing, wrong and misspelt parts don't compile", () => {
  const names: (keyof Parts<Panel>)[] = ["title", "cell", "template", "stars", "badge"];
  expect(names).toHaveLength(5);
  // @ts-expect-error: icon is missing
  prefab(Cell, {}, () => ({}));
  // @ts-expect-error: a cell is no node
  prefab(Cell, {}, (it) => ({ icon: it }));
  // @ts-expect-error: there is no part of that name
  prefab(Cell, {}, (_, root) => ({ icon: addNode(root), ikon: addNode(root) }));
  // @ts-expect-error: state is no part
  const state: keyof Parts<Panel> = "shown";
  expect(state).toBe("shown");
});
