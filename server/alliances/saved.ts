import { fillIn } from "../fillIn";
import type { Store } from "../Store";
import { type Alliance, newAlliance } from "./Alliance";

const FOLDER = "alliances";

export const recordOf = (id: string): string => `${FOLDER}/${id}`;

/** Without those whose record is damaged: they have no id. */
export function readAlliances(store: Store): Alliance[] {
  // Older versions kept all in one record.
  const together = store.load<Alliance[]>(FOLDER, []);
  if (together.length > 0) store.touch(FOLDER, () => null);
  for (const alliance of together) {
    fillIn(alliance, newAlliance());
    store.touch(recordOf(alliance.id), () => JSON.stringify(alliance));
  }
  const apart = store.list(FOLDER).map((name) => store.load(name, newAlliance()));
  return [...together, ...apart].filter(({ id }) => id !== "");
}
