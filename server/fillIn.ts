/** What an older version has saved lacks the fields that were added since. */
export function fillIn<T extends object>(saved: object, defaults: T): asserts saved is T {
  for (const [name, value] of Object.entries(defaults)) {
    // Records are filled one by one: two that start from the same default must not become one.
    if (Reflect.get(saved, name) === undefined)
      Reflect.set(saved, name, isRecord(value) ? {} : structuredClone(value));
    const own = Reflect.get(saved, name);
    if (isRecord(own) && isRecord(value)) fillIn(own, value);
  }
}

export const isRecord = (value: unknown): value is object =>
  typeof value === "object" && value !== null && !Array.isArray(value);
