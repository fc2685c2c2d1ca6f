// Runs a TypeScript file under Node.js: node scripts/run.mjs FILE.ts [arguments]
import { resolve } from "node:path";
import { createRunnableDevEnvironment, resolveConfig } from "vite";

const [file, ...args] = process.argv.slice(2);
process.argv = [process.argv[0], resolve(file), ...args];
const config = await resolveConfig(
  {
    configFile: false,
    envDir: false,
    resolve: { alias: { "@": resolve("src") } },
    environments: { script: { consumer: "server", resolve: { external: true } } },
  },
  "serve",
);
const environment = createRunnableDevEnvironment("script", config, {
  runnerOptions: { hmr: { logger: false } },
  hot: false,
});
await environment.init();
const module = await environment.runner.import(resolve(file));
// Scripts may import more on their way: the runner stays open until they are done.
await module.default?.(...args);
await environment.close();
