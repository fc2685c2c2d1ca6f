/*
 * Words what a card gains at its milestone levels, and lists the pictures of the preview buttons.
 * For each milestone that the card's quality can reach, the text gives the value of its growing
 * special; a card without one gets its attack or, for a lord, its cooldown. The levels are the
 * card's own, counted from 1, not the higher ones that players see on rarer cards.
 */
import { CardAttrValueType } from "@/Table/enums";
import type { Rows } from "..";
import { attributes } from "./attributes";
import { levels } from "./growth";
import type { Hero } from "./heroes";
import type { Lord } from "./lords";

/** By the card's own level. */
const LEVELS = [3, 7, 11, 15];

const described: NonNullable<Rows["CardAttrTable"]> = attributes.CardAttrTable;

/**
 * CountList has a leading 0 and then an entry for each level that can be left, so its length is
 * the card's own top level: 15 for white, 13 for blue, 10 for violet and 7 for golden.
 */
const tops = new Map(levels.CardUpLevelTable.map((row) => [row.Quality, row.CountList.length]));

/** What a card has learnt at its milestones: how far its special has grown, or else its attack. */
export function milestoneOf(card: Hero | Lord) {
  const reachable = LEVELS.filter((level) => level <= (tops.get(card.quality) ?? 0));
  return {
    ID: card.id,
    CardGradeLv: reachable,
    CardGradeLvTxt: reachable.map((level) => specialAt(card, level) ?? basicAt(card, level)),
  };
}

function specialAt({ specials = [] }: Hero | Lord, level: number): string | undefined {
  // If more than one special grows, the order of SkillLvUpTable decides, not that of specials.
  const growing = attributes.SkillLvUpTable.find(
    ({ ID, LevelUp }) => specials.some((special) => special === ID) && LevelUp.length > 0,
  );
  const attribute = described.find(({ AttrType }) => AttrType === growing?.ID);
  if (!growing || !attribute) return undefined;
  const step = growing.LevelUp.indexOf(level);
  const value = growing.LevelUpValue[step] ?? growing.BaseValue;
  return `${attribute.AttrName}变为${written(value, attribute)}`;
}

function written(value: number, attribute: { AttrValueType?: CardAttrValueType }): string {
  switch (attribute.AttrValueType) {
    case CardAttrValueType.CardAttrValueType_AddPercentValue:
    case CardAttrValueType.CardAttrValueType_SubPercentValue:
      return `${value}%`;
    case CardAttrValueType.CardAttrValueType_AddFixedValueTime:
    case CardAttrValueType.CardAttrValueType_SubFixedValueTime:
      return `${value / 1000}秒`;
    default:
      return String(value);
  }
}

function basicAt(card: Hero | Lord, level: number): string {
  if ("cooldown" in card) return `技能冷却缩短到${card.cooldown - (level - 1) / 2}秒`;
  // The 1.1 has to agree with LEVEL in the skills. Level 3 gives 1.1 ** 2 - 1, so 21%.
  return `攻击力比最初高${Math.round(100 * (1.1 ** (level - 1) - 1))}%`;
}

/** What the buttons of the previews show at each step. */
export const previews = {
  CardStrengthLvTable: [0, 1, 2, 3, 4].map((Level) => ({
    Level,
    IconPath: `preview/strength/${Level}`,
  })),
  CardSynthesisLvTable: [1, 2, 3, 4, 5, 6, 7].map((Level) => ({
    Level,
    IconPath: `preview/synthesis/${Level}`,
  })),
} satisfies Rows;
