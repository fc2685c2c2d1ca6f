import { setImmediate } from "node:timers/promises";
import { useStaticHost } from "@/engine/host/address";
import { Net } from "@/Protocol/Net";
import { GameServer, type ServerOptions } from "../../server/GameServer";
import { runner } from "./eachFile";
import { useNodeSockets } from "./nodeHost";
import { run } from "./stage";

const servers: GameServer[] = [];
runner.afterFile.push(() => Promise.all(servers.splice(0).map((server) => server.close())));

/**
 * Runs the real game server beside the client, for tests of both. The client reaches it at "/ws",
 * over a real socket: use `waitFor` where it has to answer.
 */
export async function startServer(options: Partial<ServerOptions> = {}): Promise<GameServer> {
  // Another file may have left a connection, whose end would be heard here.
  Net.Purge();
  await run(1);
  const server = await GameServer.start({ port: 0, ...options });
  servers.push(server);
  useNodeSockets();
  useStaticHost(server.url);
  return server;
}

/** Moves time on, no faster than real time, until something is the case. Fails after 15 seconds. */
export async function waitFor(condition: () => unknown): Promise<void> {
  for (let frames = 0; frames < 900; frames++) {
    const frameEnd = performance.now() + 1000 / 60;
    while (performance.now() < frameEnd) {
      if (condition()) return;
      await setImmediate();
    }
    await run();
  }
  throw new Error(`Waited in vain for ${condition}`);
}
