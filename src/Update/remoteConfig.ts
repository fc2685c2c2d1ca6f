/*
 * Fetches the remote configuration and copies the known switches from it into `processValues`.
 * `fetchRemoteConfig` promises no more than parsed JSON or null, so `applyRemoteConfig` checks the
 * type of each value it takes; a wrong shape leads to fallbacks instead of errors.
 */
import { douyin, httpGet, wallClock, wechat } from "@/engine";
import { processValues } from "./processValues";

/** Seconds. */
const TIMEOUT = 5;

type Member = Readonly<Record<string, unknown>>;

const memberOf = (config: unknown, name: string): Member => {
  // `typeof null` is "object" too, hence the second check; `Reflect.get` would throw on anything
  // that isn't an object.
  const member = typeof config === "object" && config !== null && Reflect.get(config, name);
  return typeof member === "object" && member !== null ? (member as Member) : {};
};

/**
 * Only real booleans count: "true" or 1 gives the fallback.
 */
const flag = (value: unknown, fallback: boolean): boolean =>
  typeof value === "boolean" ? value : fallback;

/** Null, and a line in the log, when the file can't be fetched or read. */
export async function fetchRemoteConfig(): Promise<unknown> {
  const url = `/ServerConfig/clientCfgs.json?utct=${wallClock()}`;
  const answer = await httpGet(url, { timeout: TIMEOUT });
  try {
    // `JSON.parse` throws on an HTML page, for example, and the catch turns that into null.
    if (answer.outcome === "answered" && answer.status === 200) return JSON.parse(answer.text);
    console.log("no remote configuration: ", answer.outcome);
  } catch (error) {
    console.log("no remote configuration: ", error);
  }
  return null;
}

/** Sets the switches of this host. What the file leaves out keeps its default. */
export function applyRemoteConfig(config: unknown): void {
  const values = processValues;
  if (wechat()) {
    const { IsShowDebugRecharge, IsShowReleseRecharge } = memberOf(config, "wechat");
    values.wechatDebugShowRecharge = flag(IsShowDebugRecharge, false);
    values.wechatReleseShowRecharge = flag(IsShowReleseRecharge, true);
  }
  // Skipped when `config` is null, which matters for `tiktokDebugShowRecharge`: it starts as false
  // and stays so after a failed fetch, while a file without the member sets it to true.
  if (douyin() && config) {
    const member = memberOf(config, "tiktok");
    values.tiktokDebugShowRecharge = flag(member.IsShowDebugRecharge, true);
    values.tiktokReleseShowRecharge = flag(member.IsShowReleseRecharge, true);
    values.tiktokDebugVersion = flag(member.debug_220720_15, false);
  }
  values.nativeDebugVersion = flag(memberOf(config, "native").debug_220926_18, false);
  const { debugSvrUrl, releseSvrUrl } = memberOf(config, "serverID");
  // Each number is taken by itself; one that is missing or a string such as "7" leaves the present
  // row.
  if (typeof debugSvrUrl === "number") values.debugSvrUrl = debugSvrUrl;
  if (typeof releseSvrUrl === "number") values.releseSvrUrl = releseSvrUrl;
}
