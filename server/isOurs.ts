import type { IncomingMessage } from "node:http";

/**
 * Pages of other sites may not play in the player's name, even if their own address leads here.
 * Programs give no origin.
 */
export function isOurs({ headers }: IncomingMessage): boolean {
  const { host, origin } = headers;
  // Browsers ask for pictures, scripts and frames without an origin.
  if (!origin && headers["sec-fetch-site"] === "cross-site") return false;
  return isLocal(`http://${host}`) && (!origin || isLocal(origin));
}

const isLocal = (address: string) => /^http:\/\/(127\.0\.0\.1|localhost)(:\d+)?$/.test(address);
