/*
 * Shows several screens in a real browser and checks the size of the textures they upload.
 */
import { expect, test } from "vitest";
import { openPage } from "./openPage";
import { showSample } from "./samples";

const screens = [
  "prefab/changeName",
  "tutorial/a button to press",
  "lobby/first grade",
  "prefab/PointsReward",
  "cardDetail/can level up",
  "fight/board",
];

test("no picture takes more memory than the screen itself", async () => {
  const page = await openPage("/dev.html", { viewport: { width: 390, height: 844 } });
  // The form of `texImage2D` with six arguments carries no width and height, so only longer calls
  // are recorded.
  await page.evaluate(`
    globalThis.sizes = [];
    const { texImage2D } = WebGL2RenderingContext.prototype;
    WebGL2RenderingContext.prototype.texImage2D = function (...values) {
      if (values.length > 6) sizes.push(values[3] * values[4]);
      return texImage2D.apply(this, values);
    };
  `);
  for (const screen of screens) {
    await showSample(page, page.url(), screen);
    await page.waitForTimeout(500);
  }
  const sizes = await page.evaluate<number[]>("sizes");
  // Without recorded sizes the maximum would be -Infinity and the next check would pass.
  expect(sizes.length).toBeGreaterThan(100);
  expect(Math.max(...sizes)).toBeLessThanOrEqual(390 * 844);
});
