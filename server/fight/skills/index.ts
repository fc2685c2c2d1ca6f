/*
 * Turns the skill ids in a card's row into behaviour: the id finds the skill's row, and the row's
 * type picks the code from one fixed table. A card's attack, its merge and what it does while
 * standing all take this way, so they share its rule that a skill counts only when both row and
 * code exist. Those who ask for a single skill get null otherwise, while the list for a standing
 * tower just leaves it out.
 */
import { tab } from "@/Table/table_gen";
import type { Fight } from "../Fight";
import { addCompoundLvTransform } from "./addCompoundLvTransform";
import { addFlameDamage } from "./addFlameDamage";
import { addSpeedBuff } from "./addSpeedBuff";
import { addWalkSpeedBuff } from "./addWalkSpeedBuff";
import { allAttack } from "./allAttack";
import { awaken } from "./awaken";
import { blackHoleAbsorb } from "./blackHoleAbsorb";
import { buff } from "./buff";
import { changeCard } from "./changeCard";
import { changeWood } from "./changeWood";
import { extraSummon } from "./extraSummon";
import { freezing } from "./freezing";
import { money } from "./money";
import { multiAttack } from "./multiAttack";
import { placeOnGround } from "./placeOnGround";
import { randomTransform } from "./randomTransform";
import { rangeAttack } from "./rangeAttack";
import { reflectSkillType } from "./reflectSkillType";
import { resonance } from "./resonance";
import type { SkillKind } from "./SkillKind";
import { shieldOnce } from "./shieldOnce";
import { singleAttack } from "./singleAttack";
import { sniping } from "./sniping";
import { summon } from "./summon";
import { summonSlime } from "./summonSlime";
import { superMode } from "./superMode";
import { swordkee } from "./swordkee";

const { SkillType } = tab;

/** A file each. Types that nobody has yet are missing. */
const kinds: Readonly<Partial<Record<tab.SkillType, SkillKind>>> = {
  [SkillType.SkillType_Buff]: buff,
  [SkillType.SkillType_SingleAttack]: singleAttack,
  [SkillType.SkillType_RangeAttack]: rangeAttack,
  [SkillType.SkillType_MultiAttack]: multiAttack,
  [SkillType.SkillType_AllAttack]: allAttack,
  [SkillType.SkillType_Money]: money,
  [SkillType.SkillType_Resonance]: resonance,
  [SkillType.SkillType_Summon]: summon,
  [SkillType.SkillType_ChangeCard]: changeCard,
  [SkillType.SkillType_RandomTransform]: randomTransform,
  [SkillType.SkillType_ChangeWood]: changeWood,
  [SkillType.SkillType_ExtraSummon]: extraSummon,
  [SkillType.SkillType_Awaken]: awaken,
  [SkillType.SkillType_SummonSlime]: summonSlime,
  [SkillType.SkillType_Sniping]: sniping,
  [SkillType.SkillType_Freezing]: freezing,
  [SkillType.SkillType_AddCompoundLvTransform]: addCompoundLvTransform,
  [SkillType.SkillType_ShieldOnce]: shieldOnce,
  [SkillType.SkillType_AddSpeedBuff]: addSpeedBuff,
  [SkillType.SkillType_ReflectSkillType]: reflectSkillType,
  [SkillType.SkillType_PlaceOnGround]: placeOnGround,
  [SkillType.SkillType_BlackHoleAbsorb]: blackHoleAbsorb,
  [SkillType.SkillType_Swordkee]: swordkee,
  [SkillType.SkillType_AddWalkSpeedBuff]: addWalkSpeedBuff,
  [SkillType.SkillType_SuperMode]: superMode,
  [SkillType.SkillType_AddFlameDamage]: addFlameDamage,
};

/**
 * The code for a type along with the row that holds this skill's own numbers. Several skills of
 * one type share the same kind object and differ only in the row, so whatever belongs to one tower
 * must not be kept in the kind.
 */
interface Skill {
  readonly kind: SkillKind;
  readonly skill: tab.SkillTable;
}

/** Null for none. */
export function skillOf(id: number): Skill | null {
  const skill = tab.Data.SkillTableByID.getValue(id);
  // Without a row this stays empty too, so the one check below covers both an unknown id and a
  // type that has no entry in the table.
  const kind = skill && kinds[skill.Type];
  return kind ? { kind, skill } : null;
}

/**
 * Unlike the list for standing towers, this doesn't sift out ids of zero or less first; such an id
 * gives null as long as the table has no row for it.
 */
export const attackOf = ({ AttackSkill }: tab.CardTable): Skill | null => skillOf(AttackSkill);

/** What happens when towers merge. */
export const mergeSkillOf = (
  { PvpCompoundSkill, CooperationSkill }: tab.CardTable,
  { rules }: Fight,
): Skill | null => skillOf(rules.areAllies ? CooperationSkill : PvpCompoundSkill);

/** What a tower does besides, while it stands. */
export const skillsOf = (card: tab.CardTable): Skill[] =>
  [
    card.CreateSkill,
    card.TransformSkill,
    card.ProduceSkill,
    card.BuffSkill,
    card.ResonanceSkill,
    card.SameLvSkill,
    card.SameLvSelfSkill,
    card.Skill10Star,
    card.SkillXStar,
    card.BlackHoleAbsorbSkill,
  ].flatMap((id) => (id > 0 ? (skillOf(id) ?? []) : []));
