import { parseArgs } from "node:util";
import { createServer } from "vite";
import { headers } from "../server/headers";
import { openBrowser } from "./chromium";

/**
 * Takes a picture of a page, for looking at one's work:
 *   node scripts/run.mjs browser/shot.ts [PAGE] [--out FILE] [--size 640x1136] [--ratio 1] [--wait 1]
 * PAGE is a path of the client's own ("/" without one), or a whole address.
 */
export default async function shoot(): Promise<void> {
  const { values, positionals } = parseArgs({
    allowPositionals: true,
    options: {
      out: { type: "string", default: "shot.png" },
      size: { type: "string", default: "640x1136" },
      ratio: { type: "string", default: "1" },
      wait: { type: "string", default: "1" },
    },
  });
  const [width = 640, height = 1136] = values.size.split("x").map(Number);
  const server = await createServer({ logLevel: "warn", server: { port: 0, hmr: false, headers } });
  await server.listen();
  const browser = await openBrowser();
  try {
    const page = await browser.newPage({
      viewport: { width, height },
      deviceScaleFactor: Number(values.ratio),
    });
    page.on("console", (message) => console.log(`${message.type()}: ${message.text()}`));
    page.on("pageerror", (error) => console.log(`error: ${error.message}`));
    await page.goto(new URL(positionals[0] ?? "/", server.resolvedUrls?.local[0]).href);
    await page.waitForTimeout(Number(values.wait) * 1000);
    await page.screenshot({ path: values.out });
    console.log(`Wrote ${values.out}`);
  } finally {
    await browser.close();
    await server.close();
  }
}
