import { hostSystem } from "@/engine";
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

/** Logs in to the game server, with what the account gateway gave. */
export function sendLoginReq(sharedrid = ""): void {
  const { uid, token, loginGroup } = LoginData.Instance;
  const request = new proto.Msg_LoginReq({ uid, token, sharedrid });
  request.group = loginGroup;
  request.PlatID = platformCode();
  Net.Send(Ptl.LoginReq, request);
}
