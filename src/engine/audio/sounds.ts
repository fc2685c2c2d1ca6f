import { after } from "../clock";
import type { SoundClip } from "./SoundClip";
import { startSound } from "./speaker";

interface PlayOptions {
  /** 0 to 1. */
  volume?: number;
  loop?: boolean;
  /** Runs when the sound has played to its end, heard or not; not when it was stopped. */
  whenEnded?: () => void;
}

interface Play {
  readonly isMusic: boolean;
  stop(): void;
}

/** By number, in the order in which they began. */
const playing = new Map<number, Play>();
let lastId = 0;

/** Returns the number to stop it by. */
export function playEffect(clip: SoundClip, options: PlayOptions = {}): number {
  return play(clip, options, false);
}

/** Takes the place of the music that plays. */
export function playMusic(clip: SoundClip, options: PlayOptions = {}): number {
  stopMusic();
  return play(clip, options, true);
}

function play(clip: SoundClip, options: PlayOptions, isMusic: boolean): number {
  const { volume = 1, loop = false, whenEnded } = options;
  const id = ++lastId;
  const silence = startSound(clip, { volume, loop, from: 0, mayBeginLate: isMusic });
  // By the clock, since whole screens wait for it, also where there is no sound.
  const forget = loop
    ? () => {}
    : after(clip.duration, () => {
        stopSound(id);
        whenEnded?.();
      });
  playing.set(id, {
    isMusic,
    stop() {
      silence();
      forget();
    },
  });
  return id;
}

/** A sound that is over already is ignored. */
export function stopSound(id: number): void {
  playing.get(id)?.stop();
  playing.delete(id);
}

export function stopEffects(): void {
  for (const [id, { isMusic }] of playing) if (!isMusic) stopSound(id);
}

export function stopMusic(): void {
  for (const [id, { isMusic }] of playing) if (isMusic) stopSound(id);
}

export function stopAllSounds(): void {
  for (const id of playing.keys()) stopSound(id);
}
