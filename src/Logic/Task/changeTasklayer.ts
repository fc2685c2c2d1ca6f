import { PopLayer } from "@/Logic/Utils/PopLayer";

/** Asks before the day's free replacement of a task. */
export class changeTasklayer extends PopLayer {
  private okCallback = (): void => {};

  setOkClickCallback(callback: () => void): void {
    this.okCallback = callback;
  }

  onOkClick(): void {
    this.okCallback();
    this.hide();
  }
}
