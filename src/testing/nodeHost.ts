import { readFile } from "node:fs/promises";
import { join } from "node:path";
import { WebSocket } from "ws";
import { useSockets } from "@/engine/host/socket";
import { useFileReader } from "@/engine/resource/fileReader";
import { eachFile } from "./eachFile";

/** Reads the client's files from where they lie in this repository. */
export const readClientFile = (url: string): Promise<string> =>
  readFile(join(process.cwd(), decodeURI(url)), "utf8");

eachFile(() => useFileReader(readClientFile));

/** Lets the client talk to a server that really runs. */
export function useNodeSockets(): void {
  useSockets((url) => new WebSocket(url));
}
