/*
 * Plays a fight in a throttled browser against a server in this process, and records how long its
 * frames take. The page's `watch` returns counts of what exists, one entry a second, which
 * `printCourse` condenses into five averages. `printMemory` then goes on in the same page, so it
 * has to come after the measured fight.
 */
import type { Page } from "playwright-core";
import { trace } from "../browser/trace";
import { newPlayer } from "../server/players/newPlayer";
import { settings } from "../server/settings";
import { percentile, print } from "./measure";
import { onPhone } from "./phone";

/** A fight in which both sides last for more than three minutes. */
const SEED = 19;

/** Seconds of each fight after it. */
const AGAIN = 60;

const UID = "u1";

/** What there was, second by second. */
type Course = Readonly<Record<string, number>>[];

/** A fight in the browser, played by the server. `BENCH_SECONDS` makes it shorter. */
export default function benchFight(): Promise<void> {
  Object.assign(settings, { autoPlay: true, tutorial: false });
  return onPhone(async (page, site) => {
    const { accounts, matches, players } = site.world;
    players.add(newPlayer(UID, "player"));
    // Matches get the same id and an unshuffled order whenever the bench runs, so that results can
    // be compared between runs.
    Object.assign(matches, { newId: () => SEED, shuffle() {} });
    await page.goto(`${site.url}/browser/pages/fight.html`);
    await page.evaluate(`enter("${UID}", "${accounts.tokenOf(UID)}")`);
    // Unset or empty means 300 seconds.
    const duration = Number(process.env.BENCH_SECONDS || 300);
    let course: Course = [];
    const times = await trace(page, "FireAnimationFrame", async () => {
      course = await page.evaluate<Course>(`watch(${duration})`);
    });
    print("a frame of a fight, the median", `${percentile(times, 0.5).toFixed(1)} ms`);
    print("the 95th percentile", `${percentile(times, 0.95).toFixed(1)} ms (aim: 16 or less)`);
    print("the longest", `${Math.max(...times).toFixed(0)} ms (aim: 50 or less)`);
    // `course` has one entry a second, so 15,000 frames over 300 entries are 50 a second.
    print("frames a second", (times.length / course.length).toFixed(0));
    printCourse(course);
    await printMemory(page, Math.min(duration, AGAIN));
  });
}

/** Whether fights leave something behind: what stays after this one, and after others. */
async function printMemory(page: Page, duration: number): Promise<void> {
  const browser = await page.context().newCDPSession(page);
  const megabytes: string[] = [];
  for (let fights = 1; fights <= 3; fights++) {
    // The first fight is the one `benchFight` has just played, so a new one is started for the
    // second and third rounds alone.
    if (fights > 1) await page.evaluate(`fight().then(() => watch(${duration}))`);
    await page.evaluate("leave()");
    // Collected after leaving the fight, so that the figure holds what is still referenced and not
    // garbage that happens to wait.
    await browser.send("HeapProfiler.collectGarbage");
    const { usedSize } = await browser.send("Runtime.getHeapUsage");
    megabytes.push((usedSize / 1e6).toFixed(1));
  }
  print("memory after each of three fights", `${megabytes.join(", ")} MB (aim: levels off)`);
}

/**
 * Figures that keep rising from the first fifth to the last would show that something piles up
 * during the fight.
 */
function printCourse(course: Course): void {
  console.log("What there is, on the average of a fifth of the time each (aim: levels off)");
  const fifth = Math.ceil(course.length / 5);
  for (const name of Object.keys(course[0] ?? {})) {
    const averages = [0, 1, 2, 3, 4].map((i) => {
      const part = course.slice(i * fifth, (i + 1) * fifth);
      // Divides by the real length, for the last part can be shorter: 298 entries make four parts
      // of 60 and one of 58.
      return Math.round(part.reduce((sum, counts) => sum + counts[name]!, 0) / part.length);
    });
    print(`  ${name}`, averages.join(", "));
  }
}
