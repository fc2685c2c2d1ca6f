import { enterLobby, STAGE } from "../browser/wayIn";
import { settings } from "../server/settings";
import { print } from "./measure";
import { onPhone } from "./phone";
import { useSlowLine } from "./slowLine";

/** As many pixels across as the phone has. */
const screen = { viewport: STAGE, deviceScaleFactor: 1.83 };

/** From the address to the lobby on a slow line, for a player who taps as soon as there is something to. */
export default function benchLobby(): Promise<void> {
  settings.tutorial = false;
  return onPhone(async (page, site) => {
    await enterLobby(page, site.url, `player-${Date.now()}`);
    await page.goto("about:blank");
    const size = await useSlowLine(page);
    const start = Date.now();
    await enterLobby(page, site.url);
    const seconds = (Date.now() - start) / 1000;
    print("the lobby on a slow line", `${seconds.toFixed(1)} s (aim: 8 or less)`);
    print("what comes until then", `${(size() / 1000).toFixed(0)} kB`);
  }, screen);
}
