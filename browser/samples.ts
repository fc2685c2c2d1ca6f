import type { Page } from "playwright-core";

/** Shows a sample on the developers' page, which stays from one to the next. */
export async function showSample(page: Page, site: string, name: string): Promise<void> {
  await page.goto(new URL(`/dev.html#${encodeURIComponent(name)}`, site).href);
  await page.waitForSelector(`[data-shown=${JSON.stringify(name)}]`);
  if ((await page.locator("nav a.chosen").count()) === 0) {
    throw new Error(`There is no sample "${name}"`);
  }
}
