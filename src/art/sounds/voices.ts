/*
 * Makes one short motif for each trade out of two shared voices, adding a blip to some of them.
 */
import { blip, melody, sound } from "../score";
import type { Sounds } from "../sounds";

/**
 * Notes outlast their step, 0.18 against 0.11 seconds, and so overlap. A motif can override one
 * field, as control does with its wave.
 */
const voice = { wave: "triangle", volume: 0.25, step: 0.11, length: 0.18 } as const;
const deep = { wave: "square", volume: 0.1, step: 0.16, length: 0.3 } as const;

/** What cards say when they are tapped, by their trade. */
const voices: Sounds = {
  "sound/voice/attack": sound(...melody("A4 . E5 A5", voice)),
  "sound/voice/area": sound(blip("noise", 0.08, 0.3, 3000, 200), ...melody("C4 G4 C5", voice)),
  "sound/voice/control": sound(...melody("B5 G5 E5 . B4", { ...voice, wave: "sine" })),
  "sound/voice/support": sound(...melody("G4 C5 E5 . G5+C6", voice)),
  "sound/voice/merge": sound(blip("sine", 0.25, 0.35, 300, 900), ...melody(". . . E5 E5", voice)),
  "sound/voice/lord": sound(...melody("C3 . G3 C4+G4", deep)),
};

export default voices;
