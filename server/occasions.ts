import type { proto } from "@/Protocol/client_protocol";
import type { tab } from "@/Table/table_gen";
import type { Deed } from "./players/deeds";
import type { Player } from "./players/Player";
import type { World } from "./World";

/*
 * What happens to players besides their own messages. As with `answer`, a feature's own file says
 * what it does then:
 *
 *     newDay.on((player) => fillShop(player));
 */

class Occasion<Details extends unknown[] = []> {
  private readonly handlers: ((player: Player, ...details: Details) => void)[] = [];

  on(handler: (player: Player, ...details: Details) => void): void {
    this.handlers.push(handler);
  }

  /** One feature's error is no reason for the others to miss it. */
  happen(player: Player, ...details: Details): void {
    for (const handler of this.handlers) {
      try {
        handler(player, ...details);
      } catch (error) {
        console.error(`For the player ${player.role.id}:`, error);
      }
    }
  }
}

/** Also after a lost connection. The client has the player's record, and hears all that is sent. */
export const login = new Occasion<[world: World]>();

/**
 * Comes once for each day on which the player is there, the first one included: at midnight, or
 * before the login, when nobody hears yet what is sent.
 */
export const newDay = new Occasion();

/** The player has been through all of the tutorial that nobody can skip. */
export const tutorialEnd = new Occasion();

/** `role.rankData` still tells of the season that ended. What is put into `rewards` is given. */
export const seasonEnd = new Occasion<[rewards: proto.RewardSimpleInfo[]]>();

/** A ranked fight has ended, and `role.rankData` has its cups. After a defeat, `continuousWin` is 0. */
export const rankedFight = new Occasion();

/**
 * A fight of two has ended, or was swept, and so many waves were held. `partner`: if an invitation
 * brought them together.
 */
export const heldOut = new Occasion<[waves: number, partner: proto.FightData | null]>();

/** Items have arrived, wherever from. */
export const gain = new Occasion<
  [amounts: readonly (readonly [staticId: number, count: number])[]]
>();

/** Something that tasks count, so many times. */
export const deed = new Occasion<[deed: Deed, count: number]>();

/**
 * Once a second, for whoever is there and doesn't fight. What tells of progress waits for it: all that
 * a request or a fight changed makes one message.
 */
export const atRest = new Occasion();

/** Something from `RechargeTable` was bought, for money or vouchers, and is delivered. */
export const purchase = new Occasion<[goods: tab.RechargeTable, world: World]>();

/** Real money was paid, and what it was for is delivered. */
export const payment = new Occasion<[yuan: number]>();
