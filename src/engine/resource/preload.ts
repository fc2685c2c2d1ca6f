import { reportError } from "../errors";
import type { Asset } from "./Asset";
import { type AssetType, load } from "./resources";

/** How fast preloading may go; it shares the connection with what is needed now. */
export const preloadLimits = { inFlight: 2, startedPerFrame: 2 };

interface Request {
  readonly start: () => Promise<unknown>;
  readonly done: () => void;
}

const waiting: Request[] = [];
let inFlight = 0;

/** Loads ahead of use, a few at a time. Completes whether or not the load succeeds. */
export function preload(type: AssetType, path: string): Promise<Asset | null> {
  return new Promise((resolve) => {
    let asset: Asset | null = null;
    waiting.push({
      start: async () => {
        asset = await load(type, path);
      },
      done: () => resolve(asset),
    });
  });
}

/** Each frame starts what the limits allow. */
export function stepPreloading(): void {
  for (let started = 0; started < preloadLimits.startedPerFrame; started++) {
    if (inFlight >= preloadLimits.inFlight) return;
    const request = waiting.shift();
    if (!request) return;
    inFlight++;
    request
      .start()
      .catch((error) => reportError(error, "preloading"))
      .finally(() => {
        inFlight--;
        request.done();
      });
  }
}

export function forgetPreloading(): void {
  waiting.length = 0;
}
