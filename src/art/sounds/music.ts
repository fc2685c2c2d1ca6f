/*
 * Builds clips from tunes written as text: a lead, a bass and optional drums, all laid on one grid
 * of beats that are `step` seconds apart. The lead alone decides how long a clip is, so bass and
 * drums need as many beats as it has. The battle tracks are built with the same `tune`.
 */
import { SoundClip, type Tone } from "@/engine";
import { beatsOf, melody } from "../score";
import type { Sounds } from "../sounds";

/** A tune over its bass, made to be played round and round. */
export function tune(step: number, lead: string, bass: string, drums = ""): SoundClip {
  // Each note lasts 1.8 beats and so rings on into the next: 0.54 seconds at a step of 0.3.
  const voice = { step, length: step * 1.8 };
  // 64 beats at a step of 0.3 make 19.2 seconds.
  return new SoundClip(beatsOf(lead).length * step, [
    ...melody(lead, { ...voice, wave: "triangle", volume: 0.12 }),
    ...melody(bass, { ...voice, wave: "sine", volume: 0.18 }),
    ...beatsOf(drums).flatMap((beat, i) => drumAt(beat, i * step)),
  ]);
}

/** "o" is a low drum, "x" a rattle. */
function drumAt(beat: string, start: number): readonly Tone[] {
  if (beat === "o") {
    return [{ wave: "sine", volume: 0.25, start, length: 0.14, pitch: 150, pitchTo: 50 }];
  }
  // A rest gives no tone but still takes its beat, because starts are counted by index.
  return beat === "x" ? [{ wave: "noise", volume: 0.08, start, length: 0.05, pitch: 5000 }] : [];
}

/**
 * Drum patterns end in a space, or the last beat of one copy would run into the first of the next.
 * Eight copies of 8 beats fill the 64 of Main, four fill the 32 of Loading.
 */
const music: Sounds = {
  "music/Login": tune(
    0.3,
    `E5 . G5 . C6 . B5 G5 | A5 . . E5 G5 . . . | F5 . A5 . C6 . A5 F5 | G5 . . D5 E5 . . .
     E5 . G5 . C6 . B5 G5 | A5 . . C6 B5 . . . | A5 . F5 . G5 . E5 . | D5 . B4 . C5 . . .`,
    `C3 . G3 . E3 . G3 . | A2 . E3 . C3 . E3 . | F2 . C3 . A2 . C3 . | G2 . D3 . B2 . D3 .
     C3 . G3 . E3 . G3 . | A2 . E3 . G2 . D3 . | F2 . C3 . G2 . D3 . | G2 . D3 . C3 . . .`,
  ),
  "music/Main": tune(
    0.19,
    `C5 E5 G5 . E5 G5 C6 . | B5 G5 D5 . G5 . . . | A5 F5 A5 C6 . A5 F5 . | G5 E5 C5 . D5 . . .
     C5 E5 G5 . E5 G5 C6 . | D6 B5 G5 . C6 . . . | A5 . F5 A5 G5 . E5 G5 | F5 D5 B4 D5 C5 . . .`,
    `C3 . E3 . G3 . E3 . | G2 . B2 . D3 . B2 . | F2 . A2 . C3 . A2 . | C3 . G2 . G2 . B2 .
     C3 . E3 . G3 . E3 . | G2 . D3 . C3 . G2 . | F2 . C3 . C3 . G2 . | G2 . B2 . C3 . G2 .`,
    "o . x . o . x x ".repeat(8),
  ),
  "music/Loading": tune(
    0.22,
    "C5 . E5 . G5 . E5 . | D5 . F5 . A5 . F5 . | E5 . G5 . B5 . G5 . | D5 . G5 . B5 A5 G5 .",
    "C3 . . G3 . . C3 . | D3 . . A3 . . D3 . | E3 . . B3 . . E3 . | G2 . . D3 . . G2 .",
    "x . x . x . x . ".repeat(4),
  ),
};

export default music;
