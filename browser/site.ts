import { build } from "vite";
import { clientFiles } from "../server/clientFiles";
import { GameServer } from "../server/GameServer";

const FOLDER = "dist/browser";

/**
 * Builds the client together with the developers' page and those of the browser tests, and serves
 * them as players get it.
 */
export async function openSite(): Promise<GameServer> {
  const pages = ["scene", "speed", "fight"].map((name) => `browser/pages/${name}.html`);
  await build({
    logLevel: "warn",
    build: { outDir: FOLDER, rolldownOptions: { input: ["index.html", "dev.html", ...pages] } },
  });
  return GameServer.start({ port: 0, files: clientFiles(FOLDER) });
}
