import { fileURLToPath } from "node:url";
import { defineConfig } from "vitest/config";

export default defineConfig({
  resolve: { alias: { "@": fileURLToPath(new URL("./src", import.meta.url)) } },
  build: { target: "es2022", assetsInlineLimit: 0 },
  test: {
    include: ["{src,server,scripts,tables,trials}/**/*.test.ts"],
    globalSetup: "scripts/generate.ts",
    setupFiles: "src/testing/setup.ts",
    // Files share the modules they import, which takes half the time.
    isolate: false,
    silent: "passed-only",
    // Some start the real server and the whole client, on a machine that may be busy.
    testTimeout: 30_000,
    hookTimeout: 30_000,
    // Players of tests stand in the lobby at once.
    env: { TUTORIAL: "0" },
  },
});
