import { now } from "../time";

/** Seconds for which a list is shown as it stood. */
const AGE = 5;

/** For lists that many may ask for at once, again and again: `make` puts each together rarely. */
export function recent<Of extends object, Rest extends unknown[], List>(
  make: (of: Of, ...rest: Rest) => List,
): typeof make {
  const known = new WeakMap<Of, { readonly at: number; readonly list: List }>();
  return (of, ...rest) => {
    const last = known.get(of);
    if (last && Math.abs(now() - last.at) < AGE) return last.list;
    const list = make(of, ...rest);
    known.set(of, { at: now(), list });
    return list;
  };
}
