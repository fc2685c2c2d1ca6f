/*
 * Holds the battle music, written as text. Each track has two parts, a theme and a contrast, and a
 * drum pattern of one bar. `track` strings the parts together as theme, contrast, theme, repeats
 * the drums below them and hands the three lines to `tune`, which makes the clip. Nothing here
 * checks the lengths: lead and bass of a part must both have 64 beats, or they drift apart from
 * there on.
 */
import type { SoundClip } from "@/engine";
import type { Sounds } from "../sounds";
import { tune } from "./music";

/** A part of 64 beats, and what stands below it. */
type Part = readonly [lead: string, bass: string];

/** Battle music: its theme, another one, and the theme again. Half a minute to listen to. */
function track([lead, bass]: Part, [lead2, bass2]: Part, drums: string): SoundClip {
  // The spaces between the parts matter: without them the last beat of one and the first of the
  // next would become one word, such as ".F5", and all that follows would come a beat early. Lead
  // and bass are joined in the same order, so that each part keeps its own bass.
  const [leads, basses] = [`${lead} ${lead2} ${lead}`, `${bass} ${bass2} ${bass}`];
  // Three parts of 64 beats are 192, which a pattern of 8 beats fills in 24 rounds. At 0.16
  // seconds a beat this lasts 30.72 seconds. A pattern of another length would end too soon or run
  // on past the lead.
  return tune(0.16, leads, basses, `${drums} `.repeat(24));
}

/**
 * Bars are only for the eye: a part is two lines of four bars with 8 beats each. In the drums of
 * Battle the low beats are 0, 3 and 6, so they fall at 0, 0.48 and 0.96 seconds of a bar that
 * lasts 1.28.
 */
