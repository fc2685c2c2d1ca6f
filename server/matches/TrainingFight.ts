import { proto } from "@/Protocol/client_protocol";
import { RankedFight } from "./RankedFight";

/** Like a ranked fight, but it brings and costs nothing. */
export class TrainingFight extends RankedFight {
  override readonly type = proto.FightType.Training;

  protected override settle() {
    return {};
  }
}
