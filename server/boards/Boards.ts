import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { spritesOf } from "../farm/Farm";
import { spritesOfRobot } from "../farm/robotFarms";
import { fightsOf } from "../matches/result";
import type { People } from "../People";
import { bestPairOf } from "../players/cooperation";
import { firstPlacesOf } from "../players/lastStanding";
import type { Player } from "../players/Player";
import { currentSeason, lastSeasonOf } from "../players/season";
import type { Robot } from "../robots";
import { now } from "../time";
import { Board } from "./Board";
import { Pairs, pairOf } from "./Pairs";
import { recent } from "./recent";

/** Of both together, for a wave that robots hold. */
const CUPS_A_WAVE = 100;
/** Of robots. */
const WINS_A_FIRST_PLACE = 50;

/**
 * How players and robots stand, also the players who haven't come since the server's start. Each
 * season has a board of its own, where its last cups remain.
 */
export class Boards {
  readonly wins = new Board();
  readonly levels = new Board();
  /** Of battles of many. */
  readonly firstPlaces = new Board();
  /** Of all that farms have brought. */
  readonly sprites = new Board();

  /** Who defended together, the best first. */
  readonly pairs = new Pairs((id) => this.summaryOf(id));

  private readonly seasons = new Map<number, Board>();

  private readonly cupsOfRobots: readonly (readonly [id: string, cups: number])[];

  constructor(
    private readonly people: People,
    robots: readonly Robot[],
  ) {
    this.cupsOfRobots = robots.map(({ id, cups }) => [id, cups]);
    for (const robot of robots) {
      this.wins.put(robot.id, robot.won);
      this.levels.put(robot.id, robot.level);
      this.firstPlaces.put(robot.id, Math.floor(robot.won / WINS_A_FIRST_PLACE));
      this.sprites.put(robot.id, spritesOfRobot(robot.id));
    }
    for (let i = 1; i < robots.length; i += 2) {
      const pair = robots.slice(i - 1, i + 1);
      const cups = pair.reduce((sum, robot) => sum + robot.cups, 0);
      const fighters = pair.map(({ fighter }) => fighter);
      this.pairs.put(pairOf(fighters, Math.round(cups / CUPS_A_WAVE)));
    }
  }

  season(number: number): Board {
    const known = this.seasons.get(number);
    if (known) return known;
    const board = new Board();
    for (const [id, cups] of this.cupsOfRobots) board.put(id, cups);
    this.seasons.set(number, board);
    return board;
  }

  /** Whenever something may have changed. */
  update(player: Player, time = now()): void {
    const { role } = player;
    const { fightId, score } = role.rankData;
    const { lastSeason } = lastSeasonOf(player);
    if (lastSeason.number > 0) this.season(lastSeason.number).put(role.id, lastSeason.score, time);
    this.season(fightId).put(role.id, score, time);
    this.wins.put(role.id, fightsOf(player).fights.won, time);
    this.levels.put(role.id, role.level, time);
    this.firstPlaces.put(role.id, firstPlacesOf(player).firstPlaces, time);
    this.sprites.put(role.id, spritesOf(player).spritesGained, time);
    this.pairs.put(bestPairOf(player).bestPair);
  }

  /** The best first. */
  ofSeason(number: number): readonly proto.RankingOfRoleData[] {
    return listOf(this.season(number), this);
  }

  /** The best of the season before. */
  best(): proto.RankingOfRoleData[] {
    return this.ofSeason(currentSeason() - 1).slice(0, 3);
  }

  /** What others see of those on the boards. */
  summaryOf(id: string): proto.RankingBaseRoleData {
    return this.people.find(id)?.summary ?? new proto.RankingBaseRoleData();
  }
}

const listOf = recent((season: Board, boards: Boards) =>
  season.top(tab.Data.GetKeyValue_ConfigTable().RankListMaxCount).map(
    ({ id, score, time }) =>
      new proto.RankingOfRoleData({
        roleData: boards.summaryOf(id),
        seasonScore: score,
        timestamp: time,
      }),
  ),
);
