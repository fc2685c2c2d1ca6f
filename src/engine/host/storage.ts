import { reportError } from "../errors";

/** What a host stores texts in; a browser's own storage has this form. */
export interface Store {
  getItem(key: string): string | null;
  setItem(key: string, text: string): void;
  removeItem(key: string): void;
}

const memory = new Map<string, string>();

/** For hosts that keep nothing. */
const memoryStore: Store = {
  getItem: (key) => memory.get(key) ?? null,
  setItem: (key, text) => memory.set(key, text),
  removeItem: (key) => memory.delete(key),
};

let store = memoryStore;

export function useStore(other: Store): void {
  store = other;
}

export function forgetStore(): void {
  store = memoryStore;
  memory.clear();
}

/** Texts that outlive the process. */
export const storage = {
  /** Null when nothing is stored; an empty text is something. */
  get: (key: string): string | null => store.getItem(key),

  /** A full store is reported, not thrown: the game goes on without. */
  set(key: string, text: string): void {
    try {
      store.setItem(key, text);
    } catch (error) {
      reportError(error, `storing "${key}"`);
    }
  },

  remove: (key: string): void => store.removeItem(key),
};
