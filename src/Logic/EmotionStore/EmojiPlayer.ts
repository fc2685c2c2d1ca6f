import { Component, isValid, type Node } from "@/engine";
import { FightEmojeTXT } from "@/Logic/Fight/FightEmojeTXT";
import { CreateSpine, LoadPreNode } from "@/Logic/Utils/GameUtils/resources";
import { PlaySound, Sound } from "@/Logic/Utils/Sound";
import { tab } from "@/Table/table_gen";

/** Plays an emote once and is gone. */
export class EmojiPlayer extends Component {
  emoji!: Node;

  /** The sound that plays. */
  private sound: number | null = null;

  constructor() {
    super();
    this.atEnd(() => this.stopPlay());
  }

  /** Not in any scene yet; null for an emote that doesn't exist. */
  static async play(
    emoteId: number,
    withSound = true,
    onEnd?: () => void,
  ): Promise<EmojiPlayer | null> {
    const emote = tab.Data.EmojiTableByID.getValue(emoteId);
    const player = emote && (await LoadPreNode("prefab/EmojiPlayer", EmojiPlayer));
    if (!player) return null;
    await player.startPlay(emote, withSound, onEnd);
    return player;
  }

  /** What a player says in a fight, in a bubble that its owner takes away. */
  static async playTXT(wordsId: number): Promise<FightEmojeTXT | null> {
    if (!tab.Data.EmotionWordsTableByID.getValue(wordsId)) return null;
    const bubble = await LoadPreNode("prefab/FightEmojiTXT", FightEmojeTXT);
    bubble?.node.setScale(1.5);
    bubble?.setData(wordsId);
    return bubble;
  }

  async startPlay(emote: tab.EmojiTable, withSound = true, onEnd?: () => void): Promise<void> {
    const figure = await CreateSpine(emote.SpineID);
    if (!isValid(this)) return;
    this.emoji.addChild(figure.node);
    figure.whenCompleted = () => {
      this.node.destroy();
      onEnd?.();
    };
    figure.play("idle2");
    if (!withSound) return;
    this.sound = PlaySound(emote.SoundKey, () => {
      this.sound = null;
    });
  }

  stopPlay(): void {
    if (this.sound !== null) Sound.Instance.Stop(this.sound);
    this.sound = null;
  }
}
