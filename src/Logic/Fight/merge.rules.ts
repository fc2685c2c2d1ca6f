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
}

/** The shape in which all shapes of a card count as one. */
export const firstShapeOf = ({ ID, CreateSkill }: tab.CardTable): number =>
  tab.Data.SkillTableByID.getValue(CreateSkill)?.AwakenCreateCardID[0] ?? ID;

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
