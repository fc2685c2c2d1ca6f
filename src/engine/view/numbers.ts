import type { TextLine, TextLook } from "../Look";
import { BASELINE, fontOf } from "./fonts";
import { type Net, quads } from "./nets";
import { drawOnce, newSheet, type Sheet } from "./textures";

/*
 * Counters, clocks and damage change all the time. They are spelled with digits that are drawn
 * once, in white, instead of being drawn anew for each number.
 */

const DIGITS = "0123456789+-.,:/%xKM ";
/** The sheet for larger ones would be too large, too. */
const LARGEST_FONT = 60;

export function isNumber(text: string, fontSize: number): boolean {
  return fontSize <= LARGEST_FONT && [...text].every((sign) => DIGITS.includes(sign));
}

interface Digit {
  /** Where it begins on the sheet. */
  readonly start: number;
  readonly width: number;
}

interface Digits extends Sheet {
  readonly places: ReadonlyMap<string, Digit>;
  /** Room around each, for what reaches beyond its width. */
  readonly margin: number;
  /** The height and width of a pixel: each digit begins on a whole one, here and on the stage. */
  readonly pixel: number;
}

const sheets = {};
const ruler = document.createElement("canvas").getContext("2d");

/** All digits side by side: filled, or given a `border`, just their outlines. */
export function drawDigits(look: TextLook, border: number, resolution: number): Digits {
  const { fontSize, bold, italic } = look;
  return drawOnce(sheets, `${fontSize} ${bold} ${italic} ${border} ${resolution}`, () => {
    const pixel = 1 / resolution;
    const font = fontOf(fontSize, bold, italic);
    const margin = roundUp(border + fontSize / 8, pixel);
    const places = new Map<string, Digit>();
    let end = 0;
    if (ruler) ruler.font = font;
    for (const digit of DIGITS) {
      const width = ruler?.measureText(digit).width ?? 0;
      places.set(digit, { start: end + margin, width });
      end += roundUp(width, pixel) + 2 * margin;
    }
    const above = border + fontSize * 0.75;
    const box = { minX: 0, maxX: end, minY: -above, maxY: above };
    const sheet = newSheet(box, resolution, (context) => {
      context.font = font;
      context.fillStyle = "#ffffff";
      context.strokeStyle = "#ffffff";
      context.lineWidth = 2 * border;
      context.lineJoin = "round";
      for (const [digit, { start }] of places) {
        if (border > 0) context.strokeText(digit, start, BASELINE * fontSize);
        else context.fillText(digit, start, BASELINE * fontSize);
      }
    });
    return { ...sheet, places, margin, pixel };
  });
}

const roundUp = (value: number, step: number): number => Math.ceil(value / step) * step;

/** Lays the digits of a number out over the width of its line. */
export function spell({ text, x, y, width }: TextLine, digits: Digits): Net {
  const { box, places, margin, pixel } = digits;
  const letters = [...text].map((digit) => places.get(digit)!);
  const stretch = width / letters.reduce((sum, letter) => sum + letter.width, 0);
  let used = 0;
  return quads(
    letters.map((letter) => {
      const left = x + Math.round(used / pixel) * pixel - margin;
      const room = roundUp(letter.width, pixel) + 2 * margin;
      used += letter.width * stretch;
      const from = letter.start - margin;
      return {
        box: { minX: left, maxX: left + room, minY: box.minY - y, maxY: box.maxY - y },
        part: { minX: from / box.maxX, maxX: (from + room) / box.maxX, minY: 0, maxY: 1 },
      };
    }),
  );
}
