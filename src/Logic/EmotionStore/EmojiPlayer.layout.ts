/*
 * Builds EmojiPlayer's prefab: a root with one empty child, to which startPlay adds the figure.
 */
import { addNode, prefab } from "@/engine";
import { EmojiPlayer } from "./EmojiPlayer";

export default prefab(EmojiPlayer, {}, (_, root) => ({ emoji: addNode(root) }));
