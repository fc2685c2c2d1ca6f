/*
 * Gives the three sounds of a knife as layers of short blips. The throw and the hit go through
 * `varied`, with 0.1 and 0.08; the bounce is a plain sound, the same layers each time.
 */
import { blip, sound, varied } from "../score";
import type { Sounds } from "../sounds";

const knives: Sounds = {
  "sound/KnifeThrow": varied(sound(blip("noise", 0.5, 0.12, 900, 2600)), 0.1),
  /** A thud in wood, which splinters. */
  "sound/KnifeHit": varied(
    sound(
      blip("sine", 0.7, 0.14, 190, 70),
      blip("triangle", 0.35, 0.05, 620, 240),
      blip("noise", 0.22, 0.07, 2400, 700),
    ),
    0.08,
  ),
  /** Steel on steel. */
  "sound/KnifeBounce": sound(
    blip("triangle", 0.3, 0.7, 2093),
    blip("triangle", 0.22, 0.5, 2960),
    blip("sine", 0.16, 0.9, 3951),
    blip("noise", 0.3, 0.04, 5000),
  ),
};

export default knives;
