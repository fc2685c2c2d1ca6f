import type { Skeleton } from "@/engine";
import { getPetSpineIdBuLevel } from "@/Logic/Utils/GameUtils/growth.rules";
import { tab } from "@/Table/table_gen";

/** Shows a pet at rest. */
export function showPetLook(figure: Skeleton, spineId: number | undefined): void {
  const row = tab.Data.SpineTableByID.getValue(spineId ?? 0);
  if (!row) return;
  figure.setData(row.Url);
  figure.play("idle_0", true);
}

/** What a pet looks like once it has grown out of its first look. */
export function nextPetLook(pet: tab.PetTable): number | undefined {
  const first = getPetSpineIdBuLevel(pet, 1);
  const later = pet.LevelUp.map((level) => getPetSpineIdBuLevel(pet, level));
  return later.find((look) => look !== first) ?? first;
}
