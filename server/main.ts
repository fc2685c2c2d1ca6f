import { randomInt } from "node:crypto";
import { join } from "node:path";
import { clientFiles } from "./clientFiles";
import { Fight } from "./fight/Fight";
import { GameServer } from "./GameServer";
import { settings } from "./settings";

// The build puts the server and the client side by side.
const files = clientFiles(join(import.meta.dirname, "../client"));
const { port, dataFolder, line } = settings;
Fight.seedOf = () => randomInt(2 ** 32);
try {
  const server = await GameServer.start({ port, dataFolder, files, line });
  // Whoever still waits for an account doesn't hold it up.
  const end = () => server.close().then(() => process.exit());
  for (const signal of ["SIGINT", "SIGTERM"]) process.once(signal, end);
  console.log(`The game is ready: open ${server.url}`);
} catch (error) {
  console.error(String(error));
  console.error("If another server runs, this one needs a PORT and a DATA_FOLDER of its own.");
  process.exitCode = 1;
}
