import { Component, Label } from "@/engine";
import { setTimeTXT } from "@/Logic/Utils/GameUtils";
import { secondsOfSeason } from "./seasonPass";

/** Its label tells how long the season still is, and goes with it. */
export class SeasonCountdown extends Component {
  /** Hears the seconds that are left, each second; the last time they are negative. */
  tick: (left: number) => void = () => {};

  override start(): void {
    this.restart();
  }

  restart(): void {
    this.unscheduleAll();
    this.node.active = secondsOfSeason() > 0;
    if (!this.node.active) return;
    this.count();
    this.schedule(this.count, 1);
  }

  private count(): void {
    const left = secondsOfSeason();
    const label = this.node.get(Label);
    if (left <= -1) {
      this.unscheduleAll();
      this.node.active = false;
    } else if (label) setTimeTXT(label, Math.max(0, left));
    this.tick(left);
  }
}
