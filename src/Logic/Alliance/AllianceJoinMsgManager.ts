import { ofAccount } from "@/Logic/Common/account/account";
import type { proto } from "@/Protocol/client_protocol";

interface JoinNotice {
  allianceIconIdx: number;
  allianceName: string;
  msgType: proto.PushJoinOrExpelType;
}

/** Keeps the news of alliances that took the player in or threw them out, until the lobby shows them. */
export class AllianceJoinMsgManager {
  static readonly getInstance = ofAccount(() => new AllianceJoinMsgManager());

  private readonly notices: JoinNotice[] = [];

  saveMsg(allianceIconIdx: number, allianceName: string, msgType: proto.PushJoinOrExpelType): void {
    this.notices.push({ allianceIconIdx, allianceName, msgType });
  }

  /** Takes the oldest one. */
  getMsg(): JoinNotice | null {
    return this.notices.shift() ?? null;
  }
}
