import { attach, type Component } from "./Component";
import { Dispatcher, Mortal } from "./Dispatcher";
import {
  applyMatrix,
  boundsOf,
  combine,
  IDENTITY,
  type Matrix,
  type Rect,
  rectContains,
  unapplyMatrix,
  type Vec2,
} from "./geometry";
import type { Look } from "./Look";
import { activate, deactivate, markForDestruction } from "./life";
import type { NodeEvents } from "./nodeEvents";
import type { Color } from "./Pen";

/** The largest z-order that anything should use. */
export const MAX_Z_ORDER = 32767;

/** What the view keeps for a node. The node tells it of changes; the view reads what it needs. */
export interface Drawn {
  /** Place, scale or angle. */
  moved(): void;
  faded(): void;
  /** Size, anchor, look, color, grey flag or clipping. */
  painted(): void;
  /** The children, their order or which of them are active. */
  regrouped(): void;
}

type ComponentType<T extends Component = Component> = abstract new () => T;

let insertions = 0;

/**
 * One thing in the scene tree. Its place is that of its anchor in the parent's space,
 * y grows upwards, and its own space has the anchor as origin.
 * Members that begin with an underscore belong to the engine layer.
 */
export class Node extends Mortal {
  name: string;
  readonly children: readonly Node[] = [];
  readonly components: readonly Component[] = [];

  private _parent: Node | null = null;
  private _x = 0;
  private _y = 0;
  private _width = 0;
  private _height = 0;
  private _anchorX = 0.5;
  private _anchorY = 0.5;
  private _scaleX = 1;
  private _scaleY = 1;
  private _angle = 0;
  private _opacity = 255;
  private _color: Color = "#ffffff";
  private _grey = false;
  private _clips = false;
  private _look: Look | null = null;
  private _zIndex = 0;
  private _active = true;
  private _events: Dispatcher | null = null;
  private _insertion = 0;
  private _unsorted = false;

  /** Switched off, touches pass by this node and all below it, to what lies beneath. */
  touchable = true;
  /** Lets a touch on this node reach what lies beneath it, too. */
  sharesTouches = false;

  /** Runs in the scene: active, and so are all above it. */
  _live = false;
  /** Its components have found their places since it came. */
  _arranged = false;
  /** Not drawn: its hooks are still to run. */
  _waits = false;
  _marked = false;
  _ended = false;
  _drawn: Drawn | null = null;

  constructor(name = "") {
    super();
    this.name = name;
  }

  get valid(): boolean {
    return !this._marked;
  }

  get destroyed(): boolean {
    return this._ended;
  }

  // --- Place and look ---

  get x(): number {
    return this._x;
  }
  set x(value: number) {
    if (value === this._x) return;
    this._x = value;
    this.tellMoved();
  }

  get y(): number {
    return this._y;
  }
  set y(value: number) {
    if (value === this._y) return;
    this._y = value;
    this.tellMoved();
  }

  get position(): Vec2 {
    return { x: this._x, y: this._y };
  }
  set position(value: Vec2) {
    this.setPosition(value.x, value.y);
  }

  setPosition(x: number, y: number): void {
    if (x === this._x && y === this._y) return;
    this._x = x;
    this._y = y;
    this.tellMoved();
  }

  private tellMoved(): void {
    this._drawn?.moved();
    this._events?.emit("moved");
  }

  get width(): number {
    return this._width;
  }
  set width(value: number) {
    this.setSize(value, this._height);
  }

  get height(): number {
    return this._height;
  }
  set height(value: number) {
    this.setSize(this._width, value);
  }

  setSize(width: number, height: number): void {
    if (width === this._width && height === this._height) return;
    this._width = width;
    this._height = height;
    this.tellResized();
  }

  private tellResized(): void {
    this._drawn?.painted();
    for (const component of this.components) component._resized?.();
    this._parent?._childrenChanged?.();
    this._events?.emit("resized");
  }

  get anchorX(): number {
    return this._anchorX;
  }
  set anchorX(value: number) {
    this.setAnchor(value, this._anchorY);
  }

  get anchorY(): number {
    return this._anchorY;
  }
  set anchorY(value: number) {
    this.setAnchor(this._anchorX, value);
  }

  /** Shifts what the node shows against its place; its children stay. */
  setAnchor(x: number, y: number): void {
    if (x === this._anchorX && y === this._anchorY) return;
    this._anchorX = x;
    this._anchorY = y;
    this.tellResized();
  }

  get scaleX(): number {
    return this._scaleX;
  }
  set scaleX(value: number) {
    this.setScale(value, this._scaleY);
  }

  get scaleY(): number {
    return this._scaleY;
  }
  set scaleY(value: number) {
    this.setScale(this._scaleX, value);
  }

  /** Negative numbers mirror. */
  setScale(x: number, y = x): void {
    if (x === this._scaleX && y === this._scaleY) return;
    this._scaleX = x;
    this._scaleY = y;
    this._drawn?.moved();
  }

  /** Degrees, anticlockwise. */
  get angle(): number {
    return this._angle;
  }
  set angle(value: number) {
    if (value === this._angle) return;
    this._angle = value;
    this._drawn?.moved();
  }

