/*
 * Reads colors from a screenshot, which is sent back into the page as a PNG, decoded onto a 2D
 * canvas there and looked up pixel by pixel.
 */
import type { Page } from "playwright-core";

/**
 * In stage units, with y counted from the bottom: in a picture 1136 high, y 1000 is read at row
 * 136.
 */
export type Point = readonly [x: number, y: number];

/** The colors that the player sees at some points of the stage, as "#rrggbb". */
export async function colorsAt(page: Page, points: readonly Point[]): Promise<string[]> {
  const shot = await page.screenshot();
  return page.evaluate(`(async () => {
    const image = new Image();
    image.src = "data:image/png;base64,${shot.toString("base64")}";
    await image.decode();
    const canvas = new OffscreenCanvas(image.width, image.height);
    const context = canvas.getContext("2d");
    context.drawImage(image, 0, 0);
    return ${JSON.stringify(points)}.map(([x, y]) => {
      const pixel = context.getImageData(x, image.height - y, 1, 1).data.slice(0, 3);
      return "#" + [...pixel].map((value) => value.toString(16).padStart(2, "0")).join("");
    });
  })()`);
}
