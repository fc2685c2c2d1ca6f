import { wallClock } from "@/engine";

/** By the device's clock: whole seconds since the epoch, UTC. */
export function getClientUtcTime(): number {
  return Math.round(wallClock() / 1000);
}
