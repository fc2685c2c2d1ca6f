import { SoundClip, type Tone } from "@/engine";

const steps: Readonly<Record<string, number>> = { C: 0, D: 2, E: 4, F: 5, G: 7, A: 9, B: 11 };

/** The pitch of a note such as "C4" or "F#5". */
function pitchOf(note: string): number {
  const [, name = "", sharp, octave = ""] = /^([A-G])(#?)(\d)$/.exec(note) ?? [];
  const step = steps[name];
  if (step === undefined) throw new Error(`"${note}" is no note`);
  const fromA4 = step - 9 + (sharp ? 1 : 0) + 12 * (Number(octave) - 4);
  return 440 * 2 ** (fromA4 / 12);
}

interface Voice {
  readonly wave: Tone["wave"];
  readonly volume: number;
  /** Seconds from one note to the next. */
  readonly step: number;
  /** How long a note sounds. */
  readonly length: number;
}

/** What is written a step apart; "|" is for the eye. */
export function beatsOf(score: string): string[] {
  return score.split(/[\s|]+/).filter((beat) => beat !== "");
}

/** A melody: notes such as "C4", at once as "C4+E4", or "." for none. */
export function melody(score: string, { wave, volume, step, length }: Voice): Tone[] {
  return beatsOf(score).flatMap((beat, i) => {
    const notes = beat === "." ? [] : beat.split("+");
    return notes.map((note) => ({ wave, volume, start: i * step, length, pitch: pitchOf(note) }));
  });
}

/** A short sound that begins at once. */
export const blip = (
  wave: Tone["wave"],
  volume: number,
  length: number,
  pitch: number,
  pitchTo?: number,
): Tone => ({ wave, volume, length, pitch, start: 0, ...(pitchTo !== undefined && { pitchTo }) });

/** Lasts as long as its last note. */
export const sound = (...tones: readonly Tone[]): SoundClip =>
  new SoundClip(Math.max(...tones.map(({ start, length }) => start + length)), tones);

/** The same at another pitch each time. */
export const varied = ({ duration, source }: SoundClip, variety: number): SoundClip =>
  new SoundClip(duration, source, variety);

export const bells = { wave: "triangle", volume: 0.2, step: 0.09, length: 0.4 } as const;
