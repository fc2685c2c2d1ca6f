/*
 * Draws all tickets with one function, which takes a color and an emblem. The emblem is a named
 * sign or a letter, and both go unchanged to sign.
 */
import type { Color, PictureData } from "@/engine";
import { shade } from "../shade";
import { gleam, icon, type Sign, sign, solid } from "../shapes";
import { palette } from "../style";

/** Notched at both ends, so that no one takes it for a card. */
const SHAPE =
  "M-42 -19Q-42 -27 -34 -27H34Q42 -27 42 -19V-9A9 9 0 0 0 42 9V19Q42 27 34 27H-34Q-42 27 -42 19V9A9 9 0 0 0 -42 -9Z";

const ticket = (color: Color, emblem: Sign | { letter: string }): PictureData =>
  icon((pen) =>
    pen.within(50, 47, 1, -14, () => {
      // The outline is laid out around 0, 0 so that the whole ticket can be tilted about its
      // middle.
      solid(pen, SHAPE, color, [-27, 27], 6);
      // The dots mark off a stub at the left, which is why the emblem sits at 7 and not at 0.
      for (const y of [-18, -6, 6, 18]) pen.ellipse(-25, y, 2.5, 2.5, { fill: shade(color, -0.4) });
      sign(pen, emblem, 7, 0, color, 0.95);
      gleam(pen, "M-32 -21H-12", 4);
    }),
  );

const tickets: Readonly<Record<string, PictureData>> = {
  "ItemIcon/advert_ticket": ticket(palette.blue, "play"),
  "ItemIcon/voucher": ticket(palette.red, { letter: "券" }),
  "ItemIcon/sweep_ticket": ticket(palette.green, "forward"),
  "ItemIcon/boss_summon_ticket": ticket(palette.violet, "skull"),
  "ItemIcon/boss_challenge_ticket": ticket(palette.orange, "sword"),
  "ItemIcon/compass_ticket": ticket(palette.teal, "compass"),
  "ItemIcon/treasure_ticket": ticket(palette.pink, "star"),
};

export default tickets;