const tracks: Sounds = {
  "music/Battle": track(
    [
      `A4 . C5 E5 . D5 C5 . | B4 . D5 F5 . E5 D5 . | C5 . E5 A5 . G5 E5 . | F5 E5 D5 B4 . G#4 B4 .
       A4 . C5 E5 . D5 C5 . | D5 . F5 A5 . G5 F5 . | E5 . C5 E5 . D5 B4 . | C5 B4 G#4 B4 A4 . . .`,
      `A2 A2 . A2 E3 . A2 . | G2 G2 . G2 D3 . G2 . | F2 F2 . F2 C3 . F2 . | E2 E2 . E2 B2 . E2 .
       A2 A2 . A2 E3 . A2 . | D3 D3 . D3 A2 . D3 . | C3 C3 . C3 G2 . E2 . | E2 E2 . E2 A2 . E2 .`,
    ],
    [
      `F5 . . C5 F5 . A5 . | G5 . . D5 G5 . B5 . | E5 . . B4 E5 . G5 . | A5 . G5 E5 C5 . . .
       F5 . . C5 F5 . A5 . | G5 . B5 D6 . B5 G5 . | A5 . C6 B5 . A5 G#5 . | B5 . G#5 . E5 . . .`,
      `F2 . F2 . C3 . F2 . | G2 . G2 . D3 . G2 . | E2 . E2 . B2 . E2 . | A2 . A2 . E3 . A2 .
       F2 . F2 . C3 . F2 . | G2 . G2 . D3 . G2 . | A2 . A2 . F2 . F2 . | E2 . E2 . B2 . E2 .`,
    ],
    "o x x o x x o x",
  ),
  "music/Sky": track(
    [
      `G5 . E5 C5 . E5 G5 . | A5 . F5 C5 . F5 A5 . | B5 . G5 D5 . G5 B5 . | C6 . B5 G5 E5 . . .
       E5 G5 C6 . B5 . G5 . | F5 A5 C6 . A5 . F5 . | D5 G5 B5 . A5 G5 D5 . | E5 . D5 . C5 . . .`,
      `C3 . G3 . E3 . G3 . | F2 . C3 . A2 . C3 . | G2 . D3 . B2 . D3 . | C3 . G3 . C3 . G2 .
       A2 . E3 . C3 . E3 . | F2 . C3 . A2 . C3 . | G2 . D3 . B2 . D3 . | C3 . G2 . C3 . . .`,
    ],
    [
      `A5 . . E5 A5 . C6 . | G5 . . D5 G5 . B5 . | F5 . . C5 F5 . A5 . | G5 . E5 . D5 . . .
       A5 . C6 E6 . C6 A5 . | G5 . B5 D6 . B5 G5 . | F5 . A5 C6 . A5 F5 . | G5 A5 B5 . D6 . . .`,
      `A2 . E3 . A2 . E3 . | G2 . D3 . G2 . D3 . | F2 . C3 . F2 . C3 . | G2 . D3 . G2 . B2 .
       A2 . E3 . A2 . E3 . | G2 . D3 . G2 . D3 . | F2 . C3 . F2 . C3 . | G2 . D3 . G2 . B2 .`,
    ],
    "o . x . o o x .",
  ),
  "music/Night": track(
    [
      `D5 . . A4 . . D5 E5 | F5 . . E5 . D5 . . | C5 . . G4 . . C5 D5 | E5 . . D5 . C5 . .
       A#4 . . F4 . . A#4 C5 | D5 . . F5 . A5 . . | G5 . F5 . E5 . C#5 . | D5 . . . . . . .`,
      `D3 . A3 . D3 . A2 . | D3 . A3 . F3 . D3 . | C3 . G3 . C3 . G2 . | C3 . G3 . E3 . C3 .
       A#2 . F3 . A#2 . F2 . | D3 . A3 . F3 . D3 . | G2 . G2 . A2 . A2 . | D3 . A2 . D3 . . .`,
    ],
    [
      `A5 . . F5 . D5 . . | A5 . . G5 . F5 . . | G5 . . E5 . C5 . . | G5 . . F5 . E5 . .
       F5 . D5 . A#4 . D5 . | F5 . A5 . D6 . . . | C#6 . . A5 . E5 . . | A5 . G5 . E5 . C#5 .`,
      `D3 . D3 . A2 . D3 . | D3 . D3 . A2 . D3 . | C3 . C3 . G2 . C3 . | C3 . C3 . G2 . C3 .
       A#2 . A#2 . F2 . A#2 . | A#2 . A#2 . F2 . A#2 . | A2 . A2 . E3 . A2 . | A2 . A2 . E3 . A2 .`,
    ],
    "o . . x . o x .",
  ),
  "music/Triumph": track(
    [
      `C5 . C5 C5 G5 . . . | A5 . G5 F5 E5 . . . | F5 . F5 G5 A5 . C6 . | B5 . A5 . G5 . . .
       C5 . C5 C5 G5 . . . | A5 . B5 . C6 . . . | D6 . C6 B5 A5 . B5 . | C6 . G5 . C6 . . .`,
      `C3 . C3 . G2 . C3 . | F2 . F2 . C3 . C3 . | F2 . F2 . D3 . D3 . | G2 . G2 . D3 . G2 .
       C3 . C3 . G2 . C3 . | F2 . G2 . A2 . A2 . | D3 . D3 . G2 . G2 . | C3 . G2 . C3 . . .`,
    ],
    [
      `E6 . D6 . C6 . A5 . | C6 . B5 . A5 . E5 . | F5 . A5 . C6 . F5 . | E5 . G5 . C6 . . .
       E6 . D6 . C6 . A5 . | G5 . C6 . E6 . . . | D6 . C6 . B5 . A5 . | G5 . A5 . B5 . D6 .`,
      `A2 . A2 . E3 . A2 . | A2 . A2 . E3 . A2 . | F2 . F2 . C3 . F2 . | C3 . C3 . G2 . C3 .
       A2 . A2 . E3 . A2 . | C3 . C3 . G2 . C3 . | D3 . D3 . A2 . D3 . | G2 . G2 . D3 . G2 .`,
    ],
    "o . x x o . x .",
  ),
};

export default tracks;
