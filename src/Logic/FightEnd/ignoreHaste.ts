import { addNode, InputBlocker } from "@/engine";
import { everywhere } from "@/kit/align";
import type { PopLayer } from "@/Logic/Utils/PopLayer";

/** Seconds in which a tap was still meant for the fight. */
const HASTE = 1;

/** Nobody leaves a result unseen because it came up under a tapping finger. */
export function ignoreHaste(result: PopLayer): void {
  const veil = addNode(result.node, { edges: everywhere });
  veil.add(InputBlocker);
  result.scheduleOnce(() => veil.destroy(), HASTE);
}
