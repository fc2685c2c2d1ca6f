import { CanvasSource, ImageSource, Texture, TextureSource } from "pixi.js";
import type { Picture } from "../resource/Picture";
import { CanvasPen } from "./CanvasPen";
import { brightness } from "./colors";
import { inTime } from "./drawingTime";
import type { Box } from "./nets";
import { imageOf } from "./pictureFiles";

/** Graphics chips that can't do more are still about. */
const LARGEST = 4096;
/** Pixels of a single drawing: more would take too much memory. */
const MOST = 1_500_000;

interface Drawing {
  readonly texture: Texture;
}

/** What was drawn for a picture, a text or a shape, by what makes a difference to it. */
let drawings = new WeakMap<object, Map<string, Drawing>>();

/** What was drawn on a canvas: its upper left part belongs at some height of the texture. */
interface Piece {
  readonly canvas: HTMLCanvasElement;
  readonly top: number;
  readonly width: number;
  readonly height: number;
}

let upload = (_source: TextureSource, _piece?: Piece): void => {};
const unloadListeners = new Set<() => void>();

/** The renderer takes each drawing at once, so that this counts as a part of drawing it. */
export function useUploader(other: typeof upload): void {
  upload = other;
}

/** For whoever keeps drawings: some of them have been given up. */
export function onUnload(forget: () => void): void {
  unloadListeners.add(forget);
}

/** The graphics chip has lost them all. */
export function forgetDrawings(): void {
  drawings = new WeakMap();
  for (const forget of unloadListeners) forget();
}

/**
 * Hands out what was drawn before, or draws it. The renderer unloads textures that haven't been
 * shown for a while; then they are forgotten here as well.
 */
export function drawOnce<T extends Drawing>(subject: object, key: string, draw: () => T): T {
  let made = drawings.get(subject) as Map<string, T> | undefined;
  if (!made) {
    made = new Map();
    drawings.set(subject, made);
  }
  const drawing = made.get(key) ?? inTime(() => drawNew(made, key, draw));
  const { source } = drawing.texture;
  if (source instanceof SheetSource) while (source.isUnfinished) inTime(() => source.drawOn());
  return drawing;
}

function drawNew<T extends Drawing>(made: Map<string, T>, key: string, draw: () => T): T {
  const drawing = draw();
  made.set(key, drawing);
  const { source } = drawing.texture;
  if (source instanceof SheetSource) source.drawOn();
  else upload(source);
  source.once("unload", () => {
    made.delete(key);
    for (const forget of unloadListeners) forget();
  });
  return drawing;
}

/** Pixels that are drawn at once: nothing can interrupt it. */
const PIECE = 2 ** 18;
const NARROWEST = 256;

/**
 * All drawings are made on a few canvases, by their widths: a new one costs ten times as much as
 * what is drawn on it, and would stay in memory.
 */
const canvases = new Map<number, CanvasRenderingContext2D>();

function canvasFor(width: number): CanvasRenderingContext2D {
  const room = Math.max(NARROWEST, 2 ** Math.ceil(Math.log2(width)));
  let context = canvases.get(room);
  if (!context) {
    const canvas = document.createElement("canvas");
    canvas.width = room;
    canvas.height = PIECE / room;
    context = canvas.getContext("2d", { willReadFrequently: true }) ?? undefined;
    if (!context) throw new Error("No canvas to draw on");
    canvases.set(room, context);
  }
  return context;
}

type Paint = (context: CanvasRenderingContext2D) => void;

/** A texture that is drawn piece by piece, from the top down, over several frames if need be. */
class SheetSource extends TextureSource {
  isGone = false;
  private done = 0;

  constructor(
    width: number,
    height: number,
    private readonly paint: Paint,
    private readonly grey: boolean,
  ) {
    super({ width, height, autoGarbageCollect: true });
    this.once("unload", () => {
      this.isGone = true;
    });
  }

  get isUnfinished(): boolean {
    return this.done < this.pixelHeight;
  }

  drawOn(): void {
    const { pixelWidth: width, done: top } = this;
    const context = canvasFor(width);
    const { canvas } = context;
    const height = Math.min(canvas.height, this.pixelHeight - top);
    context.clearRect(0, 0, width, height);
    context.save();
    context.translate(0, -top);
    try {
      this.paint(context);
    } finally {
      // A broken picture spoils none of those that are drawn after it.
      context.restore();
    }
    if (this.grey) removeColor(context, width, height);
    upload(this, { canvas, top, width, height });
    this.done += height;
  }
}

