import type { Touch } from "../touch/Touch";
import { InputBlocker } from "./InputBlocker";

/** How much a button grows under a finger. */
const SWELLING = 1.05;

let released = () => {};

/** Sets what runs first whenever a finger leaves on any button, also on one that doesn't react. */
export function onButtonReleased(hook: () => void): void {
  released = hook;
}

/** Runs its handler when a finger that went down on it leaves on it. */
export class Button extends InputBlocker {
  onClick: ((touch: Touch, data: string) => void) | null = null;
  /** Comes with each click, to tell buttons apart that share a handler. */
  data = "";
  /** Whether the button and all on it turn grey while it can't be pressed. */
  greysOut = true;

  private _interactable = true;
  private fingers: readonly Touch[] = [];
  private scaleAtRest: readonly [x: number, y: number] | null = null;

  /** Whether it can be pressed; it takes the touches on it all the same. */
  get interactable(): boolean {
    return this._interactable;
  }
  set interactable(value: boolean) {
    if (value === this._interactable) return;
    this._interactable = value;
    if (this.greysOut) this.turnGrey(!value);
    if (!value) this.letGo();
  }

  override onEnable(): void {
    // What the layout put on the button since.
    if (!this._interactable && this.greysOut) this.turnGrey(true);
    this.node.on("touch-start", this.hold, this);
    this.node.on("touch-end", () => released(), this);
    this.node.on("touch-end", this.release, this);
    this.node.on("touch-over", this.lose, this);
  }

  override onDisable(): void {
    this.node.offOwner(this);
    this.letGo();
  }

  protected press(touch: Touch): void {
    this.onClick?.(touch, this.data);
  }

  private hold(touch: Touch): void {
    if (!this._interactable) return;
    this.fingers = [...this.fingers, touch];
    this.swell();
  }

  private release(touch: Touch): void {
    const pressed = this.fingers.includes(touch);
    this.lose(touch);
    if (pressed) this.press(touch);
  }

  private lose(touch: Touch): void {
    this.fingers = this.fingers.filter((finger) => finger !== touch);
    if (this.fingers.length === 0) this.shrink();
  }

  private letGo(): void {
    this.fingers = [];
    this.shrink();
  }

  private swell(): void {
    if (this.scaleAtRest) return;
    const { scaleX, scaleY } = this.node;
    this.scaleAtRest = [scaleX, scaleY];
    this.node.setScale(scaleX * SWELLING, scaleY * SWELLING);
  }

  private shrink(): void {
    if (!this.scaleAtRest) return;
    const [x, y] = this.scaleAtRest;
    this.scaleAtRest = null;
    // Whoever scaled the button in the meantime has the last word.
    const { scaleX, scaleY } = this.node;
    if (scaleX === x * SWELLING && scaleY === y * SWELLING) this.node.setScale(x, y);
  }

  private turnGrey(grey: boolean): void {
    this.node.eachBelow((node) => {
      node.grey = grey;
    });
  }
}
