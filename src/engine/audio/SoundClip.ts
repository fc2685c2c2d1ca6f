import { Asset } from "../resource/Asset";

/** One note of a synthesised sound. Times in seconds, pitches in hertz. */
export interface Tone {
  readonly wave: "sine" | "square" | "triangle" | "sawtooth" | "noise";
  readonly start: number;
  readonly length: number;
  readonly pitch: number;
  /** Glides there by the end of the note. */
  readonly pitchTo?: number;
  /** 0 to 1. */
  readonly volume: number;
}

/** A sound that can be played: tones, or the address of a file. */
export class SoundClip extends Asset {
  constructor(
    readonly duration: number,
    readonly source: readonly Tone[] | string,
    /** Each play is higher or lower by up to this share: what is heard often doesn't tire. */
    readonly variety = 0,
  ) {
    super();
  }
}
