import { Board } from "../boards/Board";
import { isRobot, LADDER } from "../robots";
import { type Bracket, ROUND_POINTS, roundsWonBy } from "./bracket";
import { shareOfSelection } from "./calendar";

/** Robots that take part: the upper half of the ladder. */
const CONTENDERS = LADDER / 2;
/** How many of them gather more than three victories bring. */
const STRONG = 40;

/** The points of players and robots in the tournament that began then. */
export class Ranking {
  private readonly board = new Board();

  constructor(
    readonly since: number,
    bracket: Bracket | null = null,
  ) {
    this.countRobots(bracket);
  }

  /** They gather points until the selection ends, each time others the most. */
  countRobots(bracket: Bracket | null = null): void {
    const share = shareOfSelection(this.since);
    for (let place = 0; place < CONTENDERS; place++) {
      const rank = (7 * place + Math.floor(this.since / 600)) % CONTENDERS;
      const full = rank < STRONG ? 35 + 5 * (STRONG - rank) : 20;
      const id = `r${LADDER - place}`;
      const won = bracket ? roundsWonBy(bracket, id) : 0;
      this.board.put(id, 10 * Math.floor((share * full) / 10) + ROUND_POINTS * won);
    }
  }

  put(id: string, points: number, time: number): void {
    if (points > 0) this.board.put(id, points, time);
  }

  countRound(robotId: string, time: number): void {
    this.board.put(robotId, this.pointsOf(robotId) + ROUND_POINTS, time);
  }

  top(count: number) {
    return this.board.top(count);
  }

  pointsOf(id: string): number {
    return this.board.scoreOf(id);
  }

  /** Players, with their places. */
  places(): { id: string; place: number }[] {
    return this.board
      .top(Number.POSITIVE_INFINITY)
      .map(({ id }, i) => ({ id, place: i + 1 }))
      .filter(({ id }) => !isRobot(id));
  }
}
