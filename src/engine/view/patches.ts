import {
  type Batch,
  type BatchableElement,
  type Batcher,
  type DefaultBatchElements,
  ExtensionType,
  extensions,
  type InstructionSet,
  Matrix,
  type Renderer,
  type RenderPipe,
  type Texture,
  ViewContainer,
} from "pixi.js";
import { isTimeLeft, startDrawingTime } from "./drawingTime";
import type { Box, Net } from "./nets";
import { isGone, onUnload } from "./textures";

export interface Ink {
  /** Blue, green, red. */
  readonly tint: number;
  /** 0 to 1. */
  readonly alpha: number;
  /** Keeps to whole pixels, as small letters need it to be sharp. */
  readonly snaps?: boolean;
}

/**
 * One textured piece of what a view shows. The renderer packs all patches into a few buffers;
 * the fields that nothing here reads are its side of the deal.
 */
class Patch implements BatchableElement, DefaultBatchElements {
  readonly batcherName = "default";
  readonly topology = "triangle-list";
  readonly blendMode = "normal";
  readonly attributeOffset = 0;
  readonly indexOffset = 0;
  packAsQuad = true;
  attributeSize = 4;
  indexSize = 6;
  roundPixels: 0 | 1 = 0;
  _textureId = 0;
  _attributeStart = 0;
  _indexStart = 0;
  _batcher!: Batcher;
  _batch!: Batch;

  texture!: Texture;
  bounds!: Box;
  positions!: Float32Array;
  uvs!: Float32Array;
  indices!: Uint16Array;
  transform: Matrix;
  /** Where it lies on its view, if not at the origin. */
  place: Matrix | null = null;
  /** Blue, green, red. */
  tint = 0;
  /** 0 to 1. */
  alpha = 1;

  constructor(private readonly view: PatchView) {
    this.transform = view.groupTransform;
  }

  get color(): number {
    return this.tint + (((this.view.groupAlpha * this.alpha * 255) | 0) << 24);
  }

  /** Takes a new content. Tells whether it fits where the old one lies in the buffers. */
  set(texture: Texture, shape: Box | Net, ink: Ink, place: Matrix | null): boolean {
    const { packAsQuad, attributeSize, indexSize } = this;
    if ("positions" in shape) {
      this.packAsQuad = false;
      this.positions = shape.positions;
      this.uvs = shape.uvs;
      this.indices = shape.indices;
      this.attributeSize = shape.positions.length / 2;
      this.indexSize = shape.indices.length;
    } else {
      this.packAsQuad = true;
      this.bounds = shape;
      this.attributeSize = 4;
      this.indexSize = 6;
    }
    this.tint = ink.tint;
    this.alpha = ink.alpha;
    this.roundPixels = ink.snaps ? 1 : 0;
    if (place && !this.place) this.transform = new Matrix();
    else if (!place) this.transform = this.view.groupTransform;
    this.place = place;
    const fits =
      packAsQuad === this.packAsQuad &&
      attributeSize === this.attributeSize &&
      indexSize === this.indexSize &&
      !!this._batch &&
      this._batcher.checkAndUpdateTexture(this, texture);
    this.texture = texture;
    return fits;
  }

  follow(): void {
    if (this.place) this.transform.appendFrom(this.place, this.view.groupTransform);
  }
}

/** Counts how often everything had to be painted anew. */
let edition = 1;

export function repaintAll(): void {
  edition++;
}

/** Counts how often textures were given up that nothing showed. */
let losses = 0;
onUnload(() => {
  losses++;
});

/** Those for which the frame had no time. */
let late: PatchView[] = [];
/** New ones that are wholly transparent, such as the pages beside the screen. */
let unseen: PatchView[] = [];
let isIdle = false;

/** Goes on where the last frame stopped. What can't be seen is painted once all else is. */
export function resumePainting(): void {
  startDrawingTime();
  isIdle = late.length === 0;
  const views = isIdle ? unseen : late;
  if (isIdle) unseen = [];
  else late = [];
  for (const view of views) view.repaint();
}

export function isAllPainted(): boolean {
  return late.length === 0;
}

/** Something in the renderer's tree that shows patches. */
export abstract class PatchView extends ViewContainer {
  override readonly renderPipeId = "patches";
  override readonly batched = true;
  patches: readonly Patch[] = [];
  /** Up to which scale the textures look sharp. */
  sharpUpTo = Number.POSITIVE_INFINITY;
  private paintedIn = 0;
  private lossesThen = 0;
  private count = 0;
  private fits = true;
  private isLate = false;

  constructor() {
    super({});
    this.allowChildren = true;
  }

  /** Calls `put` for every patch, in drawing order. */
  protected abstract paint(): void;

  put(texture: Texture, shape: Box | Net, ink: Ink, place: Matrix | null = null): void {
    let patch = this.patches[this.count];
    if (!patch) {
      patch = new Patch(this);
      (this.patches as Patch[]).push(patch);
    }
    this.count++;
    if (!patch.set(texture, shape, ink, place)) this.fits = false;
  }

  /** Until a later frame paints it, it shows what it did. */
  protected paintLater(): void {
    this.isLate = true;
    if (this.groupAlpha > 0) late.push(this);
    else unseen.push(this);
  }

  /** Whether what is new may be painted in this frame. */
  protected get isDue(): boolean {
    return isTimeLeft() && (isIdle || this.groupAlpha > 0);
  }

  /** Has it painted again before it is next drawn. */
  repaint(): void {
    this.paintedIn = 0;
    this.onViewUpdate();
  }

  /** How much it and all above it magnify. */
  get scaleOnStage(): number {
    const { a, b } = this.groupTransform;
    return Math.sqrt(a * a + b * b);
  }

  /** It comes back on the stage, perhaps after its textures were given up. */
  comeBack(): void {
    if (this.lossesThen === losses) return;
    this.lossesThen = losses;
    if (this.patches.some(({ texture }) => isGone(texture))) this.paintedIn = 0;
  }

  /** Paints if need be. Tells whether the patches still fit into the buffers. */
  refresh(): boolean {
    if (this.paintedIn === edition) return true;
    this.paintedIn = edition;
    this.count = 0;
    this.fits = true;
    this.isLate = false;
    this.paint();
    if (this.count < this.patches.length && !this.isLate) {
      (this.patches as Patch[]).length = this.count;
      this.fits = false;
    }
    return this.fits;
  }

  /** Paints it and all below it again where they grew beyond what their textures were made for. */
  sharpen(): void {
    if (this.scaleOnStage > this.sharpUpTo) this.repaint();
    for (const child of this.children) (child as PatchView).sharpen();
  }

  protected override updateBounds(): void {}
}

/** Hands the patches of views to the renderer. */
class PatchPipe implements RenderPipe<PatchView> {
  static readonly extension = { type: [ExtensionType.WebGLPipes], name: "patches" } as const;

  constructor(private readonly renderer: Renderer) {}

  validateRenderable(view: PatchView): boolean {
    return !view.refresh();
  }

  addRenderable(view: PatchView, instructions: InstructionSet): void {
    view.comeBack();
    view.refresh();
    for (const patch of view.patches) {
      patch.follow();
      this.renderer.renderPipes.batch.addToBatch(patch, instructions);
    }
  }

  updateRenderable(view: PatchView): void {
    for (const patch of view.patches) {
      patch.follow();
      patch._batcher.updateElement(patch);
    }
  }
}
extensions.add(PatchPipe);
