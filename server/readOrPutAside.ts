import { readFileSync, renameSync } from "node:fs";

/**
 * Null when there is no such file. One that doesn't parse is moved away, so that nothing overwrites
 * it. When reading fails, the file may be sound: then it throws.
 */
export function readOrPutAside<T>(file: string, parse: (text: string) => T): T | null {
  const text = readIfAny(file);
  if (text === null) return null;
  try {
    return parse(text);
  } catch (error) {
    const aside = `${file}.broken-${Date.now()}`;
    renameSync(file, aside);
    console.error(`${file} is broken and now lies in ${aside}:`, error);
    return null;
  }
}

function readIfAny(file: string): string | null {
  try {
    return readFileSync(file, "utf8");
  } catch (error) {
    if (error instanceof Error && "code" in error && error.code === "ENOENT") return null;
    throw error;
  }
}
