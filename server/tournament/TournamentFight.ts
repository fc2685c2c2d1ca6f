/*
 * Plays one pairing of the tournament as a match and remembers which side won it. The victor stays
 * null until the match is decided while it runs, and from then on it alone names the winner.
 * Without a victor, the winner is worked out from the seats. Settling counts the round for a
 * winning player and adds points; a loser gets an empty reward list and 0 points.
 */
import { proto } from "@/Protocol/client_protocol";
import { Fight } from "../fight/Fight";
import type { Side } from "../fight/Side";
import { fighterOf } from "../matches/fighters";
import { Match, OPPONENT } from "../matches/Match";
import type { Result } from "../matches/result";
import type { Seat } from "../matches/Seat";
import type { Player } from "../players/Player";
import { countRound } from "../players/tournament";
import type { Robot } from "../robots";
import { LAST_ROUND, ROUND_POINTS } from "./bracket";
import { runningSince, termOf } from "./calendar";

/** Who wins it goes on. */
export class TournamentFight extends Match {
  readonly type = proto.FightType.PeakMatch;
  protected override readonly patience = 60;
  private victor: Side | null = null;

  constructor(
    id: number,
    players: readonly Player[],
    robot: Robot | null,
    private readonly round: number,
  ) {
    const fighters = players.map(fighterOf);
    super(
      id,
      players,
      new Fight(robot ? [...fighters, robot.fighter] : fighters, id, robot ? [OPPONENT] : []),
    );
  }

  get isFought(): boolean {
    return this.victor !== null;
  }

  /** Without a fight, whoever has left has lost, or else whoever hasn't opened it. */
  get winner(): string {
    const { seats, fight, victor } = this;
    const absent = seats.find(({ isLeft }) => isLeft) ?? seats.find(({ isReady }) => !isReady);
    const winner = victor ?? fight.sides.find((side) => side !== absent?.side) ?? fight.side(0);
    return winner.fighter.roleId;
  }

  /**
   * The victor is kept only if the match is running, so deciding one that isn't leaves it
   * unfought. An empty list of winners falls to side 0.
   */
  override decide(winners: readonly Side[]): void {
    if (this.isRunning) this.victor = winners[0] ?? this.fight.side(0);
    super.decide(winners);
  }

  /** For whoever has more hearts. */
  breakOff(): void {
    // The sort is stable: with equal hearts, the earlier side wins.
    const [best] = this.fight.sides.toSorted((one, other) => other.hearts - one.hearts);
    if (this.isRunning) this.decide([best!]);
    else this.callOff();
  }

  protected override settle({ player }: Seat, result: Result) {
    const rewards = result.isWin ? countRound(player, this.round) : [];
    player.give(rewards);
    return {
      rewards,
      addPeakMatchScore: result.isWin ? ROUND_POINTS : 0,
      isLastPeakmatch: this.round === LAST_ROUND,
      peakMatchTerm: termOf(runningSince()),
    };
  }
}
