import { Component } from "@/engine";

/** The page of the lobby that fights start from. */
export class BattleLayer extends Component {
  /** Shows anew what the daily tasks have ready. */
  setTaskBoxView(): void {}
}
