import { addNode, type Node } from "@/engine";
import type { Lift } from "../board.part";
import { addAim, addOpponents, aimLine } from "./opponents.part";
import { addStatus } from "./status.part";

/** What a battle of many has in place of the other player. */
export function addLastStanding(uiNode: Node, behindActors: Node, ground: Node, lift: Lift) {
  const behindAll = addNode(behindActors, { anchor: [0, 0], z: -1 });
  return {
    topDSTPlayersNode: addOpponents(behindAll, lift),
    ...addStatus(uiNode),
    DTSMiaoZhunEffect: addAim(ground),
    DTSLine: aimLine,
  };
}
