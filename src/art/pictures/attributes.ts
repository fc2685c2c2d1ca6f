/*
 * Draws badges in two layers: a plate whose shape tells the kind, and a mark on top. The first
 * part of a path picks the plate and its table of marks, the second part picks the color and the
 * mark. Marks are functions made in advance that draw around the origin, so attributeAt has to
 * move and enlarge them to fit the plate. An unknown kind or name ends in null.
 */
import type { Color, Pen, PictureData } from "@/engine";
import { shade } from "../shade";
import { block, icon, round, type Sign, sign, solid } from "../shapes";
import { palette } from "../style";

const { red, orange, blue, green, violet, teal, yellow, pink } = palette;
const ICE = "#46b8f0";

/**
 * Gets the color of the plate, not of the mark: lined darkens it for the edge around its white
 * strokes.
 */
type Mark = (pen: Pen, color: Color) => void;

const pressed =
  (what: Sign): Mark =>
  (pen, color) =>
    sign(pen, what, 0, 0, color);

/** The same of lines. */
const lined =
  (path: string): Mark =>
  (pen, color) => {
    // The dark stroke has to come first; the white one over it leaves (13 - 6) / 2 = 3.5 of it on
    // each side.
    pen.path(path, { line: shade(color, -0.4), lineWidth: 13 });
    pen.path(path, { line: "#ffffff", lineWidth: 6 });
  };

/**
 * Shared by the slow attribute and the control job, so a change shows in both.
 */
const snow = lined(
  "M0 -19L0 19M16 -10L-16 10M16 9L-16 -9M-6 -17L0 -11L6 -17M12 -14L10 -6L18 -3M18 3L10 5L12 14M6 17L0 11L-6 17M-12 14L-10 6L-18 3M-18 -3L-10 -6L-12 -14",
);

/** What is told of a hero or a lord. */
const attributes: Readonly<Record<string, readonly [Color, Mark]>> = {
  attack: [red, pressed("sword")],
  speed: [green, pressed("forward")],
  target: [blue, lined(`${round(0, 0, 13)}M0 -20V-9M0 20V9M-20 0H-9M20 0H9`)],
  boss: [violet, pressed("skull")],
  slow: [ICE, snow],
  time: [teal, lined(`${round(0, 0, 17)}M0 -9V1L7 6`)],
  boost: [orange, pressed("up")],
  mana: ["#7f93cf", pressed("bolt")],
  critical: [yellow, pressed("burst")],
  luck: [pink, lined(`${round(-7, -7, 7)}${round(7, -7, 7)}${round(-7, 7, 7)}${round(7, 7, 7)}`)],
  weak: ["#7a3fc4", pressed("down")],
  drag: ["#4d6a8f", pressed("back")],
  shield: [blue, lined("M0 -18L15 -12V2Q14 12 0 18Q-14 12 -15 2V-12Z")],
  sleep: ["#5b63c9", lined("M-11 -13H11L-11 13H11")],
  poison: ["#7cc23a", pressed("drop")],
  burn: [
    "#f5612d",
    lined("M-2 -18Q12 -6 12 6A12 12 0 0 1 -12 6Q-12 -2 -6 -7Q-4 -1 0 -1Q3 -9 -2 -18Z"),
  ],
};

/** What a hero is good at. */
const jobs: Readonly<Record<string, readonly [Color, Mark]>> = {
  attack: [red, pressed("sword")],
  area: [orange, pressed("burst")],
  control: [ICE, snow],
  support: [green, pressed("heart")],
  merge: [violet, lined(round(-8, 0, 11) + round(8, 0, 11))],
  lord: [yellow, pressed("crown")],
};

/**
 * Signs repeat within this table: high and comet both carry the star and differ by color alone.
 */
const talents: Readonly<Record<string, readonly [Color, Mark]>> = {
  global: [yellow, pressed("crown")],
  attack: [red, pressed("sword")],
  speed: [green, pressed("forward")],
  critical: [orange, pressed("burst")],
  burst: ["#f5612d", pressed("bolt")],
  low: [ICE, lined("M-15 12V-4M0 12V-12M15 12V2")],
  high: [violet, pressed("star")],
  balance: [teal, lined("M-18 -10H18M0 -16V16M-10 16H10M-18 -10L-24 4H-12ZM18 -10L12 4H24Z")],
  edge: [red, pressed("compass")],
  swarm: [green, pressed("leaf")],
  elite: [violet, pressed("tower")],
  might: [orange, pressed("skull")],
  storm: [blue, pressed("bolt")],
  comet: [pink, pressed("star")],
};

/** Each kind stands on a plate of its own shape. */
const plates: Readonly<Record<string, readonly [path: string, marks: typeof jobs]>> = {
  attribute: [block(7, 6, 86, 86, 24), attributes],
  job: ["M50 4L90 24V72L50 94L10 72V24Z", jobs],
  talent: [round(50, 49, 44), talents],
};

/** "attribute/speed", "job/merge", "talent/global" */
export default function attributeAt(path: string): PictureData | null {
  const [kind = "", name = ""] = path.split("/");
  // An unknown kind leaves both undefined, and marks?.[name] then gives undefined instead of
  // throwing.
  const [plate, marks] = plates[kind] ?? [];
  const mark = marks?.[name];
  if (!plate || !mark) return null;
  const [color, draw] = mark;
  return icon((pen) => {
    // One span serves all three plates; the tallest, that of the jobs, runs from 4 to 94.
    solid(pen, plate, color, [4, 94], 4);
    // A mark's point at -20 lands 20 * 1.45 = 29 from the middle, which keeps it inside the plate.
    pen.within(50, 49, 1.45, 0, () => draw(pen, color));
  });
}
