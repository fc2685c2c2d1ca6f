/** Milliseconds between two looks whether the server answers again. */
const PAUSE = 3000;

const isServerThere = (): Promise<boolean> =>
  fetch(window.location.href, { method: "HEAD", cache: "no-store" }).then(
    ({ ok }) => ok,
    () => false,
  );

/**
 * Browsers don't ask twice for a script that didn't arrive, because the line was cut or a new build
 * has replaced it, and its screen would never open. Once the server answers, players may begin anew.
 */
export function offerRestart(question: string): void {
  let isWaiting = false;
  window.addEventListener("vite:preloadError", async () => {
    if (isWaiting) return;
    isWaiting = true;
    while (!(await isServerThere())) await new Promise((done) => setTimeout(done, PAUSE));
    if (window.confirm(question)) window.location.reload();
    isWaiting = false;
  });
}
