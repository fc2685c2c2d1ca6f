/*
 * Builds the timer's blue bar, hung 30 below the origin of its node.
 */
import { prefab } from "@/engine";
import { progressBar } from "@/kit";
import { TransformTimer } from "./TransformTimer";

export default prefab(TransformTimer, { width: 56, height: 12 }, (_, root) => ({
  pbCountdown: progressBar(root, { y: -30, width: 56, height: 14, color: "blue" }),
}));
