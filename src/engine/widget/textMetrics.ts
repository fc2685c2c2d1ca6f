/** How wide " " to "~" are, in hundredths of the font size. */
const ASCII_WIDTHS = [
  22, 35, 52, 57, 57, 94, 71, 30, 36, 36, 49, 57, 30, 36, 30, 39, 57, 57, 57, 57, 57, 57, 57, 57,
  57, 57, 30, 30, 57, 57, 57, 49, 98, 62, 67, 65, 70, 60, 56, 70, 74, 31, 55, 67, 56, 83, 74, 76,
  65, 76, 65, 61, 61, 74, 60, 90, 60, 55, 60, 36, 39, 36, 57, 57, 62, 57, 63, 52, 63, 56, 35, 58,
  62, 29, 29, 58, 30, 95, 62, 62, 63, 63, 42, 48, 40, 62, 55, 83, 53, 54, 49, 36, 28, 36, 57,
];

const NEWLINE = 10;
const SPACE = 32;
/** Where the signs begin between which a line may break. */
const FIRST_WIDE = 0x2e80;
const NEVER_FIRST = "，。、！？：；）】》」』”’…—%,.!?:;)]}";
const NEVER_LAST = "（【《「『“‘([{";

const isSecondHalf = (code: number): boolean => code >= 0xdc00 && code < 0xe000;

/** The width of one 16-bit unit at font size 1: a wide sign is one em, in one unit or two. */
function unitWidth(code: number): number {
  if (code < SPACE || isSecondHalf(code)) return 0;
  return code < 127 ? ASCII_WIDTHS[code - SPACE]! / 100 : 1;
}

/**
 * The same everywhere, whatever font draws the text: so layouts don't depend on the device,
 * and are known without drawing.
 */
export function textWidth(text: string, fontSize: number): number {
  let width = 0;
  for (let i = 0; i < text.length; i++) width += unitWidth(text.charCodeAt(i));
  return width * fontSize;
}

function mayBreakBefore(text: string, i: number): boolean {
  const before = text.charCodeAt(i - 1);
  const after = text.charCodeAt(i);
  if (after === SPACE || isSecondHalf(after)) return false;
  if (before === SPACE) return true;
  if (before < FIRST_WIDE && after < FIRST_WIDE) return false;
  return !NEVER_FIRST.includes(text[i]!) && !NEVER_LAST.includes(text[i - 1]!);
}

/** A stretch of a text: from `start` up to, not including, `end`. */
export interface Line {
  readonly start: number;
  readonly end: number;
}

/**
 * Cuts a text into lines of at most `width`; 0 leaves it to the text's own line breaks.
 * Words stay whole unless they are longer than a line; blanks may hang over its end.
 */
export function breakLines(
  text: string,
  width: number,
  fontSizeAt: (index: number) => number,
): Line[] {
  const lines: Line[] = [];
  let start = 0;
  let used = 0;
  let lastBreak = 0;
  let usedAtBreak = 0;
  const cut = (end: number, next: number, usedBefore: number) => {
    lines.push({ start, end });
    start = next;
    lastBreak = next;
    used -= usedBefore;
    usedAtBreak = 0;
  };
  for (let i = 0; i < text.length; i++) {
    const code = text.charCodeAt(i);
    if (code === NEWLINE) {
      cut(i, i + 1, used);
      continue;
    }
    const unit = unitWidth(code) * fontSizeAt(i);
    if (width > 0) {
      if (i > start && mayBreakBefore(text, i)) {
        lastBreak = i;
        usedAtBreak = used;
      }
      while (code !== SPACE && used + unit > width + 0.01 && i > start) {
        if (lastBreak > start) cut(lastBreak, lastBreak, usedAtBreak);
        else if (isSecondHalf(code)) break;
        else cut(i, i, used);
      }
    }
    used += unit;
  }
  lines.push({ start, end: text.length });
  return lines;
}
