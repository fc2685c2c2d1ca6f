import { encode, proto } from "@/Protocol/client_protocol";
import { Player } from "./Player";
import { newData } from "./PlayerData";

/** What a player's file holds. */
export const textOf = ({ role, data }: Player): string =>
  JSON.stringify({ role, data }, (_name, value) => (value instanceof Map ? [...value] : value));

export function playerFrom(text: string, id: string): Player {
  const { role, data } = JSON.parse(text);
  if (role.id !== id) throw new Error(`This isn't the player ${id}`);
  // On the way over the wire plain data becomes records again, with all their fields.
  const record = proto.RoleData.decode(encode(new proto.RoleData(role)));
  return new Player(record, { ...newData(), ...data });
}
