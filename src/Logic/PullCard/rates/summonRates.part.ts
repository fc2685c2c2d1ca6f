/*
 * Builds the body that the popups of summon rates share: the rules line by line, then a bar and an
 * empty text for each quality. The names of the returned texts are those that `RateDetailPopLayer`
 * fills in `start`. The rates are fixed texts and add up to 100: 11.5, 17.5, 33 and 38.
 */
import { palette } from "@/art/style";
import type { Node } from "@/engine";
import { column, inset, label, richText, scrollArea, strong } from "@/kit";

const WIDTH = 520;

/** The rules of a summon, and below them what it brings. */
export function summonRates(body: Node, rules: readonly string[]) {
  const { content } = scrollArea(body, { y: -26, width: WIDTH, height: 700, spacing: 16 });
  const text = { width: WIDTH - 24, align: "left" } as const;
  for (const rule of rules) label(content, { ...text, text: rule });
  return {
    lbGolden: quality(content, "出现传说级概率", "11.5%"),
    lbViolet: quality(content, "出现史诗级概率", "17.5%"),
    lbBlue: quality(content, "出现稀有级概率", "33%"),
    lbWhite: quality(content, "出现普通级概率", "38%"),
  };
}

function quality(parent: Node, text: string, rate: string) {
  const group = column(parent, { spacing: 8 });
  const bar = inset(group, { width: WIDTH, height: 52 });
  label(bar, { ...strong, text, x: -240, align: "left" });
  label(bar, { ...strong, text: rate, x: 240, align: "right", color: palette.highlight });
  return richText(group, { width: WIDTH - 24, align: "left" });
}
