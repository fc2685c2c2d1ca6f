import { Component } from "@/engine";

/** Shows the fight that the server simulates. */
export class FightScene extends Component {
  static running: FightScene | null = null;

  /** Only the scripted first fight says yes. */
  isPvPRookie(): boolean {
    return false;
  }

  /** Asks for the whole board as it stands on the server. */
  RequestSnapshot(): void {}
}

/** The fight that runs, if any. */
export const FightInstance = (): FightScene | null => FightScene.running;
