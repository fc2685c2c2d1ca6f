/*
 * Gives each emote a short phrase of notes, some with a gliding blip in front. They share one
 * voice, and an entry changes its wave or its step to suit the mood: quick for laughter, slow for
 * sleep.
 */
import { blip, melody, sound } from "../score";
import type { Sounds } from "../sounds";

/**
 * A note lasts 0.2 but the next comes after 0.13, so neighbours run into each other. Entries
 * spread this into a new object before they change anything, so one emote never alters another.
 * The "as const" keeps the wave as its exact word for the type checker instead of any string.
 */
const voice = { wave: "triangle", volume: 0.25, step: 0.13, length: 0.2 } as const;

/** What the round faces say. */
const emotes: Sounds = {
  "sound/emote/hello": sound(...melody("E5 G5 . E5 G5", voice)),
  "sound/emote/cheer": sound(...melody("C5 C5 C5 G5 . E5 G5+C6", { ...voice, step: 0.1 })),
  "sound/emote/surprise": sound(
    blip("triangle", 0.3, 0.3, 400, 1300),
    ...melody(". . . C6", voice),
  ),
  "sound/emote/cry": sound(...melody("A5 G#5 G5 F#5 F5 . F5", { ...voice, wave: "sine" })),
  "sound/emote/thanks": sound(...melody("G4 C5 E5 . C5", voice)),
  "sound/emote/laugh": sound(...melody("G5 E5 G5 E5 G5 E5 C5", { ...voice, step: 0.09 })),
  "sound/emote/wink": sound(...melody("C5 . G5", { ...voice, step: 0.1 })),
  "sound/emote/dizzy": sound(
    blip("sine", 0.3, 0.5, 700, 250),
    ...melody(". . . . C5 B4 A#4", { ...voice, wave: "sine" }),
  ),
  "sound/emote/charged": sound(
    blip("square", 0.12, 0.25, 200, 900),
    ...melody(". . G5 C6 . C6", { ...voice, step: 0.1 }),
  ),
  "sound/emote/cool": sound(...melody("C5 . C5 G4 . C5", voice)),
  "sound/emote/shy": sound(...melody("E5 . F5 E5 . D5", { ...voice, wave: "sine" })),
  "sound/emote/angry": sound(
    blip("square", 0.14, 0.3, 160, 90),
    ...melody(". . C4 C4", { ...voice, wave: "square" }),
  ),
  "sound/emote/sleepy": sound(...melody("G4 . E4 . C4", { ...voice, step: 0.2 })),
  "sound/emote/love": sound(...melody("C5 E5 G5 . A5 . G5", voice)),
  "sound/emote/puzzled": sound(...melody("D5 . D5 . A5", { ...voice, step: 0.1 })),
  "sound/emote/proud": sound(...melody("G4 C5 E5 G5 . E5 G5+C6", voice)),
};

/**
 * Has to be the default export, since that is what the collecting glob takes from each file.
 */
export default emotes;
