/*
 * Loads the site three times on a slow line and prints the shortest time until the first draw
 * call, with the bytes of the last visit.
 */
import { print } from "./measure";
import { onPhone } from "./phone";
import { useSlowLine } from "./slowLine";

const VISITS = 3;

/** How long a newcomer waits for the title on a slow line. */
export default function benchTitle(): Promise<void> {
  return onPhone(async (page, site) => {
    const sizeSoFar = await useSlowLine(page);
    // Runs before the page's own scripts on every visit. Draw calls then leave a time mark instead
    // of drawing.
    await page.addInitScript(
      "WebGL2RenderingContext.prototype.drawElements = () => performance.mark('drawn')",
    );
    const times: number[] = [];
    let size = 0;
    for (let visit = 0; visit < VISITS; visit++) {
      const before = sizeSoFar();
      await page.goto(site.url);
      const drawn = await page.waitForFunction(
        () => performance.getEntriesByName("drawn")[0]?.startTime,
      );
      // A mark's `startTime` counts milliseconds from the start of that navigation.
      times.push(Number(await drawn.jsonValue()) / 1000);
      size = sizeSoFar() - before;
    }
    print("the title on a slow line", `${Math.min(...times).toFixed(1)} s (aim: 3 or less)`);
    print("what comes before it", `${(size / 1000).toFixed(0)} kB`);
  });
}
