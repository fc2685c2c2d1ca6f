import type { Done } from "./GuideTask";

/** Does something with an item and reports its end. */
type Work<T> = (item: T, done: Done) => void;

/* Each report counts once, and those that come after the end of the whole count for nothing. */

function once(done: Done): Done {
  let isOpen = true;
  return (failure) => {
    if (!isOpen) return;
    isOpen = false;
    done(failure);
  };
}

/** One after another; the first failure ends it. */
export function series<T>(items: readonly T[], work: Work<T>, done: Done): void {
  const [item, ...rest] = items;
  if (item === undefined) {
    done();
    return;
  }
  const next = once((failure) => {
    if (failure === undefined) series(rest, work, done);
    else done(failure);
  });
  work(item, next);
}

/** All at once, until all are through or one has failed. */
export function parallel<T>(items: readonly T[], work: Work<T>, done: Done): void {
  const end = once(done);
  let left = items.length;
  if (left === 0) end();
  for (const item of items) {
    const next = once((failure) => {
      left--;
      if (failure !== undefined || left === 0) end(failure);
    });
    work(item, next);
  }
}

/** All at once, until one is through. */
export function some<T>(items: readonly T[], work: Work<T>, done: Done): void {
  const end = once(done);
  if (items.length === 0) end();
  for (const item of items) work(item, end);
}
