import { PopLayer } from "@/Logic/Utils/PopLayer";
import type { proto } from "@/Protocol/client_protocol";

/** An item with its description. */
export class ItemDesPop extends PopLayer {
  setView(_reward: proto.RewardSimpleInfo): void {}
}
