/*
 * Opens a page that draws the same sprites with and without the engine layer, and prints both
 * times and their ratio. The measuring itself happens in the page, in its global `measure`.
 */
import { openBrowser } from "../browser/chromium";
import { openSite } from "../browser/site";
import { print } from "./measure";

/** Script time of a drawn frame, against the renderer without the engine layer. */
export default async function benchDrawing(): Promise<void> {
  // Without a browser the reason is logged, `browser` is undefined, and the bench ends without
  // failing.
  const browser = await openBrowser().catch((error) => console.log(`Not measured: ${error}`));
  if (!browser) return;
  const site = await openSite();
  try {
    const page = await browser.newPage({ viewport: { width: 320, height: 568 } });
    await page.goto(`${site.url}/browser/pages/speed.html`);
    const { nodes, plain } = await page.evaluate<{ nodes: number; plain: number }>("measure(400)");
    const times = `${nodes.toFixed(2)} ms : ${plain.toFixed(2)} ms`;
    print(
      "2,000 moving sprites, against the renderer alone",
      `${times} = ${(nodes / plain).toFixed(2)} (aim: 1.2 or less)`,
    );
  } finally {
    await browser.close();
    await site.close();
  }
}
