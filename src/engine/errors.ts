type ErrorListener = (error: unknown, where: string) => void;

const listeners = new Set<ErrorListener>();

/** Hears of every error that nobody handled. Returns the function that ends it. */
export function onError(listener: ErrorListener): () => void {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

/**
 * For errors in a hook, listener, timer or action: they end that one call,
 * never the frame or the process.
 */
export function reportError(error: unknown, where: string): void {
  console.error(`${where}:`, error);
  for (const listener of listeners) listener(error, where);
}

/** Does some work of somebody else's: an error ends that work, and nothing around it. */
export function attempt<T>(work: () => T, otherwise: T, where: string): T {
  try {
    return work();
  } catch (error) {
    reportError(error, where);
    return otherwise;
  }
}
