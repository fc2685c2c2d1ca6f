import type { Node } from "@/engine";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import type { proto } from "@/Protocol/client_protocol";

/** Plays an emote above what was tapped, and closes. */
export class EmotionPop extends PopLayer {
  setView(_reward: proto.RewardSimpleInfo, _anchor: Node): void {}
}
