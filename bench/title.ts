import { print } from "./measure";
import { onPhone } from "./phone";

/** Bits a second, and milliseconds on the way. */
const SPEED = 1_600_000;
const LATENCY = 150;
const VISITS = 3;

/** How long a newcomer waits for the title on a slow line. */
export default function benchTitle(): Promise<void> {
  return onPhone(async (page, site) => {
    const line = await page.context().newCDPSession(page);
    const bytes = SPEED / 8;
    const conditions = { downloadThroughput: bytes, uploadThroughput: bytes, latency: LATENCY };
    await line.send("Network.enable");
    await line.send("Network.setCacheDisabled", { cacheDisabled: true });
    await line.send("Network.emulateNetworkConditions", { offline: false, ...conditions });
    await page.addInitScript(
      "WebGL2RenderingContext.prototype.drawElements = () => performance.mark('drawn')",
    );
    const times: number[] = [];
    let size = 0;
    line.on("Network.loadingFinished", ({ encodedDataLength }) => {
      size += encodedDataLength;
    });
    for (let visit = 0; visit < VISITS; visit++) {
      size = 0;
      await page.goto(site.url);
      const drawn = await page.waitForFunction(
        () => performance.getEntriesByName("drawn")[0]?.startTime,
      );
      times.push(Number(await drawn.jsonValue()) / 1000);
    }
    print("the title on a slow line", `${Math.min(...times).toFixed(1)} s (aim: 3 or less)`);
    print("what comes before it", `${(size / 1000).toFixed(0)} kB`);
  });
}
