import { type Action, FRAME_RATE, Label, type Node, until } from "@/engine";

/** Counts the number on a label up. The fewer the steps, the sooner it is over. */
export class FontChangeAction implements Action {
  readonly duration = Number.POSITIVE_INFINITY;

  constructor(
    private readonly oldNum: number,
    private readonly newNum: number,
    private readonly seconds: number,
    private readonly onDone?: () => void,
  ) {}

  begin(node: Node) {
    const { newNum, onDone } = this;
    const { step, interval } = this.pace();
    const label = node.get(Label);
    let shown = this.oldNum;
    let lastStep = 0;
    const count = (elapsed: number) => {
      if (elapsed - lastStep < interval) return false;
      lastStep += interval;
      shown = Math.min(shown + step, newNum);
      if (label) label.text = Math.floor(shown);
      if (shown < newNum) return false;
      onDone?.();
      return true;
    };
    return until(() => count).begin(node);
  }

  private pace(): { step: number; interval: number } {
    const rise = this.newNum - this.oldNum;
    const frames = FRAME_RATE * this.seconds;
    if (rise <= 0) return { step: 0, interval: 0 };
    if (rise <= frames) return { step: 1, interval: this.seconds / rise / 2 };
    // The product may miss a whole number of frames by a hair.
    return { step: Math.ceil((rise - 0.001) / frames), interval: 1 / FRAME_RATE };
  }
}
