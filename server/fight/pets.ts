import { proto } from "@/Protocol/client_protocol";
import type { Fight } from "./Fight";
import { hurt, recordHits } from "./hits";
import type { Side } from "./Side";

/** The pet that clears its half when one heart is left. */
const CLEARER = 1006;

/** The side has just lost hearts. */
export function letPetHelp(fight: Fight, side: Side): void {
  if (side.hearts !== 1 || side.hasPetHelped || side.fighter.pet?.staticId !== CLEARER) return;
  side.hasPetHelped = true;
  const killAll = new proto.FightEvtKillAll({ playerTag: side.tag });
  fight.record({ evt: proto.FightEvtNum.KillAll, killAll });
  const struck = side.targets.filter(({ isBoss }) => !isBoss);
  recordHits(
    fight,
    struck.map((enemy) => hurt(fight, side, enemy, enemy.hp)),
  );
}
