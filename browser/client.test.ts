/*
 * Loads the built client and checks how its start copes with an old browser, missing WebGL,
 * failing requests and a broken line. Each test opens about:blank first, because init scripts,
 * routes and listeners must be in place before the client's first request; only then does it go to
 * the address provided as "site". Errors that the page reports are gathered by openPage and
 * checked after the test, so a test that provokes some names them with allowError.
 */
import type { Request } from "playwright-core";
import { expect, inject, test } from "vitest";
import { allowError, lacksNewWebGL, openPage } from "./openPage";

/** What a phone of 2020 lacks. */
const lacks = `
  for (const name of ["at", "findLast", "findLastIndex", "toReversed", "toSorted"])
    delete Array.prototype[name];
  delete Object.hasOwn;
  delete Path2D.prototype.roundRect;
  ${lacksNewWebGL}`;

test.each([
  ["today's browser", ""],
  ["an old phone's", lacks],
])("the client opens in %s, under the server's security policy", async (_, script) => {
  const page = await openPage("about:blank");
  // Runs in each new document before the page's own scripts, so the client finds the methods
  // already gone.
  await page.addInitScript(script);
  await page.goto(inject("site"));
  // It joins the page once there is something to see.
  await page.locator("canvas").waitFor();
});

test("whose browser draws no games is told so", async () => {
  allowError(/WebGL/);
  const page = await openPage("about:blank");
  await page.addInitScript(`HTMLCanvasElement.prototype.getContext = () => null`);
  await page.goto(inject("site"));
  await page.getByText("WebGL").waitFor();
});

test("the title comes first and alone, then the other scripts as they are needed", async () => {
  const page = await openPage("about:blank");
  const loaded: Request[] = [];
  page.on("request", (request) => loaded.push(request));
  const last = page.waitForRequest(/\/screens-/);
  await page.goto(inject("site"));
  await last;
  // Entries without a match stay in as undefined, which keeps the indexes equal to those of
  // loaded. An address ending in /title-Ab1.js gives "title".
  const files = loaded.map((request) => /\/([\w.]+)-[^/]*\.js$/.exec(request.url())?.[1]);
  const scripts = files.slice(files.indexOf("title")).filter((file) => file !== undefined);
  expect(scripts).toEqual(["title", "game", "lobby", "screens"]);
  const title = loaded.slice(0, files.indexOf("game"));
  const sizes = await Promise.all(title.map((request) => request.sizes()));
  const size = sizes.reduce((sum, { responseBodySize }) => sum + responseBodySize, 0);
  // Packed. The game's pictures alone would bring 100 kB more.
  expect(size).toBeGreaterThan(50_000);
  expect(size).toBeLessThan(200_000);
});

test.each([
  ["doesn't arrive is asked for again", 1, false],
  ["is gone lets players begin anew", Number.POSITIVE_INFINITY, true],
])("a script that %s", async (_, failures, isAsked) => {
  allowError(/Failed to (load|fetch)/);
  const page = await openPage("about:blank");
  let requests = 0;
  // With failures at 1 the first request is cut off (0 < 1) and the second passes (1 < 1 is
  // false); with infinity none passes.
  await page.route(/\/game-/, (route) =>
    requests++ < failures ? route.abort() : route.continue(),
  );
  const question = page.waitForEvent("dialog").then((dialog) => dialog.dismiss());
  const login = page.waitForRequest(/clientCfgs/);
  // The one that loses the race may be rejected later, by its timeout or the closing page, and
  // would then count as an unhandled error.
  question.catch(() => {});
  login.catch(() => {});
  await page.goto(inject("site"));
  expect(await Promise.race([question.then(() => true), login.then(() => false)])).toBe(isAsked);
});

test("a line that breaks in the first second is told of, and the game comes when it is back", async () => {
  allowError(/Failed to load/);
  const page = await openPage("about:blank");
  let isDown = true;
  // The document has to arrive, though its address ends in a slash too. isDown is looked up for
  // each request, so the page's next attempt after the change gets through.
  await page.route(/\/(title|index)-|\/$/, (route) =>
    isDown && route.request().resourceType() !== "document" ? route.abort() : route.continue(),
  );
  await page.goto(inject("site"));
  await page.getByText("正在重试").waitFor();
  await page.waitForTimeout(4000);
  isDown = false;
  await page.locator("canvas").waitFor();
});
