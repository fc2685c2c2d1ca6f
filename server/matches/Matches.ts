import { randomInt } from "node:crypto";
import { FightPtl, Ptl, proto } from "@/Protocol/client_protocol";
import type { Client } from "../Client";
import { TICK } from "../fight/balance";
import type { Player } from "../players/Player";
import { FirstFight } from "./FirstFight";
import { Match } from "./Match";

const { Succeed, Failed } = proto.Msg_StartMatchFightRsp.ErrorCode;

const second = 1000 / TICK;

/** Who looks for an opponent, and from where: only there the answer is awaited. */
interface Search {
  readonly player: Player;
  readonly client: Client | null;
  ticksLeft: number;
}

/** All fights, at most one a player; the last one is kept until the next. */
export class Matches {
  /** A fight's id decides about everything in it: tests choose their own. */
  newId = (): number => randomInt(1, 2 ** 31);

  private readonly searches = new Map<Player, Search>();
  private readonly matches = new Map<Player, Match>();

  of(player: Player): Match | undefined {
    return this.matches.get(player);
  }

  isFighting(player: Player): boolean {
    return this.of(player)?.end === null;
  }

  /** How the last fight ended; of one that isn't known, as little as a client needs to leave it. */
  endOf(player: Player): proto.Msg_FightEnd {
    const roleCup = player.role.rankData.score;
    return this.of(player)?.end ?? new proto.Msg_FightEnd({ isSurrender: true, roleCup });
  }

  /** Takes one to three seconds. */
  search(player: Player): void {
    this.leave(player);
    const ticksLeft = randomInt(second, 3 * second + 1);
    this.searches.set(player, { player, client: player.client, ticksLeft });
  }

  /** Without a search. */
  begin(player: Player, Kind: new (id: number, player: Player) => Match): void {
    this.leave(player);
    try {
      const match = new Kind(this.newId(), player);
      this.matches.set(player, match);
      player.send(Ptl.StartMatchFightRsp, { result: Succeed, ...match.opening });
    } catch (error) {
      console.error(`The player ${player.role.id} can't fight:`, error);
      this.matches.delete(player);
      player.send(Ptl.StartMatchFightRsp, { result: Failed });
    }
  }

  /** Newcomers begin such a fight anew. Into others players come back. */
  disconnect(player: Player): void {
    if (this.of(player) instanceof FirstFight) this.matches.delete(player);
  }

  /** Whoever still fights gives up. */
  leave(player: Player): void {
    this.searches.delete(player);
    this.of(player)?.giveUp();
    this.matches.delete(player);
  }

  /** False when there is nothing to cancel any more. */
  cancel(player: Player): boolean {
    if (!this.searches.delete(player)) return false;
    player.send(Ptl.StartMatchFightRsp, { result: Failed });
    return true;
  }

  /** Runs ten times a second. */
  tick(): void {
    for (const search of this.searches.values()) {
      if (--search.ticksLeft <= 0) this.answer(search);
    }
    for (const [player, match] of this.matches) {
      try {
        match.tick();
      } catch (error) {
        console.error(`The fight ${match.id} broke off:`, error);
        this.matches.delete(player);
        player.send(FightPtl.FightEnd, this.endOf(player));
      }
    }
  }

  private answer({ player, client }: Search): void {
    this.searches.delete(player);
    if (player.client === client) this.begin(player, Match);
  }
}
