import { isRaid } from "@/Logic/BattleLive/fightKinds.rules";
import { FightLoader } from "@/Logic/Fight/FightLoader";
import { FightMsgManager } from "@/Logic/Fight/FightMsgManager";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { proto } from "@/Protocol/client_protocol";

const { WorldChannelPvE, WorldChannelRaidPveBoss } = proto.FightType;

/**
 * A pop-up in which the player waits for the partner of a room. The fight begins even if it has
 * been closed since: the partner is there.
 */
export abstract class RoomLayer extends PopLayer {
  protected fightType: proto.FightType = WorldChannelPvE;

  /** The fight of a room of the world's channel: a raid or a plain one for two. */
  setFightType(type: proto.FightType | null): void {
    this.fightType = type !== null && isRaid(type) ? WorldChannelRaidPveBoss : WorldChannelPvE;
  }

  override start(): void {
    this.awaitMatchFight();
  }

  /** Whether a fight that begins is the one that the player waits for. */
  protected abstract expects(): boolean;

  private async awaitMatchFight(): Promise<void> {
    // One start may fail, and another follow.
    while (this.valid) {
      // Whoever has watched a fight last would only look on.
      FightMsgManager.Clear();
      const start = await FightMsgManager.Instance.waitingMatchFight();
      const isReady = start.result === proto.Msg_StartMatchFightRsp.ErrorCode.Succeed;
      if (!this.expects() || !isReady) continue;
      FightLoader.Instance.EnterRoomFight(this.fightType, start);
      return;
    }
  }
}
