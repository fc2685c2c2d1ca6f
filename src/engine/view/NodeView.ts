import { Matrix, Texture } from "pixi.js";
import { reportError } from "../errors";
import type { Drawn, Node } from "../Node";
import { inTime, NO_TIME } from "./drawingTime";
import { boxOf, paintLook } from "./looks";
import { PatchView } from "./patches";

/** The renderer reads it right after asking for it, so one serves all nodes. */
const place = new Matrix();

/** Those whose children changed since the last frame. */
let regrouped: NodeView[] = [];

/** Brings the renderer's tree in line with that of the nodes. */
export function followTree(): void {
  while (regrouped.length > 0) {
    const views = regrouped;
    regrouped = [];
    for (const view of views) view.regroup();
  }
}

export function viewOf(node: Node): NodeView {
  return (node._drawn as NodeView | null) ?? new NodeView(node);
}

/**
 * What the renderer draws for a node. It reads the node's place at the moment of drawing, so
 * nothing is copied when a node moves. The renderer's y grows downwards: heights and angles
 * are negated on the way, at every level alike.
 */
class NodeView extends PatchView implements Drawn {
  private mustRegroup = false;
  private frame: ClipFrame | null = null;
  private isNew = true;

  constructor(readonly node: Node) {
    super();
    this.localTransform = place;
    node._drawn = this;
    this.regrouped();
    this.faded();
    this.painted();
  }

  moved(): void {
    if (!this.didChange) this._onUpdate();
  }

  faded(): void {
    this.alpha = this.node.opacity / 255;
  }

  painted(): void {
    const { clips } = this.node;
    if (clips !== (this.frame !== null)) this.clip(clips);
    this.frame?.repaint();
    this.repaint();
  }

  regrouped(): void {
    if (this.mustRegroup) return;
    this.mustRegroup = true;
    regrouped.push(this);
  }

  regroup(): void {
    this.mustRegroup = false;
    this.node.sortChildren();
    const wanted: PatchView[] = this.frame ? [this.frame] : [];
    for (const child of this.node.children)
      if (child.active && !child._waits) wanted.push(viewOf(child));
    const { children } = this;
    if (wanted.length === children.length && wanted.every((view, i) => view === children[i]))
      return;
    const kept = new Set(wanted);
    for (const view of [...children]) if (!kept.has(view as PatchView)) this.removeChild(view);
    for (const view of wanted) if (view.parent !== this) this.addChild(view);
    for (const [i, view] of wanted.entries()) children[i] = view;
    if (this.parentRenderGroup) this.parentRenderGroup.structureDidChange = true;
  }

  override updateLocalTransform(): void {
    const { node } = this;
    const { scaleX, scaleY, angle } = node;
    let cos = 1;
    let sin = 0;
    if (angle !== 0) {
      const radians = (angle * Math.PI) / 180;
      cos = Math.cos(radians);
      sin = Math.sin(radians);
    }
    place.a = cos * scaleX;
    place.b = -sin * scaleX;
    place.c = sin * scaleY;
    place.d = cos * scaleY;
    place.tx = node.x;
    place.ty = -node.y;
  }

  /** A picture that can't be drawn is missing; all others are still shown. */
  protected override paint(): void {
    if (this.isNew && !this.isDue) {
      this.paintLater();
      return;
    }
    try {
      if (this.isNew) inTime(() => paintLook(this.node, this));
      else paintLook(this.node, this);
      this.isNew = false;
    } catch (error) {
      if (error === NO_TIME) this.paintLater();
      else reportError(error, `look of "${this.node.name}"`);
    }
  }

  private clip(on: boolean): void {
    this.frame = on ? new ClipFrame(this.node) : null;
    this.mask = this.frame;
    this.regrouped();
  }
}

/** The box that a node's children are cut off at. */
class ClipFrame extends PatchView {
  constructor(private readonly node: Node) {
    super();
  }

  protected override paint(): void {
    this.put(Texture.WHITE, boxOf(this.node), { tint: 0xffffff, alpha: 1 });
  }
}
