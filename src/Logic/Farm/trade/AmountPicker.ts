import { type Button, Component, type Label } from "@/engine";

/** Seconds that a finger rests before the amount goes on by itself. */
const PATIENCE = 0.5;
/** Seconds from one step to the next, down and up. */
const LOWERING = 0.15;
const RAISING = 0.1;

const ALWAYS_OFFERED = 20;

/** What can't be paid for is offered, too, so that the player sees what it would cost. */
export const mostOffered = (held: number, price: number): number =>
  price > 0 ? Math.max(ALWAYS_OFFERED, Math.ceil(held / price)) : ALWAYS_OFFERED;

/** How many of something the player wants. */
export class AmountPicker extends Component {
  btnLeftNode!: Button;
  btnRightNode!: Button;
  lbcount!: Label;

  private chosen = 1;
  private maxNum = 1;
  private whenChosen = () => {};

  override onLoad(): void {
    this.stepWhileHeld(this.btnLeftNode, -1, LOWERING);
    this.stepWhileHeld(this.btnRightNode, 1, RAISING);
  }

  get count(): number {
    return this.chosen;
  }

  /** Begins with one. `whenChosen` runs for this one, too. */
  offer(maxNum: number, whenChosen: () => void): void {
    this.maxNum = maxNum;
    this.whenChosen = whenChosen;
    this.choose(1);
  }

  private stepWhileHeld({ node }: Button, by: 1 | -1, interval: number): void {
    const step = (): void => {
      const count = this.chosen + by;
      if (count >= 1 && count <= this.maxNum) this.choose(count);
    };
    const begin = (): void => {
      step();
      this.schedule(step, interval, Number.POSITIVE_INFINITY, PATIENCE);
    };
    node.on("touch-start", begin, this);
    node.on("touch-over", () => this.unschedule(step), this);
  }

  private choose(count: number): void {
    this.chosen = count;
    this.lbcount.text = count;
    this.btnLeftNode.interactable = count > 1;
    this.btnRightNode.interactable = count < this.maxNum;
    this.whenChosen();
  }
}
