import { join } from "node:path";
import { clientFiles } from "./clientFiles";
import { GameServer } from "./GameServer";
import { settings } from "./settings";

// The build puts the server and the client side by side.
const files = clientFiles(join(import.meta.dirname, "../client"));
const { port, dataFolder, line } = settings;
try {
  const server = await GameServer.start({ port, dataFolder, files, line });
  // Whoever still waits for an account doesn't hold it up.
  const end = () => server.close().then(() => process.exit());
  for (const signal of ["SIGINT", "SIGTERM"]) process.once(signal, end);
  console.log(`The game is ready: open ${server.url}`);
} catch (error) {
  console.error(`The server can't start. ${error instanceof Error ? error.message : error}`);
  process.exitCode = 1;
}
