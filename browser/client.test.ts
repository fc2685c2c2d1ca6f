import type { Request } from "playwright-core";
import { expect, inject, test } from "vitest";
import { colorsAt } from "./colors";
import { openPage } from "./openPage";

test("the client opens under the server's security policy and shows its first scene", async () => {
  const page = await openPage("/");
  const top = [20, 1100] as const;
  const bottom = [20, 20] as const;
  const differs = async () => new Set(await colorsAt(page, [top, bottom])).size > 1;
  await expect.poll(differs, { timeout: 10_000 }).toBe(true);
});

test("the title comes without the game's own scripts", async () => {
  const page = await openPage("about:blank");
  const loaded: Request[] = [];
  page.on("request", (request) => loaded.push(request));
  const isGame = (request: Request) => /\/scripts-[^/]*\.js$/.test(request.url());
  const game = page.waitForRequest(isGame);
  await page.goto(inject("site"));
  await game;
  const title = loaded.slice(0, loaded.findIndex(isGame));
  const sizes = await Promise.all(title.map((request) => request.sizes()));
  const size = sizes.reduce((sum, { responseBodySize }) => sum + responseBodySize, 0);
  // Packed. The game's pictures alone would bring 100 kB more.
  expect(size).toBeGreaterThan(50_000);
  expect(size).toBeLessThan(200_000);
});
