import type { Browser, BrowserContextOptions, Page } from "playwright-core";
import { afterAll, afterEach, expect, inject } from "vitest";
import { openBrowser } from "./chromium";

let browser: Browser | undefined;
let errors: string[] = [];
let expected: RegExp | undefined;

afterAll(() => browser?.close());

/** Whatever a page complains about fails the test, a breach of its security policy included. */
afterEach(async () => {
  for (const context of browser?.contexts() ?? []) await context.close();
  const surprises = errors.filter((error) => !expected?.test(error));
  errors = [];
  expected = undefined;
  expect(surprises).toEqual([]);
});

/** Lets the pages of this test complain about one thing. */
export function allowError(pattern: RegExp): void {
  expected = pattern;
}

/** Leaves a page nothing but the first WebGL. */
export const lacksNewWebGL = `
  const { getContext } = HTMLCanvasElement.prototype;
  HTMLCanvasElement.prototype.getContext = function (kind, options) {
    return kind === "webgl2" ? null : getContext.call(this, kind, options);
  };`;

/** Opens a page of the client's site, in a window as large as the stage. */
export async function openPage(path: string, options?: BrowserContextOptions): Promise<Page> {
  browser ??= await openBrowser();
  const page = await browser.newPage({ viewport: { width: 640, height: 1136 }, ...options });
  page.on("pageerror", (error) => errors.push(String(error)));
  page.on("console", (message) => {
    if (message.type() === "error") errors.push(message.text());
  });
  await page.goto(new URL(path, inject("site")).href);
  return page;
}
