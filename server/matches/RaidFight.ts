/*
 * Runs a fight of two sides against a raid's boss, whose attack takes the place of the fight's
 * usual waves. The attack is the shared state: it tells whether the raid is over, how many stages
 * were won and so what each seat is paid. Without a second player the server commands the other
 * side.
 */
import type { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { Fight } from "../fight/Fight";
import { RaidAttack } from "../fight/RaidAttack";
import { raid } from "../fight/rules";
import type { Side } from "../fight/Side";
import type { Player } from "../players/Player";
import { settleRaid } from "../players/raids";
import type { Agreement } from "./Agreement";
import { fightersOf } from "./fighters";
import { OPPONENT } from "./Match";
import type { Seat } from "./Seat";
import { SharedFight } from "./SharedFight";

/** Two against one boss. The first of them has called the other one. */
export class RaidFight extends SharedFight {
  readonly type: proto.FightType;
  private readonly raidId: number;
  private readonly isRobots: boolean;
  private readonly attack: RaidAttack;

  constructor(id: number, players: readonly Player[], agreement: Agreement) {
    const { type, raidID, robot, isRobots } = agreement;
    const automatic = players.length === 1 ? [OPPONENT] : [];
    const fight = new Fight(fightersOf(players, robot, id), id, automatic, raid);
    super(id, players, fight);
    this.type = type;
    this.raidId = raidID;
    this.isRobots = isRobots;
    // A raid that the table doesn't know is fought at level 1.
    const difficulty = tab.Data.RaidPveTableByID.getValue(raidID)?.BossLevel ?? 1;
    this.attack = new RaidAttack(fight, difficulty);
    // The attack needs the finished fight, so it can only be put in afterwards.
    fight.waves = this.attack;
  }

  override decide(winners: readonly Side[]): void {
    // Developers win like players: by the boss's end.
    if (winners.length > 0 && !this.attack.areAllOver) this.attack.exhaust();
    else super.decide(winners);
  }

  /** The boss's end is shown, and so is the fall of both; nothing else. */
  protected override get isBrokenOff(): boolean {
    // With hearts 0 and 2 and stages still to come the fight counts as broken off; with 0 and 0 it
    // doesn't, nor once the attack is over.
    return !this.attack.areAllOver && this.fight.sides.some(({ hearts }) => hearts > 0);
  }

  protected override settle({ player, tag }: Seat) {
    // The second seat is the supporter's; in a fight marked isRobots the first one's player is
    // paid as a supporter, too.
    const raidSupporter = this.isRobots || tag === OPPONENT;
    return {
      waveNum: 0,
      rewards: settleRaid(player, this.raidId, this.attack.stagesWon, raidSupporter),
      raidSupporter,
    };
  }

  protected override get ofItsKind() {
    return { raidStage: this.attack.stagesWon };
  }
}
