/*
 * Offers a sample that brings up the pop-up for newly opened features at 200 cups.
 */
import type { Samples } from "@/dev/samples";
import { logIn } from "@/testing/player";
import { functiontipmanager } from "./FunctionTipManager";

/** What has opened since the tutorial. */
function reach(historyMaxScore: number): void {
  // With the tutorial unfinished, this look marks all features as closed, so the second one finds
  // news.
  logIn({ guideTrunk: 0 });
  functiontipmanager.checkFunction();
  logIn({ rankData: { historyMaxScore } });
  functiontipmanager.checkFunction();
}

export default {
  "three features": () => reach(200),
} satisfies Samples;
