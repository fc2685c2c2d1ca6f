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
  return new Player(record, fillIn(data, newData()));
}

/** Older files lack what features have added since. */
function fillIn<T extends object>(saved: T, defaults: T): T {
  for (const [name, value] of Object.entries(defaults)) {
    const own = Reflect.get(saved, name);
    if (own === undefined) Reflect.set(saved, name, value);
    else if (isRecord(own) && isRecord(value)) fillIn(own, value);
  }
  return saved;
}

const isRecord = (value: unknown): value is object =>
  typeof value === "object" && value !== null && !Array.isArray(value);
