import { tab } from "@/Table/table_gen";
import { AnimationType, MaxTowerCompoundLv } from "./Config.rules";

const { CompoundType } = tab;

/** What the rules look at. */
export interface Mergeable {
  readonly CardId: number;
  readonly Level: number;
  readonly CompoundType: tab.CompoundType;
  readonly isSniping: boolean;
  readonly isFreezing: boolean;
  readonly AnimType: AnimationType | null;
  getFirstAwakenCard(): number;
  isSniper(): boolean;
}

/** The shape in which all shapes of a card count as one. */
export const firstShapeOf = ({ ID, CreateSkill }: tab.CardTable): number =>
  tab.Data.SkillTableByID.getValue(CreateSkill)?.AwakenCreateCardID[0] ?? ID;

/** It shoots what is merged into it. */
export const isSniper = ({ PvpCompoundSkill }: tab.CardTable): boolean =>
  tab.Data.SkillTableByID.getValue(PvpCompoundSkill)?.Type === tab.SkillType.SkillType_Sniping;

type Rule = (dragged: Mergeable, other: Mergeable) => boolean;

const isSameCard: Rule = (dragged, other) => dragged.CardId === other.CardId;
const isSameLevel: Rule = (dragged, other) => dragged.Level === other.Level;

/** By how the dragged tower merges. */
const rules: Readonly<Record<tab.CompoundType, Rule>> = {
  [CompoundType.CompoundType_SameAll]: (dragged, other) =>
    isSameLevel(dragged, other) &&
    (isSameCard(dragged, other) || dragged.getFirstAwakenCard() === other.getFirstAwakenCard()),
  [CompoundType.CompoundType_SameCompoundLv]: isSameLevel,
  [CompoundType.CompoundType_SameCardID]: isSameCard,
  [CompoundType.CompoundType_Copy]: isSameLevel,
  [CompoundType.CompoundType_Any]: () => true,
  [CompoundType.CompoundType_Buff]: isSameLevel,
  [CompoundType.CompoundType_AddCompoudLv]: isSameLevel,
  [CompoundType.CompoundType_Switch]: (dragged, other) =>
    isSameLevel(dragged, other) &&
    (isSameCard(dragged, other) || !(dragged.isFreezing || other.isFreezing)),
};

/** These leave the level of the other tower as it is. */
const keepLevel: readonly tab.CompoundType[] = [
  CompoundType.CompoundType_Copy,
  CompoundType.CompoundType_Buff,
  CompoundType.CompoundType_Switch,
];

/** Whether a tower may be dragged onto another. */
export function canCompound(dragged: Mergeable, other: Mergeable): boolean {
  const type = dragged.CompoundType;
  const isBusy = dragged.isSniping || other.isSniping;
  if (isBusy && type !== CompoundType.CompoundType_Copy) return false;
  const { Transform } = AnimationType;
  if (dragged.AnimType === Transform || other.AnimType === Transform) return false;
  if (other.Level >= MaxTowerCompoundLv && type !== CompoundType.CompoundType_Any) {
    if (!keepLevel.includes(type) || isSameCard(dragged, other)) return false;
  }
  return rules[type]?.(dragged, other) ?? false;
}

/** What comes of a merge. */
export type MergeKind = "copy" | "bless" | "addLevel" | "exchange" | "snipe" | "unite";

/** By how the dragged tower merges with another card. */
const kinds: Readonly<Partial<Record<tab.CompoundType, MergeKind>>> = {
  [CompoundType.CompoundType_Copy]: "copy",
  [CompoundType.CompoundType_Buff]: "bless",
  [CompoundType.CompoundType_Switch]: "exchange",
};

export function mergeKind(dragged: Mergeable, other: Mergeable): MergeKind {
  const type = dragged.CompoundType;
  if (type === CompoundType.CompoundType_AddCompoudLv) return "addLevel";
  const kind = isSameCard(dragged, other) ? null : kinds[type];
  return kind ?? (other.isSniper() ? "snipe" : "unite");
}

/** Of the tower that two become when they unite. */
export const unitedLevel = (dragged: Mergeable, other: Mergeable): number =>
  dragged.CompoundType === CompoundType.CompoundType_Any
    ? Math.ceil((dragged.Level + other.Level) / 2)
    : other.Level + 1;
