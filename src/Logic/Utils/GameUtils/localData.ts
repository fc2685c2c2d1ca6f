import { storage } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";

/* Texts that stay on the device: for everybody who plays on it, or with `perRole` for one player. */

const keyOf = (key: string, perRole: boolean): string => (perRole ? key + Role.Instance.ID : key);

export function getLocalData(key: string, otherwise = "", perRole = false): string {
  return storage.get(keyOf(key, perRole)) || otherwise;
}

/** An empty text leaves what is stored. */
export function setLocalData(key: string, value: string, perRole = false): void {
  if (value) storage.set(keyOf(key, perRole), value);
}

/** What was stored as JSON, as `restore` makes it. Null when there is none, or none that it can use. */
export function restoreLocalData<Stored, T>(key: string, restore: (stored: Stored) => T): T | null {
  try {
    const stored: Stored | null = JSON.parse(storage.get(key) ?? "null");
    return stored && restore(stored);
  } catch {
    return null;
  }
}
