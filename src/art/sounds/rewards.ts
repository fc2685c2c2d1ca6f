/*
 * Describes the sounds of cards, levels, grades and boxes. Most join single blips, which make the
 * noises, with a melody that celebrates. The two are timed by hand: leading rests hold the melody
 * back until the noises have led up to it, so a change to one side calls for a change to the
 * other.
 */
import { bells, blip, melody, sound } from "../score";
import type { Sounds } from "../sounds";

/**
 * A beat is 0.08 seconds here, so six rests put the first chord of NewCard at 0.48, just as its
 * rising blips of 0.5 seconds end. Changing `step` shifts the melodies but not the starts given in
 * seconds.
 */
const fanfare = { ...bells, step: 0.08, length: 0.6 };

/**
 * In BoxOpen the seven rattles start from 0.54 to 0.9 seconds, the burst comes at 0.98, and twelve
 * rests bring the melody in at 0.96.
 */
const rewards: Sounds = {
  /** Holds its breath until the hero steps into the light. */
  "sound/NewCard": sound(
    blip("sine", 0.25, 0.5, 180, 720),
    blip("noise", 0.08, 0.5, 400, 5000),
    ...melody(". . . . . . C5+G5 . E5 G5 C6 . C6+E6+G6", fanfare),
  ),
  "sound/LevelUp": sound(...melody("C5 E5 G5 C6 . G5 C6+E6 . C6+E6+G6", fanfare)),
  /** Falls, hits the ground, and is celebrated. */
  "sound/GradeUp": sound(
    blip("sine", 0.15, 0.36, 900, 260),
    { ...blip("sine", 0.7, 0.35, 130, 45), start: 0.38 },
    { ...blip("noise", 0.35, 0.4, 2400, 200), start: 0.38 },
    ...melody(". . . . . . C5+E5 . E5+G5 G5+C6 . . C5+G5+C6+E6", fanfare),
  ),
  "sound/GradeDown": sound(
    { ...blip("sine", 0.5, 0.3, 110, 50), start: 0.48 },
    ...melody(". . . . . . . G4 . E4 . C4+E4", fanfare),
  ),
  /** Drops, rattles faster and louder, and bursts open. */
  "sound/BoxOpen": sound(
    { ...blip("sine", 0.6, 0.2, 160, 60), start: 0.18 },
    ...Array.from({ length: 7 }, (_, i) => ({
      ...blip("square", 0.04 + 0.015 * i, 0.05, 240 + 40 * i, 120),
      start: 0.54 + 0.06 * i,
    })),
    { ...blip("noise", 0.35, 0.35, 600, 5200), start: 0.98 },
    ...melody(". . . . . . . . . . . . C5 E5 G5 C6+E6", fanfare),
  ),
  "sound/CardThrow": sound(blip("noise", 0.16, 0.3, 900, 4200), blip("sine", 0.2, 0.3, 260, 780)),
  "sound/CardTurn0": sound(...melody("G5", bells)),
  "sound/CardTurn1": sound(...melody("E5 B5", bells)),
  "sound/CardTurn2": sound(...melody("E5 G5 B5 E6", bells)),
  "sound/CardTurn3": sound(
    blip("noise", 0.2, 0.4, 1200, 6500),
    ...melody("C5+E5 G5 C6 E6 G6 . C5+G5+E6 . C6+E6+G6", fanfare),
  ),
};

export default rewards;
