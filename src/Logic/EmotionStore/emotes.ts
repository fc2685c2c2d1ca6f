import type { Node, Skeleton } from "@/engine";
import { CreateSpine } from "@/Logic/Utils/GameUtils/resources";
import { tab } from "@/Table/table_gen";
import { EmojiPlayer } from "./EmojiPlayer";

/** The emote that each holder is to show. */
const wanted = new WeakMap<Node, number>();

/**
 * Shows a moving emote in place of what is on the holder. Null for one that doesn't exist, and if
 * by the time it has loaded the holder is gone or shows another one.
 */
export async function showEmote(holder: Node, emoteId: number): Promise<Skeleton | null> {
  wanted.set(holder, emoteId);
  holder.destroyAllChildren();
  const emote = tab.Data.EmojiTableByID.getValue(emoteId);
  const figure = emote && (await CreateSpine(emote.SpineID));
  if (!figure) return null;
  if (!holder.valid || wanted.get(holder) !== emoteId) {
    figure.node.destroy();
    return null;
  }
  holder.destroyAllChildren();
  holder.addChild(figure.node);
  figure.play("idle", true);
  return figure;
}

/** Plays an emote once, in place of what is on the holder. */
export async function playEmote(holder: Node, emoteId: number, withSound = true): Promise<void> {
  const player = await EmojiPlayer.play(emoteId, withSound);
  if (!player) return;
  if (!holder.valid || !holder.activeInTree) {
    player.node.destroy();
    return;
  }
  player.node.name = `emojiPlayer${emoteId}`;
  holder.destroyAllChildren();
  holder.addChild(player.node);
}
