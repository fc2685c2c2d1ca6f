import "pixi.js/unsafe-eval";
import { Container, Ticker, WebGLRenderer } from "pixi.js";
import { onDraw } from "../frame";
import { runningScene } from "../scenes";
import { DESIGN_SIZE, fitScreen, screen } from "../screen";
import { setDensity } from "./looks";
import { followTree, viewOf } from "./NodeView";

/** Seconds after which a texture that isn't shown any more is given up. */
const UNUSED = 10;

/** Opens the canvas that shows the running scene, drawn at the end of each frame. */
export async function openCanvas(): Promise<HTMLCanvasElement> {
  const canvas = document.createElement("canvas");
  const renderer = new WebGLRenderer();
  await renderer.init({
    canvas,
    backgroundColor: "#000000",
    antialias: devicePixelRatio < 2,
    skipExtensionImports: true,
    gcActive: false,
    gcMaxUnusedTime: UNUSED * 1000,
  });
  // The engine steps, nothing else.
  Ticker.system.stop();
  document.body.append(canvas);

  const stage = new Container();
  const fit = () => {
    fitScreen(innerWidth, innerHeight);
    const scale = Math.min(innerWidth / DESIGN_SIZE.width, innerHeight / screen.height);
    const density = scale * devicePixelRatio;
    const width = Math.round(screen.width * density);
    const height = Math.round(screen.height * density);
    renderer.resize(width, height);
    canvas.style.width = `${width / devicePixelRatio}px`;
    canvas.style.height = `${height / devicePixelRatio}px`;
    stage.scale.set(density);
    stage.y = height;
    setDensity(density);
  };
  fit();
  addEventListener("resize", fit);

  onDraw(() => {
    const scene = runningScene();
    const view = scene && viewOf(scene);
    if (view && stage.children[0] !== view) {
      stage.removeChildren();
      stage.addChild(view);
    }
    followTree();
    renderer.render(stage);
  });
  return canvas;
}
