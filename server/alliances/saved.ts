import type { Store } from "../Store";
import type { Alliance } from "./Alliance";

const FOLDER = "alliances";

export const recordOf = (id: string): string => `${FOLDER}/${id}`;

const nothing: Alliance = {
  id: "",
  name: "",
  icon: 0,
  instruction: "",
  joinType: 0,
  joinMinScore: 0,
  level: 0,
  exp: 0,
  members: {},
  applications: [],
  lines: [],
  recruits: [],
};

export function readAlliances(store: Store): Alliance[] {
  // Older versions kept all in one record.
  const together = store.load<Alliance[]>(FOLDER, []);
  if (together.length > 0) store.touch(FOLDER, () => null);
  for (const alliance of together)
    store.touch(recordOf(alliance.id), () => JSON.stringify(alliance));
  const apart = store.list(FOLDER).map((name) => store.load(name, nothing));
  return [...together, ...apart.filter((alliance) => alliance !== nothing)];
}
