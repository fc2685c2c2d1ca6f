import type { Color, PictureData } from "@/engine";
import { rounded, shade } from "../shade";
import { type Sign, sign } from "../shapes";
import { LINE, palette } from "../style";
import { frameColors } from "./quality";

/*
 * The badges of players' titles: "title/golden" is a ground, "title/fight" the sign of a family.
 * Those of the season's best have the words in place of a sign.
 */

const WIDTH = 128;
const HEIGHT = 36;

/** Signs and words take the whole badge, and find their own place on it. */
const onBadge = (source: PictureData["source"]): PictureData => ({
  width: WIDTH,
  height: HEIGHT,
  source,
});

/** A ribbon with notched ends. */
const ribbon = (inset: number): string => {
  const [left, right, top, bottom] = [inset, WIDTH - inset, inset, HEIGHT - inset];
  const middle = HEIGHT / 2;
  return `M${left} ${top}H${right}L${right - 8} ${middle}L${right} ${bottom}H${left}L${left + 8} ${middle}Z`;
};

const ground = (color: Color): PictureData =>
  onBadge((pen) => {
    pen.path(ribbon(0), { fill: palette.ink });
    pen.path(ribbon(LINE), { fill: rounded(shade(color, -0.3), 0, HEIGHT, 0.25) });
    pen.path(`M18 ${LINE + 4}H${WIDTH - 18}`, { line: "#ffffff", lineWidth: 2, alpha: 0.4 });
  });

const families: Readonly<Record<string, readonly [sign: Sign, color: Color]>> = {
  fight: ["sword", palette.red],
  level: ["star", palette.blue],
  hatch: ["leaf", palette.green],
  lastOne: ["crown", palette.orange],
};

const coin = (what: Sign, color: Color): PictureData =>
  onBadge((pen) => {
    pen.ellipse(22, 18, 16, 16, { fill: palette.ink });
    pen.ellipse(22, 18, 13, 13, { fill: rounded(color, 5, 31, 0.2) });
    sign(pen, what, 22, 18, color, 0.42);
  });

const words = ["赛季冠军", "赛季亚军", "赛季季军"];

const inWords = (place: number): PictureData =>
  onBadge((pen) => {
    const ink = { fill: place === 1 ? "#fff3b0" : "#ffffff", line: palette.ink, lineWidth: 5 };
    sign(pen, "crown", 23, 18, palette.orange, 0.55);
    pen.text(words[place - 1]!, 75, 18, 19, ink);
  });

export default function title(path: string): PictureData | null {
  const name = /^title\/(\w+)$/.exec(path)?.[1];
  if (!name) return null;
  const color = frameColors[name];
  if (color) return ground(color);
  const place = /^season([123])$/.exec(name)?.[1];
  if (place) return inWords(Number(place));
  const family = families[name];
  return family ? coin(...family) : null;
}
