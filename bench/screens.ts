import { showSample } from "../browser/samples";
import { trace } from "../browser/trace";
import { print } from "./measure";
import { onPhone } from "./phone";

const screens = [
  "prefab/changeName",
  "lobby/first grade",
  "fight/lands 1 and 2",
  "tutorial/a button to press",
  "prefab/PointsReward",
  "cardDetail/can level up",
  "boxes/a box",
  "decks/page",
  "rainbowTasks/some levels up",
  "farmView/own",
  "shop/main page",
  "summons/star summons",
];

/** How long a screen that opens holds up everything else. */
export default function benchScreens(): Promise<void> {
  return onPhone(async (page, site) => {
    for (const time of ["first", "second"]) {
      for (const screen of screens) {
        // Ends the one before, which the game does behind a cover and this page at once.
        await showSample(page, site.url, "prefab/SettingNode");
        const times = await trace(page, "RunTask", async () => {
          await showSample(page, site.url, screen);
          await page.waitForTimeout(1500);
        });
        print(
          `the longest wait while "${screen}" opens for the ${time} time`,
          `${Math.max(...times).toFixed(0)} ms (aim: 50 or less)`,
        );
      }
    }
  });
}
