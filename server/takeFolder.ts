import { once } from "node:events";
import { mkdirSync, readdirSync, realpathSync, rmSync, writeFileSync } from "node:fs";
import { type AddressInfo, connect, createServer } from "node:net";
import { join } from "node:path";

const LOCK = /^server-(\d+)\.lock$/;
/** Of a file that was being written when its server was killed. */
const HALF_WRITTEN = /\.json\.\d+$/;

/**
 * Makes a data folder this server's own, since two would overwrite each other's players. Whoever
 * holds it says so at the port that the lock is named after; a killed server doesn't. What is
 * returned lets go of the folder.
 */
export async function takeFolder(folder: string): Promise<() => void> {
  mkdirSync(folder, { recursive: true });
  const path = realpathSync(folder);
  const holder = createServer((socket) => socket.on("error", () => {}).end(path)).unref();
  await once(holder.listen(0, "127.0.0.1"), "listening");
  const ownLock = `server-${(holder.address() as AddressInfo).port}.lock`;
  const letGo = () => {
    holder.close();
    rmSync(join(path, ownLock), { force: true });
  };

  // Its own lock comes first: of two that start at once, one at least sees the other.
  writeFileSync(join(path, ownLock), "");
  for (const name of readdirSync(path)) {
    const port = LOCK.exec(name)?.[1];
    if (!port || name === ownLock) continue;
    if (await isHeld(path, Number(port))) {
      letGo();
      throw new Error(
        `Another server uses the folder ${path}: this one needs a DATA_FOLDER of its own`,
      );
    }
    rmSync(join(path, name), { force: true });
  }
  for (const name of readdirSync(path, { recursive: true, encoding: "utf8" })) {
    if (HALF_WRITTEN.test(name)) rmSync(join(path, name));
  }
  return letGo;
}

/** Another program may have the port by now. Whoever is too busy to answer counts as a server. */
function isHeld(path: string, port: number): Promise<boolean> {
  return new Promise((resolve) => {
    let answer = "";
    const socket = connect(port, "127.0.0.1");
    socket.setEncoding("utf8").on("data", (text) => {
      answer += text;
    });
    socket.on("error", () => {}).on("close", () => resolve(answer === path));
    socket.setTimeout(2000, () => {
      resolve(true);
      socket.destroy();
    });
  });
}
