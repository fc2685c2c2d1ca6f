import type { Label } from "@/engine";
import { getServerUtcTime, setTextTime_3 } from "@/Logic/Utils/GameUtils";
import { SideButton } from "./SideButton";

const silent = (): void => {};

/** A button that stays hidden until the server tells of what it leads to. */
export class TimedButton extends SideButton {
  private tick: (() => void) | null = null;

  override onLoad(): void {
    super.onLoad();
    this.node.active = false;
  }

  /** Given that the player may see it at all. */
  protected show(on: boolean): void {
    this.node.active = on && this.isAllowed();
  }

  /** Goes with the offer, without a word of it. */
  protected showUntil(endTime: number): void {
    const end = () => this.show(false);
    this.show(this.countDown(endTime, end, silent));
  }

  /** Writes the time left below the name. False when it is over already. */
  protected countDown(
    endTime: number,
    whenOver: () => void,
    write: (label: Label, seconds: number) => void = setTextTime_3,
  ): boolean {
    this.stopCountDown();
    if (endTime <= getServerUtcTime()) return false;
    this.tick = () => {
      const left = endTime - getServerUtcTime();
      if (left > 0) return write(this.note, left);
      this.stopCountDown();
      whenOver();
    };
    this.showNote(write !== silent);
    this.tick();
    this.schedule(this.tick, 1);
    return true;
  }

  private stopCountDown(): void {
    if (this.tick) this.unschedule(this.tick);
    this.tick = null;
    this.showNote(false);
  }
}
