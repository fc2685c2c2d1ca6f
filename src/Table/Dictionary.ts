/** A map that tells the number 5 from the text "5" and keeps the order of its keys. */
export class Dictionary<K extends number | string, V> {
  private readonly entries = new Map<K, V>();

  getValue(key: K): V | undefined {
    return this.entries.get(key);
  }

  /** Returns the value it replaces. Without a key or a value it does nothing. */
  setValue(key: K, value: V): V | undefined {
    if (key == null || value === undefined) return undefined;
    const old = this.entries.get(key);
    this.entries.set(key, value);
    return old;
  }

  /** Returns the value it removes. */
  remove(key: K): V | undefined {
    const old = this.entries.get(key);
    this.entries.delete(key);
    return old;
  }

  containsKey(key: K): boolean {
    return this.entries.has(key);
  }

  keys(): K[] {
    return [...this.entries.keys()];
  }

  values(): V[] {
    return [...this.entries.values()];
  }

  /** Ends at the first call that returns false. The visitor may change the map. */
  forEach(visit: (key: K, value: V) => unknown): void {
    for (const key of this.keys()) {
      const value = this.entries.get(key);
      if (value !== undefined && visit(key, value) === false) return;
    }
  }

  clear(): void {
    this.entries.clear();
  }

  size(): number {
    return this.entries.size;
  }

  isEmpty(): boolean {
    return this.entries.size === 0;
  }
}
