// Runs a TypeScript file under Node.js: node scripts/run.mjs FILE.ts [arguments]
import { resolve } from "node:path";
import { runnerImport } from "vite";

const [file, ...args] = process.argv.slice(2);
process.argv = [process.argv[0], resolve(file), ...args];
const { module } = await runnerImport(resolve(file), {
  resolve: { alias: { "@": resolve("src") } },
});
await module.default?.(...args);
