import { Component } from "@/engine";

/** Leads new players through the game. */
export class GuideController extends Component {
  /** Ends the tutorial and takes its layer away. */
  static Release(): void {}

  /** Ends the step that runs, if any. */
  static CancelGuide(): void {}

  /** Whether the tutorial leads the player just now. */
  static isGuiding(): boolean {
    return false;
  }
}
