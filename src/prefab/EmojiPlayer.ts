/*
 * Gives `EmojiPlayer` one empty node as its `emoji`.
 */
import { addNode, prefab } from "@/engine";
import { EmojiPlayer } from "@/Logic/Common/EmojiPlayer";

export default prefab(EmojiPlayer, {}, (_, root) => ({ emoji: addNode(root) }));
