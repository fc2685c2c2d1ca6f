/*
 * Sets the flag before disconnecting, so that whatever reacts to the lost connection already finds
 * it.
 */
import { Ptl } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { processValues } from "@/Update/processValues";
import { on } from "./handler";

export const connectionHandlers = [
  on(Ptl.KickOff, () => {
    processValues.kick_off = true;
    Net.Disconnect();
  }),
];
