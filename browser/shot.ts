import { mkdirSync } from "node:fs";
import { join } from "node:path";
import { parseArgs } from "node:util";
import { createServer } from "vite";
import { headers } from "../server/headers";
import { openBrowser } from "./chromium";
import { showSample } from "./samples";

/**
 * Takes pictures of pages, for looking at one's work:
 *   node scripts/run.mjs browser/shot.ts [PAGE ...] [--out FILE] [--size 640x1136] [--ratio 1] [--wait SECONDS]
 * PAGE is a path of the client's own ("/" without one), a whole address, or the name of a sample
 * as on the developers' page. With several, FILE is a folder, and each picture is named after
 * its page; one more sample takes a second.
 */
export default async function shoot(): Promise<void> {
  const { values, positionals } = parseArgs({
    allowPositionals: true,
    options: {
      out: { type: "string" },
      size: { type: "string", default: "640x1136" },
      ratio: { type: "string", default: "1" },
      wait: { type: "string" },
    },
  });
  const [width = 640, height = 1136] = values.size.split("x").map(Number);
  const pages = positionals.length > 0 ? positionals : ["/"];
  const folder = values.out ?? "shots";
  const fileOf = (url: URL) =>
    pages.length > 1 ? join(folder, `${nameOf(url)}.png`) : (values.out ?? "shot.png");
  if (pages.length > 1) mkdirSync(folder, { recursive: true });

  const server = await createServer({ logLevel: "warn", server: { port: 0, hmr: false, headers } });
  await server.listen();
  const browser = await openBrowser();
  try {
    const page = await browser.newPage({
      viewport: { width, height },
      deviceScaleFactor: Number(values.ratio),
    });
    // The first page compiles the client, on a machine that may be busy.
    page.setDefaultTimeout(120_000);
    page.on("console", (message) => console.log(`${message.type()}: ${message.text()}`));
    page.on("pageerror", (error) => console.log(`error: ${error.message}`));
    for (const name of pages) {
      const path = /^\/|:\/\//.test(name) ? name : `/dev.html#${encodeURIComponent(name)}`;
      const url = new URL(path, server.resolvedUrls?.local[0]);
      const sample = sampleIn(url);
      if (sample) await showSample(page, url.origin, sample);
      else await page.goto(url.href);
      // The developers' page tells when a sample is there; for others it's a guess.
      await page.waitForTimeout(Number(values.wait ?? (sample ? 0 : 1)) * 1000);
      await page.screenshot({ path: fileOf(url) });
      console.log(`Wrote ${fileOf(url)}`);
    }
  } finally {
    await browser.close();
    await server.close();
  }
}

const sampleIn = ({ pathname, hash }: URL): string =>
  pathname === "/dev.html" ? decodeURIComponent(hash.slice(1)) : "";

const nameOf = (url: URL): string =>
  (sampleIn(url) || url.pathname.slice(1) || "start").replaceAll("/", "-");
