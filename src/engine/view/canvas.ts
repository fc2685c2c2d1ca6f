import "pixi.js/unsafe-eval";
import { Container, type Texture, Ticker, WebGLRenderer } from "pixi.js";
import { events } from "../Dispatcher";
import { onDraw } from "../frame";
import { runningScene } from "../scenes";
import { DESIGN_SIZE, fitScreen, SCREEN_RESIZED, screen } from "../screen";
import { isFrameFull } from "./drawingTime";
import { isKeyboardOpen } from "./keyboard";
import { setDensity } from "./looks";
import { followTree, viewOf } from "./NodeView";
import { isAllPainted, repaintAll, resumePainting } from "./patches";
import { forgetDrawings, useUploader } from "./textures";

/** Seconds until a texture that isn't shown any more is given up. */
const KEPT_UNUSED = 10;

/** Opens the canvas that shows the running scene, drawn at the end of each frame. */
export async function openCanvas(): Promise<HTMLCanvasElement> {
  const canvas = document.createElement("canvas");
  const renderer = new WebGLRenderer();
  await renderer.init({
    canvas,
    // Where pixels are small, nobody sees the steps along a slanting edge.
    antialias: devicePixelRatio < 3,
    skipExtensionImports: true,
    gcActive: false,
    gcMaxUnusedTime: KEPT_UNUSED * 1000,
  });
  // The engine steps, nothing else.
  Ticker.system.stop();

  useUploader((source, piece) => {
    const { gl, texture } = renderer;
    if (!piece) return texture.initSource(source);
    // Bound anew, it is the one that the next call means.
    texture.unbind(source as unknown as Texture);
    texture.initSource(source);
    const { canvas, top, width, height } = piece;
    gl.pixelStorei(gl.UNPACK_PREMULTIPLY_ALPHA_WEBGL, true);
    const place = [gl.TEXTURE_2D, 0, 0, top] as const;
    const kind = [gl.RGBA, gl.UNSIGNED_BYTE] as const;
    if (renderer.context.webGLVersion === 2) {
      gl.texSubImage2D(...place, width, height, ...kind, canvas);
      return;
    }
    // The first WebGL takes no part of a canvas.
    const pixels = canvas.getContext("2d")!.getImageData(0, 0, width, height);
    gl.texSubImage2D(...place, ...kind, pixels);
  });

  const stage = new Container();
  canvas.addEventListener("webglcontextrestored", () => {
    forgetDrawings();
    repaintAll();
    stage.removeChildren();
  });
  fitWindow(renderer, stage);

  const sharpenNow = regularly(0.25);
  const tidyNow = regularly(KEPT_UNUSED);
  onDraw(() => {
    const scene = runningScene();
    if (!scene || renderer.context.isLost) return true;
    const view = viewOf(scene);
    // A scene that joins the stage is painted whole.
    if (stage.children[0] !== view) {
      stage.removeChildren();
      stage.addChild(view);
    }
    if (isFrameFull()) return false;
    followTree();
    if (isFrameFull()) return false;
    if (sharpenNow()) view.sharpen();
    resumePainting();
    renderer.render(stage);
    // Until there is something to see, the page shows its own background.
    if (!canvas.isConnected) document.body.append(canvas);
    if (tidyNow()) renderer.gc.run();
    return isAllPainted();
  });
  return canvas;
}

/** Keeps the stage as large as the window allows, each of its pixels one of the screen's. */
function fitWindow(renderer: WebGLRenderer, stage: Container): void {
  const { canvas } = renderer;
  let [width, height] = [innerWidth, innerHeight];
  const fit = () => {
    const scale = Math.min(width / DESIGN_SIZE.width, height / screen.height);
    const density = scale * devicePixelRatio;
    // Whole pixels only: one that the stage half covers would be a dark line at its edge.
    const pixels = (units: number) => Math.floor(units * density + 0.01);
    renderer.resize(pixels(screen.width), pixels(screen.height));
    canvas.style.width = `${canvas.width / devicePixelRatio}px`;
    canvas.style.height = `${canvas.height / devicePixelRatio}px`;
    stage.scale.set(density);
    stage.y = canvas.height;
    return density;
  };
  fitScreen(width, height);
  setDensity(fit());
  let settled = 0;
  const refit = () => {
    const density = fit();
    // While somebody pulls at the window, nothing is worth being drawn anew.
    clearTimeout(settled);
    settled = setTimeout(() => {
      setDensity(density);
      stage.removeChildren();
    }, 200);
  };
  events.on(SCREEN_RESIZED, refit);
  const page = document.documentElement;
  const follow = () => {
    // A phone's keyboard covers a part of the page, which goes on behind it at its old size.
    if (innerWidth === width && innerHeight < height && isKeyboardOpen()) {
      page.style.height = `${height}px`;
      document.activeElement?.scrollIntoView({ block: "center" });
      return;
    }
    page.style.height = "";
    // On a phone that was turned, the text that is being written has gone elsewhere.
    if (innerWidth !== width) (document.activeElement as HTMLElement | null)?.blur();
    [width, height] = [innerWidth, innerHeight];
    fitScreen(width, height);
    refit();
  };
  // The keyboard goes in steps, or stays for the next text; the window may stay lower than before.
  let going = 0;
  const followLater = () => {
    clearTimeout(going);
    going = setTimeout(() => {
      if (!isKeyboardOpen()) follow();
    }, 1000);
  };
  const isCovered = () => page.style.height !== "";
  addEventListener("resize", () => {
    if (isCovered() && innerWidth === width && !isKeyboardOpen()) followLater();
    else follow();
  });
  addEventListener("focusout", () => {
    if (isCovered()) followLater();
  });
}

/** Answers yes once every so many seconds. */
function regularly(seconds: number): () => boolean {
  let last = performance.now();
  return () => {
    if (performance.now() - last < seconds * 1000) return false;
    last = performance.now();
    return true;
  };
}
