/*
 * Puts the pull panel into a scene for viewing, after a login, and switches it to the `HighClass`
 * option.
 */
import type { Samples } from "@/dev/samples";
import type { Node } from "@/engine";
import { proto } from "@/Protocol/client_protocol";
import { logIn } from "@/testing/player";
import { pullCard } from "./PullCard.part";

export default {
  "a box for diamonds"(scene: Node) {
    logIn();
    const panel = pullCard(scene, { x: 320, y: 600 });
    panel.updatePullOption(proto.PullCardType.HighClass);
  },
} satisfies Samples;
