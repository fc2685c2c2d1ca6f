export const FONTS = `"Noto Sans CJK SC", "Noto Sans SC", "PingFang SC", "Microsoft YaHei", sans-serif`;

/** How far the glyphs stand below the middle of their line, in shares of the font size. */
export const BASELINE = 0.37;

export function fontOf(size: number, bold: boolean, italic: boolean): string {
  return `${italic ? "italic " : ""}${bold ? "bold " : ""}${size}px ${FONTS}`;
}
