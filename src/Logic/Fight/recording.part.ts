/*
 * Adds the buttons that begin and end a recording, and hands their nodes to the scene.
 */
import type { Node } from "@/engine";
import { button } from "@/kit";
import type { FightScene } from "./FightScene";

/** At the edge: the one takes the other's place. */
export function addRecording(it: FightScene, uiNode: Node) {
  // Both start hidden on the same spot, so no more than one should be active at once.
  const place = { x: 606, y: 244, width: 64, height: 44, active: false } as const;
  const begin = () => it.onClickBeginRecoredVideo();
  const end = () => it.onClickEndRecoredVideo();
  return {
    beginRecoredVideo: button(uiNode, "录像", { ...place, color: "red", click: begin }).node,
    endRecoredVideo: button(uiNode, "停止", { ...place, color: "blue", click: end }).node,
  };
}
