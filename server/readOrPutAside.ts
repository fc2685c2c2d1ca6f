import { existsSync, readFileSync, renameSync } from "node:fs";

/** Null when there is no such file. One that can't be read is moved away, so that nothing overwrites it. */
export function readOrPutAside<T>(file: string, parse: (text: string) => T): T | null {
  if (!existsSync(file)) return null;
  try {
    return parse(readFileSync(file, "utf8"));
  } catch (error) {
    const aside = `${file}.broken-${Date.now()}`;
    renameSync(file, aside);
    console.error(`${file} can't be read and now lies in ${aside}:`, error);
    return null;
  }
}
