/*
 * Turns a badge path into a banner whose color and sign both follow from the number in it, so the
 * same path gives the same banner.
 */
import type { PictureData } from "@/engine";
import { shade } from "../shade";
import { gleam, icon, type Sign, sign, solid } from "../shapes";
import { toyColors } from "../style";

const signs: readonly Sign[] = [
  "tower",
  "sword",
  "crown",
  "star",
  "leaf",
  "bolt",
  "compass",
  "skull",
];

/** "alliance/badge/3": a banner in a color and with a sign of its own. */
export default function alliance(path: string): PictureData | null {
  const [, number] = /^alliance\/badge\/(\d+)$/.exec(path) ?? [];
  if (!number) return null;
  // Both lists wrap around, so large numbers work too: badge 11 takes signs[11 % 8], which is the
  // star.
  const color = toyColors[Number(number) % toyColors.length]!;
  const emblem = signs[Number(number) % signs.length]!;
  return icon((pen) => {
    solid(pen, "M14 10H86V66L50 92L14 66Z", color, [10, 92]);
    pen.path("M22 18H78V62L50 82L22 62Z", { fill: shade(color, -0.2) });
    sign(pen, emblem, 50, 45, color, 1.1);
    gleam(pen, "M22 15H44", 4);
  });
}
