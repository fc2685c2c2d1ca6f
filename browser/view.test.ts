/*
 * Checks the engine's drawing and input on the real stage, by comparing colors in screenshots with
 * what pages/scene.ts should show. openScene waits until the whole list of points is right, so
 * each test starts from a complete stage; it then points, writes, resizes or takes the graphics
 * context away, and looks again. Points count y from the bottom, but the browser's input counts
 * from the top, hence the 1136 - y throughout.
 */
import type { BrowserContextOptions, Page } from "playwright-core";
import { expect, test } from "vitest";
import { colorsAt, type Point } from "./colors";
import { allowError, lacksNewWebGL, openPage } from "./openPage";

/* The scene is pages/scene.ts. */

const SEA = "#000080";
/**
 * The color of the block that scene.ts puts under each touch.
 */
const FINGER = "#ff00ff";

/** Waits until the stage looks like this: what to see, where, in which color. */
async function expectToSee(
  page: Page,
  expected: readonly (readonly [what: string, at: Point, color: string])[],
): Promise<void> {
  const points = expected.map(([, at]) => at);
  // Takes a new screenshot at each call. What and where are carried along, so a mismatch names the
  // thing that looks wrong.
  const seen = async () => {
    const colors = await colorsAt(page, points);
    return expected.map(([what, at], i) => [what, at, colors[i]]);
  };
  await expect.poll(seen).toEqual(expected);
}

/**
 * A block is centered on its place and 40 units wide unless told otherwise, so points near an
 * edge, such as 115 and 125, are chosen on purpose.
 */
const scene = [
  ["a turned node's child", [100, 1100], "#ff0000"],
  ["a mirrored node's child, in a color of its own", [250, 1000], "#ffffff"],
  ["the larger z-order", [400, 1000], "#00ff00"],
  ["a faded node's child", [500, 1000], "#000040"],
  ["inside a clipping node", [115, 800], "#ffffff"],
  ["outside of it", [125, 800], SEA],
  ["a node that isn't active", [300, 800], SEA],
  ["a grey node", [400, 800], "#4c4c4c"],
  ["a picture that can't be drawn", [500, 800], SEA],
  ["a picture from a file", [600, 800], "#00ff00"],
  ["a canvas that changes", [200, 800], "#00ff00"],
  ["a picture's right half", [343, 800], "#00ff00"],
  ["its left half, repeated", [347, 800], "#ff0000"],
] as const;

async function openScene(options?: BrowserContextOptions): Promise<Page> {
  // The broken picture complains whenever the scene is drawn, and the pattern is cleared after
  // each test, so it is set here for all of them.
  allowError(/This picture is broken/);
  const page = await openPage("/browser/pages/scene.html", options);
  await expectToSee(page, scene);
  return page;
}

test("nodes are drawn where they are and as they look, with the first WebGL too", async () => {
  const page = await openScene();
  // Affects only documents loaded from now on, so the first look was at the page with its usual
  // WebGL and the reload brings the older one.
  await page.addInitScript(lacksNewWebGL);
  await page.reload();
  await expectToSee(page, scene);
});

test("a picture comes back after another one, whatever joined the stage meanwhile", async () => {
  const page = await openScene();
  await page.evaluate(`showSign("red")`);
  await expectToSee(page, [["the other one", [250, 800], "#ff0000"]]);
  // Pressing adds a finger's block to the stage while the green picture is out of use; green must
  // still come back right after that.
  await page.mouse.move(500, 1136 - 600);
  await page.mouse.down();
  await expectToSee(page, [["who joined", [500, 600], FINGER]]);
  await page.evaluate(`showSign("green")`);
  await expectToSee(page, [["the first one", [250, 800], "#00ff00"]]);
});

test("a lost graphics context comes back with everything on it", async () => {
  const page = await openScene();
  // The listener is added before the loss, and the restoring waits for the event, since WebGL
  // refuses to restore a context before its loss has been reported.
  await page.evaluate(`(async () => {
    const canvas = document.querySelector("canvas");
    const chip = canvas.getContext("webgl2").getExtension("WEBGL_lose_context");
    const lost = new Promise((resolve) => canvas.addEventListener("webglcontextlost", resolve));
    chip.loseContext();
    await lost;
    await new Promise((resolve) => setTimeout(resolve, 100));
    chip.restoreContext();
  })()`);
  await expectToSee(page, scene);
});

