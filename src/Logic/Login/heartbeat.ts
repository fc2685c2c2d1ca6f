import { every } from "@/engine";
import { ofDevice } from "@/Logic/Common/account/account";
import { Ptl } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";

/** Seconds. */
const INTERVAL = 60;

/** Tells the server every minute that this client lives, from the first login on. */
export const startHeartbeat = ofDevice(() => every(INTERVAL, () => Net.request(Ptl.HeartBeat)));
