import { after, hostSystem } from "@/engine";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { LoginData } from "./LoginData";

/** How the server counts platforms. */
export function platformCode(): number {
  switch (hostSystem()) {
    case "ios":
      return 0;
    case "android":
      return 1;
    default:
      return 2;
  }
}

/** Seconds. */
const LONGEST_WAIT = 15;

let stopWaiting = () => {};

/**
 * Logs in to the game server, with what the account gateway gave. A server that never answers
 * would leave the player waiting for ever, so the connection ends; its end is handled as any other.
 */
export function sendLoginReq(sharedrid = ""): void {
  const { uid, token, loginGroup } = LoginData.Instance;
  const request = new proto.Msg_LoginReq({ uid, token, sharedrid });
  request.group = loginGroup;
  request.PlatID = platformCode();
  Net.Send(Ptl.LoginReq, request);
  loginAnswered();
  stopWaiting = after(LONGEST_WAIT, () => Net.Disconnect());
}

/** There is an answer, or none can come any more. */
export function loginAnswered(): void {
  stopWaiting();
}
