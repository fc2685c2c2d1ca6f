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

/** What a card takes to grow, and gets for it; the lists by the stored level that it leaves. */
interface CardGrowth {
  /** Beyond the card itself. */
  readonly copies: readonly number[];
  readonly gold: readonly number[];
  /** The player's, not the card's. */
  readonly exp: readonly number[];
  readonly topLevel: number;
  /** Between the stored level and the one that players see. */
  readonly extraLevel: number;
}

/** Every screen that tells how far a card is from its next level asks here; so does the server. */
export function getCardGrowth(cardId: number): CardGrowth | undefined {
  const item = tab.Data.ItemTableByID.getValue(cardId);
  const row = item && tab.Data.CardUpLevelTableByQuality.getValue(item.Quality);
  if (!row) return undefined;
  const copies = existingLevels(row.CountList);
  return {
    copies,
    gold: row.GoldCountList,
    exp: existingLevels(row.ExpCountList),
    topLevel: copies.length,
    extraLevel: row.ExtraAddLv,
  };
}

/** Zeros fill the lists up, but the first entry counts whatever it is. */
const existingLevels = (steps: readonly number[]): number[] =>
  steps.filter((step, level) => level === 0 || step !== 0);
