import type { proto } from "@/Protocol/client_protocol";

interface JoinNotice {
  allianceIconIdx: number;
  allianceName: string;
  msgType: proto.PushJoinOrExpelType;
}

/** Keeps the news of alliances that took the player in or threw them out, until the lobby shows them. */
export class AllianceJoinMsgManager {
  private static instance: AllianceJoinMsgManager | null = null;

  static getInstance(): AllianceJoinMsgManager {
    AllianceJoinMsgManager.instance ??= new AllianceJoinMsgManager();
    return AllianceJoinMsgManager.instance;
  }

  private readonly notices: JoinNotice[] = [];

  saveMsg(allianceIconIdx: number, allianceName: string, msgType: proto.PushJoinOrExpelType): void {
    this.notices.push({ allianceIconIdx, allianceName, msgType });
  }

  /** Takes the oldest one. */
  getMsg(): JoinNotice | null {
    return this.notices.shift() ?? null;
  }

  clear(): void {
    this.notices.length = 0;
  }
}
