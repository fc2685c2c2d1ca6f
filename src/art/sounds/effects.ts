/*
 * Composes the effects of the game from short blips and small melodies, without any recordings.
 * Each entry joins its parts into one sound under the path by which it is looked up. Dots in a
 * melody are empty steps, which hold the notes back until a blip has had its moment.
 */
import { bells, blip, melody, sound, varied } from "../score";
import type { Sounds } from "../sounds";

/**
 * These entries are merged with those of the other files in the folder, so a path used twice would
 * keep only one sound. Options written after a spread of bells replace its values. The claps of
 * "sound/CrowdWin" look random but come from remainders, so they are the same at each load: clap 1
 * starts at 0.275, clap 2 at 0.31 and clap 3 at 0.345.
 */
const effects: Sounds = {
  "sound/Button": sound(blip("triangle", 0.4, 0.09, 520, 880), blip("noise", 0.1, 0.03, 3000)),
  "sound/Build": sound(blip("sine", 0.6, 0.18, 260, 120), ...melody(". C5 G5", bells)),
  "sound/Merge": sound(...melody("C5 E5 G5 C6", bells)),
  /** A knock on wood: it is heard several times a second. */
  "sound/Attack": varied(
    sound(blip("sine", 0.18, 0.09, 520, 210), blip("noise", 0.05, 0.025, 1600)),
    0.22,
  ),
  "sound/CriticalAttack": varied(
    sound(blip("triangle", 0.3, 0.16, 760, 150), blip("noise", 0.14, 0.09, 1400, 300)),
    0.15,
  ),
  "sound/Hurt": sound(blip("sawtooth", 0.25, 0.3, 300, 70), blip("noise", 0.25, 0.2, 500, 120)),
  "sound/Mana": sound(blip("triangle", 0.3, 0.12, 900, 1500), ...melody(". E6", bells)),
  "sound/Tick": sound(blip("square", 0.15, 0.1, 880), blip("sine", 0.4, 0.12, 220, 110)),
  "sound/LordSkill": sound(
    blip("sawtooth", 0.25, 0.6, 90, 420),
    blip("noise", 0.25, 0.5, 400, 2400),
    ...melody(". . . C5+G5+C6", bells),
  ),
  "sound/BossInfo": sound(...melody("C4+C5 . G4+G5 C5+E5", { ...bells, step: 0.12 })),
  "sound/BossAppear": sound(blip("sawtooth", 0.3, 0.9, 55, 130), blip("noise", 0.3, 0.7, 200, 90)),
  "sound/BossDead": sound(
    blip("sawtooth", 0.25, 0.7, 260, 40),
    blip("noise", 0.35, 0.6, 1200, 100),
    ...melody(". . . . C5 E5 G5 C6", bells),
  ),
  "sound/Reward": sound(...melody("G5 C6 E6 . G6+C6", bells)),
  "sound/Warning": sound(
    ...melody("A4 E4 A4 E4 A4 E4", { wave: "sawtooth", volume: 0.15, step: 0.25, length: 0.24 }),
  ),
  "sound/Win": sound(
    ...melody("C5 C5 C5 E5+G5 . D5+F5 E5+G5 . C5+E5+G5+C6", { ...bells, step: 0.14, length: 0.7 }),
  ),
  "sound/Lose": sound(...melody("E4 . D#4 . D4 . C#4+G3", { ...bells, step: 0.16, length: 0.8 })),
  /** Clapping hands and cheers, out of nothing but hiss. */
  "sound/CrowdWin": sound(
    ...Array.from({ length: 34 }, (_, i) => ({
      ...blip("noise", 0.25 + 0.15 * ((i * 7) % 4), 0.05, 1400 + ((i * 613) % 1500)),
      start: 0.15 + i * 0.065 + 0.03 * ((i * 5) % 3),
    })),
    { ...blip("noise", 0.3, 1.6, 900, 1500), start: 0.1 },
  ),
  "sound/CrowdLose": sound({ ...blip("noise", 0.5, 1.2, 700, 250), start: 0.2 }),
};

export default effects;
