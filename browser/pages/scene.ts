/*
 * Builds the stage that view.test.ts checks by color at fixed points, so places and colors here
 * must change together with the list there. The tree is put together while the module loads; start
 * then opens the view, fits the scene to the screen, waits for the picture from a file and runs
 * the scene last. The tests reach in through showSign on globalThis and through mouse, touch and
 * keyboard, and read the written text from the document's title.
 */
import {
  addNode,
  addPart,
  EditBox,
  every,
  Label,
  Node,
  type NodeOptions,
  Picture,
  runScene,
  Sprite,
  screen,
  type Touch,
} from "@/engine";
import { openPicture } from "@/engine/resource/resources";
import { startView } from "@/engine/view";

const plain = (fill: string) =>
  new Picture({ width: 10, height: 10, source: (pen) => pen.box(0, 0, 10, 10, 0, { fill }) });

/**
 * White takes on the color of its node, so one picture serves blocks of every color.
 */
const white = plain("#ffffff");

const broken = new Picture({
  width: 10,
  height: 10,
  // Fails inside a nested pen call. The test expects the message among the page's errors and the
  // bare background at this place.
  source(pen) {
    pen.within(5, 5, 0.5, 0, () => {
      throw new Error("This picture is broken");
    });
  },
});

const GREEN_FILE =
  "data:image/svg+xml," +
  encodeURIComponent(
    `<svg xmlns="http://www.w3.org/2000/svg" width="10" height="10"><path fill="#0f0" d="M0 0H10V10H0Z"/></svg>`,
  );

/** A plain rectangle, 40 units wide and high unless told otherwise. */
function block(parent: Node, options: NodeOptions): Node {
  // The caller's options come last, so they win over the 40 by 40.
  const node = addNode(parent, { width: 40, height: 40, ...options });
  node.add(Sprite).picture = white;
  return node;
}

/** Somebody else draws on its canvas: red at first, and green the fifth and last time. */
function showChanges(sprite: Sprite): void {
  const canvas = document.createElement("canvas");
  const pen = canvas.getContext("2d")!;
  let times = 0;
  const stop = every(0.1, () => {
    times++;
    pen.fillStyle = times < 5 ? "#ff0000" : "#00ff00";
    pen.fillRect(0, 0, canvas.width, canvas.height);
    sprite.showCanvas(canvas);
    if (times === 5) stop();
  });
}

/** Each finger has a block that follows it. */
function followFingers(scene: Node): void {
  // Keyed by the touch's id. A move or an end relies on an earlier start with the same id.
  const blocks = new Map<number, Node>();
  scene.on("touch-start", ({ id, point }: Touch) => {
    blocks.set(id, block(scene, { ...point, color: "#ff00ff" }));
  });
  scene.on("touch-move", ({ id, point }: Touch) => {
    blocks.get(id)!.position = point;
  });
  const remove = ({ id }: Touch) => blocks.get(id)!.destroy();
  scene.on("touch-end", remove);
  scene.on("touch-cancel", remove);
}

const scene = new Node("scene");

/* What view.test.ts knows point by point. */

scene.color = "#000080";
scene.add(Sprite).picture = white;

/**
 * The quarter turn carries the child from 100 units to the right to 100 units above, which is the
 * test's point [100, 1100].
 */
const turned = block(scene, { x: 100, y: 1000, angle: 90 });
block(turned, { x: 100, color: "#ff0000" });
/**
 * Mirroring puts the child at 300 - 50 = 250. It stays white, as a parent's color isn't passed on.
 */
const mirrored = block(scene, { x: 300, y: 1000, scale: [-1, 1], color: "#ff0000" });
block(mirrored, { x: 50 });
// Added before the red block at the same place, yet seen above it because of its z.
block(scene, { x: 400, y: 1000, color: "#00ff00", z: 0.5 });
block(scene, { x: 400, y: 1000, color: "#ff0000" });
/**
 * Black at 128/255 over the blue of 128 leaves 128 × (1 - 0.502) ≈ 64, the #000040 of the test.
 */
const faded = addNode(scene, { x: 500, y: 1000, opacity: 128 });
block(faded, { color: "#000000" });

/**
 * Reaches from x 80 to 120, while the block inside is 200 wide: the test finds white at 115 and
 * background at 125.
 */
const frame = addNode(scene, { x: 100, y: 800, width: 40, height: 40 });
frame.clips = true;
block(frame, { width: 200 });
block(scene, { x: 300, y: 800, active: false });
// Pure red has a brightness of 0.299 × 255 ≈ 76, hence the test's #4c4c4c.
block(scene, { x: 400, y: 800, color: "#ff0000" }).grey = true;
block(scene, { x: 500, y: 800 }).get(Sprite)!.picture = broken;
showChanges(addNode(scene, { x: 200, y: 800, width: 40, height: 40 }).add(Sprite));

const stripes = new Picture({
  width: 10,
  height: 10,
  source(pen) {
    pen.box(0, 0, 5, 10, 0, { fill: "#ff0000" });
    pen.box(5, 0, 5, 10, 0, { fill: "#00ff00" });
  },
});
/**
 * Spans x 335 to 365, so the 10 wide picture fits three times: 343 falls in the first one's green
 * half, 347 in the second one's red half.
 */
const striped = block(scene, { x: 350, y: 800, width: 30 }).get(Sprite)!;
striped.picture = stripes;
striped.fit = "tiled";

const pictures = { red: plain("#ff0000"), green: plain("#00ff00") };
const sign = block(scene, { x: 250, y: 800 }).get(Sprite)!;
const showSign = (color: keyof typeof pictures) => {
  sign.picture = pictures[color];
};
showSign("green");
Object.assign(globalThis, { showSign });

const place = { x: 320, y: 100, width: 300, height: 40 };
const box = addPart(scene, EditBox, place, (_, root) => ({ label: addNode(root).add(Label) }));
box.text = "proposal";
box.replaces = true;
box.node.on("editing-ended", ({ text }) => {
  document.title = text;
});
followFingers(scene);

async function start(): Promise<void> {
  await startView();
  scene.setAnchor(0, 0);
  scene.setSize(screen.width, screen.height);
  block(scene, { x: 600, y: 800 }).get(Sprite)!.picture = await openPicture(GREEN_FILE);
  runScene(scene);
}

start();
