import { addPart, type Node, type NodeOptions } from "@/engine";
import { picture } from "@/kit";
import { RedNode } from "./RedNode";

/** Its `setSign` says which of the signs shows. */
export const redNode = (parent: Node, place?: NodeOptions): RedNode =>
  addPart(parent, RedNode, { ...place }, (_, root) => ({
    kz_jiantou: picture(root, "cardDetail/levelUp", { active: false, width: 44, height: 44 }).node,
    jfjl_new_card: picture(root, "UI/tag_new", { active: false }).node,
    reddot: picture(root, "UI/red_dot", { active: false }).node,
  }));
