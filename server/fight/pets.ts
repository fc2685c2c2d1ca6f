/*
 * Lets a side's pet strike all enemies there but bosses, if the pet's table row grants that at its
 * level.
 */
import { findPetLevelIdx } from "@/Logic/Utils/GameUtils/growth.rules";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import type { Fight } from "./Fight";
import { shake } from "./hits";
import type { Side } from "./Side";

/** Some pets clear their half when one heart is left. The side has just lost hearts. */
export function letPetHelp(fight: Fight, side: Side): void {
  // Exactly one heart is needed: a fall from 2 straight to 0 doesn't call the pet.
  if (side.hearts !== 1 || side.hasPetHelped || !clearsRoad(side)) return;
  side.hasPetHelped = true;
  const killAll = new proto.FightEvtKillAll({ playerTag: side.tag });
  fight.record({ evt: proto.FightEvtNum.KillAll, killAll });
  const struck = side.targets.filter(({ isBoss }) => !isBoss);
  shake(fight, side, struck, 1);
}

function clearsRoad({ fighter: { pet } }: Side): boolean {
  const row = pet && tab.Data.PetTableByID.getValue(pet.staticId);
  // No pet, or no entry for its level, counts as 0 and so as no help.
  return (row?.AllDeadMonster[findPetLevelIdx(row, pet?.level ?? 0)] ?? 0) > 0;
}
