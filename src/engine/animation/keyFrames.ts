import { ROUNDING } from "../clock";

/** How something stands at a time. What a frame leaves out runs on between those that name it. */
export interface KeyFrame {
  /** Seconds. */
  readonly at: number;
  /** How it goes on to the next: smoothly, unless told otherwise. */
  readonly toNext?: "linear" | "jump";
}

/** What holds at a time, of all that can't go half way. */
export function valueAt<F extends KeyFrame, K extends keyof F>(
  frames: readonly F[],
  name: K,
  time: number,
): F[K] | undefined {
  let value: F[K] | undefined;
  for (const frame of frames) {
    if (value !== undefined && frame.at > time + ROUNDING) break;
    value = frame[name] ?? value;
  }
  return value;
}

/** Where a number stands on its way. Before its first frame and after its last it rests. */
export function numberAt<K extends string>(
  frames: readonly (KeyFrame & { readonly [P in K]?: number })[],
  name: K,
  time: number,
): number | undefined {
  let last: KeyFrame | undefined;
  let from: number | undefined;
  for (const frame of frames) {
    const to = frame[name];
    if (to === undefined) continue;
    if (frame.at > time + ROUNDING) {
      if (!last || from === undefined) return to;
      return from + (to - from) * shareOfWay(last, frame, time);
    }
    last = frame;
    from = to;
  }
  return from;
}

function shareOfWay(from: KeyFrame, to: KeyFrame, time: number): number {
  if (from.toNext === "jump") return 0;
  const share = (time - from.at) / (to.at - from.at);
  return from.toNext === "linear" ? share : share * share * (3 - 2 * share);
}
