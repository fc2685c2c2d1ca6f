import { Component, Label } from "@/engine";
import { setTimeTXT } from "@/Logic/Utils/GameUtils";
import { secondsOfSeason } from "./seasonPass";

/** Its label tells how long the season still is. */
export class SeasonCountdown extends Component {
  /** Hears the seconds that are left, each second; the last time they are negative. */
  tick: (left: number) => void = () => {};

  override start(): void {
    this.restart();
  }

  restart(): void {
    this.unscheduleAll();
    if (secondsOfSeason() <= 0) return;
    this.count();
    this.schedule(this.count, 1);
  }

  private count(): void {
    const left = secondsOfSeason();
    const label = this.node.get(Label);
    if (left <= -1) this.unscheduleAll();
    else if (label) setTimeTXT(label, Math.max(0, left));
    this.tick(left);
  }
}
