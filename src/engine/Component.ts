import { events, Mortal } from "./Dispatcher";
import { reportError } from "./errors";
import { destroyComponent, turnOff, turnOn } from "./life";
import type { Node } from "./Node";
import { Timers } from "./timers";

let host: Node | null = null;

/** Makes a component on a node. Its hooks run once the node is in the running scene. */
export function attach<T extends Component>(node: Node, type: new () => T): T {
  const outer = host;
  host = node;
  try {
    const component = new type();
    (node.components as Component[]).push(component);
    if (node._live) component._join();
    return component;
  } finally {
    host = outer;
  }
}

/**
 * What makes a node do something. Features derive from it and write the hooks they need:
 * `onLoad` once, when first shown; `onEnable` and `onDisable` each time it comes and goes;
 * `start` before its first frame; `update` and `lateUpdate` each frame; `onDestroy` at the end.
 */
export abstract class Component extends Mortal {
  /** There from the start: field initialisers may use it. */
  readonly node: Node;

  onLoad?(): void;
  onEnable?(): void;
  start?(): void;
  /** `dt`: seconds since the last frame. */
  update?(dt: number): void;
  lateUpdate?(dt: number): void;
  onDisable?(): void;
  onDestroy?(): void;

  /** For the engine's own widgets: puts things in place before any load hook runs. */
  _arrange?(): void;
  /** The same, once everything below is in place. */
  _arrangeAfterChildren?(): void;
  /** The node's size or anchor has changed. */
  _resized?(): void;

  _loaded = false;
  _on = false;
  _started = false;
  /** Its place in the list of updated components. */
  _slot = -1;
  _marked = false;
  _ended = false;
  private _enabled = true;
  private _timers: Timers | null = null;
  private _atEnd: (() => void)[] = [];

  constructor() {
    super();
    if (!host) throw new Error("A component is made by node.add(), not by new");
    this.node = host;
    host = null;
  }

  get valid(): boolean {
    return !this._marked && this.node.valid;
  }

  get destroyed(): boolean {
    return this._ended;
  }

  /** Switches this component alone on or off. Its load hook runs either way. */
  get enabled(): boolean {
    return this._enabled;
  }
  set enabled(value: boolean) {
    if (value === this._enabled) return;
    this._enabled = value;
    if (!value) turnOff(this);
    else if (this.node._live && this._loaded) turnOn(this);
  }

  /** Ends this component alone, at the end of the frame. */
  destroy(): void {
    destroyComponent(this);
  }

  /**
   * Calls `callback` every `interval` seconds (0: every frame) while this component is on,
   * for ever or `repeat` times after the first, which comes after `delay`.
   * It gets the seconds since its last run. Calling again with the same function starts it anew.
   */
  schedule(
    callback: (dt: number) => void,
    interval = 0,
    repeat = Number.POSITIVE_INFINITY,
    delay = interval,
  ): void {
    this._timers ??= new Timers(this);
    this._timers.set(callback, interval, repeat, delay);
  }

  scheduleOnce(callback: (dt: number) => void, delay = 0): void {
    this.schedule(callback, 0, 0, delay);
  }

  unschedule(callback: (dt: number) => void): void {
    this._timers?.remove(callback);
  }

  unscheduleAll(): void {
    this._timers?.clear();
  }

  /**
   * Work to do at the end, whether or not a derived class has an `onDestroy` of its own.
   * It runs after that hook, also when the component was never shown.
   */
  protected atEnd(work: () => void): void {
    this._atEnd.push(work);
  }

  /** Enters a tree that runs already. */
  _join(): void {
    this._arrange?.();
    this._arrangeAfterChildren?.();
    this._call("onLoad");
    if (this.node._live && this._enabled) turnOn(this);
  }

  /** Hooks are looked up at each call: anything may replace them, on one object too. */
  _call(hook: "onLoad" | "onEnable" | "start" | "onDisable" | "onDestroy"): void {
    if (hook === "onLoad") {
      if (this._loaded) return;
      this._loaded = true;
    }
    try {
      this[hook]?.();
    } catch (error) {
      this._report(error, hook);
    }
  }

  _report(error: unknown, hook: string): void {
    reportError(error, `${this.constructor.name}.${hook} on "${this.node.name}"`);
  }

  _end(): void {
    if (this._loaded) this._call("onDestroy");
    this._timers?.clear();
    for (const work of this._atEnd) {
      try {
        work();
      } catch (error) {
        reportError(error, `end of ${this.constructor.name} on "${this.node.name}"`);
      }
    }
    this._ended = true;
    events.offOwner(this);
  }
}
