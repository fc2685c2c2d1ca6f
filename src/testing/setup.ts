import { afterAll, afterEach, vi } from "vitest";
import { runner } from "./eachFile";
import { startAnew } from "./startAnew";

/* Runs before each test file, which finds the client as after a start. */

startAnew();

runner.importsSettled = async () => {
  const isPending = importsPending();
  while (importsPending()) await vi.dynamicImportSettled();
  return isPending;
};

interface Worker {
  readonly resolvingModules: ReadonlySet<string>;
  readonly evaluatedModules: {
    readonly idToModuleMap: ReadonlyMap<string, { promise?: unknown; evaluated: boolean }>;
  };
}

/** How many modules there were when all were there. */
let settled = 0;

/** Asking the runner costs a thousandth of waiting for it, and most frames import nothing. */
function importsPending(): boolean {
  const { __vitest_worker__: worker } = globalThis as { __vitest_worker__?: Worker };
  if (!worker) return true;
  if (worker.resolvingModules.size > 0) return true;
  const { idToModuleMap: modules } = worker.evaluatedModules;
  if (modules.size === settled) return false;
  for (const module of modules.values()) if (module.promise && !module.evaluated) return true;
  settled = modules.size;
  return false;
}

afterEach(async () => {
  for (const step of runner.afterTest) await step();
});

afterAll(async () => {
  await Promise.all(runner.afterFile.map((step) => step()));
});
