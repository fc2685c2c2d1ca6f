/*
 * Makes every coin from the same blank, so that a color and an emblem, either a sign or a letter,
 * are enough to tell them apart.
 */
import type { Color, PictureData } from "@/engine";
import { shade } from "../shade";
import { gleam, icon, round, type Sign, sign, solid } from "../shapes";
import { palette } from "../style";

const coin = (color: Color, emblem: Sign | { letter: string }): PictureData =>
  icon((pen) => {
    solid(pen, round(50, 46, 41), color, [5, 87], 8);
    // This disc reaches from 15 to 77, the next one from 19 to 77. The crescent left at the top
    // makes the face look sunken.
    pen.ellipse(50, 46, 31, 31, { fill: shade(color, -0.2) });
    pen.ellipse(50, 48, 31, 29, { fill: shade(color, 0.12) });
    sign(pen, emblem, 50, 47, color, 1.05);
    gleam(pen, "M17 35Q24 17 41 12");
  });

const coins: Readonly<Record<string, PictureData>> = {
  "ItemIcon/gold": coin(palette.yellow, "tower"),
  "ItemIcon/arena_coin": coin("#86a8dc", "sword"),
  "ItemIcon/peak_coin": coin(palette.violet, "crown"),
  "ItemIcon/treasure_coin": coin(palette.orange, "compass"),
  "ItemIcon/blind_box_voucher": coin(palette.pink, { letter: "?" }),
};

export default coins;
