/*
 * Phones keep their browser for years. What one of 2020 lacks is added here; the build takes care
 * of mere syntax.
 */

function add<T extends object>(
  to: T,
  methods: Record<string, (this: T, ...args: never[]) => unknown>,
): void {
  // What the browser already has stays. Additions aren't enumerable, so a `for...in` over an array
  // doesn't meet them.
  for (const [name, value] of Object.entries(methods))
    if (!(name in to)) Object.defineProperty(to, name, { value, writable: true });
}

add(Object, {
  hasOwn: (object: object, key: string) =>
    Object.getOwnPropertyDescriptor(object, key) !== undefined,
});

type Test = (value: unknown, index: number, all: unknown[]) => unknown;

add<unknown[]>(Array.prototype, {
  at(index: number) {
    return this[index < 0 ? this.length + index : index];
  },
  findLast(test: Test) {
    // Without a match the index is -1, and reading that gives undefined.
    return this[this.findLastIndex(test)];
  },
  findLastIndex(test: Test) {
    let index = this.length - 1;
    while (index >= 0 && !test(this[index], index, this)) index--;
    return index;
  },
  toReversed() {
    // Copied first, since `reverse` works in place.
    return [...this].reverse();
  },
  toSorted(compare?: (one: unknown, other: unknown) => number) {
    return [...this].sort(compare);
  },
});

add(Path2D.prototype, {
  roundRect(x: number, y: number, width: number, height: number, radius: number) {
    const [right, bottom] = [x + width, y + height];
    // Arcs wider than half a side would overlap: a box of 40 by 10 with radius 8 gets 5.
    const fitting = Math.min(radius, width / 2, height / 2);
    this.moveTo(x + fitting, y);
    // Each `arcTo` also draws the straight edge that leads to its corner.
    this.arcTo(right, y, right, bottom, fitting);
    this.arcTo(right, bottom, x, bottom, fitting);
    this.arcTo(x, bottom, x, y, fitting);
    this.arcTo(x, y, right, y, fitting);
    this.closePath();
  },
});
