import { Ptl, proto } from "@/Protocol/client_protocol";
import { Random } from "../fight/Random";
import type { Player } from "../players/Player";
import { isRobot, type Robot, robotOf } from "../robots";
import type { World } from "../World";
import { NOBODY, type Pairing } from "./bracket";
import { TournamentFight } from "./TournamentFight";

/** One in so many robots doesn't come. */
const LAZY = 8;

export const isLazy = (robot: string, round: number): boolean =>
  new Random(Number(robot.slice(1)) + 1000 * round).below(LAZY) === 0;

/** Who has come to fight in the round that runs: players wait for each other on the loading screen. */
export class Meetings {
  private readonly came = new Set<string>();
  private readonly waiting = new Set<Player>();
  private readonly fights = new Map<Pairing, TournamentFight>();

  constructor(
    private readonly world: World,
    private readonly round: number,
    private readonly settle: (pairing: Pairing, winner: string, isFought: boolean) => void,
  ) {}

  isFought(pairing: Pairing): boolean {
    return this.fights.has(pairing);
  }

  come(player: Player, pairing: Pairing): void {
    this.world.matches.leave(player);
    this.came.add(player.role.id);
    this.waiting.add(player);
    const other = pairing.players.find((id) => id !== player.role.id) ?? NOBODY;
    if (isRobot(other)) {
      if (this.hasCome(other)) this.begin(pairing, [player], robotOf(other));
      return;
    }
    const opponent = [...this.waiting].find(({ role }) => role.id === other);
    if (opponent) this.begin(pairing, [player, opponent], null);
  }

  /** False for who didn't wait. */
  leave(player: Player): boolean {
    return this.waiting.delete(player);
  }

  /** Nothing else leads out of the loading screen. */
  sendAway(player: Player): void {
    const result = proto.Msg_StartMatchFightRsp.ErrorCode.Failed;
    if (this.leave(player)) player.send(Ptl.StartMatchFightRsp, { result });
  }

  /** Of two who have missed each other, it is who still waits. */
  comerOf({ players }: Pairing): string | undefined {
    const waiting = [...this.waiting].find(({ role }) => players.includes(role.id));
    return waiting?.role.id ?? players.find((id) => this.hasCome(id));
  }

  private hasCome(id: string): boolean {
    return isRobot(id) ? !isLazy(id, this.round) : this.came.has(id);
  }

  private begin(pairing: Pairing, players: readonly Player[], robot: Robot | null): void {
    this.world.matches.start(players, (id) => {
      const fight = new TournamentFight(id, players, robot, this.round);
      fight.whenOver = () => {
        this.fights.delete(pairing);
        this.settle(pairing, fight.winner, fight.isFought);
      };
      this.fights.set(pairing, fight);
      return fight;
    });
  }

  /** The next round can't wait. */
  end(): void {
    for (const fight of this.fights.values()) fight.breakOff();
  }
}
