/*
 * Sets up a fight that the server plays on both sides, with rules and waves chosen by the fight's
 * type. It has no seats, so no player's readiness could begin it, and the constructor does so
 * itself.
 */
import { isCooperative, isRaid } from "@/Logic/BattleLive/fightKinds.rules";
import type { proto } from "@/Protocol/client_protocol";
import { endlessCourse } from "../fight/balance";
import { Fight } from "../fight/Fight";
import { RaidAttack } from "../fight/RaidAttack";
import { Random } from "../fight/Random";
import { cooperative, raid, ranked } from "../fight/rules";
import { Waves } from "../fight/Waves";
import { LADDER, robot } from "../robots";
import { Match, OPPONENT, PLAYER } from "./Match";

/** Two neighbours on the ladder, for players to watch. */
export class RobotsFight extends Match {
  constructor(
    id: number,
    readonly type: proto.FightType,
  ) {
    super(id, [], robotsFight(id, type));
    this.begin();
  }
}

function robotsFight(id: number, type: proto.FightType): Fight {
  // Stops one short of LADDER, so that the neighbour at number + 1 is still on the ladder.
  const number = 1 + new Random(id).below(LADDER - 1);
  const fighters = [robot(number).fighter, robot(number + 1).fighter];
  // Raids are asked for first, here and below, so rules and waves agree even for a type that is
  // both.
  const rules = isRaid(type) ? raid : isCooperative(type) ? cooperative : ranked;
  const fight = new Fight(fighters, id, [PLAYER, OPPONENT], rules);
  // The difficulty runs from 1 to 3 with the id: 7 gives 1 + 1 = 2.
  if (isRaid(type)) fight.waves = new RaidAttack(fight, 1 + (id % 3));
  else if (isCooperative(type)) fight.waves = new Waves(fight, endlessCourse(false));
  return fight;
}
