import { every, isEntering, now, runningScene } from "@/engine";
import { FightPtl } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";

/** Seconds. */
const INTERVAL = 4;
const MOST_UNANSWERED = 3;

/**
 * Lines die without a word, in a lift or between two networks, and look open for minutes. So whoever
 * waits for the server asks it for an echo; after several in vain the line is let go. They are
 * counted, since time also passes while the device hangs or sleeps. Returns what ends it.
 */
export function watchLine(isWatched: () => boolean): () => void {
  let unanswered = 0;
  let { heard } = Net;
  return every(INTERVAL, () => {
    // What has come waits for the scene, on a hidden page for long.
    if (isEntering()) return;
    // Not by `isUnheard`: many requests have no answer, and the latest may just have left.
    if (Net.heard !== heard || !isWatched()) unanswered = 0;
    heard = Net.heard;
    // In the lobby nothing comes unasked.
    const isAwaited = Net.isUnheard || runningScene()?.name !== "MainScene";
    if (!isAwaited || !isWatched()) return;
    if (unanswered < MOST_UNANSWERED) {
      unanswered++;
      Net.request(FightPtl.FightTTL, { timestamp: Math.round(1000 * now()) });
    } else {
      unanswered = 0;
      Net.Disconnect();
    }
  });
}
