import { Component, type Label } from "@/engine";
import { askForBoxes } from "@/Logic/Main/rankBoxes/rankBoxes";
import { Countdown } from "@/Logic/Utils/Countdown";
import { nextMidnight, setTimeTXT } from "@/Logic/Utils/GameUtils";

/** While it is shown, it tells how long the day still takes. */
export class DayEnd extends Component {
  timeleft!: Label;

  private readonly countdown = new Countdown(
    this,
    (left) => setTimeTXT(this.timeleft, left),
    () => {
      this.node.active = false;
      askForBoxes();
    },
  );

  override onEnable(): void {
    this.countdown.start(nextMidnight());
  }
}
