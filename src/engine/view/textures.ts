import { CanvasSource, ImageSource, Texture, type TextureSource } from "pixi.js";
import type { Picture } from "../resource/Picture";
import { CanvasPen } from "./CanvasPen";
import { brightness } from "./colors";
import { inTime } from "./drawingTime";
import type { Box } from "./nets";
import { imageOf } from "./pictureFiles";

/** Graphics chips that can't do more are still about. */
const LARGEST = 4096;
/** Pixels of a single drawing, which nothing can interrupt: a phone hands over more too slowly. */
const MOST = 1_500_000;

interface Drawing {
  readonly texture: Texture;
}

/** What was drawn for a picture, a text or a shape, by what makes a difference to it. */
const drawings = new WeakMap<object, Map<string, Drawing>>();

let upload = (_source: TextureSource): void => {};
const unloadListeners = new Set<() => void>();

/** The renderer takes each drawing at once, so that this counts as a part of drawing it. */
export function useUploader(other: (source: TextureSource) => void): void {
  upload = other;
}

/** For whoever keeps drawings: some of them have been given up. */
export function onUnload(forget: () => void): void {
  unloadListeners.add(forget);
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
  return made.get(key) ?? inTime(() => drawNew(made, key, draw));
}

function drawNew<T extends Drawing>(made: Map<string, T>, key: string, draw: () => T): T {
  const drawing = draw();
  made.set(key, drawing);
  const { source } = drawing.texture;
  upload(source);
  source.once("unload", () => {
    made.delete(key);
    for (const forget of unloadListeners) forget();
  });
  return drawing;
}

/** A drawing in the making. */
export interface Sheet extends Drawing {
  readonly context: CanvasRenderingContext2D;
  /** What it covers: a little more than was asked for, as pixels are whole. */
  readonly box: Box;
}

/** A canvas for what lies in a box, and the texture that shows it. `resolution`: pixels a unit. */
export function newSheet({ minX, minY, maxX, maxY }: Box, resolution: number): Sheet {
  const [width, height] = [maxX - minX, maxY - minY];
  const fitting = Math.min(LARGEST / Math.max(width, height), Math.sqrt(MOST / (width * height)));
  const scale = Math.min(resolution, fitting);
  const canvas = document.createElement("canvas");
  canvas.width = Math.max(1, Math.ceil(width * scale));
  canvas.height = Math.max(1, Math.ceil(height * scale));
  const context = canvas.getContext("2d");
  if (!context) throw new Error("No canvas to draw on");
  context.scale(scale, scale);
  context.translate(-minX, -minY);
  const source = new CanvasSource({ resource: canvas, autoGarbageCollect: true });
  return {
    texture: new Texture({ source }),
    context,
    box: { minX, minY, maxX: minX + canvas.width / scale, maxY: minY + canvas.height / scale },
  };
}

export interface PictureStyle {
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
        : drawPicture(picture, image, resolution, style.grey);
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
  grey: boolean,
): Texture {
  const maxX = Math.min(LARGEST, width * across);
  const maxY = Math.min(LARGEST, height * down);
  const { texture, context } = newSheet({ minX: 0, minY: 0, maxX, maxY }, 1);
  const { canvas } = context;
  // The picture fills the canvas to the last pixel, so that tiles and slices meet without a gap.
  context.setTransform(canvas.width / width, 0, 0, canvas.height / height, 0, 0);
  if (image) context.drawImage(image, 0, 0, width, height);
  else if (typeof source === "function") source(new CanvasPen(context));
  if (grey) removeColor(context);
  return texture;
}

function removeColor(context: CanvasRenderingContext2D): void {
  const { width, height } = context.canvas;
  const pixels = context.getImageData(0, 0, width, height);
  const { data } = pixels;
  for (let i = 0; i < data.length; i += 4) {
    data.fill(brightness(data[i]!, data[i + 1]!, data[i + 2]!), i, i + 3);
  }
  context.putImageData(pixels, 0, 0);
}
