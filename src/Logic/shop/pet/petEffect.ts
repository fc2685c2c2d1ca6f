import { findPetLevelIdx } from "@/Logic/Utils/GameUtils/growth.rules";
import type { tab } from "@/Table/table_gen";

/** The pet whose text names how often a fight it clears the road. */
const CLEARER = 1006;

/** What a pet does in fights at a level, in words: "v" and "w" stand for its numbers. */
export function petEffect(pet: tab.PetTable, level: number): string {
  const at = (values: readonly number[] = []) => String(values[findPetLevelIdx(pet, level)] ?? 0);
  const isClearer = pet.ID === CLEARER;
  const main = [
    pet.AddGold,
    pet.AddHp,
    pet.MineEnemyHpDecPercent,
    pet.DecLordSkillCDPercent,
    pet.AttackDecPercent,
  ].find((values) => values.length > 0);
  return pet.AttrDesc.replace("v", at(isClearer ? pet.AllDeadMonster : main))
    .replace("\\n", "，")
    .replace("w", at(isClearer ? pet.AddHp : pet.AttackUpPercent));
}
