import { FightPtl, proto } from "@/Protocol/client_protocol";
import { Fight } from "../fight/Fight";
import type { Side } from "../fight/Side";
import { fighterOf } from "../matches/fighters";
import { Match, OPPONENT } from "../matches/Match";
import { type Result, recordOf } from "../matches/result";
import type { Seat } from "../matches/Seat";
import type { Player } from "../players/Player";
import { countRound } from "../players/tournament";
import type { Robot } from "../robots";
import { now } from "../time";
import { LAST_ROUND, ROUND_POINTS } from "./bracket";
import { runningSince, termOf } from "./calendar";

/** Seconds in which everybody has to open the fight. */
const PATIENCE = 60;

/** Who wins it goes on. */
export class TournamentFight extends Match {
  readonly type = proto.FightType.PeakMatch;

  constructor(
    id: number,
    players: readonly Player[],
    robot: Robot | null,
    private readonly round: number,
    private readonly whenOver: (winner: string, isFought: boolean) => void,
  ) {
    const fighters = players.map(fighterOf);
    super(
      id,
      players,
      new Fight(robot ? [...fighters, robot.fighter] : fighters, id, robot ? [OPPONENT] : []),
    );
  }

  override get hasFailed(): boolean {
    return !this.isOver && !this.isRunning && now() - this.beganAt > PATIENCE;
  }

  /** Whoever has opened it wins. */
  override fail(waiting: readonly Player[]): void {
    for (const player of waiting)
      player.send(FightPtl.FightReadyRsp, { result: proto.CommonErrorCode.Failed });
    const here = this.seats.filter(({ isLeft }) => !isLeft);
    const ready =
      here.find(({ isReady }) => isReady) ??
      (here.length < this.seats.length ? here[0] : undefined);
    const [first, second] = this.fight.sides;
    this.whenOver((ready?.side ?? second ?? first!).fighter.roleId, false);
  }

  override decide(winners: readonly Side[]): void {
    if (!this.isRunning) return;
    super.decide(winners);
    this.whenOver((winners[0] ?? this.fight.side(0)).fighter.roleId, true);
  }

  /** For whoever has more hearts. */
  breakOff(): void {
    const [best] = this.fight.sides.toSorted((one, other) => other.hearts - one.hearts);
    if (this.isRunning) this.decide([best!]);
    else if (!this.isOver) this.fail(this.seats.map(({ player }) => player));
  }

  protected settle({ player, fight, tag }: Seat, result: Result): proto.Msg_FightEnd {
    const rewards = result.isWin ? countRound(player, this.round) : [];
    player.give(rewards);
    return new proto.Msg_FightEnd({
      ...recordOf(fight, tag),
      ...result,
      fightType: this.type,
      roleCup: player.role.rankData.score,
      rewards,
      addPeakMatchScore: result.isWin ? ROUND_POINTS : 0,
      isLastPeakmatch: this.round === LAST_ROUND,
      peakMatchTerm: termOf(runningSince()),
    });
  }
}
