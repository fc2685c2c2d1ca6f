/*
 * Gives `TransformTimer` a blue bar, 30 below the origin of its node.
 */
import { prefab } from "@/engine";
import { TransformTimer } from "@/Logic/Fight/TransformTimer";
import { progressBar } from "./kit";

export default prefab(TransformTimer, { width: 56, height: 12 }, (_, root) => ({
  pbCountdown: progressBar(root, { y: -30, width: 56, height: 14, color: "blue" }),
}));
