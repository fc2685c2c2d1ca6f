/** Milliseconds in which whoever goes on without isn't asked again. */
const PEACE = 5 * 60_000;

const isServerThere = (): Promise<boolean> =>
  fetch(window.location.href, { method: "HEAD", cache: "no-store" }).then(
    ({ ok }) => ok,
    () => false,
  );

/**
 * For scripts that don't arrive. While the line is down, and once when it's up, that is left to
 * whoever needs them and tries again. Then a new build has replaced them, or the browser doesn't ask
 * twice: their screens would never open, so players may begin anew.
 */
export function offerRestart(question: string): void {
  let isLooking = false;
  let hasFailed = false;
  window.addEventListener("vite:preloadError", async () => {
    if (isLooking) return;
    isLooking = true;
    if (await isServerThere()) {
      if (hasFailed) {
        if (window.confirm(question)) window.location.reload();
        await new Promise((done) => setTimeout(done, PEACE));
      }
      hasFailed = !hasFailed;
    }
    isLooking = false;
  });
}
