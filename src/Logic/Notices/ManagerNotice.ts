import { storage } from "@/engine";
import { ofAccount } from "@/Logic/Common/account";
import { LoginData } from "@/Logic/Login/LoginData";
import { restoreLocalData } from "@/Logic/Utils/GameUtils/localData";

export interface NoticeEntry {
  title: string;
  /** The lines; one that begins with "http" is the address of a picture. */
  content: string[];
  /** The `ChannelType` that it is for. */
  channel?: number;
}

/** What the tabs of the notice board show. */
export interface NoticeData {
  LeftNotice: NoticeEntry | null;
  MiddleNotice: NoticeEntry | null;
  RightNotice: NoticeEntry | null;
}

/** Keeps the last notice of the operator on the device, for each account. */
export class ManagerNotice {
  static readonly getInstance = ofAccount(() => new ManagerNotice());

  notice: NoticeData | null = null;
  /** Empty before the first notice. */
  version = "";

  /** At every login. */
  init(): void {
    this.notice = restoreLocalData(keyOf("data"), (stored: NoticeData) => stored);
    this.version = storage.get(keyOf("ver")) ?? "";
  }

  /** Saves what stays on the device. */
  destroy(): void {
    storage.set(keyOf("data"), JSON.stringify(this.notice));
    storage.set(keyOf("ver"), this.version);
  }
}

const keyOf = (what: "data" | "ver"): string => `${LoginData.Instance.uid}_notice_${what}`;
