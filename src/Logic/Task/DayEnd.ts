import { Component, type Label } from "@/engine";
import { askForBoxes } from "@/Logic/Main/rankBoxes/rankBoxes";
import { Countdown } from "@/Logic/shop/Countdown";
import { serverDate, setTimeTXT } from "@/Logic/Utils/GameUtils";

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
    this.countdown.start(serverDate().setHours(24, 0, 0, 0) / 1000);
  }
}
