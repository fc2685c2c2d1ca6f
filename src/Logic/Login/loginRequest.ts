import { hostSystem } from "@/engine";
import { Ptl } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { expectAnswer } from "./expectAnswer";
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

/** To the game server that the player chose. Once it opens, `sendLoginReq` has to follow. */
export function openConnection(): void {
  Net.Connect(LoginData.Instance.gatewayUrl);
  expectAnswer(Ptl.LoginRsp);
}

/** Logs in to the game server, with what the account gateway gave. */
export function sendLoginReq(sharedrid = ""): void {
  const { uid, token, loginGroup: group } = LoginData.Instance;
  Net.request(Ptl.LoginReq, { uid, token, sharedrid, group, PlatID: platformCode() });
  expectAnswer(Ptl.LoginRsp);
}
