import { useClock } from "@/engine/clock";
import { clock as serverClock } from "../../server/time";
import { eachFile } from "./eachFile";
import { seededRandom, TestClock } from "./TestClock";

/** That of both client and server. */
export const clock = new TestClock();

eachFile(() => {
  clock.restart();
  useClock(clock);
  Object.assign(serverClock, { ahead: 0, goesBack: true });
  // The server's: every run is the same.
  Math.random = seededRandom(2);
});

const MINUTE = 60;

/**
 * Moves time on without drawing a frame, which is all that a server needs. Long times are slept. Back
 * goes only the date: timers would wait for the time to come again.
 */
export function pass(seconds: number): void {
  if (seconds < 0) {
    clock.startOfWallClock += seconds * 1000;
    return;
  }
  const end = clock.now() + seconds;
  clock.sleepTill(end - MINUTE);
  clock.moveTo(end);
}
