import { after } from "@/engine";
import type { MessageId } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";

/** Seconds. */
const LONGEST_WAIT = 15;

let expected: MessageId | null = null;
let stopWaiting = () => {};

/**
 * On the way in the player can do nothing but wait for the server. If it stays silent, the
 * connection ends, which is handled as any other end.
 */
export function expectAnswer(id: MessageId): void {
  stopWaiting();
  expected = id;
  stopWaiting = after(LONGEST_WAIT, () => Net.Disconnect());
}

/** Ends the wait. False for an answer that nobody waits for: it must not lead anywhere. */
export function takeAnswer(id: MessageId): boolean {
  if (id !== expected) return false;
  stopWaiting();
  expected = null;
  return true;
}
