/*
 * Puts a reward's icon and its count side by side in a row and hands both to
 * `ArenaContestRewardFormat`; the caller decides only where the row stands.
 */
import { addNode, addPart, LayoutBox, type Node, type NodeOptions, Sprite } from "@/engine";
import { amount, label } from "@/kit";
import { ArenaContestRewardFormat } from "./ArenaContestRewardFormat";

const ICON = 30;

export const rewardFormat = (parent: Node, place: NodeOptions = {}): ArenaContestRewardFormat =>
  addPart(parent, ArenaContestRewardFormat, place, (_, root) => {
    root.add(LayoutBox).setStyle({ kind: "row", spacing: 4 });
    return {
      icon: addNode(root, { width: ICON, height: ICON }).add(Sprite),
      lbcnt: label(root, amount),
    };
  });
