import { useClock } from "@/engine/clock";
import { clock as serverClock } from "../../server/time";
import { eachFile } from "./eachFile";
import { TestClock } from "./TestClock";

/** That of both client and server. */
export const clock = new TestClock();

eachFile(() => {
  clock.restart();
  useClock(clock);
  serverClock.ahead = 0;
});

/** Moves time on without drawing a frame, which is all that a server needs. */
export const pass = (seconds: number): void => clock.moveTo(clock.now() + seconds);
