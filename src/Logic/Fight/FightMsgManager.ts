import { Role } from "@/Logic/Common/Role";
import {
  classOf,
  FightPtl,
  type MessageId,
  type MessageOf,
  Ptl,
  proto,
} from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";

/** What the client knows of the one fight that is being started or played. Each fight has a new one. */
export class FightMsgManager {
  private static instance: FightMsgManager | null = null;

  static get Instance(): FightMsgManager {
    FightMsgManager.instance ??= new FightMsgManager();
    return FightMsgManager.instance;
  }

  static Clear(): void {
    if (FightMsgManager.instance) Net.unlistenTarget(FightMsgManager.instance);
    FightMsgManager.instance = null;
  }

  /** Asks for the fight that the server still holds. */
  reconnectFight(): Promise<proto.Msg_ReconnetFightRsp> {
    Net.Send(Ptl.ReconnetFightReq, new proto.Msg_ReconnetFightReq());
    return this.answer(Ptl.ReconnetFightRsp);
  }

  readyFight(fightInstanceId: number): Promise<proto.Msg_FightReadyRsp> {
    const request = new proto.Msg_FightReadyReq({ roleId: Role.Instance.ID, fightInstanceId });
    Net.Send(FightPtl.FightReadyReq, request);
    return this.answer(FightPtl.FightReadyRsp);
  }

  private answer<Id extends MessageId>(id: Id): Promise<MessageOf<Id>> {
    return new Promise((resolve) => {
      Net.unlistenProtocol(id);
      Net.listenProtocol(id, (body) => resolve(classOf(id).decode(body)), this);
    });
  }
}
