import { storage } from "@/engine";
import { Role } from "@/Logic/Common/Role";

/* Texts that stay on the device: for everybody who plays on it, or with `perRole` for one player. */

const keyOf = (key: string, perRole: boolean): string => (perRole ? key + Role.Instance.ID : key);

export function getLocalData(key: string, otherwise = "", perRole = false): string {
  return storage.get(keyOf(key, perRole)) || otherwise;
}

/** An empty text leaves what is stored. */
export function setLocalData(key: string, value: string, perRole = false): void {
  if (value) storage.set(keyOf(key, perRole), value);
}
