import { existsSync, mkdtempSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { setFlagsFromString } from "node:v8";
import { runInNewContext } from "node:vm";
import { afterAll } from "vitest";

/*
 * Trials play what nobody would think of, by chance that repeats itself. `npm test` has a short
 * version of each; `npm run trials` plays them long.
 */

const isLong = import.meta.env.MODE === "long";

export const times = (short: number, long: number): number => (isLong ? long : short);

/** Milliseconds: on a busy machine all trials take an hour together, and each fault some minutes. */
export const PATIENCE = times(2, 120) * 60_000;

const MEMORY = "/dev/shm";

/** A folder until the tests end: in memory where that can be, for most requests write a file. */
export function folderFor(name: string): string {
  const folder = mkdtempSync(join(existsSync(MEMORY) ? MEMORY : tmpdir(), `${name}-`));
  afterAll(() => rmSync(folder, { recursive: true }));
  return folder;
}

/** Counts what was tried, and goes on after a fault: a long trial shall find them all. */
export class Trial {
  private tried = 0;
  private survived = 0;
  private isFine = true;
  /** How often each came. */
  private readonly faults = new Map<string, number>();

  constructor(private readonly what: string) {}

  fault(text: string): void {
    this.isFine = false;
    this.faults.set(text, (this.faults.get(text) ?? 0) + 1);
  }

  /** Ends one try. */
  count(): void {
    this.tried++;
    if (this.isFine) this.survived++;
    this.isFine = true;
  }

  /** Fails the test if anything was amiss. */
  end(): void {
    // What the client says during a long trial is silenced, the figures aren't.
    setFlagsFromString("--expose-gc");
    runInNewContext("gc")();
    const heap = `${Math.round(process.memoryUsage().heapUsed / 1e6)} MB in use`;
    process.stdout.write(`${this.what}: ${this.tried} tried, ${this.survived} survived, ${heap}\n`);
    const faults = [...this.faults].map(([fault, count]) => `${count} x ${fault}`);
    if (faults.length > 0) throw new Error(faults.join("\n"));
  }
}
