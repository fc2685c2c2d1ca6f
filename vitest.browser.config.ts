import { defineConfig } from "vitest/config";
import base from "./vite.config.ts";

/* Tests that need a real browser; `npm test` does without. */
export default defineConfig({
  resolve: base.resolve,
  test: {
    include: ["browser/*.test.ts"],
    globalSetup: "browser/setup.ts",
    // Speed is measured, too: one thing at a time.
    fileParallelism: false,
    // Without a graphics chip a browser takes its time, the more so on a busy machine.
    testTimeout: 120_000,
    hookTimeout: 60_000,
  },
});
