import { atStart } from "@/Logic/Common/account/account";

/**
 * What start-up finds out and the rest of the process reads. The switches come from the remote
 * configuration; the values here hold until it has arrived, or when it can't be had.
 */
export const processValues = {
  game_version: "",
  /** The server's version, as the account gateway tells it. */
  svr_version: "",

  /** Rows of the server list: the login server of a build in review, and of all others. */
  debugSvrUrl: 1,
  releseSvrUrl: 1,

  wechatDebugShowRecharge: false,
  wechatReleseShowRecharge: true,
  tiktokDebugShowRecharge: false,
  tiktokReleseShowRecharge: true,

  /** Whether this version is in review, on the Douyin host and on all others. */
  tiktokDebugVersion: false,
  nativeDebugVersion: false,

  /** The server has thrown this client out; it lets nobody in again. */
  kick_off: false,
};

const atFirst = { ...processValues };
atStart(() => Object.assign(processValues, atFirst));