  /** 0 to 255; passes on to the children. */
  get opacity(): number {
    return this._opacity;
  }
  set opacity(value: number) {
    const opacity = Math.min(255, Math.max(0, value));
    if (opacity === this._opacity) return;
    this._opacity = opacity;
    this._drawn?.faded();
  }

  /** Tints a picture, colors a text; the children keep their own. */
  get color(): Color {
    return this._color;
  }
  set color(value: Color) {
    if (value === this._color) return;
    this._color = value;
    this._drawn?.painted();
  }

  /** Shows this node without color, whatever it comes to show later. */
  get grey(): boolean {
    return this._grey;
  }
  set grey(value: boolean) {
    if (value === this._grey) return;
    this._grey = value;
    this._drawn?.painted();
  }

  /** Cuts the children off at the node's own box, for the eye and for touches. */
  get clips(): boolean {
    return this._clips;
  }
  set clips(value: boolean) {
    if (value === this._clips) return;
    this._clips = value;
    this._drawn?.painted();
  }

  get look(): Look | null {
    return this._look;
  }
  set look(value: Look | null) {
    this._look = value;
    this._drawn?.painted();
  }

  /** Siblings with a larger number are drawn later; any number will do. */
  get zIndex(): number {
    return this._zIndex;
  }
  set zIndex(value: number) {
    if (value === this._zIndex) return;
    this._zIndex = value;
    this._parent?.tellRegrouped();
  }

  // --- Tree ---

  get parent(): Node | null {
    return this._parent;
  }

  /** Whether the node is switched on; it shows only when all above it are, too. */
  get active(): boolean {
    return this._active;
  }
  set active(value: boolean) {
    if (value === this._active) return;
    this._active = value;
    this._parent?._drawn?.regrouped();
    this._parent?._childrenChanged?.();
    if (value) {
      if (this._parent?._live) activate(this);
    } else if (this._live) deactivate(this);
  }

  get activeInTree(): boolean {
    return this._live;
  }

  /** Whether the node is `other` or somewhere below it. */
  isWithin(other: Node): boolean {
    for (let node: Node | null = this; node; node = node._parent) if (node === other) return true;
    return false;
  }

  /** Takes the child from wherever it was; its load and enable hooks run before this returns. */
  addChild(child: Node, zIndex?: number): void {
    if (!isOpenTo(child, this)) return;
    if (child._parent) child.detach();
    if (zIndex !== undefined) child._zIndex = zIndex;
    child._parent = this;
    child._insertion = ++insertions;
    (this.children as Node[]).push(child);
    this.tellRegrouped();
    if (this._live && child._active) activate(child);
  }

  /** Draws it after its siblings of the same `zIndex`, as if it had just been added. */
  bringToFront(): void {
    this._insertion = ++insertions;
    this._parent?.tellRegrouped();
  }

  /** Leaves the parent but keeps listeners, timers, children and halted actions, to be used again. */
  detach(): void {
    const parent = this._parent;
    if (!parent) return;
    (parent.children as Node[]).splice(parent.children.indexOf(this), 1);
    this._parent = null;
    parent._drawn?.regrouped();
    parent._childrenChanged?.();
    if (this._live) deactivate(this);
  }

  /** Changes the parent without a word to anyone, as when a scene ends around the node. */
  _moveQuietly(parent: Node): void {
    if (this._parent) {
      (this._parent.children as Node[]).splice(this._parent.children.indexOf(this), 1);
      this._parent._drawn?.regrouped();
    }
    this._parent = parent;
    (parent.children as Node[]).push(this);
    parent.tellRegrouped();
  }

  /** Leaves the parent for good: ends the actions, timers and node listeners of the whole tree. */
  removeFromParent(): void {
    this.detach();
    this.eachBelow((node) => {
      node._events = null;
      for (const component of node.components) component.unscheduleAll();
      node._stopActions?.();
    });
  }

  /** Set by a component that places the children: hears of those that come, go, hide or resize. */
  _childrenChanged: (() => void) | null = null;

  /** Set by the first action that runs on the node. */
  _stopActions: (() => void) | null = null;

  /** Ends the node and all below it: not valid from now on, gone at the end of the frame. */
  destroy(): void {
    markForDestruction(this);
  }

  destroyAllChildren(): void {
    for (const child of this.children) child.destroy();
  }

  private tellRegrouped(): void {
    this._unsorted = true;
    this._drawn?.regrouped();
    this._childrenChanged?.();
  }

  /** Puts the children into drawing order; whoever walks them in that order asks first. */
  sortChildren(): void {
    if (!this._unsorted) return;
    this._unsorted = false;
    (this.children as Node[]).sort((a, b) => a._zIndex - b._zIndex || a._insertion - b._insertion);
  }

  // --- Finding ---

  /** The direct child of a name. */
  child(name: string): Node | null {
    return this.children.find((child) => child.name === name && child.valid) ?? null;
  }

