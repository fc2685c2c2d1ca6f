import { Component } from "@/engine";

/** Plays an emote once and is gone. */
export class EmojiPlayer extends Component {
  /** Not in any scene yet; null for an emote that doesn't exist. */
  static async play(_emoteId: number, _withSound = true): Promise<EmojiPlayer | null> {
    return null;
  }
}
