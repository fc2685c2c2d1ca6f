import { ROUNDING } from "../clock";
import { attempt, reportError } from "../errors";
import { frameNumber } from "../frameCount";
import type { Node } from "../Node";
import { Sprite } from "../widget/Sprite";
import type { Clip, NodeFrame } from "./Clip";
import { numberAt, valueAt } from "./keyFrames";
import { Player } from "./players";

/** Replaced at every step, never changed, so that a clone of the player goes on by itself. */
interface Play {
  readonly name: string;
  readonly backwards: boolean;
  /** Seconds of the clip that are done, in whichever direction. */
  readonly done: number;
  readonly over: boolean;
  /** One started within a frame counts from the next frame on. */
  readonly startedIn: number;
}

interface Target {
  readonly node: Node;
  picture?: string;
}

/** Plays clips on its node and those below. */
export class ClipPlayer extends Player {
  /** By name; the first is the default one. */
  clips: Readonly<Record<string, Clip>> = {};
  /** How fast time goes: 1 is normal, 0 holds. */
  speed = 1;
  /** Hears of the end of each play, once. */
  whenFinished: ((clip: string) => void) | null = null;

  private plays: readonly Play[] = [];
  /** By path. A clone looks for its own. */
  readonly #targets = new Map<string, Target | null>();

  private get defaultClip(): string {
    return Object.keys(this.clips)[0] ?? "";
  }

  /** Plays a clip from its start, or from its end backwards, in place of what plays now. */
  play(name = this.defaultClip, { backwards = false, together = false } = {}): void {
    const play = { name, backwards, done: 0, over: false, startedIn: frameNumber() };
    this.plays = together ? [...this.plays.filter((other) => !other.over), play] : [play];
    this.show(play);
  }

  /** Leaves everything as it stands, and nothing finishes. */
  stop(): void {
    this.plays = [];
  }

  /** Seconds; 0 for a clip that isn't there. */
  durationOf(name = this.defaultClip): number {
    return this.clips[name]?.duration ?? 0;
  }

  /** How far into its clip the latest play is, in seconds. */
  get time(): number {
    const play = this.plays.at(-1);
    return play ? this.timeOf(play) : 0;
  }
  set time(time: number) {
    const play = this.plays.at(-1);
    if (!play) return;
    const done = play.backwards ? this.durationOf(play.name) - time : time;
    this.show(this.replace(play, { ...play, done }));
  }

  override onEnable(): void {
    super.onEnable();
    for (const play of this.plays) if (!play.over) this.show(play);
  }

  override _advance(dt: number): void {
    if (this.speed === 0) return;
    for (const play of this.plays) {
      const due = !play.over && play.startedIn !== frameNumber();
      if (due && this.plays.includes(play)) this.step(play, dt * this.speed);
    }
  }

  private step(play: Play, dt: number): void {
    const duration = this.durationOf(play.name);
    const late = play.done + dt - duration;
    const atEnd = late > -ROUNDING;
    const over = atEnd && !this.clips[play.name]?.options.loop;
    let done = play.done + dt;
    if (over) done = duration;
    else if (atEnd) done = duration > 0 ? Math.max(0, late) % duration : 0;
    const next = this.replace(play, { ...play, done, over });
    this.show(next);
    this.callEvents(play, play.done, atEnd ? Number.POSITIVE_INFINITY : done);
    if (atEnd && !over) this.callEvents(play, 0, done);
    if (over && this.plays.includes(next)) {
      attempt(() => this.whenFinished?.(play.name), undefined, `end of clip "${play.name}"`);
    }
  }

  private replace(play: Play, next: Play): Play {
    this.plays = this.plays.map((other) => (other === play ? next : other));
    return next;
  }

  private timeOf({ name, backwards, done }: Play): number {
    return backwards ? this.durationOf(name) - done : done;
  }

  private callEvents({ name, backwards }: Play, from: number, to: number): void {
    const clip = this.clips[name];
    for (const [operation, time] of Object.entries(clip?.options.events ?? {})) {
      const at = backwards ? this.durationOf(name) - time : time;
      if (at >= from && at < to) {
        attempt(() => this.callOperation(operation), undefined, `event of clip "${name}"`);
      }
    }
  }

  private callOperation(name: string): void {
    for (const component of this.node.components) {
      const operation: unknown = Reflect.get(component, name);
      if (typeof operation === "function") {
        operation.call(component);
        return;
      }
    }
    throw new Error(`No component of "${this.node.name}" has an operation "${name}"`);
  }

  private show(play: Play): void {
    // Before that, its nodes may not all be there or have their names.
    if (!this._on) return;
    const time = this.timeOf(play);
    for (const [path, frames] of Object.entries(this.clips[play.name]?.nodes ?? {})) {
      const target = this.targetAt(path);
      if (target) apply(frames, time, target);
    }
  }

  private targetAt(path: string): Target | null {
    const known = this.#targets.get(path);
    if (known === null || known?.node.valid) return known;
    const node = path === "." ? this.node : this.node.find(path);
    if (!node) {
      const error = new Error(`There is no "${path}" below "${this.node.name}"`);
      reportError(error, "clip");
    }
    const target = node && { node };
    this.#targets.set(path, target);
    return target;
  }
}

/** Gives a node clips to play: `addClips(root, { pop: new Clip(0.2, { ".": [...] }) })`. */
export function addClips(node: Node, clips: Readonly<Record<string, Clip>>): ClipPlayer {
  const player = node.add(ClipPlayer);
  player.clips = clips;
  return player;
}

const numbers = ["x", "y", "width", "height", "scaleX", "scaleY", "angle", "opacity"] as const;

function apply(frames: readonly NodeFrame[], time: number, target: Target): void {
  const { node } = target;
  const scale = numberAt(frames, "scale", time);
  if (scale !== undefined) node.setScale(scale);
  for (const name of numbers) node[name] = numberAt(frames, name, time) ?? node[name];
  node.active = valueAt(frames, "active", time) ?? node.active;
  const picture = valueAt(frames, "picture", time);
  if (picture === undefined || picture === target.picture) return;
  target.picture = picture;
  node.get(Sprite)?.setTexture(picture);
}
