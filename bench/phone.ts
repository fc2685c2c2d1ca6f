import type { BrowserContextOptions, Page } from "playwright-core";
import { openBrowser } from "../browser/chromium";
import { openSite } from "../browser/site";
import { skipDrawing } from "../browser/trace";

/** A cheap phone's processor needs so many times as long. */
const SLOWNESS = 4;

/** Gives the work a page of the client on a cheap phone with a fine screen, in a browser of its own. */
export async function onPhone(
  work: (page: Page, site: Awaited<ReturnType<typeof openSite>>) => Promise<void>,
  screen: BrowserContextOptions = {
    viewport: { width: 390, height: 844 },
    deviceScaleFactor: 3,
  },
): Promise<void> {
  const browser = await openBrowser().catch((error) => console.log(`Not measured: ${error}`));
  if (!browser) return;
  const site = await openSite();
  try {
    const page = await browser.newPage(screen);
    await skipDrawing(page);
    const processor = await page.context().newCDPSession(page);
    await processor.send("Emulation.setCPUThrottlingRate", { rate: SLOWNESS });
    await work(page, site);
  } finally {
    await browser.close();
    await site.close();
  }
}
