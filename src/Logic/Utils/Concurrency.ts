import { preloadLimits } from "@/engine";

const defaults = { ...preloadLimits };

function limit(inFlight: number, startedPerFrame = inFlight): void {
  Object.assign(preloadLimits, { inFlight, startedPerFrame });
  console.log(`SetHighConcurrency: ${JSON.stringify(preloadLimits)}`);
}

/** How fast preloading may go: all at once behind a loading screen, gently beside a game. */
export const Concurrency = {
  SetExtremeHighConcurrency: () => limit(1024),
  SetHighConcurrency: () => limit(8),
  SetMediumConcurrency: () => limit(4),
  SetDefaultConcurrency: () => limit(defaults.inFlight, defaults.startedPerFrame),
};
