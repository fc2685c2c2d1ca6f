import { Component } from "../Component";
import { reportError } from "../errors";

const players = new Set<Player>();

/** A component whose time runs on after the actions of each frame, while it is on. */
export abstract class Player extends Component {
  /** `dt`: seconds since the last frame. */
  abstract _advance(dt: number): void;

  override onEnable(): void {
    players.add(this);
  }

  override onDisable(): void {
    players.delete(this);
  }
}

/** Moves all running animation players on. */
export function stepPlayers(dt: number): void {
  for (const player of players) {
    try {
      player._advance(dt);
    } catch (error) {
      reportError(error, `${player.constructor.name} on "${player.node.name}"`);
    }
  }
}
