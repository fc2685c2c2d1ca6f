import { frameNumber } from "../frameCount";
import type { Node } from "../Node";
import { type Action, type Course, RUNNING } from "./Action";

interface RunOptions {
  /** To find or stop it by. */
  tag?: number | string;
  /** The share of the whole, from 0 to 1, that is skipped at once. */
  startAt?: number;
}

/** An action under way on a node. */
export class RunningAction {
  /** How fast its time goes: 1 is normal, 0 holds it. */
  speed = 1;
  private course: Course | null = null;
  private _ended = false;
  /** One started within a frame counts from the next frame on. */
  private readonly startedIn = frameNumber();

  constructor(
    readonly node: Node,
    readonly action: Action,
    readonly tag: number | string | undefined,
  ) {}

  get ended(): boolean {
    return this._ended;
  }

  stop(): void {
    if (this._ended) return;
    this._ended = true;
    this.course?.stop?.();
  }

  _step(dt: number): void {
    if (this._ended || this.speed === 0 || this.startedIn === frameNumber()) return;
    this._advance(dt * this.speed);
  }

  _advance(seconds: number): void {
    this.course ??= this.action.begin(this.node);
    if (this.course.step(seconds) !== RUNNING) this._ended = true;
  }
}

const running = new Map<Node, RunningAction[]>();

/**
 * Has a node do something. Stands still while the node isn't active, and ends with it.
 *
 *     runAction(node, sequence(scaleTo(0.12, 1.1), scaleTo(0.06, 1), call(() => this.addMask())));
 */
export function runAction(node: Node, action: Action, options: RunOptions = {}): RunningAction {
  const { tag, startAt = 0 } = options;
  const run = new RunningAction(node, action, tag);
  // Asked for by something that waited meanwhile.
  if (node.destroyed) return run;
  const others = running.get(node);
  if (others) others.push(run);
  else running.set(node, [run]);
  node._stopActions ??= () => stopActions(node);
  if (startAt > 0 && Number.isFinite(action.duration)) run._advance(action.duration * startAt);
  return run;
}

/** The action of a tag that runs on a node. */
export function findAction(node: Node, tag: number | string): RunningAction | null {
  return running.get(node)?.find((run) => run.tag === tag && !run.ended) ?? null;
}

/** Stops all actions of a node, or those of a tag. */
export function stopActions(node: Node, tag?: number | string): void {
  const runs = running.get(node) ?? [];
  if (tag === undefined) running.delete(node);
  for (const run of runs) if (tag === undefined || run.tag === tag) run.stop();
}

/** Moves all running actions on. */
export function stepActions(dt: number): void {
  for (const runs of running.values()) {
    let hasEnded = false;
    for (const run of runs) {
      if (run.node.activeInTree) run._step(dt);
      hasEnded ||= run.ended;
    }
    const node = runs[0]?.node;
    if (!hasEnded || !node || running.get(node) !== runs) continue;
    const left = runs.filter((run) => !run.ended);
    if (left.length > 0) running.set(node, left);
    else running.delete(node);
  }
}
