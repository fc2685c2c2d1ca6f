import type { TextLook } from "../Look";
import type { Color } from "../Pen";

/** How a stretch of a rich text looks; what it doesn't say is as in the text around it. */
export interface RunStyle {
  readonly color?: Color;
  readonly fontSize?: number;
  readonly outline?: TextLook["outline"];
  readonly bold?: boolean;
  readonly italic?: boolean;
  readonly underline?: boolean;
  /** What a tap on it asks for. */
  readonly link?: string;
}

export interface StyledText {
  readonly text: string;
  readonly style: RunStyle;
}

/** Strong enough for dark and for light grounds. */
const NAMED_COLORS: Readonly<Record<string, Color>> = {
  white: "#ffffff",
  black: "#000000",
  gray: "#9a9a9a",
  grey: "#9a9a9a",
  red: "#ff6b6b",
  orange: "#ff9a2e",
  yellow: "#ffdf3d",
  green: "#35e05c",
  cyan: "#35d9e8",
  blue: "#3f9bff",
  purple: "#c06bff",
  pink: "#ff85c0",
};

function colorOf(value: string | undefined): Color | undefined {
  if (value === undefined) return undefined;
  return /^#([\da-f]{6}|[\da-f]{8})$/i.test(value) ? value : NAMED_COLORS[value.toLowerCase()];
}

const positive = (value: string | undefined): number | undefined =>
  Number(value) > 0 ? Number(value) : undefined;

/** The values in a tag by their names; that of the tag itself, as in `<size=20>`, has none. */
type Values = Readonly<Record<string, string | undefined>>;

const TAGS: Readonly<Record<string, (values: Values) => RunStyle>> = {
  color: (values) => ({ color: colorOf(values[""]) }),
  size: (values) => ({ fontSize: positive(values[""]) }),
  outline: ({ color, width }) => ({
    outline: { color: colorOf(color) ?? "#000000", width: positive(width) ?? 1 },
  }),
  b: () => ({ bold: true }),
  i: () => ({ italic: true }),
  u: () => ({ underline: true }),
  link: (values) => ({ link: values[""] ?? "", underline: true }),
};

function styleOf(tag: string, values: string): RunStyle {
  const found = [...values.matchAll(/(\w*)\s*=\s*["']?([^"'\s]+)/g)];
  const style = TAGS[tag]!(Object.fromEntries(found.map(([, name, value]) => [name, value])));
  return Object.fromEntries(Object.entries(style).filter(([, value]) => value !== undefined));
}

const ENTITIES: Readonly<Record<string, string>> = { "&lt;": "<", "&gt;": ">", "&amp;": "&" };

/** Makes text from outside, such as a player's name, show as it is within a rich text. */
export function escapeMarkup(text: string): string {
  return text.replace(/&/g, "&amp;").replace(/</g, "&lt;").replace(/>/g, "&gt;");
}

function withoutEntities(text: string): string {
  return text.replace(/&(lt|gt|amp);/g, (entity) => ENTITIES[entity]!);
}

/**
 * Splits a text into stretches of one style each. Tags that nobody knows are left out,
 * colors that nobody knows change nothing.
 */
export function parseMarkup(markup: string): StyledText[] {
  const pieces: StyledText[] = [];
  const open: { readonly name: string; readonly style: RunStyle }[] = [];
  let style: RunStyle = {};
  const add = (text: string) => {
    const last = pieces.at(-1);
    if (last?.style === style) pieces[pieces.length - 1] = { text: last.text + text, style };
    else if (text !== "") pieces.push({ text, style });
  };
  let end = 0;
  for (const tag of markup.matchAll(/<(\/?)([a-z]+)([^<>]*)>/gi)) {
    add(withoutEntities(markup.slice(end, tag.index)));
    end = tag.index + tag[0].length;
    const closes = tag[1] !== "";
    const name = tag[2]!.toLowerCase() === "c" ? "color" : tag[2]!.toLowerCase();
    if (name === "br") add("\n");
    if (!Object.hasOwn(TAGS, name)) continue;
    if (closes) {
      const opened = open.findLastIndex((other) => other.name === name);
      if (opened >= 0) open.splice(opened, 1);
    } else open.push({ name, style: styleOf(name, tag[3]!) });
    style = Object.assign({}, ...open.map((other) => other.style));
  }
  add(withoutEntities(markup.slice(end)));
  return pieces;
}
