import { httpGet } from "@/engine";
import type { Gateway } from "./LoginData";

/** Seconds. */
const TIMEOUT = 10;

/** What the account gateway says to a login. */
export interface GatewayReply {
  /** 0: welcome; 3: come back later; all else is a failure. */
  readonly ret: number;
  readonly version?: string;
  readonly data?: {
    readonly uid: string;
    readonly token: string;
    readonly gateway_addr?: readonly Gateway[];
  };
}

/** The address holds the password: it must never reach a log. */
export async function askAccountGateway(
  address: string,
  uid: string,
  token: string,
  channel: number,
): Promise<GatewayReply | "failed" | "timed out"> {
  const query = `uid=${encodeURIComponent(uid)}&token=${encodeURIComponent(token)}&ch=${channel}`;
  const answer = await httpGet(`${address}?${query}`, { timeout: TIMEOUT });
  if (answer.outcome !== "answered") return answer.outcome;
  try {
    const reply: unknown = JSON.parse(answer.text);
    return isReply(reply) ? reply : "failed";
  } catch {
    return "failed";
  }
}

const isReply = (reply: unknown): reply is GatewayReply =>
  typeof reply === "object" && reply !== null && "ret" in reply;
