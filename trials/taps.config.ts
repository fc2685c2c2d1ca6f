import { availableParallelism } from "node:os";
import { defineConfig } from "vitest/config";
import base from "../vite.config.ts";

/* A thousand fights by random taps, shared out among all cores. */

const { SEED = "1", FIGHTS = "1000" } = process.env;
// Each part loads the whole client.
const PARTS = Math.min(availableParallelism(), Number(FIGHTS));

export default defineConfig({
  test: {
    projects: Array.from({ length: PARTS }, (_, part) => ({
      resolve: base.resolve,
      test: {
        ...base.test,
        name: `part ${part + 1}`,
        include: ["trials/taps.test.ts"],
        env: { ...base.test?.env, SEED, FIGHTS, PART: String(part), PARTS: String(PARTS) },
      },
    })),
    // Those that differ are listed in the end.
    reporters: ["dot"],
    silent: true,
  },
});
