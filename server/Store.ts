import { existsSync, readdirSync, readFileSync, renameSync, rmSync } from "node:fs";
import { basename, join } from "node:path";
import { writeWhole } from "../scripts/writeWhenChanged";
import { fillIn, isRecord } from "./fillIn";

/** What a record's file is to hold; null: it is gone. */
type TextOf = () => string | null;

/** What is being written. A start that finds it was cut off by a kill, and writes it again. */
const COMMIT = "commit";

/**
 * The only one that writes into the data folder: a JSON file a record. What has changed together is
 * written together, so that after a kill all of it holds or nothing. Without a folder nothing is kept.
 */
export class Store {
  private readonly changed = new Map<string, TextOf>();
  /** Some of what it holds may not be in place yet. */
  private hasCommit = false;
  /** What can't be written, and was complained of. */
  private readonly failing = new Set<string>();

  constructor(private readonly folder?: string) {
    const texts = this.load<Record<string, string | null>>(COMMIT, {});
    for (const [name, text] of Object.entries(texts)) this.touch(name, () => text);
    this.hasCommit = this.hasFolder && existsSync(this.fileOf(COMMIT));
    this.commit();
  }

  get hasFolder(): boolean {
    return this.folder !== undefined;
  }

  /** The next commit writes the record as it is then. */
  touch(name: string, textOf: TextOf): void {
    if (this.hasFolder) this.changed.set(name, textOf);
  }

  /** What can't be written is tried again by the next one, and holds up nothing else. */
  commit(): void {
    if (this.changed.size === 0 && !this.hasCommit) return;
    const texts = new Map<string, string | null>();
    for (const [name, textOf] of this.changed) this.attempt(name, () => texts.set(name, textOf()));
    // One that was left behind would bring back what is older.
    if (texts.size > 1 || this.hasCommit) {
      const all = JSON.stringify(Object.fromEntries(texts));
      if (!this.attempt(COMMIT, () => this.write(COMMIT, all))) return;
      this.hasCommit = true;
    }
    for (const [name, text] of texts)
      if (this.attempt(name, () => this.write(name, text))) this.changed.delete(name);
    if (this.changed.size > 0) return;
    if (this.hasCommit) this.hasCommit = !this.attempt(COMMIT, () => this.write(COMMIT, null));
    if (!this.hasCommit) this.failing.clear();
  }

  /** False when it fails. On a full disk that is so ten times a second: the log has it once. */
  private attempt(name: string, run: () => unknown): boolean {
    try {
      run();
      return true;
    } catch (error) {
      if (!this.failing.has(name))
        console.error(`The record ${name} can't be written, which is tried again:`, error);
      this.failing.add(name);
      return false;
    }
  }

  private write(name: string, text: string | null): void {
    if (text === null) rmSync(this.fileOf(name), { force: true });
    else writeWhole(this.fileOf(name), text);
  }

  /** Null when there is no such record. A damaged one stays where it is, and this throws. */
  read<T>(name: string, parse: (text: string) => T): T | null {
    const text = this.textOf(name);
    if (text === null) return null;
    try {
      return parse(text);
    } catch (cause) {
      throw new Error(`${this.fileOf(name)} is damaged (${cause})`, { cause });
    }
  }

  /**
   * For what can begin anew, and then is as `fresh`. Fields that a later version has added are as
   * there, too. A damaged file is put aside.
   */
  load<T>(name: string, fresh: T): T {
    const text = this.textOf(name);
    if (text === null) return fresh;
    try {
      const saved = JSON.parse(text);
      if (isRecord(fresh)) fillIn(saved, fresh);
      if (isLike(saved, fresh)) return saved;
    } catch {}
    const aside = `${this.fileOf(name)}.broken-${Date.now()}`;
    renameSync(this.fileOf(name), aside);
    console.error(`${this.fileOf(name)} is damaged, and now lies in ${aside}`);
    return fresh;
  }

  /** The names of all records in a folder. */
  list(folder: string): string[] {
    const path = join(this.folder ?? "", folder);
    if (!this.hasFolder || !existsSync(path)) return [];
    const files = readdirSync(path).filter((file) => file.endsWith(".json"));
    return files.map((file) => `${folder}/${basename(file, ".json")}`);
  }

  /** When reading fails, the file may be sound: then it throws. */
  private textOf(name: string): string | null {
    const waiting = this.changed.get(name);
    if (waiting) return waiting();
    if (!this.hasFolder) return null;
    try {
      return readFileSync(this.fileOf(name), "utf8");
    } catch (error) {
      if (error instanceof Error && "code" in error && error.code === "ENOENT") return null;
      throw error;
    }
  }

  private fileOf(name: string): string {
    return join(this.folder ?? "", `${name}.json`);
  }
}

/** Has all that the other one has, each of the same kind. */
function isLike(saved: unknown, fresh: unknown): boolean {
  if (fresh === null) return saved !== undefined;
  if (typeof saved !== typeof fresh || saved === null) return false;
  if (typeof fresh !== "object" || typeof saved !== "object") return true;
  return (
    Array.isArray(saved) === Array.isArray(fresh) &&
    Object.entries(fresh).every(([name, value]) => isLike(Reflect.get(saved, name), value))
  );
}
