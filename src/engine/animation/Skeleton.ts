import { ROUNDING } from "../clock";
import { attempt, reportError } from "../errors";
import { frameNumber } from "../frameCount";
import { addNode } from "../layout";
import type { Node } from "../Node";
import { loadForWidget } from "../resource/resources";
import { Player } from "./players";
import { SkeletonData } from "./SkeletonData";

interface Play {
  readonly animation: string;
  readonly loop: boolean;
}

type Listener = ((animation: string) => void) | null;

/** Shows a figure and plays its animations, one at a time. */
export class Skeleton extends Player {
  /** How fast its time goes. */
  timeScale = 1;
  paused = false;
  /** Has poses of its own for every moment, instead of those that all figures of a kind share. */
  realTime = false;

  /** An animation begins; heard within the call that plays it. */
  whenStarted: Listener = null;
  /** An animation has run through: at its end, and when looped, at the end of each round. */
  whenCompleted: Listener = null;
  /** An animation is over. One that `play` takes the place of says nothing. */
  whenEnded: Listener = null;

  private _data: SkeletonData | null = null;
  /** The path of the data that are on their way. */
  private wanted = "";
  private _skin = "";
  private current: Play | null = null;
  private next: readonly Play[] = [];
  private time = 0;
  private over = true;
  /** An animation started within a frame counts from the next frame on. */
  private startedIn = 0;
  private hung: Node[] = [];

  /** What plays goes on with new data, if that has an animation of the same name. */
  get data(): SkeletonData | null {
    return this._data;
  }
  set data(data: SkeletonData | null) {
    this.wanted = "";
    this._data = data;
    this.show();
  }

  /** Takes the data of a path. What is played meanwhile begins when they have arrived. */
  async setData(path: string): Promise<void> {
    this.wanted = path;
    const data = await loadForWidget(SkeletonData, path).catch((error) => {
      reportError(error, `figure of "${this.node.name}"`);
      return null;
    });
    if (this.wanted === path) this.data = data;
  }

  /** Shows other pictures on the same bones; an unknown name, the figure's own. */
  get skin(): string {
    return this._skin;
  }
  set skin(skin: string) {
    this._skin = skin;
    this.show();
  }

  /** Plays in place of all that plays or waits. A missing animation lasts one frame. */
  play(animation: string, loop = false): void {
    this.next = [];
    this.startedIn = frameNumber();
    this.begin({ animation, loop }, 0);
  }

  /** Plays after all others, a looped one included, which then ends with its round. */
  queue(animation: string, loop = false): void {
    if (this.over) this.play(animation, loop);
    else this.next = [...this.next, { animation, loop }];
  }

  has(animation: string): boolean {
    return this._data?.parts.animations[animation] !== undefined;
  }

  /** Seconds; 0 for one that isn't there. */
  durationOf(animation: string): number {
    return this._data?.parts.animations[animation]?.duration ?? 0;
  }

  /** The node that moves with a bone, to hang things on; null for a bone that isn't there. */
  nodeAt(bone: string): Node | null {
    if (!this._data?.parts.bones[bone]) return null;
    let node = this.hung.find((other) => other.name === bone && other.valid);
    if (!node) {
      node = addNode(this.node, { name: bone });
      this.hung = [...this.hung, node];
      this.show();
    }
    return node;
  }

  override _advance(dt: number): void {
    if (!this.current || this.over || this.paused || this.wanted) return;
    if (this.startedIn === frameNumber()) return;
    const play = this.current;
    const duration = this.durationOf(play.animation);
    this.time += dt * this.timeScale;
    if (this.time < duration - ROUNDING) this.show();
    else this.complete(play, duration);
  }

  private begin(play: Play, time: number): void {
    this.current = play;
    this.time = time;
    this.over = false;
    this.show();
    this.tell("whenStarted", play);
  }

  /** A listener that plays something else has the last word. */
  private complete(play: Play, duration: number): void {
    const late = Math.max(0, this.time - duration);
    const goesOn = play.loop && this.next.length === 0;
    this.over = !play.loop && this.next.length === 0;
    this.time = goesOn && duration > 0 ? late % duration : duration;
    this.show();
    if (!this.tell("whenCompleted", play) || goesOn) return;
    if (!this.tell("whenEnded", play)) return;
    const [following, ...rest] = this.next;
    if (!following) return;
    this.next = rest;
    this.begin(following, late);
  }

  /** Answers whether what plays is still the same. */
  private tell(event: "whenStarted" | "whenCompleted" | "whenEnded", play: Play): boolean {
    attempt(() => this[event]?.(play.animation), undefined, `${event} of "${this.node.name}"`);
    return this.current === play;
  }

  private show(): void {
    const { _data: data, _skin: skin, current, time, node } = this;
    const animation = current?.animation ?? "";
    const pose =
      (this.realTime
        ? data?.poseAt(animation, time, skin)
        : data?.sharedPoseAt(animation, time, skin)) ?? null;
    if (pose !== node.look) node.look = pose;
    for (const hung of this.hung) {
      const place = pose?.bones.get(hung.name);
      if (!place) continue;
      hung.setPosition(place.x, place.y);
      hung.setScale(place.scaleX, place.scaleY);
      hung.angle = place.angle;
    }
  }
}
