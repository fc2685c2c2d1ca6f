import { tab } from "@/Table/table_gen";
import type { Player } from "../../players/Player";
import { now } from "../../time";
import { FIGHTERS } from "./Battle";

/** Those who wait for the next battle. The first of them opens it; robots take the seats left. */
export class WaitingRoom {
  private readonly players = new Set<Player>();
  private openedAt = 0;

  join(player: Player): void {
    if (this.players.size === 0) this.openedAt = now();
    this.players.add(player);
  }

  has(player: Player): boolean {
    return this.players.has(player);
  }

  leave(player: Player): void {
    this.players.delete(player);
  }

  get createdAt(): number {
    return this.players.size > 0 ? this.openedAt : now();
  }

  /** Robots trickle in. As each of them gives way to a player, the room is never full. */
  get count(): number {
    const { DaTaoShaAddRobotSec } = tab.Data.GetKeyValue_ConfigTable();
    const robots = ((now() - this.createdAt) / DaTaoShaAddRobotSec) * FIGHTERS;
    return Math.min(FIGHTERS - 1, this.players.size + Math.floor(robots));
  }

  /** Those whose battle begins now, if it does. */
  takeDue(): readonly Player[] {
    const { DaTaoShaAddRobotSec } = tab.Data.GetKeyValue_ConfigTable();
    const isFull = this.players.size >= FIGHTERS;
    if (!isFull && now() - this.createdAt < DaTaoShaAddRobotSec) return [];
    const players = [...this.players].slice(0, FIGHTERS);
    for (const player of players) this.players.delete(player);
    return players;
  }
}