  /** The first node below of a name, or of a path such as "panel/title", depth first. */
  find(path: string, activeOnly = false): Node | null {
    const [first, ...rest] = path.split("/");
    for (const child of this.children) {
      if (!child.valid || (activeOnly && !child._active)) continue;
      if (child.name === first) {
        let found: Node | null = child;
        for (const name of rest) found = found?.child(name) ?? null;
        if (found && !(activeOnly && !found._active)) return found;
      }
      const below = child.find(path, activeOnly);
      if (below) return below;
    }
    return null;
  }

  /** Calls for this node and every one below it, parents first. */
  eachBelow(visit: (node: Node) => void): void {
    visit(this);
    for (const child of [...this.children]) child.eachBelow(visit);
  }

  // --- Components ---

  add<T extends Component>(type: new () => T): T {
    return attach(this, type);
  }

  /** The component of a class, or of one derived from it. */
  get<T extends Component>(type: ComponentType<T>): T | null {
    for (const component of this.components) {
      if (component instanceof type && component.valid) return component;
    }
    return null;
  }

  /** The first component of a class on this node or below it, inactive ones included. */
  getBelow<T extends Component>(type: ComponentType<T>): T | null {
    const own = this.get(type);
    if (own) return own;
    for (const child of this.children) {
      const found = child.getBelow(type);
      if (found) return found;
    }
    return null;
  }

  getAllBelow<T extends Component>(type: ComponentType<T>): T[] {
    const found: T[] = [];
    this.eachBelow((node) => {
      for (const component of node.components) {
        if (component instanceof type && component.valid) found.push(component);
      }
    });
    return found;
  }

  // --- Events of this node ---

  on<K extends keyof NodeEvents>(
    name: K,
    handler: (...args: NodeEvents[K]) => void,
    owner?: unknown,
  ): void {
    this._events ??= new Dispatcher();
    this._events.on(name, handler, owner);
  }

  once<K extends keyof NodeEvents>(
    name: K,
    handler: (...args: NodeEvents[K]) => void,
    owner?: unknown,
  ): void {
    this._events ??= new Dispatcher();
    this._events.once(name, handler, owner);
  }

  off<K extends keyof NodeEvents>(
    name: K,
    handler?: (...args: NodeEvents[K]) => void,
    owner?: unknown,
  ): void {
    this._events?.off(name, handler, owner);
  }

  offOwner(owner: unknown): void {
    this._events?.offOwner(owner);
  }

  hears(name: keyof NodeEvents): boolean {
    return this._events?.has(name) ?? false;
  }

  emit<K extends keyof NodeEvents>(name: K, ...args: NodeEvents[K]): void {
    this._events?.emit(name, ...args);
  }

  // --- Spaces ---

  /** The node's box in its own space. */
  get box(): Rect {
    return {
      x: -this._anchorX * this._width,
      y: -this._anchorY * this._height,
      width: this._width,
      height: this._height,
    };
  }

  /** From the node's own space into its parent's. */
  matrix(): Matrix {
    const radians = (this._angle * Math.PI) / 180;
    const cos = this._angle === 0 ? 1 : Math.cos(radians);
    const sin = this._angle === 0 ? 0 : Math.sin(radians);
    return {
      a: cos * this._scaleX,
      b: sin * this._scaleX,
      c: -sin * this._scaleY,
      d: cos * this._scaleY,
      tx: this._x,
      ty: this._y,
    };
  }

  /** From the node's own space into the scene's. */
  worldMatrix(): Matrix {
    let matrix: Matrix = IDENTITY;
    for (let node: Node | null = this; node; node = node._parent) {
      matrix = combine(node.matrix(), matrix);
    }
    return matrix;
  }

  toWorld(x = 0, y = 0): Vec2 {
    return applyMatrix(this.worldMatrix(), x, y);
  }

  /** A world point in the node's own space; a node scaled to nothing answers its origin. */
  toLocal(world: Vec2): Vec2 {
    return unapplyMatrix(this.worldMatrix(), world.x, world.y) ?? { x: 0, y: 0 };
  }

  worldBox(): Rect {
    const { x, y, width, height } = this.box;
    const matrix = this.worldMatrix();
    return boundsOf([
      applyMatrix(matrix, x, y),
      applyMatrix(matrix, x + width, y),
      applyMatrix(matrix, x, y + height),
      applyMatrix(matrix, x + width, y + height),
    ]);
  }

  /** The box around this node and all active ones below it. */
  worldBoxWithChildren(): Rect {
    const corners: Vec2[] = [];
    const visit = (node: Node) => {
      const { x, y, width, height } = node.worldBox();
      if (width > 0 || height > 0) corners.push({ x, y }, { x: x + width, y: y + height });
      for (const child of node.children) if (child._active) visit(child);
    };
    visit(this);
    return corners.length > 0 ? boundsOf(corners) : this.worldBox();
  }

  /** Whether a world point lies in the node's own box. */
  contains(world: Vec2): boolean {
    const local = unapplyMatrix(this.worldMatrix(), world.x, world.y);
    return local !== null && rectContains(this.box, local);
  }
}

function isOpenTo(child: Node, parent: Node): boolean {
  if (child.destroyed || parent.destroyed) return false;
  if (parent.isWithin(child)) throw new Error(`"${child.name}" can't go below itself`);
  return true;
}