test("the mouse moves what it holds, and nothing else", async () => {
  const page = await openScene();
  const moveTo = (x: number, y: number) => page.mouse.move(x, 1136 - y);
  await moveTo(100, 500);
  await page.mouse.down();
  await moveTo(500, 400);
  // Both points matter: the block has to arrive, and must not leave a copy behind.
  await expectToSee(page, [
    ["where it went", [500, 400], FINGER],
    ["where it was", [100, 500], SEA],
  ]);
  await page.mouse.up();
  // Moving with no button held must not bring a block back.
  await moveTo(100, 500);
  await expectToSee(page, [
    ["after it let go", [500, 400], SEA],
    ["where it is now", [100, 500], SEA],
  ]);
});

test("each finger is a touch of its own, until the browser takes them away", async () => {
  const page = await openScene({ hasTouch: true });
  // Playwright's own touchscreen can only tap, so held and moving fingers are sent over the
  // DevTools protocol.
  const hand = await page.context().newCDPSession(page);
  // A finger's id is its position in the list, so fingers still down must be named again in the
  // same order.
  const touch = (type: "touchStart" | "touchMove" | "touchCancel", ...points: Point[]) =>
    hand.send("Input.dispatchTouchEvent", {
      type,
      touchPoints: points.map(([x, y], id) => ({ id, x, y: 1136 - y })),
    });
  await touch("touchStart", [100, 500]);
  await touch("touchStart", [100, 500], [500, 500]);
  await touch("touchMove", [100, 500], [500, 400]);
  await expectToSee(page, [
    ["the first finger", [100, 500], FINGER],
    ["the second one", [500, 400], FINGER],
    ["where it was", [500, 500], SEA],
  ]);
  // A cancel carries no points and ends both touches at once.
  await touch("touchCancel");
  await expectToSee(page, [
    ["the first finger", [100, 500], SEA],
    ["the second one", [500, 400], SEA],
  ]);
});

test("the player can write, over what was proposed", async () => {
  const page = await openScene();
  // The middle of the edit box, which lies at y 100 on the stage: 1136 - 100 = 1036.
  await page.mouse.click(320, 1036);
  await page.keyboard.type("abc ");
  // Arrives as text without key presses, much as from an input method.
  await page.keyboard.insertText("你好");
  await page.keyboard.press("Enter");
  // The scene copies the text to the title when editing ends. "proposal" must be gone, as the box
  // has replaces set.
  await expect.poll(() => page.title()).toBe("abc 你好");
});

test("what the player writes stays in sight when a phone's keyboard takes half of the window", async () => {
  const page = await openScene({ hasTouch: true });
  await page.touchscreen.tap(320, 1036);
  const input = page.locator("input");
  const before = await input.boundingBox();
  await page.setViewportSize({ width: 640, height: 600 });
  await expect.poll(async () => (await input.boundingBox())!.y).toBeLessThan(560);
  // Same x and width as before: the stage has moved up, but wasn't scaled down to the smaller
  // window.
  expect(await input.boundingBox()).toMatchObject({ x: before!.x, width: before!.width });
  await page.keyboard.type("abc");
  await page.keyboard.press("Enter");
  // The keyboard goes in steps, and leaves less room than there was.
  const canvas = page.locator("canvas");
  await page.setViewportSize({ width: 640, height: 800 });
  // Checked at once, without polling: right after this step the canvas still has its full size,
  // and only later does it fit the 800 that are left.
  expect(await canvas.boundingBox()).toMatchObject({ width: 640, height: 1136 });
  await expect.poll(() => canvas.boundingBox()).toMatchObject({ height: 800 });
  await page.setViewportSize({ width: 640, height: 1136 });
  await expectToSee(page, scene);
});
