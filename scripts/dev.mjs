// For working on the client and the server: what is saved takes effect at once.
import { resolve } from "node:path";
import { createServer, createServerModuleRunner, runnerImport } from "vite";

const aliases = { resolve: { alias: { "@": resolve("src") } } };
const load = async (file) => (await runnerImport(file, aliases)).module;
const { port, dataFolder, line } = (await load("./server/settings.ts")).settings;
const { headers } = await load("./server/headers.ts");
const gameServer = `http://127.0.0.1:${port}`;

let server;

/** A server that doesn't compile leaves the old one running. */
async function restart() {
  try {
    runner.clearCache();
    const { default: generate } = await runner.import("/scripts/generate.ts");
    await generate();
    const { GameServer } = await runner.import("/server/GameServer.ts");
    await server?.close();
    server = await GameServer.start({ port, dataFolder, line });
  } catch (error) {
    console.error(error.stack);
  }
}

let waiting;
const restarting = {
  name: "restart-game-server",
  hotUpdate: {
    // By then Vite knows which modules look for files like a new one.
    order: "post",
    handler({ file, modules }) {
      if (this.environment.name !== "ssr") return;
      if (modules.length === 0 && !file.endsWith(".proto")) return;
      clearTimeout(waiting);
      waiting = setTimeout(() => {
        restarted = restarted.then(restart);
      }, 100);
    },
  },
};

const vite = await createServer({
  plugins: [restarting],
  server: {
    // A script that the real server forbids shall fail here, too.
    headers,
    proxy: {
      "/login": gameServer,
      "/ServerConfig": gameServer,
      "/ActivityCfg": gameServer,
      "/ws": { target: gameServer, ws: true },
    },
  },
});
const runner = createServerModuleRunner(vite.environments.ssr, { hmr: false });

let restarted = restart();
await restarted;
await vite.listen();
vite.printUrls();

// Players are saved however this ends.
process.once("SIGINT", () => process.exit());
process.once("exit", () => server?.world.close());
