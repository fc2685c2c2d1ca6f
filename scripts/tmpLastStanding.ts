import { createServer } from "vite";
import { openBrowser } from "../browser/chromium";
import { GameServer } from "../server/GameServer";
import { headers } from "../server/headers";
import { settings } from "../server/settings";

export default async function tryIt(): Promise<void> {
  settings.tutorial = false;
  const game = await GameServer.start({ port: 0 });
  const target = game.url;
  const vite = await createServer({
    logLevel: "warn",
    server: { port: 0, hmr: false, headers, proxy: { "/login": target, "/ServerConfig": target, "/ws": { target, ws: true } } },
  });
  await vite.listen();
  const browser = await openBrowser();
  const context = await browser.newContext({ viewport: { width: 390, height: 844 }, deviceScaleFactor: 1.5, timezoneId: "Asia/Shanghai" });
  const page = await context.newPage();
  page.on("pageerror", (error) => console.log("PAGEERROR", String(error)));
  page.on("console", (m) => { if (m.type() === "error") console.log("ERROR", m.text().slice(0, 300)); });
  const url = vite.resolvedUrls!.local[0]!;
  const shot = (name: string) => page.screenshot({ path: `/tmp/ls/play-${name}.png` });
  const logIn = async (isNew: boolean) => {
    await page.goto(url);
    await page.waitForTimeout(isNew ? 25000 : 9000);
    await shot(`login${isNew}`);
  };
  try {
    await logIn(true);
    const scale = 390 / 640;
    const height = 844 / scale;
    const tapAt = (x: number, fromBottom: number) => page.mouse.click(x * scale, (height - fromBottom) * scale);
    const run = <T>(code: string) => page.evaluate(code) as Promise<T>;
    // Log in by the modules themselves.
    console.log(await run(`(async () => {
      const { runningScene } = await import("/src/engine/index.ts");
      return runningScene()?.name;
    })()`));
    const fs = await import("node:fs");
    globalThis.process.env.TRY = "1";
    await new Promise((r) => setTimeout(r, 100));
    void tapAt; void fs;
    console.log([...((game.world.players as unknown as { all?: Iterable<unknown> }).all ?? [])].length);
  } finally {
    await browser.close();
    await vite.close();
    await game.close();
  }
}
