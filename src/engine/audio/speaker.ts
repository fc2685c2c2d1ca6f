import { SoundClip } from "./SoundClip";

export interface Hearing {
  /** 0 to 1. */
  readonly volume: number;
  readonly loop: boolean;
  /** Seconds into the clip. */
  readonly from: number;
  /** Where no sound is allowed before the player's first touch: begins then, instead of never. */
  readonly mayBeginLate: boolean;
}

/** Makes sounds heard. How long they play and when they end is not its business. */
interface Speaker {
  /** Reads a sound file. */
  open(url: string): Promise<SoundClip>;
  /** Returns what silences it. */
  start(clip: SoundClip, hearing: Hearing): () => void;
}

/** Without a way to play sounds: a file that nobody can measure counts as a second long. */
let speaker: Speaker = {
  open: async (url) => new SoundClip(1, url),
  start: () => () => {},
};

export function useSpeaker(other: Speaker): void {
  speaker = other;
}

export const openSound = (url: string): Promise<SoundClip> => speaker.open(url);

export const startSound = (clip: SoundClip, hearing: Hearing): (() => void) =>
  speaker.start(clip, hearing);
