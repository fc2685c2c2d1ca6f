import { Container, Sprite as PixiSprite, Texture, WebGLRenderer } from "pixi.js";
import { Component, Node, Picture, runScene, Sprite } from "@/engine";
import { onDraw, stepFrame } from "@/engine/frame";
import { addNode } from "@/engine/layout";
import { openCanvas } from "@/engine/view/canvas";

/* The same moving, turning sprites once through the engine layer and once in the renderer alone. */

const GROUPS = 200;
const SPRITES = 10;
const DT = 1 / 60;

class Mover extends Component {
  override update(dt: number): void {
    this.node.x += dt * 10;
    this.node.angle += dt * 90;
  }
}

function buildNodes(picture: Picture): void {
  const scene = new Node("speed");
  for (let i = 0; i < GROUPS; i++) {
    const group = addNode(scene, { x: (i % 20) * 30, y: Math.floor(i / 20) * 100 });
    for (let j = 0; j < SPRITES; j++) {
      const node = addNode(group, { x: j * 3, y: j * 8 });
      node.add(Sprite).picture = picture;
      node.add(Mover);
    }
  }
  runScene(scene);
}

async function openPlain(canvas: HTMLCanvasElement): Promise<() => void> {
  const renderer = new WebGLRenderer();
  await renderer.init({ width: canvas.width, height: canvas.height, skipExtensionImports: true, antialias: true });
  const stage = new Container();
  const sprites: PixiSprite[] = [];
  for (let i = 0; i < GROUPS; i++) {
    const group = new Container({ x: (i % 20) * 30, y: Math.floor(i / 20) * 100 });
    stage.addChild(group);
    for (let j = 0; j < SPRITES; j++) {
      const sprite = new PixiSprite({ texture: Texture.WHITE, x: j * 3, y: j * 8, anchor: 0.5 });
      sprite.scale.set(20);
      sprites.push(group.addChild(sprite));
    }
  }
  return function stepPlain() {
    for (const sprite of sprites) {
      sprite.x += DT * 10;
      sprite.rotation += (DT * 90 * Math.PI) / 180;
    }
    renderer.render(stage);
  };
}

const median = (times: number[]) => {
  times.splice(0, 100);
  times.sort((a, b) => a - b);
  const at = (q: number) => times[Math.floor(times.length * q)]!.toFixed(2);
  console.log("p5", at(0.05), "p25", at(0.25), "p50", at(0.5), "p75", at(0.75), "mean", (times.reduce((a, b) => a + b) / times.length).toFixed(2));
  return times[times.length >> 1]!;
};

async function measure(frames: number): Promise<{ engine: number; plain: number }> {
  const logic: number[] = [];
  let began = 0;
  onDraw(() => logic.push(performance.now() - began));
  const canvas = await openCanvas();
  buildNodes(new Picture({ width: 20, height: 20, source: (pen) => pen.box(0, 0, 20, 20, 4, { fill: "#ffffff" }) }));
  const stepPlain = await openPlain(canvas);
  const steps = [() => stepFrame(DT), stepPlain];
  const times: [number[], number[]] = [[], []];
  for (let i = 0; i < frames; i++) {
    await new Promise(requestAnimationFrame);
    for (const which of i % 2 ? [0, 1] : [1, 0]) {
      const start = performance.now();
      began = start;
      steps[which]!();
      times[which]!.push(performance.now() - start);
    }
  }
  median(logic);
  return { engine: median(times[0]), plain: median(times[1]) };
}

export default async () => {
  const r = await measure(900);
  console.log(JSON.stringify(r), r.engine / r.plain);
  (globalThis as any).done = true;
};
