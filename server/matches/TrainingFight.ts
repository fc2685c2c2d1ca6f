import { proto } from "@/Protocol/client_protocol";
import { Match } from "./Match";
import { type Result, recordOf } from "./result";

/** Like a ranked fight, but it brings and costs nothing. */
export class TrainingFight extends Match {
  override readonly type = proto.FightType.Training;

  protected override settle(result: Result): proto.Msg_FightEnd {
    const roleCup = this.player.role.rankData.score;
    return new proto.Msg_FightEnd({
      ...recordOf(this.fight),
      ...result,
      fightType: this.type,
      roleCup,
    });
  }
}
