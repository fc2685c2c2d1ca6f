import { Fight } from "../fight/Fight";
import type { Player } from "../players/Player";
import { isRobot, type Robot, robotOf } from "../robots";
import { now } from "../time";
import type { World } from "../World";
import { defenderOf } from "./ArenaFight";
import { tellOfAttack } from "./attack";

/** Seconds between two attacks on the same deck. */
const PAUSE = { least: 3 * 3600, more: 3 * 3600 };
/** How far behind its owner the robots come from. */
const REACH = 10;
/** Of a fight, what is reckoned in a second: it holds up nobody. */
const TICKS = 300;

/** Now and then a robot from close behind tries each defence deck. That fills the logs. */
export class RobotAttacks {
  private readonly nextAt = new Map<string, number>();
  private running: { fight: Fight; robot: Robot; defender: Player } | null = null;

  constructor(private readonly world: World) {}

  /** Runs every second. */
  tick(): void {
    if (this.running) {
      this.goOn(this.running);
      return;
    }
    for (const [id, time] of this.nextAt) {
      if (now() < time) continue;
      this.watch(id);
      const defender = this.world.players.find(id);
      if (defender) this.begin(defender);
      return;
    }
  }

  /** From now on the deck of that player is attacked, too. */
  watch(id: string): void {
    this.nextAt.set(id, now() + PAUSE.least + Math.floor(Math.random() * PAUSE.more));
  }

  isWatching(id: string): boolean {
    return this.nextAt.has(id);
  }

  private begin(defender: Player): void {
    const { arena } = this.world;
    const place = arena.placeOf(defender.role.id);
    const behind = arena
      .top(place + REACH)
      .slice(place)
      .filter(({ id }) => isRobot(id));
    const chosen = behind[Math.floor(Math.random() * behind.length)];
    const robot = chosen && robotOf(chosen.id);
    if (!robot || defender.role.defendDeckData.length === 0 || arena.isClosed) return;
    const fight = new Fight([robot.fighter, defenderOf(defender)], now(), [0, 1]);
    this.running = { fight, robot, defender };
  }

  private goOn({ fight, robot, defender }: NonNullable<RobotAttacks["running"]>): void {
    try {
      for (let i = 0; i < TICKS && !fight.winners; i++) fight.tick();
    } catch (error) {
      // The next ones don't wait for it.
      this.running = null;
      throw error;
    }
    if (!fight.winners) return;
    this.running = null;
    const isWon = fight.winners.includes(fight.side(0));
    tellOfAttack(this.world.arena, robot, defender, isWon);
  }
}
