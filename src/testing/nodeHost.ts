import { readFile } from "node:fs/promises";
import { join } from "node:path";
import { WebSocket } from "ws";
import { useSockets } from "@/engine/host/socket";
import { useFileReader } from "@/engine/resource/fileReader";
import { eachFile, runner } from "./eachFile";

const files = new Map<string, Promise<string>>();

/** Reads the client's files from where they lie in this repository, each once. */
export function readClientFile(url: string): Promise<string> {
  const file = files.get(url) ?? readFile(join(process.cwd(), decodeURI(url)), "utf8");
  files.set(url, file);
  return file;
}

eachFile(() => useFileReader(readClientFile));

const sockets = new Set<WebSocket>();

/** Lets the client talk to a server that really runs. */
export function useNodeSockets(): void {
  useSockets((url) => {
    const socket = new WebSocket(url);
    sockets.add(socket);
    socket.once("close", () => sockets.delete(socket));
    return socket;
  });
}

// The client hears of the end before the next file begins.
runner.afterFile.push(() =>
  Promise.all(
    [...sockets].map(
      (socket) =>
        new Promise((done) => {
          socket.once("close", done);
          socket.terminate();
        }),
    ),
  ),
);
