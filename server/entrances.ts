import type { proto } from "@/Protocol/client_protocol";
import type { Player } from "./players/Player";
import type { World } from "./World";

type Enter = (player: Player, request: proto.Msg_StartMatchFightReq, world: World) => boolean;

export const entrances = new Map<proto.FightType, Enter>();

/**
 * Sets what leads into fights of a type when a player asks for one: false when the player may not.
 * Each kind of fight says so in its own file.
 */
export function entrance(type: proto.FightType, enter: Enter): void {
  if (entrances.has(type)) throw new Error(`Two ways lead into fights of type ${type}`);
  entrances.set(type, enter);
}
