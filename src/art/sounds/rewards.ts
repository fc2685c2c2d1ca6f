import { bells, blip, melody, sound } from "../score";
import type { Sounds } from "../sounds";

const fanfare = { ...bells, step: 0.08, length: 0.6 };

const rewards: Sounds = {
  /** Holds its breath until the hero steps into the light. */
  "sound/NewCard": sound(
    blip("sine", 0.25, 0.5, 180, 720),
    blip("noise", 0.08, 0.5, 400, 5000),
    ...melody(". . . . . . C5+G5 . E5 G5 C6 . C6+E6+G6", fanfare),
  ),
  "sound/LevelUp": sound(...melody("C5 E5 G5 C6 . G5 C6+E6 . C6+E6+G6", fanfare)),
};

export default rewards;
