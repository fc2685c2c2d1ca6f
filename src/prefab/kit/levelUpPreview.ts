/*
 * Builds a line with a level, a fixed caption and a description. One function makes the parts for
 * both the node added in place and the template, so a change to it shows in both.
 */
import { fontSizes, palette } from "@/art/style";
import { addPart, type Node, type NodeOptions, type Prefab, prefab } from "@/engine";
import { CardAttrItemLvUpPreview } from "@/Logic/Main/CardAttrItemLvUpPreview";
import { label } from "./label";
import { inset } from "./panel";

const size = { width: 560, height: 60 };

function parts(_: CardAttrItemLvUpPreview, root: Node) {
  // Spread first in each label, so that the level can replace the small font size with the usual
  // one.
  const text = { align: "left", fontSize: fontSizes.small } as const;
  // Takes the standard size even if `place` sets another. The description runs from -62 to 268,
  // within the right edge at 280.
  const row = inset(root, size);
  return {
    level_1: label(row, { ...text, x: -260, fontSize: fontSizes.text, bold: true }),
    title: label(row, { ...text, x: -160, text: "强化效果：", color: palette.softText }),
    desctxt: label(row, { ...text, x: -62, width: 330 }),
  };
}

/** What a card learns at a level, as a line. */
export function levelUpPreview(parent: Node, place: NodeOptions = {}): CardAttrItemLvUpPreview {
  return addPart(parent, CardAttrItemLvUpPreview, { ...size, ...place }, parts);
}

/** The same as a template, for lists. */
export const levelUpPreviewPrefab = (): Prefab<CardAttrItemLvUpPreview> =>
  prefab(CardAttrItemLvUpPreview, size, parts);
