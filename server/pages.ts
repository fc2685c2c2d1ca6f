import type { GameServer } from "./GameServer";
import { logIn } from "./gateway";
import { notices, noticeVersion } from "./noticeBoard";

/**
 * Gets what follows the "?" of the address; what it returns is sent as JSON. `isAwaited`: whoever
 * asks hasn't hung up.
 */
export type Page = (
  query: URLSearchParams,
  server: Pick<GameServer, "url" | "world">,
  isAwaited?: () => boolean,
) => unknown;

/** What the server itself answers over HTTP. */
export const pages: Readonly<Record<string, Page>> = {
  "/login": logIn,
  "/ServerConfig/clientCfgs.json": () => ({
    wechat: { IsShowDebugRecharge: true, IsShowReleseRecharge: true },
    tiktok: { IsShowDebugRecharge: true, IsShowReleseRecharge: true, debug_220720_15: false },
    native: { debug_220926_18: false },
    serverID: { debugSvrUrl: 1, releseSvrUrl: 1 },
  }),
  "/ActivityCfg/clientACfgs.json": () => ({
    ShouQ: {
      QQGameClub_20230302_20: 1,
      QQSaveToDesktop_20230302_20: 1,
      QQClientTask_20230302_20: 1,
    },
  }),
  "/ServerConfig/noticeVersion.json": noticeVersion,
  "/ServerConfig/notices.json": notices,
};
