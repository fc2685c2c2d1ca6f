import { askHost, douyin, type HostCanvas, type MiniGame, miniGame, wechat } from "@/engine";
import { weChatName } from "./profile";

/** Has the player start a new version of the client as soon as the host has downloaded it. */
export function initWxUpdateManager(): void {
  const manager = askHost(() => miniGame()?.getUpdateManager?.());
  manager?.onCheckForUpdate(({ hasUpdate }) => console.log("new version: ", hasUpdate));
  manager?.onUpdateFailed((error) => console.log("update failed: ", error));
  manager?.onUpdateReady(() =>
    inform("更新提示", "新版本已经下载完毕，小程序即将重启", () => manager.applyUpdate()),
  );
}

/** Clears what the host keeps of the game, and leaves it. */
export function CleanCache(): void {
  const host = miniGame();
  if (!host) return;
  askHost(() => host.clearStorageSync?.());
  inform("提示", "清理缓存成功，请重新进入小程序", () => host.exitMiniProgram?.({}));
}

function inform(title: string, content: string, closed: () => void): void {
  askHost(() => miniGame()?.showModal?.({ title, content, showCancel: false, success: closed }));
}

let _kefuBtn: ReturnType<NonNullable<MiniGame["createContactButton"]>> | undefined;

/** The way to the customer service, a button of the host's own. */
export function createContactButton(): void {
  _kefuBtn = askHost(() =>
    douyin()?.createContactButton?.({
      type: "text",
      text: "抖音客服",
      style: { left: 10, top: 40, width: 75, height: 35 },
    }),
  );
}

export function setTikTokKFVisible(visible: boolean): void {
  if (!_kefuBtn) console.log("no contact button");
  else if (visible) _kefuBtn.show();
  else _kefuBtn.hide();
}

/** For the ranking of the player's friends, which WeChat keeps. `key` says of what. */
export function ReportedScore2WeChat(
  score: number,
  time: number,
  name: string,
  key: "pvpRanking" | "pveRanking",
): void {
  const value = [score, time, weChatName, name].join(";");
  askHost(() =>
    wechat()?.setUserCloudStorage?.({
      KVDataList: [{ key, value }],
      success: () => console.log("score reported: ", key),
      fail: (error) => console.log("score not reported: ", error),
    }),
  );
}

/** Where WeChat draws that ranking. */
export function getShareCanvas(): HostCanvas | undefined {
  return askHost(() => wechat()?.getOpenDataContext?.().canvas);
}
