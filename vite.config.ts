import { fileURLToPath } from "node:url";
import { defineConfig } from "vitest/config";
import { LongFirst } from "./scripts/longFirst.ts";

/**
 * The client's scripts come in four files, in the order in which they are needed: on a slow line
 * hundreds of small ones take longer. Each has the modules named here and all that they import, as
 * far as no earlier file has it.
 */
const stages = [
  ["title", /src\/(start|engine\/view\/index|Update\/UpdateScene\.scene)\.ts$/],
  ["game", /src\/scripts\.ts$|\/(LoginScene\.scene|Waiting\.layout)\.ts$/],
  ["lobby", /\/(MainScene\.scene|LoadingScene\.scene|Reconnet\.layout)\.ts$/],
  ["screens", /\.(layout|scene)\.ts$/],
] as const;

const groups = stages.map(([name, test], i) => ({ name, test, priority: stages.length - i }));

// For tests: the players' midnight is the server's.
process.env.TZ = "Asia/Shanghai";

export default defineConfig({
  resolve: { alias: { "@": fileURLToPath(new URL("./src", import.meta.url)) } },
  build: {
    target: "es2021",
    assetsInlineLimit: 0,
    // A stage is needed as a whole: cut up, it would only take longer.
    chunkSizeWarningLimit: 1500,
    rolldownOptions: { output: { codeSplitting: { groups } } },
  },
  // The server runs on Node.js, which knows more than a phone's browser of 2020.
  environments: { ssr: { build: { target: "es2022" } } },
  test: {
    include: ["{src,server,scripts,tables,trials}/**/*.test.ts"],
    globalSetup: "scripts/generate.ts",
    setupFiles: "src/testing/setup.ts",
    // Files share the modules they import, which takes half the time.
    isolate: false,
    pool: "threads",
    sequence: { sequencer: LongFirst },
    silent: "passed-only",
    // Some start the real server and the whole client, on a machine that may be busy.
    testTimeout: 120_000,
    hookTimeout: 120_000,
    // Players of tests stand in the lobby at once.
    env: { TUTORIAL: "0" },
  },
});
