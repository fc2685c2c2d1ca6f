import { tab } from "@/Table/table_gen";

/** How many of its later looks a pet has reached. */
export function findPetLevelIdx(pet: tab.PetTable, level: number): number {
  const ahead = pet.LevelUp.findIndex((threshold) => level < threshold);
  return Math.max(0, (ahead < 0 ? pet.LevelUp.length : ahead) - 1);
}

/** The figure that shows a pet at a level. */
export function getPetSpineIdBuLevel(pet: tab.PetTable, level: number): number | undefined {
  return pet.PetSpineID[findPetLevelIdx(pet, level)];
}

/** What a talent adds to the one value that it raises. */
export function getTalentNumberByID(talentId: number): number {
  const talent = tab.Data.TalentTableByID.getValue(talentId);
  if (!talent) return 0;
  return (
    talent.AtkDamage ||
    talent.CriticalRate ||
    talent.AtkSpeed ||
    talent.CriticalDamage ||
    talent.LowLvAtk ||
    talent.HightLvAtk
  );
}
