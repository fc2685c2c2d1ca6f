import { type Component, type Node, type Prefab, spread } from "@/engine";

/** What an area shows, or will in a moment. */
const latest = new WeakMap<Node, readonly unknown[]>();

interface RowKind<Row extends Component> {
  readonly type: new () => Row;
  readonly template: Prefab<Row>;
  /** The most that a row takes. */
  readonly length: number;
}

/**
 * Shows things in rows below each other. Rows that are there already are used again; new ones come
 * a few a frame, since a whole collection at once would hold up the screen. `first` is the place
 * of a row's first thing among all.
 */
export function fillRows<Row extends Component, T>(
  owner: Component,
  area: Node,
  { type, template, length }: RowKind<Row>,
  things: readonly T[],
  show: (row: Row, things: T[], first: number) => void,
): void {
  const rows: T[][] = [];
  for (let i = 0; i < things.length; i += length) rows.push(things.slice(i, i + length));
  const there = area.children.length;
  for (const [i, node] of area.children.entries()) {
    const [row, own] = [node.get(type), rows[i]];
    node.active = own !== undefined;
    if (row && own) show(row, own, i * length);
  }
  latest.set(area, rows);
  spread(owner, rows.slice(there), (own, i) => {
    if (latest.get(area) !== rows) return;
    const row = template.instantiate();
    area.addChild(row.node);
    show(row, own, (there + i) * length);
  });
}
