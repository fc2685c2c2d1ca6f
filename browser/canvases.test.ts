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
  await page.evaluate(`
    globalThis.canvases = [];
    const { createElement } = document;
    document.createElement = (name) => {
      const element = createElement.call(document, name);
      if (name === "canvas") canvases.push(element);
      return element;
    };
  `);
  for (const screen of screens) {
    await showSample(page, page.url(), screen);
    await page.waitForTimeout(500);
  }
  const sizes = await page.evaluate<number[]>(
    "canvases.map(({ width, height }) => width * height)",
  );
  expect(sizes.length).toBeGreaterThan(100);
  expect(Math.max(...sizes)).toBeLessThanOrEqual(390 * 844);
});
