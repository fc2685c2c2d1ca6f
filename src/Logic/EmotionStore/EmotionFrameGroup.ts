import { Component } from "@/engine";
import { type EmotionFrame, EmotionNodeState } from "./EmotionFrame";

/** Up to four emotes side by side that aren't at hand in fights. */
export class EmotionFrameGroup extends Component {
  frames!: readonly EmotionFrame[];

  /** `firstIndex`: the first one's place among the player's emotes. */
  initData(emotes: readonly number[], firstIndex: number, isOwned: boolean): void {
    for (const [i, frame] of this.frames.entries()) {
      const emote = emotes[i];
      frame.node.active = emote !== undefined;
      if (emote !== undefined)
        frame.setData(emote, firstIndex + i, EmotionNodeState.OtherPage, isOwned);
    }
  }
}
