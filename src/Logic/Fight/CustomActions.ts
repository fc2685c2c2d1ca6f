import {
  type Action,
  bezierPoint,
  FRAME_RATE,
  Label,
  type Node,
  ProgressBar,
  tween,
  until,
  type Vec2,
} from "@/engine";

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

/** Moves in a straight line to a node, wherever that goes meanwhile. */
export function MoveToNode(duration: number, target: Node): Action {
  return tween(duration, (node) => {
    const from = node.position;
    let to = from;
    return (t) => {
      if (target.valid) to = target.position;
      node.setPosition(from.x + (to.x - from.x) * t, from.y + (to.y - from.y) * t);
    };
  });
}

/** The same in a curve. Its two control points stay where they are. */
export function BezierToNode(
  duration: number,
  target: Node,
  [control1, control2, end]: readonly [Vec2, Vec2, Vec2],
): Action {
  return tween(duration, (node) => {
    const from = node.position;
    let to = end;
    return (t) => {
      if (target.valid) to = target.position;
      node.position = bezierPoint(from, control1, control2, to, t);
    };
  });
}

/** Fills a progress bar from one percentage to another. */
export function ProgressFromTo(duration: number, from: number, to: number): Action {
  return tween(duration, (node) => {
    const bar = node.get(ProgressBar);
    return (t) => {
      if (bar) bar.progress = (from + (to - from) * t) / 100;
    };
  });
}

/** Stays where another node is, for as long as there is one. */
export function FollowNode(target: Node): Action {
  return until((node) => () => {
    if (!target.valid) return true;
    node.position = target.position;
    return false;
  });
}

/** Swings up and down, less and less. */
export function ShakeByY(duration: number, count: number, offset: number): Action {
  return tween(duration, (node, atEnd) => {
    const { y } = node;
    atEnd(() => {
      node.y = y;
    });
    return (t) => {
      const time = t * ((2 * Math.PI) / 3) * count;
      node.y = y + Math.exp(-time / 3) * Math.sin(3 * time) * offset;
    };
  });
}
