import type { Page } from "playwright-core";

/** Bits a second, and milliseconds on the way. */
const SPEED = 1_600_000;
const LATENCY = 150;

/** Nothing is cached, and everything takes its time. Answers how many bytes have come. */
export async function useSlowLine(page: Page): Promise<() => number> {
  const line = await page.context().newCDPSession(page);
  const bytes = SPEED / 8;
  const conditions = { downloadThroughput: bytes, uploadThroughput: bytes, latency: LATENCY };
  await line.send("Network.enable");
  await line.send("Network.setCacheDisabled", { cacheDisabled: true });
  await line.send("Network.emulateNetworkConditions", { offline: false, ...conditions });
  let size = 0;
  line.on("Network.loadingFinished", ({ encodedDataLength }) => {
    size += encodedDataLength;
  });
  return () => size;
}
