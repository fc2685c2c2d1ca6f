import type { Pen, PictureData } from "@/engine";
import { gleam, type Sign, sign, solid } from "../shapes";
import { qualityColors } from "../style";

const names = ["white", "blue", "violet", "golden"] as const;

/** How a skin's quality is told: the better, the grander the sign on its flag. */
const signs: readonly Sign[] = ["leaf", "drop", "star", "crown"];

function flag(pen: Pen, quality: number): void {
  const color = qualityColors[names[quality] ?? "white"];
  solid(pen, "M12 8H92V86L52 70L12 86Z", color === "#ffffff" ? "#b9c3ea" : color, [8, 86], 4);
  pen.path("M20 16H84V20H20Z", { fill: "#ffffff", alpha: 0.6 });
  sign(pen, signs[quality] ?? "leaf", 52, 44, color === "#ffffff" ? "#b9c3ea" : color, 1.05);
  gleam(pen, "M21 30V58", 4);
}

/** "Skin/pic_pifu_2": the flag of a quality. */
export default function skinPicture(path: string): PictureData | null {
  const quality = /^Skin\/pic_pifu_([0-3])$/.exec(path)?.[1];
  if (quality === undefined) return null;
  return { width: 104, height: 100, source: (pen) => flag(pen, Number(quality)) };
}
