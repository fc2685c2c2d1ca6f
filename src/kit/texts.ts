import { fontSizes, palette, textOutline } from "@/art/style";

/* The kinds of text, by what they are for: `label(root, { ...strong, text: "等级" })`. */

/** Stands out from any ground. */
export const strong = { bold: true, outline: textOutline } as const;
/** The same in other sizes: on a screen, above a part of it, and on icons and marks. */
export const headline = { ...strong, fontSize: fontSizes.title } as const;
export const heading = { ...strong, fontSize: fontSizes.heading } as const;
export const caption = { ...strong, fontSize: fontSizes.small } as const;

/** What the player has, gets or pays. */
export const amount = { bold: true, color: palette.highlight } as const;
/** Explains something, or matters less. */
export const remark = { fontSize: fontSizes.small, color: palette.softText } as const;
