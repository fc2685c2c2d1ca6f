/*
 * Lays out one emote choice, with its icon node at 0.8 scale.
 */
import { addNode, prefab } from "@/engine";
import { FightEmoji } from "./FightEmoji";

export default prefab(FightEmoji, { width: 125, height: 88 }, (_, root) => ({
  nodeIcon: addNode(root, { scale: 0.8 }),
}));
