import type { Player } from "../players/Player";
import { isRobot } from "../robots";
import { now } from "../time";
import type { World } from "../World";
import { receiveCallers } from "./callers";
import { type Farm, farmOf, pickableFrom } from "./Farm";
import { type Change, noteDeed } from "./log";
import { keepChanges, robotFarm } from "./robotFarms";

interface Place {
  readonly id: string;
  readonly farm: Farm;
  /** Nobody has to be told of what happens at a robot's. */
  readonly owner: Player | null;
}

/** As it stands now. */
export function ownFarm(player: Player): Farm {
  receiveCallers(player);
  return farmOf(player);
}

/** Null if there is nobody with that id. Who has no farm yet has an empty one. */
export function farmAt({ players }: World, visitor: Player, id: string): Place | null {
  if (isRobot(id)) return { id, farm: robotFarm(visitor, id), owner: null };
  const owner = players.find(id);
  return owner && { id, farm: ownFarm(owner), owner };
}

export function tellOfChange(visitor: Player, { id, farm, owner }: Place, change: Change): void {
  const { id: visitorId, name } = visitor.role;
  if (owner) noteDeed(owner, name, { ...change, id: visitorId, time: now() });
  else keepChanges(visitor, id, farm);
}

/** Whether something lies there for visitors. It needs no file of whoever is away. */
export function isPickable({ people }: World, visitor: Player, id: string): boolean {
  const from = isRobot(id) ? pickableFrom(robotFarm(visitor, id)) : people.find(id)?.spritesFrom;
  return from !== undefined && from <= now();
}