/** Whether it was given up: it has to be drawn anew. */
export const isGone = ({ source }: Texture): boolean =>
  source instanceof SheetSource && source.isGone;

/** Something drawn on a texture of its own. */
export interface Sheet extends Drawing {
  /** What it covers: a little more than was asked for, as pixels are whole. */
  readonly box: Box;
}

/** A texture that shows what `paint` draws within a box. `resolution`: pixels a unit. */
export function newSheet({ minX, minY, maxX, maxY }: Box, resolution: number, paint: Paint): Sheet {
  const [width, height] = [maxX - minX, maxY - minY];
  const fitting = Math.min(LARGEST / Math.max(width, height), Math.sqrt(MOST / (width * height)));
  const scale = Math.min(resolution, fitting);
  const across = Math.max(1, Math.ceil(width * scale));
  const down = Math.max(1, Math.ceil(height * scale));
  const draw: Paint = (context) => {
    context.scale(scale, scale);
    context.translate(-minX, -minY);
    paint(context);
  };
  return {
    texture: new Texture({ source: new SheetSource(across, down, draw, false) }),
    box: { minX, minY, maxX: minX + across / scale, maxY: minY + down / scale },
  };
}

interface PictureStyle {
  /** Pixels a unit, across and down. */
  readonly resolution: readonly [x: number, y: number];
  readonly grey: boolean;
  /** Goes on beyond its edges. */
  readonly repeats: boolean;
}

export function textureOf(picture: Picture, style: PictureStyle): Texture {
  if (isCanvas(picture.source)) return canvasTexture(picture, picture.source);
  const image = imageOf(picture);
  const resolution = image || picture.smooth ? ([1, 1] as const) : style.resolution;
  const key = `${resolution} ${style.grey} ${style.repeats}`;
  return drawOnce(picture, key, () => {
    const texture =
      image && !style.grey
        ? new Texture({ source: imageSource(image) })
        : drawPicture(picture, image, resolution, style);
    if (style.repeats) texture.source.addressMode = "repeat";
    return { texture };
  }).texture;
}

const isCanvas = (source: Picture["source"]): source is HTMLCanvasElement =>
  typeof source === "object" && "getContext" in source;

/** Somebody else may have drawn on it since it was last painted. */
function canvasTexture(picture: Picture, resource: HTMLCanvasElement): Texture {
  const { texture } = drawOnce(picture, "canvas", () => ({
    texture: new Texture({ source: new CanvasSource({ resource, autoGarbageCollect: true }) }),
  }));
  texture.source.update();
  return texture;
}

function imageSource(image: HTMLImageElement): TextureSource {
  return new ImageSource({ resource: image, autoGenerateMipmaps: true, autoGarbageCollect: true });
}

function drawPicture(
  { width, height, source }: Picture,
  image: HTMLImageElement | undefined,
  [across, down]: PictureStyle["resolution"],
  { grey, repeats }: PictureStyle,
): Texture {
  const fitting = Math.min(1, Math.sqrt(MOST / (width * across * height * down)));
  const pixels = (size: number) => {
    const whole = Math.max(1, Math.min(LARGEST, Math.ceil(size * fitting)));
    // The first WebGL repeats only powers of two.
    return repeats ? 2 ** Math.ceil(Math.log2(whole)) : whole;
  };
  const [wide, high] = [pixels(width * across), pixels(height * down)];
  const paint: Paint = (context) => {
    // The picture fills the texture to the last pixel, so that tiles and slices meet without a gap.
    context.scale(wide / width, high / height);
    if (image) context.drawImage(image, 0, 0, width, height);
    else if (typeof source === "function") source(new CanvasPen(context));
  };
  return new Texture({ source: new SheetSource(wide, high, paint, grey) });
}

function removeColor(context: CanvasRenderingContext2D, width: number, height: number): void {
  const pixels = context.getImageData(0, 0, width, height);
  const { data } = pixels;
  for (let i = 0; i < data.length; i += 4) {
    const grey = brightness(data[i]!, data[i + 1]!, data[i + 2]!);
    data[i] = grey;
    data[i + 1] = grey;
    data[i + 2] = grey;
  }
  context.putImageData(pixels, 0, 0);
}
