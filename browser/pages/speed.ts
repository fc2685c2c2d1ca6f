/*
 * Compares the script time of the engine layer with that of bare PixiJS. Both sides hold 200
 * groups of 10 sprites at the same places and give each sprite the same step per frame, so what
 * differs is the layer itself. measure, which the speed test calls through globalThis, builds
 * both, runs one frame of each in turn and returns a typical time for either.
 */
import { Container, Sprite as PlainSprite, Texture, WebGLRenderer } from "pixi.js";
import { addNode, Component, Node, Picture, runScene, Sprite } from "@/engine";
import { stepFrame } from "@/engine/frame";
import { openCanvas } from "@/engine/view/canvas";

/* The same moving, turning sprites: through the engine layer, and in the renderer alone. */

const GROUPS = 200;
const SPRITES_EACH = 10;
const SIZE = 20;
/**
 * A fixed step, whatever the real frame rate: each frame moves a sprite by 10/60 of a unit and
 * turns it by 1.5 degrees.
 */
const DT = 1 / 60;
/** A second's move and turn. */
const MOVE = 10;
const TURN = 90;

/**
 * Twenty groups a row: number 199 stands at x 19 × 32 = 608, y 9 × 110 = 990.
 */
const groupPlace = (i: number) => ({ x: (i % 20) * 32, y: Math.floor(i / 20) * 110 });
const spritePlace = (i: number) => ({ x: i * 3, y: i * 10 });

class Mover extends Component {
  override update(dt: number): void {
    this.node.x += dt * MOVE;
    this.node.angle += dt * TURN;
  }
}

function runNodes(): () => void {
  const picture = new Picture({
    width: SIZE,
    height: SIZE,
    source: (pen) => pen.box(0, 0, SIZE, SIZE, 0, { fill: "#ffffff" }),
  });
  const scene = new Node("speed");
  for (let i = 0; i < GROUPS; i++) {
    const group = addNode(scene, groupPlace(i));
    for (let j = 0; j < SPRITES_EACH; j++) {
      const node = addNode(group, spritePlace(j));
      node.add(Sprite).picture = picture;
      node.add(Mover);
    }
  }
  runScene(scene);
  return () => stepFrame(DT);
}

async function runPlainSprites({ width, height }: HTMLCanvasElement): Promise<() => void> {
  const renderer = new WebGLRenderer();
  await renderer.init({ width, height, antialias: true, skipExtensionImports: true });
  const stage = new Container();
  const sprites: PlainSprite[] = [];
  for (let i = 0; i < GROUPS; i++) {
    const group = stage.addChild(new Container(groupPlace(i)));
    for (let j = 0; j < SPRITES_EACH; j++) {
      const sprite = new PlainSprite({ texture: Texture.WHITE, anchor: 0.5, ...spritePlace(j) });
      // Texture.WHITE is a single pixel, so this makes the sprite as large as the nodes' picture.
      sprite.scale.set(SIZE);
      sprites.push(group.addChild(sprite));
    }
  }
  return () => {
    for (const sprite of sprites) {
      sprite.x += DT * MOVE;
      sprite.angle += DT * TURN;
    }
    renderer.render(stage);
  };
}

/** Milliseconds of script a frame, leaving out the quarter of them that was disturbed most. */
function typical(times: number[]): number {
  // Sorts the given array in place. Of 200 times the 150 shortest are kept; an empty array would
  // give NaN.
  const calm = times.sort((a, b) => a - b).slice(0, times.length * 0.75);
  return calm.reduce((sum, time) => sum + time, 0) / calm.length;
}

/** One frame of each in turn, after some to warm up. */
async function measure(frames: number): Promise<{ nodes: number; plain: number }> {
  const canvas = await openCanvas();
  const steps = [runNodes(), await runPlainSprites(canvas)] as const;
  const times: [number[], number[]] = [[], []];
  // The hundred frames below zero do the same work, but their times aren't kept.
  for (let frame = -100; frame < frames; frame++) {
    await new Promise(requestAnimationFrame);
    // The order changes with each frame, so neither side always gets the place after the other's
    // work.
    for (const which of frame % 2 === 0 ? ([0, 1] as const) : ([1, 0] as const)) {
      const start = performance.now();
      steps[which]();
      if (frame >= 0) times[which].push(performance.now() - start);
    }
  }
  return { nodes: typical(times[0]), plain: typical(times[1]) };
}

Object.assign(globalThis, { measure });
