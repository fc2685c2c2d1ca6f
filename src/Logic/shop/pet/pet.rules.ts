import { findPetLevelIdx } from "@/Logic/Utils/GameUtils/growth.rules";
import type { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";

/*
 * What pets bring, in percent of attack. Reads nothing but the tables: fights ask here as well as
 * screens.
 */

/** All pets help, whether they fight or not. */
export const damageOfAllPets = (items: readonly proto.ItemData[]): number =>
  items.reduce((sum, { staticId, level }) => {
    const perLevel = tab.Data.PetTableByID.getValue(staticId)?.LevelDamageUpPercent ?? 0;
    return sum + perLevel * level;
  }, 0);

/** The one that fights adds this to it. */
function damageOfActivePet({ items, petUUId }: proto.RoleData): number {
  const item = items.find(({ id }) => id === petUUId);
  const pet = item && tab.Data.PetTableByID.getValue(item.staticId);
  return pet?.AttackUpPercent[findPetLevelIdx(pet, item?.level ?? 0)] ?? 0;
}

export const damageOfPets = (role: proto.RoleData): number =>
  damageOfAllPets(role.items) + damageOfActivePet(role);
