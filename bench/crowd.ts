import { showSample } from "../browser/samples";
import { trace } from "../browser/trace";
import { percentile, print } from "./measure";
import { onPhone } from "./phone";

const crowds = {
  /** 200 enemies and 30 towers. */
  "a crowded fight": "fight/full",
  "a battle of 36": "lastStandingFight/thirty-six",
  "a fight for two": "fightPvE/waves",
  "a raid": "fightPvE/raid, a strike",
  /** A moving landscape, and sprites in and around six nests. */
  "a crowded farm": "farm/full",
};

/** As much as ever moves at a time. */
export default function benchCrowd(): Promise<void> {
  return onPhone(async (page, site) => {
    for (const [crowd, sample] of Object.entries(crowds)) {
      await showSample(page, site.url, sample);
      await page.waitForTimeout(6000);
      const times = await trace(page, "FireAnimationFrame", () => page.waitForTimeout(10_000));
      print(`a frame of ${crowd}, the median`, `${percentile(times, 0.5).toFixed(1)} ms`);
      print("the 95th percentile", `${percentile(times, 0.95).toFixed(1)} ms (aim: 16 or less)`);
      print("the longest", `${Math.max(...times).toFixed(0)} ms (aim: 50 or less)`);
    }
  });
}
