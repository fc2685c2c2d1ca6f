import { CanvasSource, ImageSource, Texture } from "pixi.js";
import type { Picture } from "../resource/Picture";
import { CanvasPen } from "./CanvasPen";
import { brightness } from "./colors";
import { imageOf } from "./pictureFiles";

/*
 * Textures are kept as long as they are shown: the renderer unloads those that haven't been
 * for a while, and then they are forgotten here as well.
 */

/** Graphics chips that can't do more are still about. */
const LARGEST = 4096;

export interface Sheet {
  readonly texture: Texture;
  readonly context: CanvasRenderingContext2D;
  /** What it covers: a little more than was asked for, as pixels are whole. */
  readonly width: number;
  readonly height: number;
}

/** A canvas to draw on and the texture that shows it. `resolution`: pixels a unit. */
export function newSheet(width: number, height: number, resolution: number): Sheet {
  const scale = Math.min(resolution, LARGEST / Math.max(width, height));
  const canvas = document.createElement("canvas");
  canvas.width = Math.max(1, Math.ceil(width * scale));
  canvas.height = Math.max(1, Math.ceil(height * scale));
  const context = canvas.getContext("2d");
  if (!context) throw new Error("No canvas to draw on");
  context.scale(scale, scale);
  return {
    texture: new Texture({
      source: new CanvasSource({ resource: canvas, autoGarbageCollect: true }),
    }),
    context,
    width: canvas.width / scale,
    height: canvas.height / scale,
  };
}

/** Hands out what was made for a key before, or makes it. */
export function reuse<K, T extends { readonly texture: Texture }>(
  made: Map<K, T>,
  key: K,
  make: () => T,
): T {
  let result = made.get(key);
  if (!result) {
    result = make();
    made.set(key, result);
    result.texture.source.once("unload", () => made.delete(key));
  }
  return result;
}

const pictures = new WeakMap<Picture, Map<string, { texture: Texture }>>();

export function textureOf(picture: Picture, resolution: number, grey: boolean): Texture {
  let made = pictures.get(picture);
  if (!made) {
    made = new Map();
    pictures.set(picture, made);
  }
  const scale = imageOf(picture) ? 1 : resolution;
  return reuse(made, `${scale} ${grey}`, () => drawPicture(picture, scale, grey)).texture;
}

function drawPicture(picture: Picture, resolution: number, grey: boolean): { texture: Texture } {
  const { width, height, source } = picture;
  const image = imageOf(picture);
  if (image && !grey) {
    const source = new ImageSource({
      resource: image,
      autoGenerateMipmaps: true,
      autoGarbageCollect: true,
    });
    return { texture: new Texture({ source }) };
  }
  const sheet = newSheet(width, height, resolution);
  const { context } = sheet;
  const { canvas } = context;
  // The picture fills the canvas to the last pixel, so that tiles and slices meet without a gap.
  context.setTransform(canvas.width / width, 0, 0, canvas.height / height, 0, 0);
  if (image) context.drawImage(image, 0, 0, width, height);
  else if (typeof source === "function") source(new CanvasPen(context));
  if (grey) removeColor(context);
  return sheet;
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
