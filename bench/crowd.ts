import { showSample } from "../browser/samples";
import { trace } from "../browser/trace";
import { percentile, print } from "./measure";
import { onPhone } from "./phone";

/** As much as a fight ever has: 200 enemies and 30 towers. */
export default function benchCrowd(): Promise<void> {
  return onPhone(async (page, site) => {
    await showSample(page, site.url, "fight/full");
    await page.waitForTimeout(6000);
    const times = await trace(page, "FireAnimationFrame", () => page.waitForTimeout(10_000));
    print("a frame of a crowded fight, the median", `${percentile(times, 0.5).toFixed(1)} ms`);
    print("the 95th percentile", `${percentile(times, 0.95).toFixed(1)} ms (aim: below 5)`);
  });
}
