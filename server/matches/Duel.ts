import { FightPtl, proto } from "@/Protocol/client_protocol";
import { usualCourse } from "../fight/balance";
import { Fight } from "../fight/Fight";
import { Random } from "../fight/Random";
import { Waves } from "../fight/Waves";
import type { Player } from "../players/Player";
import type { Robot } from "../robots";
import { now } from "../time";
import { fighterOf, opponentOf } from "./fighters";
import { Match, OPPONENT } from "./Match";
import { type Result, recordOf } from "./result";
import type { Seat } from "./Seat";

/** Seconds in which both have to open the fight. */
const PATIENCE = 60;
/** What enemies can take in senior mode. */
const SENIOR = 1.5;

export interface DuelRules {
  readonly type: proto.FightType;
  readonly bSenior: boolean;
}

/** Two players against each other, or one against a robot. It brings and costs nothing. */
export class Duel extends Match {
  readonly type: proto.FightType;

  constructor(
    id: number,
    players: readonly Player[],
    { type, bSenior }: DuelRules,
    robot: Robot | null,
    private readonly whenOver: () => void,
  ) {
    super(id, players, duel(id, players, robot, bSenior));
    this.type = type;
  }

  override get hasFailed(): boolean {
    return !this.isOver && !this.isRunning && now() - this.beganAt > PATIENCE;
  }

  override fail(waiting: readonly Player[]): void {
    for (const player of waiting) {
      player.send(FightPtl.FightReadyRsp, { result: proto.CommonErrorCode.Failed });
    }
    this.whenOver();
  }

  override decide(winners: Parameters<Match["decide"]>[0]): void {
    if (!this.isRunning) return;
    super.decide(winners);
    this.whenOver();
  }

  protected settle({ player, fight, tag }: Seat, result: Result): proto.Msg_FightEnd {
    return new proto.Msg_FightEnd({
      ...recordOf(fight, tag),
      ...result,
      fightType: this.type,
      roleCup: player.role.rankData.score,
    });
  }
}

/** Whoever plays alone meets the robot, or any that is about as strong. */
function duel(
  id: number,
  players: readonly Player[],
  robot: Robot | null,
  bSenior: boolean,
): Fight {
  const fighters = players.map(fighterOf);
  const [first] = fighters;
  const isAlone = first !== undefined && fighters.length === 1;
  if (isAlone) fighters.push(robot?.fighter ?? opponentOf(first, new Random(id)));
  const fight = new Fight(fighters, id, isAlone ? [OPPONENT] : []);
  if (bSenior) fight.waves = new Waves(fight, { ...usualCourse, health: SENIOR });
  return fight;
}
