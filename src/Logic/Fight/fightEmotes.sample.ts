/*
 * Samples of the emote picker on either tab and when silenced, and of both players speaking at
 * once; picker opens a fight with the given emotes and the selector over it.
 */
import type { Samples } from "@/dev/samples";
import { openFight } from "@/testing/fight";
import type { FightScene } from "./FightScene";

async function picker(emotions: number[]): Promise<FightScene> {
  const scene = await openFight({ player: { emotions } });
  scene.onClickEmoji();
  return scene;
}

export default {
  "emotes to choose from": () => picker([1, 2, 3, 4, 13, 14, 15, 16, 5]),
  "phrases to choose from": async () => (await picker([1])).emojiSelector?.onToggleTXT(),
  "both say something": async () => {
    const scene = await openFight();
    const talk = () => Promise.all([scene.PlayEmoji(2, true), scene.PlayTXTEmoji(9, false)]);
    scene.schedule(talk, 1.4);
    // Speaks at once as well, since the schedule does so for the first time after 1.4 s.
    await talk();
  },
  /** Last, as it lasts. */
  silenced: async () => (await picker([1, 2, 3, 4])).emojiSelector?.onClickSilent(),
} satisfies Samples;
