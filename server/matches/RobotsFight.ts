import { proto } from "@/Protocol/client_protocol";
import { Fight } from "../fight/Fight";
import { Random } from "../fight/Random";
import { LADDER, robot } from "../robots";
import { Match, OPPONENT, PLAYER } from "./Match";

/** Two neighbours on the ladder, for players to watch. */
export class RobotsFight extends Match {
  readonly type = proto.FightType.PvP;

  constructor(id: number) {
    const number = 1 + new Random(id).below(LADDER - 1);
    const fighters = [robot(number).fighter, robot(number + 1).fighter];
    super(id, [], new Fight(fighters, id, [PLAYER, OPPONENT]));
  }

  protected settle(): never {
    throw new Error("Robots win and lose nothing");
  }
}
