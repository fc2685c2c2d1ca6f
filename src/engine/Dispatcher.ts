import { reportError } from "./errors";

/** A function with any parameters; which ones an event brings is fixed by whoever raises it. */
// biome-ignore lint/suspicious/noExplicitAny: listeners of all events share one list
type Handler = (...args: any[]) => void;

interface Registration {
  readonly handler: Handler;
  readonly owner: unknown;
  readonly once: boolean;
  removed: boolean;
}

/** Owners that can end, such as nodes and components; all others are always valid. */
export abstract class Mortal {
  /** False from the call of `destroy` on. */
  abstract readonly valid: boolean;
  /** True once the destroy hooks have run. */
  abstract readonly destroyed: boolean;
}

function hasEnded(owner: unknown): boolean {
  return owner instanceof Mortal && owner.destroyed;
}

/** Whether something still stands: not destroyed, nor about to be. */
export function isValid<T>(thing: T): thing is NonNullable<T> {
  if (thing === null || thing === undefined) return false;
  return !(thing instanceof Mortal) || thing.valid;
}

/**
 * Named events, delivered at once and in the order of registration.
 * Lists are replaced, never changed, so a delivery under way keeps its own;
 * the mark on removed entries keeps it from calling those.
 */
export class Dispatcher {
  private readonly lists = new Map<string, readonly Registration[]>();
  private readonly namesOf = new Map<unknown, Set<string>>();

  /** `owner` is the receiver of the calls; the registration ends with it. */
  on(name: string, handler: Handler, owner?: unknown): void {
    this.register(name, handler, owner, false);
  }

  once(name: string, handler: Handler, owner?: unknown): void {
    this.register(name, handler, owner, true);
  }

  /** Ends one registration, or all of the event when no handler is given. */
  off(name: string, handler?: Handler, owner?: unknown): void {
    this.remove(
      name,
      (entry) =>
        handler === undefined ||
        (entry.handler === handler && (owner === undefined || entry.owner === owner)),
    );
  }

  /** Ends every registration of an owner. */
  offOwner(owner: unknown): void {
    const names = this.namesOf.get(owner);
    if (!names) return;
    this.namesOf.delete(owner);
    for (const name of names) this.remove(name, (entry) => entry.owner === owner);
  }

  has(name: string): boolean {
    return this.lists.get(name)?.some(({ owner }) => !hasEnded(owner)) ?? false;
  }

  clear(): void {
    this.lists.clear();
    this.namesOf.clear();
  }

  /** How many registrations there are in all. */
  get size(): number {
    let size = 0;
    for (const list of this.lists.values()) size += list.length;
    return size;
  }

  emit(name: string, ...args: unknown[]): void {
    const list = this.lists.get(name);
    if (!list) return;
    for (const entry of list) {
      if (entry.removed) continue;
      const { owner } = entry;
      const ended = hasEnded(owner);
      if (ended || entry.once) this.remove(name, (other) => other === entry);
      if (ended) continue;
      try {
        entry.handler.apply(owner, args);
      } catch (error) {
        reportError(error, `listener of "${name}"`);
      }
    }
  }

  private register(name: string, handler: Handler, owner: unknown, once: boolean): void {
    const entry: Registration = { handler, owner, once, removed: false };
    this.lists.set(name, [...(this.lists.get(name) ?? []), entry]);
    if (owner === undefined) return;
    const names = this.namesOf.get(owner);
    if (names) names.add(name);
    else this.namesOf.set(owner, new Set([name]));
  }

  private remove(name: string, matches: (entry: Registration) => boolean): void {
    const list = this.lists.get(name);
    if (!list) return;
    const left = list.filter((entry) => !matches(entry));
    if (left.length === list.length) return;
    for (const entry of list) if (matches(entry)) entry.removed = true;
    if (left.length > 0) this.lists.set(name, left);
    else this.lists.delete(name);
  }
}

/** The one dispatcher that all parts of the client share. */
export const events = new Dispatcher();
