import { proto } from "@/Protocol/client_protocol";
import { RankedFight } from "./RankedFight";
import { type Result, recordOf } from "./result";
import type { Seat } from "./Seat";

/** Like a ranked fight, but it brings and costs nothing. */
export class TrainingFight extends RankedFight {
  override readonly type = proto.FightType.Training;

  protected override settle({ player, fight }: Seat, result: Result): proto.Msg_FightEnd {
    const { score: roleCup } = player.role.rankData;
    return new proto.Msg_FightEnd({
      ...recordOf(fight),
      ...result,
      fightType: this.type,
      roleCup,
    });
  }
}
