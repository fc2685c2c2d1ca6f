import { openBrowser } from "../browser/chromium";
import { openSite } from "../browser/site";
import { newPlayer } from "../server/players/newPlayer";
import { settings } from "../server/settings";
import { print } from "./measure";

/** A fight in which both sides last for five minutes. */
const SEED = 19;

const UID = "u1";

interface Result {
  /** Milliseconds of script in each frame. */
  readonly times: number[];
  /** What there was, second by second. */
  readonly course: Readonly<Record<string, number>>[];
}

/** A fight in the browser, played by the server. `BENCH_SECONDS` makes it shorter. */
export default async function benchFight(): Promise<void> {
  const browser = await openBrowser().catch((error) => console.log(`Not measured: ${error}`));
  if (!browser) return;
  Object.assign(settings, { autoPlay: true, tutorial: false });
  const site = await openSite();
  const { accounts, matches, players } = site.world;
  players.add(newPlayer(UID, "player"));
  matches.newId = () => SEED;
  try {
    const page = await browser.newPage({ viewport: { width: 320, height: 568 } });
    await page.goto(`${site.url}/browser/pages/fight.html`);
    const duration = Number(process.env.BENCH_SECONDS || 300);
    const call = `measure("${UID}", "${accounts.tokenOf(UID)}", ${duration})`;
    const { times, course } = await page.evaluate<Result>(call);
    times.sort((one, other) => one - other);
    const share = (part: number) =>
      `${times[Math.floor(part * (times.length - 1))]?.toFixed(1)} ms`;
    print("script in a frame of a fight, the median", share(0.5));
    print("the 95th percentile", `${share(0.95)} (aim: below 5)`);
    print("frames a second", (times.length / course.length).toFixed(0));
    console.log("What there is, on the average of a fifth of the time each (aim: levels off)");
    const fifth = Math.ceil(course.length / 5);
    for (const name of Object.keys(course[0] ?? {})) {
      const averages = [0, 1, 2, 3, 4].map((i) => {
        const part = course.slice(i * fifth, (i + 1) * fifth);
        return Math.round(part.reduce((sum, counts) => sum + counts[name]!, 0) / part.length);
      });
      print(`  ${name}`, averages.join(", "));
    }
  } finally {
    await browser.close();
    await site.close();
  }
}
