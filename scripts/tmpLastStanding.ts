/*
 * Plays the game in a real browser by tapping at fixed places and waiting fixed times, and takes
 * screenshots on the way. The game server and Vite both run in this process; the page comes from
 * Vite, which passes logins, configuration and the socket on to the game server. The steps depend
 * on each other: a tap that comes too early misses its screen.
 */
import { createServer } from "vite";
import { openBrowser } from "../browser/chromium";
import { GameServer } from "../server/GameServer";
import { headers } from "../server/headers";
import { newPlayer } from "../server/players/newPlayer";
import { settings } from "../server/settings";

export default async function tryIt(): Promise<void> {
  settings.tutorial = false;
  // Port 0 lets the system choose a free one, so the address is known only once the server runs.
  const game = await GameServer.start({ port: 0 });
  const target = game.url;
  const vite = await createServer({
    logLevel: "warn",
    server: { port: 0, hmr: false, headers, proxy: { "/login": target, "/ServerConfig": target, "/ws": { target, ws: true } } },
  });
  await vite.listen();
  const browser = await openBrowser();
  const context = await browser.newContext({ viewport: { width: 360, height: 640 }, deviceScaleFactor: 1.5, timezoneId: "Asia/Shanghai" });
  const page = await context.newPage();
  page.on("pageerror", (error) => console.log("PAGEERROR", String(error)));
  page.on("console", (m) => { if (m.type() === "error") console.log("ERROR", m.text().slice(0, 300)); });
  const url = vite.resolvedUrls!.local[0]!;
  const shot = (name: string) => page.screenshot({ path: `/tmp/ls/play-${name}.png` });
  try {
    // Put into the world before the page opens, so that the login below is meant to find a player
    // with this score.
    const player = newPlayer("lastman", "lastman");
    Object.assign(player.role.rankData, { score: 1500, maxScore: 1500, historyMaxScore: 1500, oldScore: 1500 });
    game.world.players.add(player);
    // Places are given for a screen 640 wide, while the viewport has 360: tap(320, 40) clicks at
    // (180, 22.5).
    const k = 360 / 640;
    const tap = (x: number, y: number) => page.mouse.click(x * k, y * k);
    await page.goto(url);
    await page.waitForTimeout(12000);
    // Taps until there is exactly one input field, at most 30 times with half a second between.
    for (let i = 0; i < 30; i++) {
      await tap(370, 616);
      await page.waitForTimeout(500);
      if ((await page.locator("input").count()) === 1) break;
    }
    await page.keyboard.type("lastman");
    await page.keyboard.press("Enter");
    await tap(320, 806);
    await page.waitForTimeout(2500);
    await tap(58, 976);
    await tap(320, 909);
    await page.waitForTimeout(9000);
    await shot("lobby0");
    // Whatever opens by itself.
    for (let i = 0; i < 6; i++) {
      await tap(320, 40);
      await page.waitForTimeout(700);
    }
    await shot("lobby");
    await tap(54, 666);
    await page.waitForTimeout(2500);
    await shot("launch");
    await tap(320, 568 + 354);
    await page.waitForTimeout(5000);
    await shot("room");
    await page.waitForTimeout(16000);
    await shot("begin");
    for (let second = 0; second < 150; second++) {
      await tap(320, 1136 - 186);
      await page.waitForTimeout(800);
      // Laps 5, 20, 35 and so on up to 140: ten pictures.
      if (second % 15 === 5) await shot(`battle${second}`);
    }
    await shot("late");
  } finally {
    // Closed in reverse order of their start, also after a failure.
    await browser.close();
    await vite.close();
    await game.close();
  }
}
