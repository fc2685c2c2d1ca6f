/*
 * Test files may share the modules of the client, for their import takes longest. What a
 * helper has set up for its tests is therefore set up anew before each file.
 */

const steps: (() => void)[] = [];

/** Runs at once, and again before each further test file. */
export function eachFile(step: () => void): void {
  steps.push(step);
  step();
}

export function startFile(): void {
  for (const step of steps) step();
}

/** What the test runner does for helpers, which also serve samples and benches without one. */
export const runner = {
  /** Waits for modules that are being imported, and answers whether there were any. */
  importsSettled: async (): Promise<boolean> => false,
  /** Run after each test and each file. */
  afterTest: [] as (() => unknown)[],
  afterFile: [] as (() => unknown)[],
};
