/*
 * Builds the fight of a duel before the match takes it over: the sides come from the players or
 * the robot, and senior mode swaps in waves with 1.8 as health.
 */
import type { proto } from "@/Protocol/client_protocol";
import { usualCourse } from "../fight/balance";
import { Fight } from "../fight/Fight";
import { Waves } from "../fight/Waves";
import type { Player } from "../players/Player";
import type { Robot } from "../robots";
import type { Agreement } from "./Agreement";
import { fightersOf } from "./fighters";
import { Match, OPPONENT } from "./Match";

/** What enemies can take in senior mode. */
const SENIOR = 1.8;

/** Two players against each other, or one against a robot. It brings and costs nothing. */
export class Duel extends Match {
  /**
   * Set only after super, so the fight can't depend on it.
   */
  readonly type: proto.FightType;
  protected override readonly patience = 60;

  constructor(id: number, players: readonly Player[], agreement: Agreement) {
    const { type, bSenior, robot } = agreement;
    super(id, players, duel(id, players, robot, bSenior));
    this.type = type;
  }
}

function duel(
  id: number,
  players: readonly Player[],
  robot: Robot | null,
  bSenior: boolean,
): Fight {
  // With one player the second side has no client, so the fight plays it by itself.
  const automatic = players.length === 1 ? [OPPONENT] : [];
  const fight = new Fight(fightersOf(players, robot, id), id, automatic);
  if (bSenior) fight.waves = new Waves(fight, { ...usualCourse, health: SENIOR });
  return fight;
}
