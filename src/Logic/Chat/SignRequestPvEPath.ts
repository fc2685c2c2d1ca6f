import { ofAccount } from "@/Logic/Common/account/account";

/** Why the player asked how many fights at another's side are left today. */
export const RequestPvePathType = {
  SEND_PVE_INVITATION: 1,
  RECEIVE_PVE_INVITATION: 2,
  NORMAL_FIGHT: 3,
  SEND_PVEBOSS_INVITATION: 1,
  RECEIVE_PVEBOSS_INVITATION: 2,
} as const;
export type RequestPvePathType = (typeof RequestPvePathType)[keyof typeof RequestPvePathType];

/** The screen that acts on the answer, which several of them hear. */
type Asker = "chat" | "friends" | "friendInvitation" | "lobby";

/** Keeps who asked last, and what for. */
export class SignRequestPvEPath {
  static readonly getInstance = ofAccount(() => new SignRequestPvEPath());

  private path: RequestPvePathType | null = null;
  private roomID: number | null = null;
  private asker: Asker | null = null;

  /** `roomID`: of the invitation that the player accepts; -1 for whoever invites. */
  setPvePath(path: RequestPvePathType, roomID: number, asker: Asker): void {
    Object.assign(this, { path, roomID, asker });
  }

  getPvePath(): RequestPvePathType | null {
    return this.path;
  }

  getSaveRoomID(): number | null {
    return this.roomID;
  }

  /** Whether an answer that came is for that screen. A question has one answer. */
  takeAnswer(asker: Asker): boolean {
    if (this.asker !== asker) return false;
    this.asker = null;
    return true;
  }
}
