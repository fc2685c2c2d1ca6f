import { loadRemotePicture, type Sprite, storage } from "@/engine";
import { ofAccount } from "@/Logic/Common/account/account";
import { HttpClient } from "@/Logic/Common/account/HttpClient";
import { LoginData } from "@/Logic/Login/LoginData";
import { SdkManager } from "@/Logic/Utils/SdkManager";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { getDailyFlag, saveDailyFlag } from "./dailyFlag";
import { type NoticeData, type NoticeEntry, readNotice } from "./NoticeData";

export enum ToggleType {
  ToggleType_Left = 0,
  ToggleType_Middle = 1,
  ToggleType_Right = 2,
}

/** Of the notice board's red dot, for each version of the notices. */
export enum NoticeRedType {
  NoneRecord = -1,
  CanVisible = 1,
  NotVisible = 2,
}

const keyOf = (what: string): string => `${LoginData.Instance.uid}_notice_${what}`;

/** Fetches the operator's notices, and keeps the last ones on the device, for each account. */
export class ManagerNotice {
  static readonly getInstance = ofAccount(() => new ManagerNotice());

  private notice: NoticeData | null = null;
  /** 0 before the first notice. */
  private version = 0;
  private redType = NoticeRedType.NoneRecord;
  private autoPop = true;
  private isFirstLogin = true;

  /** At every login. */
  init(): void {
    const stored = readNotice(storage.get(keyOf("data")) ?? "", channel());
    this.notice = stored?.channel === undefined ? null : boardOf(stored);
    this.version = wholeNumber(storage.get(keyOf("ver")));
    const isSeen = storage.get(this.redKey) === String(NoticeRedType.NotVisible);
    this.redType = isSeen ? NoticeRedType.NotVisible : NoticeRedType.NoneRecord;
    this.autoPop = getDailyFlag();
  }

  /** Saves what stays on the device. */
  destroy(): void {
    storage.set(keyOf("data"), JSON.stringify(this.notice));
    storage.set(keyOf("ver"), String(this.version));
  }

  getNoticeData(): NoticeData | null {
    return this.notice;
  }

  // --- From the operator ---

  /** Fetches the notices if there are newer ones, and tells when there is something to show. */
  getNoticeVer2URL(): void {
    const server = tab.Data.ServerlistTableByID.getValue(LoginData.Instance.loginServerListID);
    if (!server) return;
    HttpClient.getInstance().Get(server.NoticeVerAddr, "", "", (error, text = "") => {
      if (error) {
        console.log("公告版本号获取发生错误: ", error);
        return;
      }
      const { Version }: { Version?: unknown } = JSON.parse(text);
      const version = wholeNumber(Version);
      if (this.notice && version <= this.version) this.announce();
      else this.fetchNotice(server.NoticeAddr, version);
    });
  }

  private fetchNotice(address: string, version: number): void {
    HttpClient.getInstance().Get(address, "", "", (error, text = "") => {
      if (error) {
        console.log("获取公告数据错误: ", error);
        return;
      }
      const entry = readNotice(text, channel());
      if (entry) this.take(entry, version);
      if (this.notice) this.announce();
    });
  }

  /** The version counts only with its notice: one that didn't arrive is fetched again. */
  private take(entry: NoticeEntry, version: number): void {
    storage.remove(this.redKey);
    this.redType = NoticeRedType.NoneRecord;
    this.notice = boardOf(entry);
    this.version = version;
    this.autoPop = true;
  }

  private announce(): void {
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyBeReadyNotice);
  }

  /** Whether the picture has come. */
  async downloadImg(address: string, sprite: Sprite): Promise<boolean> {
    try {
      const picture = await loadRemotePicture(address.trim());
      if (sprite.valid) sprite.picture = picture;
      return true;
    } catch (error) {
      console.log("下载图片失败: ", error, address);
      return false;
    }
  }

  // --- What the player has seen ---

  private get redKey(): string {
    return keyOf(`red_${this.version}`);
  }

  getRedDotVisible(): boolean {
    return this.redType !== NoticeRedType.NotVisible;
  }

  saveRedDot2Local(type: NoticeRedType): void {
    this.redType = type;
    storage.set(this.redKey, String(type));
  }

  /** Whether the board may open by itself today. */
  getAutoPopFlag(): boolean {
    return this.autoPop;
  }

  saveAutoPopFlag(flag: boolean): void {
    this.autoPop = flag;
    saveDailyFlag(flag);
  }

  /** Whether the board hasn't been open yet since the start. */
  getFirstLogin(): boolean {
    return this.isFirstLogin;
  }

  setNotFirstLogin(): void {
    this.isFirstLogin = false;
  }
}

const channel = (): number => SdkManager.Instance.getChannelType();

const wholeNumber = (value: unknown): number => Number.parseInt(String(value), 10) || 0;

/** Operators fill only the middle. */
const boardOf = (entry: NoticeEntry): NoticeData => ({
  LeftNotice: null,
  MiddleNotice: entry,
  RightNotice: null,
});
